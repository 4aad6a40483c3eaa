namespace Darodo.Content;

/// <summary>Which squares of the map are taken, so that scenery keeps off the road and out of other scenery.</summary>
sealed class SitePlan
{
    const float Cell = 1.5f;

    readonly Bounds area;
    readonly int columns;
    readonly bool[] taken;

    public SitePlan(Track track)
    {
        area = track.Course.Extent.Grown(500);
        columns = (int)(area.Size.X / Cell) + 1;
        taken = new bool[columns * ((int)(area.Size.Z / Cell) + 1)];
        foreach (var road in track.Roads)
            Reserve(road, road.Whole, -1.2f, 1.2f);
    }

    /// <summary>Takes a road's width, widened to the left and to the right by so many metres.</summary>
    public void Reserve(Course road, Stretch stretch, float left, float right)
    {
        foreach (var frame in road.Frames(stretch, Cell / 2))
        {
            float wall = road.WallAt(frame.Distance);
            for (float lane = left - wall; lane <= wall + right; lane += Cell / 2)
                Take(frame.Point(new(lane, 0)));
        }
    }

    public bool IsFree(Bounds footprint, Matrix4x4 pose) =>
        Points(footprint, pose).All(point => IndexOf(point) is not { } index || !taken[index]);

    public void Take(Bounds footprint, Matrix4x4 pose)
    {
        foreach (var point in Points(footprint, pose))
            Take(point);
    }

    void Take(Vector3 point)
    {
        if (IndexOf(point) is { } index)
            taken[index] = true;
    }

    int? IndexOf(Vector3 point) =>
        area.Contains(point with { Y = area.Min.Y })
            ? (int)((point.Z - area.Min.Z) / Cell) * columns + (int)((point.X - area.Min.X) / Cell)
            : null;

    static IEnumerable<Vector3> Points(Bounds footprint, Matrix4x4 pose)
    {
        float scale = pose.X.Length();
        var size = footprint.Size;
        // Large things are sampled more thinly; they are still far too dense to miss a road.
        float step = MathF.Max(Cell, size.Flat().Length() * scale / 60) / scale;
        var (across, deep) = (Maths.Ceiling(size.X / step + 0.01f), Maths.Ceiling(size.Z / step + 0.01f));
        for (int z = 0; z <= deep; z++)
        for (int x = 0; x <= across; x++)
            yield return Vector3.Transform(
                footprint.Min.Flat() + new Vector3(size.X * x / across, 0, size.Z * z / deep),
                pose
            );
    }
}

namespace Darodo.Content;

/// <summary>A lap as it is drawn on the map: straights joined by arcs, before any smoothing.</summary>
sealed class CoursePlan
{
    readonly IReadOnlyList<Corner> corners;
    readonly List<Arc> arcs = [];

    public CoursePlan(IReadOnlyList<Corner> corners)
    {
        this.corners = corners;
        var reached = Vector3.Zero;
        for (int i = 0; i < corners.Count; i++)
        {
            var point = corners[i].Point;
            float radius = corners[i].Radius;
            var arriving = (point - corners[(i + corners.Count - 1) % corners.Count].Point).Unit();
            var leaving = (corners[(i + 1) % corners.Count].Point - point).Unit();
            float angle = MathF.Atan2(Vector3.Cross(arriving, leaving).Y, Vector3.Dot(arriving, leaving));
            float cut = radius * MathF.Tan(MathF.Abs(angle) / 2);
            var entry = point - arriving * cut;
            float straight = Vector3.Dot(entry - reached, arriving);
            if (straight < 0)
                throw new ArgumentException($"Corner {i} overlaps the one before it by {-straight:0} m.");
            var stretch = new Stretch(Length + straight, Length + straight + radius * MathF.Abs(angle));
            arcs.Add(new(stretch, entry, arriving, MathF.CopySign(radius, angle)));
            Length = stretch.To;
            reached = point + leaving * cut;
        }
        Length += reached.Length();
        Bends = [.. arcs.Select(arc => arc.Stretch)];
    }

    public float Length { get; }
    public Stretch[] Bends { get; }

    public Vector3 PointAt(float distance) =>
        arcs.Find(arc => distance <= arc.Stretch.To)?.PointAt(distance) ?? Direction.Back * (Length - distance);

    /// <summary>The height as x and the width as y, changing evenly from the middle of one bend to the next.</summary>
    public Vector3 HeightAndWidthAt(float distance)
    {
        int next = Math.Max(0, Array.FindIndex(Bends, bend => distance <= bend.Middle));
        int last = (next + Bends.Length - 1) % Bends.Length;
        float share =
            Maths.Wrap(distance - Bends[last].Middle, Length)
            / Maths.Wrap(Bends[next].Middle - Bends[last].Middle, Length);
        var (from, to) = (corners[last], corners[next]);
        return new(float.Lerp(from.Height, to.Height, share), float.Lerp(from.Width, to.Width, share), 0);
    }

    /// <summary>A bend with the straight that leads to it. The radius is negative for a bend to the left.</summary>
    sealed record Arc(Stretch Stretch, Vector3 Entry, Vector3 Heading, float Radius)
    {
        public Vector3 PointAt(float distance)
        {
            float along = distance - Stretch.From;
            if (along <= 0)
                return Entry + Heading * along;
            var (sin, cos) = MathF.SinCos(along / Radius);
            return Entry + (Heading * sin + Vector3.Cross(Direction.Up, Heading) * (1 - cos)) * Radius;
        }
    }
}

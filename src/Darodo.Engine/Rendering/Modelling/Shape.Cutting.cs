namespace Darodo.Engine;

public sealed partial class Shape
{
    /// <summary>
    /// Cuts cleanly through the triangles. Inside is where no limit is negative, such as <c>v => v.Position.Y - 2</c>
    /// or those of <see cref="Outline.Limits"/>: for openings, and for markings that hug a curved surface.
    /// </summary>
    public (Shape Inside, Shape Outside) Split(params IReadOnlyList<Func<ShapeVertex, float>> limits)
    {
        if (limits.Count > 64)
            throw new ArgumentException("A cut can have 64 limits at most.");
        var (inside, outside) = (new Shape(), new Shape());
        outside.Vertices.AddRange(Vertices);
        ulong[] broken = new ulong[Vertices.Count];
        for (int i = 0; i < broken.Length; i++)
        for (int limit = 0; limit < limits.Count; limit++)
            if (limits[limit](Vertices[i]) < 0)
                broken[i] |= 1ul << limit;

        for (int i = 0; i < Indices.Count; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            List<List<ShapeVertex>>? offcuts = null;
            var kept =
                (broken[a] & broken[b] & broken[c]) == 0
                    ? Trim([Vertices[a], Vertices[b], Vertices[c]], limits, offcuts = [])
                    : null;
            if (kept is not { Count: > 2 })
            {
                outside.Indices.AddRange(a, b, c);
                continue;
            }
            inside.AddFan(kept);
            offcuts!.ForEach(outside.AddFan);
        }
        return (inside, outside);
    }

    /// <summary>Every point moved along its normal.</summary>
    public Shape Inflated(float distance) => With(v => v with { Position = v.Position + v.Normal * distance });

    /// <summary>The walls that the open edges of a sheet trace when it is moved: the sides of a raised plate or of a recess.</summary>
    public Shape Walls(Vector3 offset)
    {
        var open = new Dictionary<(Vector3, Vector3), (Vector3 From, Vector3 To)>();
        for (int corner = 0; corner < Indices.Count; corner++)
        {
            var (from, to) = (Corner(corner / 3, corner % 3), Corner(corner / 3, (corner + 1) % 3));
            var (start, end) = (Vector3.Round(from * WeldsPerMetre), Vector3.Round(to * WeldsPerMetre));
            if (start != end && !open.Remove((end, start)))
                open[(start, end)] = (from, to);
        }
        var walls = new Shape();
        foreach (var (from, to) in open.Values)
            walls.AddFace(from, to, to + offset, from + offset);
        return walls;
    }

    /// <summary>The same triangles without unused or repeated vertices.</summary>
    public Shape Compacted()
    {
        var result = new Shape();
        var made = new Dictionary<ShapeVertex, int>(Vertices.Count);
        foreach (int index in Indices)
        {
            if (made.TryAdd(Vertices[index], made.Count))
                result.Vertices.Add(Vertices[index]);
            result.Indices.Add(made[Vertices[index]]);
        }
        return result;
    }

    static List<ShapeVertex> Trim(
        List<ShapeVertex> face,
        IReadOnlyList<Func<ShapeVertex, float>> limits,
        List<List<ShapeVertex>> offcuts
    )
    {
        foreach (var limit in limits)
        {
            List<ShapeVertex> kept = [],
                offcut = [];
            for (int i = 0; i < face.Count; i++)
            {
                var (from, to) = (face[i], face[(i + 1) % face.Count]);
                var (here, there) = (limit(from), limit(to));
                (here < 0 ? offcut : kept).Add(from);
                if (here < 0 == there < 0)
                    continue;
                // Always from the kept end, so that the neighbour across this edge gets the very same vertex.
                var crossing =
                    here < 0
                        ? Between(to, from, there / (there - here))
                        : Between(from, to, here / (here - there));
                kept.Add(crossing);
                offcut.Add(crossing);
            }
            offcuts.Add(offcut);
            face = kept;
        }
        return face;
    }

    static ShapeVertex Between(ShapeVertex from, ShapeVertex to, float share) =>
        new(
            Vector3.Lerp(from.Position, to.Position, share),
            Vector3.Lerp(from.Normal, to.Normal, share),
            Vector2.Lerp(from.Uv, to.Uv, share),
            Color.Lerp(from.Color, to.Color, share)
        );

    void AddFan(List<ShapeVertex> face)
    {
        int first = Vertices.Count;
        Vertices.AddRange(face);
        for (int i = 2; i < face.Count; i++)
            AddTriangle(first, first + i - 1, first + i);
    }
}

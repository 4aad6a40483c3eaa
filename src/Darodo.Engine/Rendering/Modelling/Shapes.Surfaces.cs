namespace Darodo.Engine;

public static partial class Shapes
{
    /// <summary>A sheet through <paramref name="point"/>(u, v), both 0..1. Seen from its front, u runs right and v up.</summary>
    public static Shape Grid(
        int columns,
        int rows,
        Func<float, float, Vector3> point,
        float creaseDegrees = UsualCrease
    ) =>
        Lattice(
                columns,
                rows,
                (column, row) =>
                {
                    var uv = new Vector2(column / (float)columns, row / (float)rows);
                    return (point(uv.X, uv.Y), uv);
                }
            )
            .Smoothed(creaseDegrees);

    /// <summary>Spins a profile of (radius, height) points about y. Listed from the bottom up, it faces outwards.</summary>
    public static Shape Lathe(IReadOnlyList<Vector2> profile, int sides = 12, float creaseDegrees = UsualCrease)
    {
        float[] shares = Shares([.. profile.Select(p => new Vector3(p, 0))]);
        return Lattice(
                sides,
                profile.Count - 1,
                (column, row) =>
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * (column % sides) / sides);
                    var point = profile[row];
                    return (
                        new(point.X * cos, point.Y, point.X * sin),
                        new(column / (float)sides, shares[row])
                    );
                }
            )
            .Smoothed(creaseDegrees);
    }

    /// <summary>A solid skinned over closed rings with equally many points each. It faces outwards whichever way they run.</summary>
    public static Shape Loft(
        IReadOnlyList<Vector3[]> rings,
        bool capped = true,
        float creaseDegrees = UsualCrease
    )
    {
        var wall = Skin([.. rings.Select(ring => (Vector3[])[.. ring, ring[0]])]);
        var solid = new Shape(wall, Cap(rings[0]), Cap([.. rings[^1].Reverse()]));
        var result = capped ? solid : wall;
        return (solid.Volume < 0 ? result.InsideOut() : result).Smoothed(creaseDegrees);
    }

    /// <summary>An open skin over rows with equally many points each. Seen from its front, each row runs right and the next lies above it.</summary>
    public static Shape Sheet(IReadOnlyList<Vector3[]> rows, float creaseDegrees = UsualCrease) =>
        Skin(rows).Smoothed(creaseDegrees);

    /// <summary>A flat outline, convex or not, that faces -z.</summary>
    public static Shape Polygon(IReadOnlyList<Vector2> outline) =>
        Cap(Outline.At([.. Outline.Anticlockwise(outline).Reverse()], 0))
            .Mapped(v => new(v.Position.X, v.Position.Y));

    /// <summary>An outline in x and y given depth along z.</summary>
    public static Shape Extrude(
        IReadOnlyList<Vector2> outline,
        float depth,
        float bevel = 0,
        float creaseDegrees = 35
    )
    {
        float half = depth / 2;
        if (bevel <= 0)
            return Loft([Outline.At(outline, -half), Outline.At(outline, half)], true, creaseDegrees);
        var inset = Outline.Inset(outline, bevel);
        float shoulder = MathF.Max(0, half - bevel);
        return Loft(
            [
                Outline.At(inset, -half),
                Outline.At(outline, -shoulder),
                Outline.At(outline, shoulder),
                Outline.At(inset, half),
            ],
            true,
            creaseDegrees
        );
    }

    /// <summary>
    /// Draws an open (right, up) profile along a path; listed left to right, it faces up. The texture goes once across it
    /// and repeats every <paramref name="tile"/> metres along it.
    /// </summary>
    public static Shape Sweep(
        IReadOnlyList<Vector2> profile,
        IReadOnlyList<PathFrame> path,
        float tile = 1,
        float creaseDegrees = UsualCrease
    ) => Sweep(_ => profile, path, tile, creaseDegrees);

    /// <summary>A sweep whose profile changes along the way, keeping its number of points.</summary>
    public static Shape Sweep(
        Func<PathFrame, IReadOnlyList<Vector2>> profile,
        IReadOnlyList<PathFrame> path,
        float tile = 1,
        float creaseDegrees = UsualCrease
    )
    {
        Vector3[][] rows = [.. path.Select(frame => profile(frame).Select(frame.Point).ToArray())];
        return Skin(rows, row => path[row].Distance / tile).Smoothed(creaseDegrees);
    }

    /// <summary>Draws a closed outline along a path, as a solid with capped ends.</summary>
    public static Shape SweepSolid(
        IReadOnlyList<Vector2> outline,
        IReadOnlyList<PathFrame> path,
        float creaseDegrees = UsualCrease
    ) => Loft([.. path.Select(frame => outline.Select(frame.Point).ToArray())], true, creaseDegrees);

    /// <summary>A pipe through the points, its corners bent to the radius <paramref name="bend"/>.</summary>
    public static Shape Tube(IReadOnlyList<Vector3> points, float radius, int sides = 8, float bend = 0) =>
        SweepSolid(
            Outline.Circle(radius, sides),
            PathFrame.Along(bend > 0 ? Outline.Rounded(points, bend) : points),
            75
        );

    static Shape Skin(IReadOnlyList<Vector3[]> rows, Func<int, float>? along = null)
    {
        if (rows.Count < 2 || rows.Any(row => row.Length != rows[0].Length))
            throw new ArgumentException("A skin needs two or more rows with equally many points.");
        float[][] shares = [.. rows.Select(Shares)];
        along ??= row => row / (rows.Count - 1f);
        return Lattice(
            rows[0].Length - 1,
            rows.Count - 1,
            (column, row) => (rows[row][column], new(shares[row][column], along(row)))
        );
    }

    static Shape Lattice(int columns, int rows, Func<int, int, (Vector3 Position, Vector2 Uv)> at)
    {
        var shape = new Shape();
        for (int row = 0; row <= rows; row++)
        for (int column = 0; column <= columns; column++)
        {
            var (position, uv) = at(column, row);
            int here = shape.AddVertex(position, uv);
            if (row == 0 || column == 0)
                continue;
            int below = here - columns - 1;
            shape.AddTriangle(below - 1, here - 1, here);
            shape.AddTriangle(below - 1, here, below);
        }
        return shape;
    }

    /// <summary>Fills a roughly flat ring; its front is the side from which the ring runs clockwise.</summary>
    static Shape Cap(Vector3[] ring)
    {
        var normal = Vector3.Zero;
        for (int i = 2; i < ring.Length; i++)
            normal += Vector3.Cross(ring[i - 1] - ring[0], ring[i] - ring[0]);
        var plane = PathFrame.Facing(ring[0], normal);
        Vector2[] flat =
        [
            .. ring.Select(p => new Vector2(
                Vector3.Dot(p - ring[0], plane.Right),
                Vector3.Dot(p - ring[0], plane.Up)
            )),
        ];
        var cap = new Shape();
        for (int i = 0; i < ring.Length; i++)
            cap.AddVertex(ring[i], flat[i], plane.Forward);
        foreach (var (a, b, c) in Outline.Triangles(flat))
            cap.AddTriangle(a, b, c);
        return cap;
    }

    /// <summary>How far along a line each of its points lies, 0..1.</summary>
    static float[] Shares(Vector3[] line)
    {
        float[] distances = new float[line.Length];
        for (int i = 1; i < line.Length; i++)
            distances[i] = distances[i - 1] + Vector3.Distance(line[i - 1], line[i]);
        return [.. distances.Select(distance => distance / MathF.Max(distances[^1], 1e-9f))];
    }
}

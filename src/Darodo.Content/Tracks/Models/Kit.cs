namespace Darodo.Content;

/// <summary>The shapes that scenery is mostly made of. Unlike those of <see cref="Shapes"/>, they stand on their place.</summary>
static class Kit
{
    static readonly Shape Cube = Shapes.Box(1, 1, 1).Moved(0, 0.5f, 0);
    static readonly Shape OpenCube = Cube.Where((_, normal) => normal.Y > -0.5f);
    static readonly Shape Sleeve = Shapes
        .Box(1, 1, 1)
        .Where((_, normal) => MathF.Abs(normal.Y) < 0.5f)
        .Turned(pitch: 90);

    /// <summary>A box; on the ground it has no bottom.</summary>
    public static Shape Block(float width, float height, float depth, float x = 0, float y = 0, float z = 0) =>
        (y > 0 ? Cube : OpenCube).Transformed(
            Matrix4x4.CreateScale(width, height, depth) * Matrix4x4.CreateTranslation(x, y, z)
        );

    /// <summary>Four walls cut into storeys, so that baked light can change up them.</summary>
    public static Shape Walls(float width, float depth, params float[] heights) =>
        Shapes.Loft(
            [.. heights.Select(height => Outline.Level(Outline.Rectangle(width, depth), height))],
            capped: false
        );

    /// <summary>A turned shape from radius, height, radius, height..., listed from the bottom up.</summary>
    public static Shape Turned(int sides, params float[] profile) =>
        Shapes.Lathe(Outline.Of(profile), sides, sides < 5 ? 30 : 62);

    /// <summary>A square bar without ends.</summary>
    public static Shape Bar(Vector3 from, Vector3 to, float thickness) =>
        Sleeve.Scaled(thickness, thickness, Vector3.Distance(from, to)).Placed((from + to) / 2, to - from);

    public static Shape Post(float thickness, float height, float x = 0, float y = 0, float z = 0) =>
        Bar(new(x, y, z), new(x, y + height, z), thickness);

    /// <summary>Bars from each point of an upright outline to the next.</summary>
    public static Shape Rib(Vector2[] outline, float thickness) =>
        new(outline.Zip(outline.Skip(1), (from, to) => Bar(new(from, 0), new(to, 0), thickness)));

    /// <summary>A girder for <see cref="Finishes.Lattice"/>, with one cross in each square of its length.</summary>
    public static Shape Truss(Vector3 from, Vector3 to, float thickness)
    {
        float bays = MathF.Max(1, MathF.Round(Vector3.Distance(from, to) / thickness));
        return Bar(from, to, thickness).Mapped(vertex => vertex.Uv with { Y = vertex.Uv.Y * bays });
    }

    /// <summary>A round railing for <see cref="Finishes.Lattice"/>.</summary>
    public static Shape Railing(float radius, float y, int sides = 12) =>
        Turned(sides, radius, y, radius, y + 1.3f)
            .Mapped(vertex => new(vertex.Uv.Y, vertex.Uv.X * MathF.Round(radius * 3)));

    /// <summary>An open tube along the points, whose radius changes evenly from one end to the other.</summary>
    public static Shape Limb(float fromRadius, float toRadius, int sides, params Vector3[] points) =>
        Shapes.Loft(
            [
                .. PathFrame
                    .Along(points)
                    .Select(
                        (frame, i) =>
                            Outline
                                .Circle(float.Lerp(fromRadius, toRadius, i / (points.Length - 1f)), sides)
                                .Select(frame.Point)
                                .ToArray()
                    ),
            ],
            capped: false,
            creaseDegrees: 125
        );

    /// <summary>A pipe without ends through the points.</summary>
    public static Shape Pipe(float radius, params Vector3[] points) =>
        Limb(radius, radius, 6, points.Length > 2 ? Outline.Rounded(points, radius * 2, 2) : points);

    /// <summary>A pitched roof whose ridge runs along z.</summary>
    public static Shape Gable(float width, float height, float depth, float x = 0, float y = 0, float z = 0) =>
        Shapes
            .Extrude(Outline.Of(-width / 2, 0, width / 2, 0, 0, height), depth, creaseDegrees: 10)
            .Moved(x, y, z);

    /// <summary>An upright picture that faces -z.</summary>
    public static Shape Card(float width, float height, float x = 0, float y = 0, float z = 0) =>
        Shapes.Quad(width, height).Moved(x, y + height / 2, z);

    /// <summary>Cards that cross, lit as one round plant.</summary>
    public static Shape Cross(float width, float height, int cards) =>
        new Shape(
            Enumerable.Range(0, cards).Select(i => Card(width, height).Turned(yaw: 180f * i / cards))
        ).With(vertex =>
            vertex with
            {
                Normal = (vertex.Position.Flat().Unit() + Direction.Up * 0.8f).Unit(),
                Uv = new Vector2(0.01f) + vertex.Uv * 0.98f,
                Color = Color.White.Shaded(vertex.Position.Y > 0 ? 1.1f : 0.7f),
            }
        );

    /// <summary>A wire that hangs between two points.</summary>
    public static Shape Wire(Vector3 from, Vector3 to, float sag, float thickness = 0.09f) =>
        Limb(
            thickness / 2,
            thickness / 2,
            3,
            [.. Enumerable.Range(0, 5).Select(i => Hanging(from, to, sag, i / 4f))]
        );

    public static Vector3 Hanging(Vector3 from, Vector3 to, float sag, float share) =>
        Vector3.Lerp(from, to, share) + Direction.Down * sag * 4 * share * (1 - share);

    /// <summary>One sub-mesh for each shape.</summary>
    public static Mesh Joined(params Shape[] shapes)
    {
        var mesh = new Shape(shapes).ToMesh();
        var indices = mesh.Indices;
        int first = 0;
        mesh.SetSubMeshes([.. shapes.Select(shape => indices[first..(first += shape.Indices.Count)])]);
        return mesh;
    }

    /// <summary>A boulder, partly sunk.</summary>
    public static Shape Rock(float radius, int seed, int sides = 6) =>
        Shapes
            .Lathe(Outline.Of(0.9f, -0.5f, 1.15f, 0.3f, 0.85f, 0.95f, 0, 1.08f), sides)
            .Roughened(0.4f, 0.8f, seed)
            .Scaled(1.2f * radius, radius, radius)
            .Turned(roll: 9);
}

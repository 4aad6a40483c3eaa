namespace Darodo.Engine;

/// <summary>Makes shapes. Solids are centred on the origin, and round ones stand along y.</summary>
public static partial class Shapes
{
    /// <summary>Degrees. Eight-sided and rounder things come out smooth, boxes hard.</summary>
    public const float UsualCrease = 50;

    /// <summary>A box; each face has the whole texture.</summary>
    public static Shape Box(float width, float height, float depth)
    {
        var face = Quad(1, 1).Moved(0, 0, -0.5f);
        return face.Around(4).Add(face.Turned(pitch: 90), face.Turned(pitch: -90)).Scaled(width, height, depth);
    }

    /// <summary>A box with its edges cut, so that they catch the light. 44 triangles.</summary>
    public static Shape BevelledBox(float width, float height, float depth, float bevel)
    {
        var half = new Vector3(width, height, depth) / 2;
        var inner = half - new Vector3(MathF.Min(bevel, 0.98f * MathF.Min(half.X, MathF.Min(half.Y, half.Z))));
        var shape = new Shape();
        Span<Vector3> axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int i = 0; i < 3; i++)
        {
            var (a, b, c) = (axes[i], axes[(i + 1) % 3], axes[(i + 2) % 3]);
            foreach (var n in (Vector3[])[a, -a])
            {
                Face((n - b - c, n), (n + b - c, n), (n + b + c, n), (n - b + c, n));
                foreach (var m in (Vector3[])[b, -b])
                {
                    Face((n + m - c, n), (n + m + c, n), (n + m + c, m), (n + m - c, m));
                    foreach (var k in i == 0 ? [c, -c] : (Vector3[])[])
                        Face((n + m + k, n), (n + m + k, m), (n + m + k, k));
                }
            }
        }
        return shape.BoxMapped(1);

        // Every vertex keeps the normal of the side it lies on: sides shade flat and bevels round.
        void Face(params (Vector3 Corner, Vector3 Side)[] points)
        {
            int first = shape.Vertices.Count;
            foreach (var (corner, side) in points)
                shape.AddVertex(corner * inner + side * (half - inner), default, side);
            var (p, q, r) = (
                shape.Vertices[first].Position,
                shape.Vertices[first + 1].Position,
                shape.Vertices[first + 2].Position
            );
            int flip = Vector3.Dot(Vector3.Cross(q - p, r - p), p) < 0 ? 1 : 0;
            for (int i = 2; i < points.Length; i++)
                shape.AddTriangle(first, first + i - 1 + flip, first + i - flip);
        }
    }

    /// <summary>An upright rectangle that faces -z, towards a camera looking along +z.</summary>
    public static Shape Quad(float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        return new Shape().AddFace(new(-x, -y, 0), new(-x, y, 0), new(x, y, 0), new(x, -y, 0));
    }

    /// <summary>A level rectangle that faces up.</summary>
    public static Shape Floor(float width, float depth, int columns = 1, int rows = 1) =>
        Grid(columns, rows, (u, v) => new((u - 0.5f) * width, 0, (v - 0.5f) * depth));

    /// <summary>A level disc that faces up, with the whole texture across it.</summary>
    public static Shape Disc(float radius, int sides = 16) =>
        Lathe([new(radius, 0), new(0, 0)], sides)
            .Mapped(v => new Vector2(v.Position.X, v.Position.Z) / (2 * radius) + new Vector2(0.5f));

    public static Shape Cylinder(float radius, float height, int sides = 12) =>
        Cone(radius, radius, height, sides);

    public static Shape Cone(float bottomRadius, float topRadius, float height, int sides = 12) =>
        Lathe(
            [
                new(0, -height / 2),
                new(bottomRadius, -height / 2),
                new(topRadius, height / 2),
                new(0, height / 2),
            ],
            sides
        );

    public static Shape Sphere(float radius, int sides = 12) =>
        Lathe(Outline.Arc(Vector2.Zero, radius, -90, 90, Math.Max(2, sides / 2)), sides, 180);

    public static Shape Torus(float radius, float thickness, int sides = 16, int tubeSides = 8) =>
        Lathe(Outline.Arc(new(radius, 0), thickness, -180, 180, tubeSides), sides, 180);

    /// <summary>A square-cut bar between two points.</summary>
    public static Shape Beam(Vector3 from, Vector3 to, float width, float height, float bevel = 0)
    {
        float length = Vector3.Distance(from, to);
        var bar = bevel > 0 ? BevelledBox(width, height, length, bevel) : Box(width, height, length);
        return bar.Placed((from + to) / 2, to - from);
    }

    /// <summary>A round bar between two points; an end radius of 0 makes a spike.</summary>
    public static Shape Rod(Vector3 from, Vector3 to, float radius, int sides = 8, float? endRadius = null) =>
        Cone(radius, endRadius ?? radius, Vector3.Distance(from, to), sides)
            .Turned(pitch: 90)
            .Placed((from + to) / 2, to - from);
}

namespace Darodo.Engine;

/// <summary>
/// Triangles on their way to becoming a <see cref="Mesh"/>. The Add methods change this shape; every other
/// method leaves it alone and gives a new one, so a part can be placed many times.
/// </summary>
public sealed partial class Shape
{
    public Shape(params IEnumerable<Shape> parts) => Add(parts);

    public List<ShapeVertex> Vertices { get; } = [];

    /// <summary>Three to a triangle, clockwise as seen from the front.</summary>
    public List<int> Indices { get; } = [];

    public int TriangleCount => Indices.Count / 3;

    public Bounds Extent =>
        Vertices.Aggregate(Bounds.Empty, (bounds, vertex) => bounds.Including(vertex.Position));

    /// <summary>Of a closed shape; negative when it is inside out.</summary>
    public float Volume
    {
        get
        {
            var centre = Extent.Centre;
            float sum = 0f;
            for (int triangle = 0; triangle < TriangleCount; triangle++)
                sum += Vector3.Dot(Corner(triangle, 0) - centre, AreaNormal(triangle));
            return sum / 6;
        }
    }

    public static Shape operator +(Shape first, Shape second) => new(first, second);

    public Shape Add(params IEnumerable<Shape> parts)
    {
        foreach (var part in parts)
        {
            int first = Vertices.Count;
            Vertices.AddRange(part.Vertices);
            Indices.EnsureCapacity(Indices.Count + part.Indices.Count);
            for (int i = 0, count = part.Indices.Count; i < count; i++)
                Indices.Add(first + part.Indices[i]);
        }
        return this;
    }

    public int AddVertex(Vector3 position, Vector2 uv = default, Vector3 normal = default)
    {
        Vertices.Add(new(position, normal, uv, Color.White));
        return Vertices.Count - 1;
    }

    /// <summary>Joins three vertices, unless they enclose no area.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        var origin = Vertices[a].Position;
        if (
            Vector3.Cross(Vertices[b].Position - origin, Vertices[c].Position - origin).LengthSquared() > 1e-18f
        )
            Indices.AddRange(a, b, c);
    }

    /// <summary>Adds a flat convex face whose corners run clockwise as seen from its front.</summary>
    public Shape AddFace(params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Zero;
        for (int i = 2; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
        ReadOnlySpan<Vector2> uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        int first = Vertices.Count;
        for (int i = 0; i < corners.Length; i++)
            AddVertex(corners[i], uvs[i % 4], Unit(normal));
        for (int i = 2; i < corners.Length; i++)
            AddTriangle(first, first + i - 1, first + i);
        return this;
    }

    /// <summary>A copy with every vertex passed through <paramref name="change"/>.</summary>
    public Shape With(Func<ShapeVertex, ShapeVertex> change)
    {
        var result = new Shape();
        result.Vertices.Capacity = Vertices.Count;
        foreach (var vertex in Vertices)
            result.Vertices.Add(change(vertex));
        result.Indices.AddRange(Indices);
        return result;
    }

    /// <summary>Only the triangles that <paramref name="keep"/> accepts, given their centre and normal.</summary>
    public Shape Where(Func<Vector3, Vector3, bool> keep)
    {
        var result = new Shape();
        int[] moved = new int[Vertices.Count];
        Array.Fill(moved, -1);
        for (int triangle = 0; triangle < TriangleCount; triangle++)
        {
            var centre = (Corner(triangle, 0) + Corner(triangle, 1) + Corner(triangle, 2)) / 3;
            if (!keep(centre, Unit(AreaNormal(triangle))))
                continue;
            for (int corner = 0; corner < 3; corner++)
            {
                int index = Indices[triangle * 3 + corner];
                if (moved[index] < 0)
                {
                    moved[index] = result.Vertices.Count;
                    result.Vertices.Add(Vertices[index]);
                }
                result.Indices.Add(moved[index]);
            }
        }
        return result;
    }

    public Mesh ToMesh(string name = "Shape", bool onlyDrawn = false) =>
        new(name)
        {
            Positions = [.. Vertices.Select(v => v.Position)],
            Normals = [.. Vertices.Select(v => v.Normal)],
            Uvs = [.. Vertices.Select(v => v.Uv)],
            Colors = [.. Vertices.Select(v => v.Color)],
            Indices = [.. Indices],
            IsOnlyDrawn = onlyDrawn,
        };

    internal Vector3 Corner(int triangle, int corner) => Vertices[Indices[triangle * 3 + corner]].Position;

    /// <summary>Normalises without a lower limit: the normals of millimetre-sized faces are tiny but sound.</summary>
    internal static Vector3 Unit(Vector3 vector) =>
        vector.LengthSquared() > 1e-30f ? Vector3.Normalize(vector) : default;

    Vector3 AreaNormal(int triangle) =>
        Vector3.Cross(Corner(triangle, 1) - Corner(triangle, 0), Corner(triangle, 2) - Corner(triangle, 0));
}

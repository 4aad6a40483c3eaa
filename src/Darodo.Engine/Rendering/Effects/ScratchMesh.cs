namespace Darodo.Engine;

/// <summary>A mesh in world space that an effect writes anew for each camera, without allocating.</summary>
sealed class ScratchMesh
{
    const float HighUp = 100; // metres: where there is no ground to melt into

    readonly Mesh mesh = new("Effect");

    /// <summary>One quad, to try a material on.</summary>
    public static Mesh Sample { get; } = MakeSample();

    int vertices,
        indices;

    /// <summary>Starts over, with room for this many quads.</summary>
    public void Begin(int quads)
    {
        vertices = 0;
        indices = 0;
        if (mesh.Positions.Length >= quads * 4)
            return;
        int room = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        mesh.Positions = new Vector3[room * 4];
        mesh.Uvs = new Vector2[room * 4];
        mesh.SecondUvs = new Vector2[room * 4];
        mesh.Colors = new Color[room * 4];
        mesh.Indices = new int[room * 6];
    }

    /// <summary>Adds a quad that reaches as far as the two half axes on each side of its centre.</summary>
    /// <param name="ground">From where the second texture coordinate counts the height.</param>
    public void Quad(Vector3 centre, Vector3 right, Vector3 up, Color color, Rect uv, Plane? ground = null)
    {
        Rung(centre - right, up, color, uv.X, uv.Y, uv.Y + uv.Height, ground);
        Rung(centre + right, up, color, uv.X + uv.Width, uv.Y, uv.Y + uv.Height, ground);
        JoinLastRungs();
    }

    /// <summary>Adds the two vertices of one cross-section of a strip.</summary>
    public void Rung(
        Vector3 centre,
        Vector3 up,
        Color color,
        float u,
        float lowV = 0,
        float highV = 1,
        Plane? ground = null
    )
    {
        Vertex(centre - up, new(u, lowV), color, ground);
        Vertex(centre + up, new(u, highV), color, ground);
    }

    public void JoinLastRungs()
    {
        int first = vertices - 4;
        ReadOnlySpan<int> quad = [first, first + 1, first + 3, first, first + 3, first + 2];
        quad.CopyTo(mesh.Indices.AsSpan(indices));
        indices += quad.Length;
    }

    public void Submit(DrawList list, Material material, float distance)
    {
        mesh.Use(vertices, indices);
        list.AddAt(distance, mesh, material, Matrix4x4.Identity, (0, indices));
    }

    static Mesh MakeSample()
    {
        var sample = new ScratchMesh();
        sample.Begin(1);
        sample.Quad(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Color.White, new(0, 0, 1, 1));
        return sample.mesh;
    }

    void Vertex(Vector3 position, Vector2 uv, Color color, Plane? ground)
    {
        mesh.Positions[vertices] = position;
        mesh.Uvs[vertices] = uv;
        mesh.Colors[vertices] = color;
        mesh.SecondUvs[vertices] = new(ground is { } plane ? Plane.DotCoordinate(plane, position) : HighUp, 0);
        vertices++;
    }
}

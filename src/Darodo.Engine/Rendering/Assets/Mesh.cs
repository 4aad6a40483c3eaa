namespace Darodo.Engine;

/// <summary>Triangles and their vertex data. The front of a triangle is (b - a) x (c - a).</summary>
/// <remarks>
/// The arrays are shared with the caller, not copied: after editing one in place, assign it again or call
/// <see cref="MarkChanged"/>. Every array but the positions may be left empty.
/// </remarks>
public sealed class Mesh(string name = "")
{
    Bounds? bounds;

    public string Name { get; set; } = name;

    public Vector3[] Positions
    {
        get;
        set
        {
            Change(ref field, value);
            bounds = null;
            used = null;
        }
    } = [];

    public Vector3[] Normals
    {
        get;
        set => Change(ref field, value);
    } = [];

    /// <summary>Texture coordinates; (0, 0) is a texture's bottom left corner.</summary>
    public Vector2[] Uvs
    {
        get;
        set => Change(ref field, value);
    } = [];

    public Vector2[] SecondUvs
    {
        get;
        set => Change(ref field, value);
    } = [];

    /// <summary>White when empty. Channels may exceed 1, for baked light.</summary>
    public Color[] Colors
    {
        get;
        set => Change(ref field, value);
    } = [];

    public Vector4[] Tangents
    {
        get;
        set => Change(ref field, value);
    } = [];

    /// <summary>Three vertex numbers a triangle, of all sub-meshes. Assigning them makes one sub-mesh.</summary>
    public int[] Indices
    {
        get;
        set
        {
            Change(ref field, value);
            subMeshStarts = SingleSubMesh;
            used = null;
        }
    } = [];

    static readonly int[] SingleSubMesh = [0];
    int[] subMeshStarts = SingleSubMesh;
    (int Vertices, int Indices)? used;

    public int VertexCount => used?.Vertices ?? Positions.Length;
    public int IndexCount => used?.Indices ?? Indices.Length;
    public int TriangleCount => IndexCount / 3;
    public int SubMeshCount => subMeshStarts.Length;

    /// <summary>Follows the positions, unless set after them (for a mesh that its shader moves).</summary>
    public Bounds Bounds
    {
        get => bounds ??= Measure();
        set => bounds = value;
    }

    /// <summary>Lets the graphics card keep the only copy: the arrays are empty from the first draw on.</summary>
    public bool IsOnlyDrawn { get; set; }

    internal int Version { get; private set; }
    internal GpuMesh? Gpu { get; set; }

    /// <summary>True for a mesh that is refilled through <see cref="Use"/>.</summary>
    internal bool IsScratch => used != null && !IsOnlyDrawn;

    /// <summary>Replaces the triangles by several lists, each drawn with a material of its own.</summary>
    public void SetSubMeshes(params IReadOnlyList<int[]> triangleLists)
    {
        Indices = [.. triangleLists.SelectMany(list => list)];
        subMeshStarts = new int[Math.Max(1, triangleLists.Count)];
        for (int i = 1; i < triangleLists.Count; i++)
            subMeshStarts[i] = subMeshStarts[i - 1] + triangleLists[i - 1].Length;
    }

    public ReadOnlySpan<int> SubMesh(int index)
    {
        var (first, count) = SubMeshRange(index);
        return Indices.AsSpan(first, count);
    }

    public (int First, int Count) SubMeshRange(int index)
    {
        int end = index + 1 < SubMeshCount ? subMeshStarts[index + 1] : IndexCount;
        return (subMeshStarts[index], end - subMeshStarts[index]);
    }

    /// <summary>Tells that the arrays were edited in place.</summary>
    public void MarkChanged()
    {
        Version++;
        bounds = null;
    }

    /// <summary>Tells that the arrays were refilled and only their beginnings count, so they can be reused.</summary>
    public void Use(int vertexCount, int indexCount)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(vertexCount, Positions.Length);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(indexCount, Indices.Length);
        used = (vertexCount, indexCount);
        subMeshStarts = SingleSubMesh;
        MarkChanged();
    }

    public void ForgetBounds() => bounds = null;

    /// <summary>Gives each vertex the area-weighted mean normal of the triangles that share it.</summary>
    public void DeriveNormals()
    {
        var normals = Normals.Length == Positions.Length ? Normals : new Vector3[Positions.Length];
        Array.Clear(normals);
        for (int i = 0; i + 2 < IndexCount; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var face = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }
        foreach (ref var normal in normals.AsSpan())
            normal = normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY;
        Normals = normals;
    }

    public void Clear()
    {
        Indices = [];
        Positions = Normals = [];
        Uvs = SecondUvs = [];
        Colors = [];
        Tangents = [];
    }

    public Mesh Clone() =>
        new(Name)
        {
            Positions = [.. Positions],
            Normals = [.. Normals],
            Uvs = [.. Uvs],
            SecondUvs = [.. SecondUvs],
            Colors = [.. Colors],
            Tangents = [.. Tangents],
            Indices = [.. Indices],
            subMeshStarts = subMeshStarts,
            used = used,
            bounds = bounds,
        };

    internal void GiveUpArrays()
    {
        var kept = (Bounds, (VertexCount, IndexCount), subMeshStarts, Version);
        Clear();
        (Bounds, used, subMeshStarts, Version) = kept;
    }

    /// <summary>What is wrong with data that would make the graphics driver read outside its buffers.</summary>
    internal string? FindFault()
    {
        if (Indices.Length < IndexCount)
            return "its arrays have been given up";
        ReadOnlySpan<int> lengths =
        [
            Positions.Length,
            Normals.Length,
            Uvs.Length,
            SecondUvs.Length,
            Colors.Length,
            Tangents.Length,
        ];
        foreach (int length in lengths)
            if (length != 0 && length < VertexCount)
                return $"it has {VertexCount} vertices but an array of {length}";
        bool strays = Indices.AsSpan(0, IndexCount).ContainsAnyExceptInRange(0, VertexCount - 1);
        return strays ? $"an index lies outside its {VertexCount} vertices" : null;
    }

    Bounds Measure()
    {
        var box = Bounds.Empty;
        foreach (var position in Positions.AsSpan(0, VertexCount))
            box = box.Including(position);
        return box;
    }

    void Change<T>(ref T[] array, T[] value)
    {
        array = value;
        Version++;
    }
}

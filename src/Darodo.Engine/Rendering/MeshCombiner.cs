/*
 * Collects vertices and triangles call by call in growing lists, and turns them into a mesh on
 * Build. Add picks the indices and hands them to AddTriangles, which copies each vertex used once
 * per call through CopyVertex and writes the new indices. The attribute lists run parallel to the
 * positions but may lag behind them, and Padded lets them catch up before a value is added or the
 * mesh is built.
 */
namespace Darodo.Engine;

/// <summary>Gathers triangles of several meshes, each moved by a matrix, into one mesh.</summary>
public sealed class MeshCombiner
{
    readonly List<Vector3> positions = [],
        normals = [];
    readonly List<Vector2> uvs = [],
        secondUvs = [];
    readonly List<Color> colors = [];
    readonly List<Vector4> tangents = [];
    readonly List<List<int>> subMeshes =
    [
        [],
    ];
    readonly Dictionary<int, int> copied = [];

    /// <summary>Adds one of the mesh's sub-meshes, or all of its triangles.</summary>
    public MeshCombiner Add(Mesh mesh, in Matrix4x4 matrix, int? subMesh = null) =>
        AddTriangles(
            mesh,
            matrix,
            subMesh is { } index ? mesh.SubMesh(index) : mesh.Indices.AsSpan(0, mesh.IndexCount)
        );

    public Mesh Build(string name = "Combined")
    {
        var mesh = new Mesh(name)
        {
            Positions = [.. positions],
            Normals = Finished(normals, Direction.Up),
            Uvs = Finished(uvs, default),
            SecondUvs = Finished(secondUvs, default),
            Colors = Finished(colors, Color.White),
            Tangents = Finished(tangents, default),
        };
        mesh.SetSubMeshes([.. subMeshes.Select(indices => indices.ToArray())]);
        return mesh;
    }

    internal MeshCombiner AddTriangles(Mesh mesh, in Matrix4x4 matrix, ReadOnlySpan<int> indices)
    {
        // This comes before any list is touched, so a rejected mesh leaves the combiner as it was.
        if (mesh.FindFault() is { } fault)
            throw new InvalidDataException($"Mesh \"{mesh.Name}\" cannot be combined: {fault}.");
        var turn = new NormalMatrix(matrix);
        // The keys are vertex numbers of one mesh under one matrix. Kept for the next call, they
        // would lead to vertices of another mesh or place.
        copied.Clear();
        // Leftover indices that make no whole triangle are dropped. In a mirrored mesh the corners
        // 0, 1, 2 are read as 2, 1, 0, which relies on whole groups of three.
        for (int i = 0; i < indices.Length - indices.Length % 3; i++)
        {
            // A mirror turns triangles inside out, unless their corners are taken backwards.
            int vertex = indices[turn.Mirrors ? i + 2 - 2 * (i % 3) : i];
            if (copied.TryAdd(vertex, positions.Count))
                CopyVertex(mesh, vertex, matrix, turn);
            subMeshes[^1].Add(copied[vertex]);
        }
        return this;
    }

    void CopyVertex(Mesh mesh, int vertex, in Matrix4x4 matrix, in NormalMatrix turn)
    {
        if (mesh.Normals.Length > 0)
            Padded(normals, Direction.Up).Add(turn.Apply(mesh.Normals[vertex]));
        if (mesh.Uvs.Length > 0)
            Padded(uvs, default).Add(mesh.Uvs[vertex]);
        if (mesh.SecondUvs.Length > 0)
            Padded(secondUvs, default).Add(mesh.SecondUvs[vertex]);
        if (mesh.Colors.Length > 0)
            Padded(colors, Color.White).Add(mesh.Colors[vertex]);
        if (mesh.Tangents.Length > 0)
            Padded(tangents, default)
                .Add(
                    new(
                        Vector3.TransformNormal(mesh.Tangents[vertex].AsVector3(), matrix).Unit(),
                        mesh.Tangents[vertex].W
                    )
                );
        // The position goes in last, because Padded fills up to the number of positions: for the
        // first vertex with uvs after 100 without, it adds 100 defaults, and the new uv lands at
        // index 100.
        positions.Add(Vector3.Transform(mesh.Positions[vertex], matrix));
    }

    /// <summary>Fills in for the vertices so far whose meshes lacked this attribute.</summary>
    List<T> Padded<T>(List<T> values, T missing)
    {
        while (values.Count < positions.Count)
            values.Add(missing);
        return values;
    }

    /// <summary>
    /// An attribute that no mesh had stays empty instead of being filled with defaults.
    /// </summary>
    T[] Finished<T>(List<T> values, T missing) => values.Count == 0 ? [] : [.. Padded(values, missing)];
}

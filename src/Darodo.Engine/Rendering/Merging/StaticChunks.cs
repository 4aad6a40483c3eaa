using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Turns scenery that never moves into few draws that can still be culled: one mesh per material, layer and square of ground.</summary>
public static class StaticChunks
{
    /// <summary>
    /// Replaces the mesh renderers in a tree by chunks under its root, and returns those. Renderers that are switched
    /// off or belong to a level-of-detail group are left alone. Meshes larger than a square are cut up.
    /// </summary>
    public static List<MeshRenderer> Merge(Node root, float squareSize = 80)
    {
        Dictionary<(Material Material, int Layer, Vector2 Square), MeshCombiner> chunks = [];
        foreach (var renderer in Renderer.Showing(root).OfType<MeshRenderer>().ToList())
        {
            if (renderer is not { Mesh: { } mesh, Lod: null })
                continue;
            var matrix = MatrixWithin(renderer.Node, root);
            foreach (var (index, material) in renderer.SharedMaterials.Index())
            foreach (
                var (square, triangles) in BySquare(
                    mesh,
                    Math.Min(index, mesh.SubMeshCount - 1),
                    matrix,
                    squareSize
                )
            )
                (
                    CollectionsMarshal.GetValueRefOrAddDefault(
                        chunks,
                        (material, renderer.Node.Layer, square),
                        out _
                    ) ??= new()
                ).AddTriangles(mesh, matrix, CollectionsMarshal.AsSpan(triangles));
            renderer.DestroyNow();
        }
        return
        [
            .. chunks.Select(chunk =>
                new Node("Chunk", root) { Layer = chunk.Key.Layer }.Add(
                    new MeshRenderer(chunk.Value.Build("Chunk"), chunk.Key.Material)
                )
            ),
        ];
    }

    static Matrix4x4 MatrixWithin(Node node, Node root) =>
        node == root ? Matrix4x4.Identity : node.LocalMatrix * MatrixWithin(node.Parent!, root);

    static Dictionary<Vector2, List<int>> BySquare(
        Mesh mesh,
        int subMesh,
        in Matrix4x4 matrix,
        float squareSize
    )
    {
        var bounds = mesh.Bounds.Transformed(matrix);
        var indices = mesh.SubMesh(subMesh);
        bool cut = MathF.Max(bounds.Size.X, bounds.Size.Z) > squareSize;
        Dictionary<Vector2, List<int>> squares = [];
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            var place =
                (cut ? Vector3.Transform(mesh.Positions[indices[i]], matrix) : bounds.Centre) / squareSize;
            var square = new Vector2(Maths.Floor(place.X), Maths.Floor(place.Z));
            (CollectionsMarshal.GetValueRefOrAddDefault(squares, square, out _) ??= []).AddRange(
                indices.Slice(i, 3)
            );
        }
        return squares;
    }
}

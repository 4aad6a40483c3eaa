using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>A collider of one-sided triangles. On a body, or as a trigger, it is their convex hull.</summary>
/// <remarks>A triangle's front is the side that (b - a) x (c - a) points to, as for drawing.</remarks>
public sealed class CollisionMesh : Collider
{
    Vector3[] vertices = [];
    int[] triangles = [];

    /// <summary>Use the convex hull even when fixed.</summary>
    public bool IsConvex
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Setting it copies the mesh's present shape; later edits of the mesh are not followed.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            SetShape(value?.Positions, value is null ? [] : value.Indices.AsSpan(0, value.IndexCount));
        }
    }

    /// <summary>Copies the shape: three vertex indices to a triangle.</summary>
    public void SetShape(ReadOnlySpan<Vector3> points, ReadOnlySpan<int> indices)
    {
        triangles = indices.ToArray();
        Change(ref vertices, points.ToArray());
    }

    private protected override RigidBodyShape MakeForm(Vector3 scale) => new HullForm(Scaled(scale));

    private protected override void MakeFixedPieces(List<RigidBodyShape> into)
    {
        if (IsConvex)
        {
            base.MakeFixedPieces(into);
            return;
        }
        var scale = Node.WorldScale;
        var isMirrored = scale.X * scale.Y * scale.Z < 0;
        int[] indices = isMirrored ? [.. Enumerable.Reverse(triangles)] : triangles;
        var mesh = new TriangleMesh(Scaled(scale), indices, ignoreDegenerated: true);
        for (var i = 0; i < mesh.Indices.Length; i++)
            into.Add(new TrianglePiece(this, mesh, i));
    }

    JVector[] Scaled(Vector3 scale) => Array.ConvertAll(vertices, vertex => (JVector)(vertex * scale));
}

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

    private protected override RigidBodyShape MakeForm(Vector3 scale) =>
        new HullForm(Array.ConvertAll(vertices, vertex => (JVector)(vertex * scale)));

    private protected override TriangleTree? FixedTriangles()
    {
        if (IsConvex)
            return null;
        var scale = Node.WorldScale;
        var pose = WorldPose;
        var points = Array.ConvertAll(vertices, vertex => pose.ToWorld(vertex * scale));
        bool isMirrored = scale.X * scale.Y * scale.Z < 0;
        var faces = triangles
            .Chunk(3)
            .Select(face =>
                isMirrored
                    ? Triangle.Between(points[face[2]], points[face[1]], points[face[0]])
                    : Triangle.Between(points[face[0]], points[face[1]], points[face[2]])
            );
        return new TriangleTree([.. faces.Where(face => !face.IsDegenerate)]);
    }
}

/*
 * A triangle that carries its collider, so that a hit on it leads back to the collider, and that
 * gives its own world plane and ray test. Both read the shared mesh through the triangle's index.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>One triangle of a mesh collider.</summary>
sealed class TrianglePiece(Collider collider, TriangleMesh mesh, int index) : TriangleShape(mesh, index), IPiece
{
    // Without a margin most rays aimed at a shared edge slip between its two triangles.
    const float EdgeMargin = 1e-4f;

    public Collider Collider { get; } = collider;

    public Plane WorldPlane
    {
        get
        {
            // One corner fixes the plane's distance: with -normal·corner, each point p on the
            // plane has normal·p + distance = 0. The stored normal needs only the body's rotation,
            // as shifting a plane does not turn it.
            GetWorldVertices(out var corner, out _, out _);
            Vector3 normal = JVector.Transform(Mesh.Indices[Index].Normal, RigidBody.Orientation);
            return new Plane(normal, -Vector3.Dot(normal, corner));
        }
    }

    public override bool LocalRayCast(
        in JVector origin,
        in JVector direction,
        out JVector normal,
        out float lambda
    )
    {
        ref readonly var triangle = ref Mesh.Indices[Index];
        var corner = Mesh.Vertices[triangle.IndexA];
        var toB = Mesh.Vertices[triangle.IndexB] - corner;
        var toC = Mesh.Vertices[triangle.IndexC] - corner;
        normal = triangle.Normal;
        lambda = 0;

        var across = JVector.Cross(direction, toC);
        var facing = JVector.Dot(toB, across);
        // Positive only if the ray runs against toB × toC, so one from behind or along the face
        // misses, and nothing below divides by zero.
        if (facing <= 1e-12f)
            return false;
        var toOrigin = origin - corner;
        var along = JVector.Cross(toOrigin, toB);
        // u and v are the shares of toB and toC at the hit, lambda the distance in lengths of
        // direction. With toB (1,0,0), toC (0,1,0) and a ray from (0.25,0.25,2) along (0,0,-1)
        // from a corner at zero, facing is 1, u and v are 0.25 and lambda is 2.
        var u = JVector.Dot(toOrigin, across) / facing;
        var v = JVector.Dot(direction, along) / facing;
        lambda = JVector.Dot(toC, along) / facing;
        return lambda >= 0 && u >= -EdgeMargin && v >= -EdgeMargin && u + v <= 1 + EdgeMargin;
    }
}

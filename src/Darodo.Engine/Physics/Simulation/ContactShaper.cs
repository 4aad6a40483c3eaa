/*
 * Rewrites a contact that involves a triangle so that it lies on the triangle's plane, or rejects
 * it by returning false. Contacts that pass with no gap left then get friction and bounce from
 * both surfaces, written into the arbiter of the pair.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Corrects each contact before it is solved: smooth seams between triangles, friction and bounce.</summary>
sealed class ContactShaper(Jitter2.World world) : INarrowPhaseFilter
{
    public bool Filter(
        RigidBodyShape a,
        RigidBodyShape b,
        ref JVector pointA,
        ref JVector pointB,
        ref JVector normal,
        ref float depth
    )
    {
        if (a is TrianglePiece faceA && !Flatten(faceA, b, pointB, out pointA, out normal, out depth))
            return false;
        if (b is TrianglePiece faceB)
        {
            if (!Flatten(faceB, a, pointA, out pointB, out normal, out depth))
                return false;
            // Flatten gives the normal of b's face, which points towards a. Turned round, it
            // points from a to b, as in the branch above.
            normal = -normal;
        }
        if (depth >= 0)
            ApplySurfaces(a, b);
        return true;
    }

    // Only a triangle's face pushes. Its edges would snag a car that scrapes along a wall.
    static bool Flatten(
        TrianglePiece face,
        RigidBodyShape other,
        JVector otherPoint,
        out JVector facePoint,
        out JVector normal,
        out float depth
    )
    {
        var plane = face.WorldPlane;
        normal = plane.Normal;
        // Positive behind the face: a point 0.02 behind it gives depth 0.02, and facePoint moves
        // forward onto the plane.
        depth = -Plane.DotCoordinate(plane, otherPoint);
        facePoint = otherPoint + normal * depth;
        // A shape whose centre is behind the face is let through.
        return Plane.DotCoordinate(plane, other.WorldCentre()) >= 0;
    }

    void ApplySurfaces(RigidBodyShape a, RigidBodyShape b)
    {
        var first = ((IPiece)a).Collider.Surface ?? SurfaceMaterial.Plain;
        var second = ((IPiece)b).Collider.Surface ?? SurfaceMaterial.Plain;
        // Lower id first, so a pair has one arbiter whichever way round it arrives. The surfaces
        // need no swap, as minimum and mean ignore order.
        if (a.ShapeId > b.ShapeId)
            (a, b) = (b, a);
        world.GetOrCreateArbiter(a.ShapeId, b.ShapeId, a.RigidBody, b.RigidBody, out var arbiter);
        arbiter.Handle.Data.Friction = MathF.Min(first.Friction, second.Friction);
        arbiter.Handle.Data.Restitution = (first.Bounce + second.Bounce) / 2;
    }
}

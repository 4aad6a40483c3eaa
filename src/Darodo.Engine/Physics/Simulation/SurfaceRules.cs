/*
 * Writes friction and bounce into the arbiter of a pair: the library calls Filter for convex
 * pieces, while MeshContacts calls Apply itself for mesh triangles.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Gives each contact its friction and bounce before it is solved.</summary>
sealed class SurfaceRules(Jitter2.World world) : INarrowPhaseFilter
{
    public static void Apply(Collider a, Collider b, Arbiter contact)
    {
        var (first, second) = (a.Surface ?? SurfaceMaterial.Plain, b.Surface ?? SurfaceMaterial.Plain);
        // The slipperier surface decides: 0.3 against 0.8 gives 0.3, whereas bounces of 0 and 0.5
        // average to 0.25.
        contact.Handle.Data.Friction = MathF.Min(first.Friction, second.Friction);
        contact.Handle.Data.Restitution = (first.Bounce + second.Bounce) / 2;
    }

    public bool Filter(
        RigidBodyShape a,
        RigidBodyShape b,
        ref JVector pointA,
        ref JVector pointB,
        ref JVector normal,
        ref float depth
    )
    {
        if (depth < 0)
            return true;
        // Puts the ids in ascending order, so that the lookup finds the arbiter the library uses
        // for this pair. Points and normal stay as passed.
        if (a.ShapeId > b.ShapeId)
            (a, b) = (b, a);
        world.GetOrCreateArbiter(a.ShapeId, b.ShapeId, a.RigidBody, b.RigidBody, out var contact);
        Apply(((ConvexPiece)a).Collider, ((ConvexPiece)b).Collider, contact);
        return true;
    }
}

/*
 * Checks ray casts and sphere searches against crates and the floor strip. Expected distances come
 * from the unit crates, whose faces lie 0.5 from their centres. Apart from the teleport test, the
 * queries run without a step, straight after the props are placed.
 */
namespace Darodo.Engine.Tests;

public sealed class QueryTests : PhysicsTest
{
    [Fact]
    public void No_ray_slips_through_a_shared_edge()
    {
        var floor = Floor().Node;
        floor.SetPose(new(311, 7, -205), Rotations.FromEuler(4, 33, 2));
        for (int i = 0; i < 1000; i++)
        {
            // Staying off 0 and 1 keeps the point away from the strip's corners.
            float share = Rng.Float(0.01f, 0.99f);
            // Even rounds take the edge between two quads at z = 0. Odd rounds take the diagonal
            // from (-20, 0, 0) to (20, 0, 10): a share of 0.5 gives (0, 0, 5).
            var onEdge = floor.PointToWorld(new(-20 + 40 * share, 0, i % 2 * 10 * share));
            Assert.True(Physics.CastRay(onEdge + Direction.Up, Direction.Down, out var hit));
            AssertNear(onEdge, hit.Point);
            AssertNear(floor.Up, hit.Normal);
        }
    }

    [Fact]
    public void A_ray_skips_its_start_triggers_and_masked_layers()
    {
        Crate(Vector3.Zero);
        var trigger = Crate(new(0, 0, 2)).Node.Require<Collider>();
        trigger.IsTrigger = true;
        Crate(new(0, 0, 4)).Node.Layer = Layers.SkippedByRays;
        Crate(new(0, 0, 6)).Node.Layer = Layers.Road;

        Assert.Equal(5.5f, Reach(Physics.DefaultMask, triggers: false), 3);
        Assert.Equal(1.5f, Reach(Physics.DefaultMask, triggers: true), 3);
        Assert.Equal(3.5f, Reach(Layers.Everything, triggers: false), 3);
        // The nearest crate that counts by default is the one on the road, at 5.5, just out of
        // reach.
        Assert.False(Physics.CastRay(Vector3.Zero, Direction.Forward, distance: 5));
        Assert.False(Physics.CastRay(Vector3.Zero, Vector3.Zero));

        // The direction is three units long, yet the distances must come out in world units, so
        // the cast has to normalise it.
        static float Reach(int mask, bool triggers) =>
            Physics.CastRay(Vector3.Zero, new(0, 0, 3), out var hit, mask: mask, triggers: triggers)
                ? hit.Distance
                : -1;
    }

    [Fact]
    public void A_ray_sees_teleports_and_new_scales_in_the_same_frame()
    {
        var crate = Crate(Vector3.Zero, falls: false).Node;
        var floor = Floor().Node;
        Step(100);
        crate.Position = new(100, 5, 0);
        // The floor now spans x from -200 to 200, so x = 150 hits it. The negative scale mirrors
        // the triangles, but the floor must still face up and let the ray from below through.
        floor.LocalScale = new(-10, 1, 1);

        Assert.True(Physics.CastRay(new(100, 10, 0), Direction.Down, out var hit));
        Assert.Same(crate, hit.Node);
        Assert.True(Physics.CastRay(new(150, 10, 0), Direction.Down));
        Assert.False(Physics.CastRay(new(150, -10, 0), Direction.Up));
    }

    [Fact]
    public void Spheres_overlap_by_true_shape()
    {
        var floor = Floor();
        var crate = Crate(new(0, 3, 0)).Node.Require<Collider>();

        List<Collider> found = [];
        Physics.FindInSphere(new(0, 1, 0), 2, found);
        Assert.Equal([floor, crate], found);
        // The crate's nearest edge is at (0.5, 3.5), 0.9 away on both axes and so about 1.27 from
        // the centre: outside the sphere, though their bounding boxes overlap. The reused list
        // must also be emptied by the search.
        Physics.FindInSphere(new(1.4f, 4.4f, 0), 1, found);
        Assert.Empty(found);
    }
}

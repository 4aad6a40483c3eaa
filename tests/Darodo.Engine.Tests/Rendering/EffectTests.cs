/*
 * Checks effects that change over time: particles, trails, projectors, mirrors and motion clips.
 * Most tests build a node with one component, let World run for a known time or number of frames,
 * and then compare particles, bounds or positions with simple sums. The projector and the mirror
 * are judged by the colours that SeenAt reads from a drawn picture.
 */
namespace Darodo.Engine.Tests;

public class EffectTests : Stage
{
    /// <summary>
    /// Three seconds less the delay leave 2.5. Without looping, one duration of a second gives 30
    /// particles and one burst; with it, 2.5 * 30 = 75 and bursts at 0, 1 and 2 seconds.
    /// </summary>
    [Theory]
    [InlineData(false, 30 + 5)]
    [InlineData(true, 75 + 3 * 5)]
    public void Rate_and_bursts_follow_the_duration(bool loops, int expected)
    {
        var emitter = new Node("Smoke").Add(
            new ParticleEmitter
            {
                Loops = loops,
                Delay = 0.5f,
                Rate = 30,
                Bursts = [(0, 5)],
                Lifetime = 10,
            }
        );
        World.Run(3);
        // One particle fewer is allowed, as adding up frame times may leave the last one just
        // short.
        Assert.InRange(emitter.Particles.Length, expected - 1, expected);
        Assert.Equal(loops, emitter.IsEmitting);
    }

    [Fact]
    public void An_explosion_removes_itself_only_when_its_last_part_has_died()
    {
        var root = new Node("Explosion");
        root.Add(
            new ParticleEmitter
            {
                Loops = false,
                Duration = 0,
                Bursts = [(0, 3)],
                Lifetime = 0.2f,
                DestroysNodeWhenDone = true,
            }
        );
        root.AddChild("Smoke")
            .Add(
                new ParticleEmitter
                {
                    Loops = false,
                    Duration = 0,
                    Bursts = [(0, 3)],
                    Lifetime = 1,
                }
            );
        // The root's own particles died at 0.2 s, but the smoke below it lives for 1 s, so the
        // root must wait for its child's emitter too.
        World.Run(0.9f);
        Assert.True(root.IsAlive());
        World.Run(0.2f);
        Assert.False(root.IsAlive());
    }

    [Fact]
    public void A_fast_emitter_leaves_an_even_wake_but_none_across_a_jump()
    {
        var emitter = new Node("Rocket").Add(new ParticleEmitter { RatePerMetre = 2, Speed = 0 });
        // Two per metre puts a particle at each half metre, spread over the frame's path and not
        // heaped at its end. The move from 2 to 500 is a jump and must add none.
        foreach (float z in new[] { 0, 1, 2, 500 })
        {
            emitter.Node.Position = new(0, 0, z);
            World.RunFrame();
        }
        Assert.Equal([0.5f, 1, 1.5f, 2], emitter.Particles.ToArray().Select(particle => particle.Position.Z));
    }

    /// <summary>
    /// The road's top is at 2 + 0.5 = 2.5. Seen from the emitter at height 4, that is -1.5. Layer 6
    /// is outside the mask, so no ground is found.
    /// </summary>
    [Theory]
    [InlineData(5, true, 2.5f)]
    [InlineData(5, false, -1.5f)] // from the emitter, which may go on to follow a car up a hill
    [InlineData(6, true, null)]
    public void A_particle_knows_the_ground_under_its_birthplace(int layer, bool inWorldSpace, float? ground)
    {
        new Node("Road") { Layer = layer, LocalPosition = new(0, 2, 0) }.Add(
            new CollisionBox { Size = new(9, 1, 9) }
        );
        World.RunFrame();
        var dust = new Node("Dust") { Position = new(1, 4, 1) }.Add(
            new ParticleEmitter { GroundLayers = 1 << 5, InWorldSpace = inWorldSpace }
        );
        dust.Emit(1);
        // A plane facing up at height h has D = -h, hence the minus sign; it also passes null
        // through.
        Assert.Equal(ground, -dust.Particles[0].Ground?.D);
    }

    [Fact]
    public void A_trail_reaches_back_for_its_time_and_is_gone_after_a_rest()
    {
        var trail = new Node("Rocket").Add(
            new Trail
            {
                Seconds = 0.5f,
                StartWidth = 0,
                EndWidth = 0,
            }
        );
        for (int frame = 0; frame < 60; frame++)
        {
            trail.Node.Move(Direction.Right);
            World.RunFrame();
        }
        // Half a second holds 30 frames of one unit each, although the node travelled 60.
        Assert.InRange(trail.Bounds.Size.X, 29, 31);
        World.Run(0.6f);
        Assert.True(trail.Bounds.IsEmpty);
    }

    [Fact]
    public void A_projector_paints_only_its_receivers_within_its_beam()
    {
        Card(new(0, 0, 4), Flat(Color.White), size: 8).Node.Layer = Layers.Road;
        // Inside the beam and nearer than the white card, but not on the road layer, so it must
        // stay green.
        Card(new(0.4f, 0, 3), Flat(Color.Green), size: 0.4f);
        var projector = new Node("Shadow").Add(new Projector { Orthographic = true });
        projector.Material.Texture = Texture.Solid(Color.Red);

        AssertColor(Color.Red, SeenAt(new(-0.8f, 0, 4)));
        // The white card reaches this far, so the missing red marks the edge of the beam.
        AssertColor(Color.White, SeenAt(new(-1.2f, 0, 4)));
        AssertColor(Color.Green, SeenAt(new(0.4f, 0, 3)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void A_mirror_on_the_ground_shows_what_stands_on_it_in_a_picture_that_is_upside_down(float slope)
    {
        var ground = new Node("Ground") { Position = new(0, -0.5f, 4), LocalEuler = new(slope, 0, 0) };
        var car = new Node("Car");
        Card(ground.PointToWorld(new(0, 1, 0)), Flat(Color.Red), size: 0.4f, car);
        Card(ground.PointToWorld(new(1, 1, 0)), Flat(Color.Green), size: 0.4f, car).Node.Layer =
            Layers.Readouts;
        ground.Layer = Layers.Reflected;
        ground.Add(new MirrorImage { Subject = car });
        Eye.UpsideDown = true;
        // Eye does not see the car itself, so red can only come from the mirror image.
        Eye.SeenLayers = Layers.Mask(Layers.Reflected);

        AssertColor(Color.Red, SeenInMirror(new(0, 1, 0)));
        // This card belongs to the car, but its layer, Readouts, is left out of the reflection.
        AssertColor(Color.Black, SeenInMirror(new(1, 1, 0)));
        AssertColor(Color.Black, SeenInMirror(new(0, -1, 0)));

        Color SeenInMirror(Vector3 place)
        {
            // First mirrors the place in the ground's own plane, which may slope, and then in y
            // for the upside-down picture. On level ground (0, 1, 0) has its image at world height
            // -1.5, so the pixel is looked up at 1.5.
            var image = ground.PointToWorld(place with { Y = -place.Y });
            return SeenAt(image with { Y = -image.Y });
        }
    }

    [Fact]
    public void A_clip_plays_to_its_end_and_back_from_there()
    {
        var root = new Node("Drone");
        var arm = root.AddChild("Arm");
        var player = root.Add(
            new ClipPlayer(new MotionClip("out").Move("Arm", (0, default), (1, Direction.Up)))
        );
        player.Play();
        World.Run(1.2f);
        Assert.Equal((Direction.Up, false), (arm.LocalPosition, player.IsPlaying));

        player["out"].Speed = -2;
        // With a negative speed, Play has to start from the end where the clip stopped: 0.25 s at
        // double speed takes it from 1 back to 0.5.
        player.Play();
        World.Run(0.25f);
        Assert.Equal(0.5f, arm.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void A_cross_fade_goes_over_gradually()
    {
        // Both keys hold the same x and the empty path means the player's own node, so its
        // position shows nothing but the weights of the blend.
        static MotionClip Holding(string name, float x) =>
            new MotionClip(name, ClipWrap.Loop).Move("", (0, new(x, 0, 0)), (1, new(x, 0, 0)));
        var player = new Node("Door").Add(
            new ClipPlayer(Holding("shut", 0), Holding("open", 4)) { PlaysWhenEnabled = true }
        );
        World.Run(0.1f);
        player.BlendInto("open", 1);
        World.Run(0.25f);
        // A quarter of the fade is over: 0.75 * 0 + 0.25 * 4 = 1.
        Assert.Equal(1, player.Node.LocalPosition.X, 0.01f);
        World.Run(1);
        Assert.Equal(4, player.Node.LocalPosition.X);
    }
}

/*
 * Exercises small components that adjust a scene: scales, mesh bounds, shadows, materials, lights,
 * atlases, triggers, friction and destructible props. A typical test builds nodes with Block or by
 * hand, attaches the component, lets frames or seconds pass, and then reads the node's state. Some
 * components act at once when added or called, and those tests run no frames. Settings and
 * registered assets have to be in place before the frames in which a component looks them up.
 */
namespace Darodo.Racing.Tests.Presentation;

/// <summary>Small tools for a scene's author, which no shipped track needs.</summary>
public sealed class SceneFixUpTests : SceneryTest
{
    [Fact]
    public void Scales_are_unmirrored_shortened_made_uneven_and_restored()
    {
        var mirrored = new Node("Mirrored") { LocalScale = new(-2, 1, -3) }.With(new AbsoluteScale());
        var once = Block(1).With(new RescaleWithBatching());
        // With isDynamic the shrinking goes on frame after frame, where the plain component stops
        // at 0.99. At 0.01 a frame, ten steps leave 0.90 and eleven leave 0.89, and the tolerance
        // of 0.011 used below admits both.
        var always = Block(2).With(new RescaleWithBatching { isDynamic = true });
        // The inner Block is the parent and the outer one its child; the resizing components sit
        // on the parent and act on the child.
        var child = Block(3, Block(3));
        child.Parent!.Add(new ResizeObjectsForBatching()).Resize();
        RunFrames(10);

        Assert.Equal(new(2, 1, 3), mirrored.LocalScale);
        Assert.Equal(0.99f, once.LocalScale.Z, 0.001f);
        Assert.Equal(0.89f, always.LocalScale.Z, 0.011f);
        Assert.InRange(child.LocalScale.X, 0.95f, 0.99f);
        Assert.NotEqual(child.LocalScale.X, child.LocalScale.Y);
        // The expected scale is 0.01 on all three axes, not the scale the child had before Resize.
        child.Parent.Add(new RestoreObjectSize()).Resize();
        Assert.Equal(new(0.01f), child.LocalScale);
    }

    [Fact]
    public void Bounds_are_blown_up_for_one_user_of_a_mesh_only()
    {
        var block = Block(5).Require<DrawnMesh>();
        // Taken before the component is added, because block.Mesh yields a different mesh
        // afterwards. The one-unit box must keep its bounds below 2, or other users of the same
        // mesh would be affected too.
        var shared = block.Mesh!;
        block.Node.Add<RecalculateBaunds>();
        Assert.True(block.Mesh!.Bounds.Size.X > 1e5f && shared.Bounds.Size.X < 2);
    }

    [Theory]
    [InlineData(Layers.Player, true)]
    [InlineData(Layers.Opponents, false)]
    public void Only_the_players_car_keeps_a_projected_shadow_which_slides_with_the_sun(int layer, bool kept)
    {
        _ = new Node("Sun") { Tag = "Sun" };
        // Turned by 90 degrees about y, so a slide along the world's z shows up on the shadow's
        // local x, where -0.75 is expected below.
        var car = new Node("Car") { Layer = layer, Euler = new(0, 90, 0) };
        var still = car.AddChild("Shadow").With(new Projector(), new optimizeShadow());
        var sliding = car.AddChild("Shadow").With(new Projector(), new ShadowAnimation());
        RunFrames(3);

        Assert.Equal((kept, kept), (still.IsAlive(), sliding.IsAlive()));
        if (kept)
            Assert.Equal(-0.75f, sliding.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void A_projectiles_shadow_lies_on_the_road_and_grows_until_it_is_out_of_reach()
    {
        // The box is 2 high and centred at y = -1, so the road's surface lies at y = 0 and the
        // heights below can be read as distances from it.
        new Node("Road") { Layer = Layers.Road, Position = Direction.Down }.Add(
            new CollisionBox { Size = new(50, 2, 50) }
        );
        var ball = new Node("Ball") { Position = new(3, 2.25f, 0) };
        var shadow = Block(0, ball).With(new ShadowController());
        var flat = Block(0).With(new shadowClass { targetObject = ball });
        RunFrames(2);
        // The shadow is a child of the ball, yet it must leave the ball's height of 2.25 and rest
        // just above the surface. The small gap of 0.05 keeps it from coinciding with the road.
        Assert.Equal(0.05f, shadow.Position.Y, 0.01f);
        Assert.Equal(2.4f, shadow.LocalScale.X, 0.01f);
        Assert.Equal((3, 3), (shadow.Position.X, flat.Position.X));

        // Six units above the surface is out of reach, so the renderer is switched off rather than
        // the shadow drawn ever larger.
        ball.Position = new(3, 6, 0);
        RunFrames();
        Assert.False(IsDrawn(shadow));

        // Back in the pool, it waits unseen at a place that may be over the road.
        ball.Add(new DrawnMesh { Enabled = false });
        ball.Position = default;
        RunFrames();
        Assert.False(IsDrawn(shadow));
    }

    [Fact]
    public void Materials_show_the_quality_level_a_turned_sky_and_a_billboards_frame()
    {
        // Stored before the marker's first frame, since the marker picks its colour by this level.
        LocalSettings.Set(PerformanceSettings.LevelKey, "mid");
        var marker = new Material(Shader.Unlit);
        Eye.Add(new PerformanceMarker { danceGirlMat = marker, MidPerformanceColor = Color.Cyan });
        var mirror = Block(4).With(new RotationCubeMap { _rot = new(0, 90, 0) }).Require<Renderer>();
        // Frames count from 0 along the rows: with two columns, frame 2 is row 1, column 0. One
        // cell measures 1/2 by 1/4, and as texture offsets start at the bottom, the second row
        // from the top begins at 1 - 2 * 0.25 = 0.5.
        var board = Block(5)
            .With(
                new frameFromAtlas
                {
                    _rows = 4,
                    _columns = 2,
                    _frameSelected = 2,
                }
            )
            .Require<Renderer>();
        RunFrames(2);

        Assert.Equal(Color.Cyan, marker.GetColor("_ColorBase"));
        // For a turn about y this element is the sine of the angle, so 90 degrees gives 1. The
        // absolute value leaves the direction of the turn open.
        Assert.Equal(1, MathF.Abs(mirror.Material.GetMatrix("_RotationCubemap").M13), 0.001f);
        Assert.Equal(
            (new(0.5f, 0.25f), new(0, 0.5f)), // the left cell of the second row from the top
            (board.SharedMaterial!.TextureScale, board.SharedMaterial.TextureOffset)
        );
    }

    [Fact]
    public void Rain_removes_a_spare_light_and_a_marker_removes_itself()
    {
        LocalSettings.Set("rain", 1);
        var light = new Node("Light").With(new optimizeLight());
        Eye.Add<optimizeGUI>();
        RunFrames(2);
        Assert.True(light.IsDestroyed);
        // The component alone goes; Eye itself must survive, as it is still queried here.
        Assert.Null(Eye.Get<optimizeGUI>());
    }

    [Fact]
    public void An_atlas_is_swapped_for_its_smaller_version_before_the_interface_shows()
    {
        Atlas[] atlases = [new("Big", _ => null), new("Only", _ => null), new("Small", _ => null)];
        // The smaller version is found by name, "SD/" plus the atlas name plus "_SD". Nothing is
        // registered for "Only", so its replacement stays null, and the null entry in usedAtlases
        // must not stop the interface from appearing.
        Assets.Register("SD/Big_SD", () => atlases[2]);
        var ui = new Node("UI") { Active = false };
        Eye.Add(new AtlasInitializer { usedAtlases = [atlases[0], null, atlases[1]], uiRoot = ui });
        RunFrames();
        Assert.Equal((atlases[2], null, true), (atlases[0].Replacement, atlases[1].Replacement, ui.Active));
    }

    /// <summary>
    /// The tag alone is not enough: the second row has the right tag on a layer that must stay
    /// silent.
    /// </summary>
    [Theory]
    [InlineData("Player", Layers.Player, true)]
    [InlineData("Player", Layers.SkippedByRays, false)]
    [InlineData("", Layers.Opponents, false)]
    public void A_trigger_sounds_for_its_tag(string tag, int layer, bool sounds)
    {
        var trigger = Block(3)
            .With(
                new CollisionBox { IsTrigger = true },
                new TriggerSound { tagName1 = "Player", triggerSound = new("Horn", 5, _ => { }) }
            );
        new Node("Car") { Layer = layer, Tag = tag }
            .With(new CollisionBox())
            .Add(new RigidBody { UsesGravity = false })
            .Velocity = new(0, 0, 10);
        // At 10 units a second the car covers 5 units and so passes the trigger at z = 3. The horn
        // lasts 5 seconds, so it is still playing when checked.
        Run(0.5f);
        Assert.Equal(sounds, trigger.Require<SoundSource>().IsPlaying);
    }

    [Fact]
    public void A_colliders_own_friction_leaves_the_shared_surface_alone()
    {
        var ice = Block(0)
            .With(
                new CollisionBox { Surface = RoadSurfaces.Track },
                new ColliderFriction { frictionValue = 0.01f }
            );
        RunFrames();
        Assert.Equal(0.01f, ice.Require<Collider>().Surface!.Friction);
        // RoadSurfaces.Track is shared, so writing the friction straight into it would make other
        // colliders that use it slippery as well.
        Assert.NotEqual(0.01f, RoadSurfaces.Track.Friction);
    }

    [Fact]
    public void A_prop_explodes_when_its_health_is_spent_and_a_stripped_one_has_none()
    {
        var fuse = Eye.Add<Fuse>();
        var prop = Eye.Add(new DestructibleInfo { destroyScriptHandler = fuse });
        // One hit of 60 must not set off the blast, while the second, 120 in total, must do so
        // once and leave health at exactly 0.
        prop.TakeDamage(60);
        Assert.Equal(0, fuse.Blasts);
        prop.TakeDamage(60);
        Assert.Equal((1, 0), (fuse.Blasts, prop.health));

        var crate = Block(3, new Node("Props")).With(new BaseInfo());
        crate.Parent!.Add<RemoveDOScripts>().RemoveScripts();
        Assert.Null(crate.Get<BaseInfo>());
    }

    /// <summary>
    /// Counts blasts instead of noting just that one happened, so an explosion triggered twice
    /// would fail the test. It is a Component so that it can be added to Eye.
    /// </summary>
    sealed class Fuse : Component, IDestructible
    {
        public int Blasts { get; private set; }

        public void Explode() => Blasts++;
    }
}

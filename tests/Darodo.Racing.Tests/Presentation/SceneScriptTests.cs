/*
 * Runs the scripts that bring a track's scenery to life and the tools that prepare its meshes and
 * textures. Moving cars set off the zone and wall scripts, while the others work by themselves as
 * frames pass, with Eye as the camera to face or draw with. The light map test also goes through a
 * file on disk, which it reads back to compare pixels.
 */
namespace Darodo.Racing.Tests.Presentation;

public sealed class SceneScriptTests : SceneryTest
{
    /// <summary>
    /// Starts at the origin and moves along +z at 10 units a second without gravity, so it meets
    /// what the caller has placed at positive z. Build those nodes first and run time afterwards.
    /// </summary>
    static void DriveThrough(int layer, string tag) =>
        new Node("Car") { Layer = layer, Tag = tag }
            .With(new CollisionBox())
            .Add(new RigidBody { UsesGravity = false })
            .Velocity = new(0, 0, 10);

    [Theory]
    [InlineData(Layers.Player, "", true)]
    [InlineData(Layers.Opponents, "Player", true)] // as the player is after a respawn
    [InlineData(Layers.Opponents, "", false)]
    public void Only_the_player_swaps_scenery_and_breaks_walls(int layer, string tag, bool reacts)
    {
        var ahead = new Node("Ahead") { Active = false };
        var behind = new Node("Behind");
        var rock = Block(9);
        Block(3)
            .With(
                new CollisionBox { IsTrigger = true },
                new zoneAB { _objectsEnable = [ahead], _objectsDisable = [behind] }
            );
        var wall = Block(8).With(new CollisionBox(), new dinamicWallRock { _rockFragments = [rock] });
        DriveThrough(layer, tag);
        // Long enough for 15 units of free travel, past the zone at 3 and the wall at 8. A rock
        // that began at z = 9 and is now beyond 10 has been thrown.
        Run(1.5f);
        Assert.Equal((reacts, !reacts), (ahead.Active, behind.Active));
        Assert.Equal(reacts, rock.Position.Z > 10);
        // Broken pieces are cleared away with a delay, hence the further wait before looking for
        // their removal.
        Run(5);
        Assert.Equal(reacts, wall.IsDestroyed && rock.IsDestroyed);
    }

    [Fact]
    public void Props_are_scattered_spun_animated_and_turned_to_the_camera()
    {
        var scatter = new Node("Markers").With(new Node("Marker") { Position = new(3, 0, 0) });
        scatter.Add(new propsIstance { prop = new(() => Block(0)), _randomAngle = new(0, 90, 0) });
        var fan = Block(5).With(new rotateObject { _rotation = new(0, 30, 0) });
        var sprite = Block(7).With(new lookAtObject());
        var rise = new MotionClip("Rise").Move("", (0, Vector3.Zero), (10, new(0, 10, 0)));
        var lift = Block(0)
            .With(
                new ClipPlayer(rise),
                new animationActivation
                {
                    _randomStart = true,
                    _delay = 1,
                    _time = 5,
                }
            );
        Run(2);

        // The copy hangs below the existing marker, not beside it, and so takes over the marker's
        // place at x = 3.
        var copy = Assert.Single(scatter.Children[0].Children);
        Assert.Equal(new(3, 0, 0), copy.Position);
        Assert.InRange(copy.Euler.Y, 0.01f, 90);
        // 30 degrees a second for 2 seconds.
        Assert.Equal(60, fan.Euler.Y, 1f);
        Assert.Equal(-1, sprite.Forward.Z, 0.001f);
        // The clip climbs one unit a second, so height 5 means clip time 5, the value given as
        // _time. Played from its beginning for 2 seconds it could reach no more than 2.
        Assert.Equal(5, lift.Position.Y, 0.4f);
    }

    [Fact]
    public void A_batched_mesh_has_its_scale_only_while_it_is_drawn()
    {
        var mesh = Block(5).With(new OptimizationBatchingMeshInfo { _scale = 3 });
        Eye.Add(new OptimizationBatchingScale { _arrMeshes = [mesh, Block(6)] });
        float drawnAt = 0;
        // Reads the scale at the moment of drawing, because by the end of the frame it is back at
        // 1. The last frame's reading is the one compared.
        Eye.Require<Camera>().BeforeDrawing += () => drawnAt = mesh.LocalScale.X;
        RunFrames(2);
        Assert.Equal((3, 1), (drawnAt, mesh.LocalScale.X));
    }

    [Fact]
    public void A_light_map_is_copied_exactly_and_saved_and_can_be_resized_in_place()
    {
        var source = Texture.Paint(4, 4, (u, v) => new(u, v, 0));
        Block(5).Add(new ConverterLightmapingTo8Bit { sourceTex = source });
        RunFrames();
        Assert.Equal(
            source.Pixels,
            Texture.Decode(File.ReadAllBytes(PathOf("GeneratedTextures/_test32.png")))!.Pixels
        );

        // Must follow the comparison above, since the source itself is resized. The width 2.9
        // loses its fraction and becomes 2; the right pixel then averages the old columns at u =
        // 0.625 and 0.875, which gives 0.75.
        Eye.Add(new OptimizationTexture { _arrTextures = [new(source, new(2.9f, 1))] }).Resize();
        Assert.Equal((2, 1), (source.Width, source.Height));
        Assert.Equal(0.75f, source.GetPixel(1, 0).R, 0.01f);
    }
}

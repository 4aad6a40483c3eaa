/*
 * Tries out small moving, drawing and placing components one at a time on nodes made by hand. Most
 * tests set a component's fields, run it for a while or call it directly, and compare the pose,
 * the texture offset or the state of its node with a value worked out beforehand. Road and Drawn
 * supply the ground and the renderer that several of them need.
 */
namespace Darodo.Racing.Tests.Weapons;

/// <summary>Small components for weapon and track templates, which none of the shipped ones carries.</summary>
public sealed class WeaponDeviceTests : GameTest
{
    [Fact]
    public void A_wobble_swings_about_its_path_without_drifting_and_keeps_off_the_ground()
    {
        var high = new Node("High") { Position = new(0, 50, 0) };
        var low = new Node("Low") { Position = new(0, 0.6f, 0) };
        Road();
        high.Add(new MissileHarmonic2 { amplitude = 2, frequency = 3 }).IsActive = true;
        // With no amplitude the low node shows the ground rule alone: it starts 0.6 above the road
        // and must be lifted to 1.
        low.Add(new MissileHarmonic2 { amplitude = 0 }).IsActive = true;

        // Five seconds pass before sampling, so that a slow drift would have time to show. The
        // distance must then reach the full 2 and come back to almost 0, which it would not do
        // around a shifted centre.
        Run(5);
        List<float> offsets = [];
        for (int frame = 0; frame < 130; frame++, RunFrames())
            offsets.Add(Vector3.Distance(high.Position, new(0, 50, 0)));

        Assert.Equal(2, offsets.Max(), 0.01f);
        Assert.Equal(0, offsets.Min(), 0.06f);
        Assert.Equal(1, low.Position.Y, 0.01f);
    }

    [Theory]
    [InlineData(19, 0.02f)]
    [InlineData(21, 21)]
    public void A_mark_drops_flat_on_a_road_within_its_reach(float from, float to)
    {
        Road();
        var mark = new Node("Mark") { Position = Direction.Up * from }.With(new projectileTexture());
        RunFrames();
        Assert.Equal(to, mark.Position.Y, 0.005f);
        Assert.Equal(from == to ? 0 : -1, mark.Forward.Y, 0.01f);
    }

    [Fact]
    public void A_copied_turret_mirrors_the_real_one()
    {
        var turret = new Node("Turret");
        var copy = new Node("Copy");
        var rotor = new Node("Rotor").Add(
            new WeaponRotor
            {
                horizontalPart = turret,
                verticalPart = turret.AddChild("Barrel"),
                rotorClone = copy.Add(
                    new WeaponRotorCopier { horizontalPart = copy, verticalPart = copy.AddChild("Barrel") }
                ),
            }
        );
        rotor.ResetDirection();
        // The direction leans 0.1 sideways for 1 down, so the turret tilts by a sine of about 0.1.
        rotor.LocalRotator(new(0.1f, -1, 0), 1);

        Assert.InRange(-turret.Up.X, 0.09f, 0.11f);
        // The copy is a mirror image: its sideways tilt and the pitch of its barrel have the same
        // size as the real ones but the opposite sign.
        Assert.Equal(-turret.Up.X, copy.Up.X, 0.001f);
        Assert.Equal(-turret.Children[0].LocalEuler.X, copy.Children[0].LocalEuler.X, 0.001f);
    }

    [Fact]
    public void A_disk_spins_flat_and_then_at_one_tilt_of_its_own()
    {
        var disk = new Node("Car")
            .AddChild("Disk")
            .Add(new DiskRotator { rotationSpeed = 90, rotateAxis = Direction.Up });
        Run(1);
        Assert.Equal(90, disk.Node.LocalEuler.Y, 2f);

        // Activate adds the tilt without stopping the spin: a second turn of 90 degrees brings the
        // disk to 180, now leaning by its own deviationAngle.
        disk.Activate();
        Run(1);
        Assert.Equal(180, disk.Node.LocalEuler.Y, 3f);
        Assert.Equal(disk.deviationAngle, disk.Node.LocalEuler.X, 0.01f);
        Assert.InRange(disk.deviationAngle, 7.5f, 15);
    }

    [Fact]
    public void The_devil_appears_above_a_car_that_lies_on_its_roof_and_faces_the_camera()
    {
        // The camera is at height 3, level with where the figure should appear, so facing it means
        // looking exactly along X.
        new Node("Eye") { Tag = Camera.MainTag, Position = new(10, 3, 0) }.Add<Camera>();
        var figure = new Node("Car") { Euler = new(0, 0, 180) }
            .AddChild("Devil")
            .Add(Drawn());
        var devil = figure.Node.Add<VoodooDevilMotion>();
        Assert.False(figure.Enabled);

        devil.Activate(true);
        RunFrames();
        Assert.True(figure.Enabled);
        // The height is measured upwards in the world. The car is rolled by 180 degrees, so an
        // offset in its own space would put the figure below it.
        Assert.Equal(3, figure.Node.Position.Y, 0.001f);
        Assert.Equal(1, figure.Node.Forward.X, 0.001f);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Only_a_renderers_own_material_is_let_go_with_it(bool ownsCopy, int kept)
    {
        var renderer = new Node("Shadow").With(new MaterialDestroyer()).Add(Drawn());
        // Writing through Material gives the renderer a copy of its own. Left alone, it still uses
        // the shared one, which must outlive it.
        if (ownsCopy)
            renderer.Material.Color = Color.Red;
        renderer.Node.Destroy();
        RunFrames();
        Assert.Equal(kept, renderer.SharedMaterials.Length);
    }

    [Theory]
    [InlineData(0, 0, 0.75f)]
    [InlineData(1, 0.5f, 0.75f)]
    [InlineData(6, 0, 0)]
    public void A_board_shows_one_whole_picture_of_its_sheet(int frame, float left, float bottom)
    {
        var board = new Node("Board").Add(Drawn());
        board.Node.Add(
            new frameFromAtlas
            {
                _rows = 4,
                _columns = 2,
                _frameSelected = frame,
            }
        );
        Assert.Equal(
            (new Vector2(left, bottom), new Vector2(0.5f, 0.25f)),
            (board.SharedMaterial!.TextureOffset, board.SharedMaterial.TextureScale)
        );
    }

    [Fact]
    public void A_looping_board_changes_its_picture_at_its_interval()
    {
        var board = new Node("Board")
            .With(Drawn())
            .Add(
                new frameFromAtlas
                {
                    _rows = 2,
                    _loop = true,
                    _delayFrames = 1,
                }
            );
        // _delayFrames counts seconds here: after 0.9 the upper picture is still shown, and after
        // 1.1 the lower one.
        Run(0.9f);
        Assert.Equal(new(0, 0.5f), board._offsetAtlas);
        Run(0.2f);
        Assert.Equal(Vector2.Zero, board._offsetAtlas);
    }

    [Theory]
    [InlineData("Environment", 2)]
    [InlineData("Scenery", 0)]
    public void The_roads_middle_lies_between_two_walls_of_the_track(string leftTag, float middle)
    {
        new Node("Left") { Tag = leftTag, Position = Direction.Left * 4 }.Add(new CollisionBox());
        new Node("Right") { Tag = Hits.TrackTag, Position = Direction.Right * 8 }.Add(new CollisionBox());
        // Walls at -4 and 8 have their middle at 2. If the left one has a tag that does not count,
        // the answer stays at 0, where the runner is.
        Assert.Equal(middle, StephanieBullet.GetRoadCenter(new Node("Runner")).X, 0.01f);
    }

    [Fact]
    public void Twitching_wings_rock_two_degrees_each_way()
    {
        var hover = new Node("Hover").Add<DroneLevitation>();
        List<float> rolls = [];
        for (int step = 0; step < 400; step++)
        {
            hover.WingTwitching();
            // TransformAngle gives the roll a sign, so that 358 degrees reads as -2 and the lowest
            // and highest values can be compared.
            rolls.Add(WeaponRotor.TransformAngle(hover.Node.LocalEuler.Z));
        }
        Assert.Equal(-2, rolls.Min(), 0.11f);
        Assert.Equal(2, rolls.Max(), 0.11f);
    }

    [Fact]
    public void A_rack_fires_only_its_tagged_weapons()
    {
        var rack = new Node("Rack").Add<Weapon_base>();
        // Builds a thrower with the given tag and returns its flame, which starts switched off, so
        // an active flame later proves that this thrower was fired.
        Node Mount(string tag)
        {
            var effect = new Node("Flame") { Active = false };
            rack.Node.AddChild("Thrower").With(new Flame { _effectFlame = [effect] }).Tag = tag;
            return effect;
        }
        var tagged = Mount("Weapon");
        var other = Mount("Spare");
        rack.Fire();
        Assert.Equal((true, false), (tagged.Active, other.Active));
    }

    [Fact]
    public void Flat_modules_are_replaced_in_place_by_modules_of_the_same_weapon()
    {
        var flats = new Node("Flats");
        flats.AddChild("Flat", new(3, 0, 40)).Add(new WeaponModuleFlat { weaponType = WeaponType.Oil });
        var tool = new SwitchWeaponFlatModules
        {
            positionsParent = flats,
            modulePrefab = new(() => new Node("Module").With(new WeaponModule())),
        };
        new Node("Modules").Add(tool).ExecuteCopy();

        var module = Assert.Single(tool.Node.GetAllBelow<WeaponModule>());
        // The new module takes its weapon type and its place from the flat one, as the prefab sets
        // neither.
        Assert.Equal((WeaponType.Oil, new Vector3(3, 0, 40)), (module.weaponType, module.Node.Position));
    }

    [Theory]
    [InlineData(0, 10, 0, false)]
    [InlineData(10, 0, 90, true)]
    [InlineData(-10, -10, 135, true)]
    public void A_car_abreast_counts_as_behind(float x, float z, float angle, bool behind)
    {
        var car = new Node("Car");
        var other = new Node("Other") { Position = new(x, 0, z) };
        // The angle is measured from the car's tail, so 135 degrees off the nose is 45 here,
        // whichever side the other car is on. Exactly 90 already counts as behind.
        Assert.Equal(180 - angle, WeaponProbability.getBackwardAngleBetweenTarget(car, other), 0.01f);
        Assert.Equal(behind, WeaponProbability.IsPositionBehind(car, other));
    }

    static DrawnMesh Drawn() => new(null, new Material(Shader.Unlit));

    /// <summary>
    /// The box is 1 thick and centred at -0.5, which puts the road's surface at height 0 for the
    /// tests that measure from it.
    /// </summary>
    static void Road() =>
        new Node("Road") { Layer = Layers.Road, Position = new(0, -0.5f, 0) }.Add(
            new CollisionBox { Size = new(20, 1, 20) }
        );
}

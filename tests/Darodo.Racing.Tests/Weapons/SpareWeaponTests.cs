/*
 * Exercises weapons, bullets and effects that the tests create straight from templates or as bare
 * components, instead of having a car pick them up. Launch places a projectile just ahead of the
 * player, pointing down the road at the rival, and the test then sets its fields and starts it.
 * Results are read from the recorded blows, from the drawn mesh and material, or from whether the
 * object is still alive. The last two tests cover a trigger shared by two guns and a script that
 * needs a car above it.
 */
using Darodo.Content;

namespace Darodo.Racing.Tests.Weapons;

public sealed class SpareWeaponTests : FiringRangeTest
{
    static Node Launch(Template template) =>
        template.Instantiate(Player.Node.PointToWorld(new(0, 0.8f, 4)), Player.Node.Rotation);

    [Fact]
    public void The_flame_burns_a_rival_only_while_the_trigger_is_held_and_then_dies_out()
    {
        Put(Rival, ahead: 8);
        var thrower = SpareWeapons
            .FlameThrower.Instantiate(
                Player.Node.PointToWorld(new(0, 0.8f, 2)),
                Player.Node.Rotation,
                Player.Node
            )
            .Require<FlameThrower>();
        Assert.True(thrower.Fire(true));
        // A second pull while the flame burns is refused.
        Assert.False(thrower.Fire(true));
        Run(1.5f);
        thrower.Fire(false);
        float burnt = DamageTo(Rival, WeaponType.Flame);
        Run(3);

        Assert.InRange(burnt, 150, 700);
        // Equality shows two things at once: the rival took nothing more after the release, and
        // the player was not burnt at all.
        Assert.Equal(burnt, DamageTo(Rival, WeaponType.Flame) + DamageTo(Player, WeaponType.Flame));
        Assert.Null(Find.First<FlameScript>());
    }

    [Fact]
    public void The_plain_missile_and_the_path_shell_hurt_the_car_they_touch_once()
    {
        Launch(SpareWeapons.SimpleMissile).Require<Missile_simple>().Fire();
        Run(0.6f);
        // The shell follows these points, coming down from 6 m above the road onto the rival's
        // body.
        Launch(SpareWeapons.PathShell).Require<MortarProjectileScript>().lineRendrVrtx =
        [
            Place(14) + Direction.Up * 6,
            Rival.Node.Position + Direction.Up * 0.7f,
        ];
        Run(1);

        // The missile's blow is recorded under None and the shell's under Mortar, so each total of
        // 250 stands for one hit by one projectile.
        Assert.Equal(250, DamageTo(Rival, WeaponType.None), 0.5f);
        Assert.Equal(250, DamageTo(Rival, WeaponType.Mortar), 0.5f);
    }

    [Fact]
    public void The_path_shell_spares_its_own_car_and_widens_its_fuse_there()
    {
        var shell = SpareWeapons.PathShell.Instantiate(
            Player.Node.Position + Direction.Up * 0.8f,
            Player.Node.Rotation
        );
        shell.Require<MortarProjectileScript>().ownerCar = 0;
        // With no speed the shell stays inside its own car, where the wider radius and the lack of
        // a blow can be seen.
        shell.Require<MortarProjectileScript>().mySpeed = 0;
        RunUntil(() => shell.Require<CollisionSphere>().Radius == 7, 0.2f);
        Assert.Empty(Blows);
    }

    [Fact]
    public void The_plain_missile_hurts_a_destructible_prop()
    {
        // The crate stands at 15 m, before the rival at 25 m. The variable holds the added
        // component, not the node, so its health can be read directly: 1000 - 250 = 750.
        var prop = new Node("Crate") { Tag = "Destructible", Position = Place(15) + Direction.Up }
            .With(new CollisionBox { Size = new(2) })
            .Add(new DestructibleInfo { health = 1000 });
        Launch(SpareWeapons.SimpleMissile).Require<Missile_simple>().Fire();
        Run(0.6f);
        Assert.Equal(750, prop.health);
    }

    [Fact]
    public void The_seeking_missile_turns_to_a_car_off_its_line()
    {
        Put(Rival, ahead: 35, right: 5);
        var missile = Launch(SpareWeapons.SeekingMissile);
        var last = missile.Position;
        // Notes the position in each frame while the missile lives, so the last one is from just
        // before it ended.
        for (; missile.IsAlive(); RunFrames(1))
            last = missile.Position;
        Assert.InRange(Vector3.Distance(last, Rival.Node.Position), 0, 5);
    }

    [Fact]
    public void The_electric_ball_strikes_a_target_that_has_moved_and_lets_its_throttle_go_again()
    {
        var ball = Launch(SpareWeapons.ElectricBall).Require<ElectroSmart>();
        ball.Target = Rival.Node;
        ball.OwnerGunInfo = new GunInfo
        {
            damage = 90,
            damageBodyPercent = 1,
            projectileSpeed = 80,
            slowEffect = 0.3f,
        };
        ball.Init();
        ball.SetColor(0.75f);
        // The alpha is one minus the value given: 1 - 0.75 = 0.25.
        Assert.Equal(0.25f, ball.Node.Require<Trail>().Material.GetColor("_TintColor").A, 0.001f);
        // Moved after the ball was set going, so a ball that flew to the old place would miss.
        Put(Rival, ahead: 40, right: 4);
        RunUntil(Rival.carHandler.IsMotorInputFixed, 1);
        Run(0.3f);

        Assert.Equal(90, DamageTo(Rival, WeaponType.Electrogun), 0.5f);
        Assert.False(Rival.carHandler.IsMotorInputFixed() || ball.IsAlive());
    }

    [Fact]
    public void A_slick_is_a_lens_between_its_two_points_and_dries_up()
    {
        var slick = SpareWeapons.OilSlick.Instantiate().Require<OilSkidmarks>();
        slick.AddSkidMark(Vector3.Zero, Direction.Forward * 10, Direction.Up, intensity: 1, width: 4);
        var mesh = slick.Node.Require<DrawnMesh>().Mesh!;

        Assert.Equal(40, mesh.TriangleCount);
        Assert.InRange(mesh.Bounds.Size.X, 2.4f, 4);
        // Near the far end the points lie within 0.21 m of the middle, although the mesh is at
        // least 2.4 m across at its widest.
        Assert.All(
            mesh.Positions.Where(point => point.Z > 9.9f),
            point => Assert.InRange(point.X, -0.21f, 0.21f)
        );
        // The rival owns the slick, so the player's entry sets the flag and the rival's does not.
        // Testing the player first also shows that the flag does not stay set.
        slick.ownerCarID = Rival.carInfoIndex;
        foreach (var car in new[] { Player, Rival })
        {
            slick.SetCollider(car.Node.Position, 2);
            Run(0.1f);
            Assert.Equal(car == Player, slick.plFirstEntrance);
        }
        Run(slick.oilLifeTime);
        Assert.False(slick.IsAlive());
    }

    [Fact]
    public void A_shader_burst_staggers_its_particles_and_waits_out_its_delay()
    {
        var burst = SpareWeapons.SparkFountain.Instantiate().Require<GPUParticles>();
        burst._countParticles = 4;
        burst._dirAngle = 0;
        burst._delayTime = 2;
        RunFrames(1);
        burst.StartParticles();
        Run(2.5f);
        var drawn = burst.Node.GetBelow<DrawnMesh>()!;

        // The Z of a corner carries its particle's start offset, not a place. Four particles give
        // steps of a quarter, and the corners of one particle share a value.
        Assert.Equal([0, 0.25f, 0.5f, 0.75f], drawn.Mesh!.Positions.Select(corner => corner.Z).Distinct());
        Assert.All(drawn.Mesh.Normals, velocity => Assert.Equal(Direction.Up * burst._force, velocity));
        // 2.5 s have run, of which 2 s were the delay, so the effect's own clock stands at 0.5.
        Assert.Equal(0.5f, drawn.SharedMaterial!.GetFloat("_myTime"), 0.05f);
        Assert.True(burst.CalcBound(pseudoBound: true).Size.Y >= drawn.Mesh.Bounds.Size.Y);

        burst._stop = burst._debug = true;
        burst.ShutParticle();
        RunFrames(2);
        Assert.Equal(2.5f, drawn.SharedMaterial.GetFloat("_endTime"), 0.1f);
        Assert.NotNull(Find.Named("Debug box"));
        Run(1.1f);
        Assert.False(burst.IsAlive());
    }

    [Fact]
    public void A_released_companion_swings_ahead_of_its_target_until_it_is_recalled()
    {
        var target = new Node("Target");
        var pivot = new Node("Pivot");
        var follower = pivot.Add(new FollowRotation { target = target, child = pivot.AddChild("Model") });
        follower.ReleaseDrone(true);
        target.Euler = new(0, 90, 0);
        Run(2);
        // Turned by 90 degrees, the target faces right, so the companion should hang 3 m to the
        // right of the origin.
        Assert.InRange(Vector3.Distance(pivot.Position, Direction.Right * 3), 0, 0.05f);

        follower.ReleaseDrone(false);
        Run(1.2f);
        Assert.False(follower.droneIsReleased);
    }

    [Theory]
    [InlineData(false, 50)]
    [InlineData(true, 0)]
    public void The_unaimed_bullet_ends_in_a_mortal_car_and_passes_through_an_immortal_one(
        bool immortal,
        float damage
    )
    {
        Rival.IsImmortal = immortal;
        Put(Bystander, ahead: 35);
        var gun = new GunInfo
        {
            damage = 50,
            damageBodyPercent = 1,
            projectileSpeed = 100,
            projectileRange = 60,
        };
        var bullet = Launch(new(() => new Node("Bullet").With(new MachineGunBullet2 { OwnerGunInfo = gun })))
            .Require<MachineGunBullet2>();
        bullet.Init();
        Run(1);

        Assert.Equal(damage, DamageTo(Rival, WeaponType.Machinegun), 0.5f);
        // The two expected values add up to 50: a mortal rival takes it all and shields the
        // bystander behind, while an immortal one takes none and the bullet goes on to the
        // bystander at 35 m.
        Assert.Equal(50 - damage, DamageTo(Bystander, WeaponType.Machinegun), 0.5f);
        Assert.False(bullet.IsEnable());
    }

    [Fact]
    public void The_harmless_bullet_waits_until_it_may_fly_and_then_homes()
    {
        Put(Rival, ahead: 30, right: 4);
        var bullet = Launch(new(() => new Node("Bullet")))
            .Add(
                new machineGunBulletAutomaticAIM
                {
                    gunTransform = Player.Node,
                    targetTransform = Rival.Node,
                    aimDiametrPercentage = 0.5f,
                    aimDistance = 50,
                    speed = 30,
                }
            );
        var start = bullet.Node.Position;
        Run(0.2f);
        Assert.Equal(start, bullet.Node.Position);

        bullet.canFire = true;
        // The rival is about 26 m away, which takes roughly 0.9 s at 30 m/s, so the limit leaves
        // time for the turn.
        RunUntil(() => Vector3.Distance(bullet.Node.Position, Rival.Node.Position) < 1, 1.5f);
    }

    [Fact]
    public void The_plain_health_bar_is_as_long_as_the_health()
    {
        static Texture Flat(Color color) => Texture.Paint(4, 1, (_, _) => color);
        Player.Node.Add(
            new HealthBarScript
            {
                backgroundTexture = Flat(Color.Black),
                foregroundTexture = Flat(Color.Red),
                frameTexture = Flat(Color.Clear),
            }
        );
        Player.health = 50;
        RunFrames();
        // The cameras are copied to a list first, so that switching them off cannot disturb the
        // sequence being walked.
        Camera.All.ToList().ForEach(camera => camera.Enabled = false);

        var picture = Snapshot.OfWorld(480, 270);
        int red = Enumerable.Range(0, 480).Count(x => picture.GetPixel(x, 260) is { R: > 0.9f, G: < 0.1f });
        // Only 26 or 27 red pixels pass, as 26 * 4 = 104 and 27 * 4 = 108, while 25 gives 100 and
        // 28 gives 112.
        Assert.InRange(red * 4, 101, 109);
    }

    [Fact]
    public void One_trigger_works_the_guns_of_two_cars()
    {
        MachineGun[] guns =
        [
            (MachineGun)Arm(Player, WeaponType.Machinegun),
            (MachineGun)Arm(Rival, WeaponType.Machinegun),
        ];
        var trigger = new Node("Trigger").Add(new WeaponMachineGun { _mashineGuns = guns });
        trigger.fire(true);
        // Let go before any time has run, so each gun should spend exactly one round.
        trigger.fire(false);
        Run(1);
        Assert.All(guns, gun => Assert.Equal(gun.WeaponGunInfo!.maxAmmo - 1, gun.WeaponGunInfo.ammoQuantity));
    }

    [Fact]
    public void The_idle_bomber_reads_its_numbers_on_a_car_and_removes_itself_elsewhere()
    {
        static FunnyBomberScript On(Node node) =>
            node.With(new GunInfo { maxAmmo = 6 }).Add<FunnyBomberScript>();
        var mounted = On(Player.Node.AddChild("Bomber"));
        var loose = On(new Node("Bomber"));
        RunFrames(2);
        // The mounted script has taken the 6 from the gun data on its own node, while the one with
        // no car above it is gone within two frames.
        Assert.Equal((6, false), (mounted.maxAmmo, loose.IsAlive()));
    }
}

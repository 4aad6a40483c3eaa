/*
 * Tests what a car carries besides its motor and body: lights, nitro, pick-ups, weapons, engine
 * sound and skid marks. Most tests add a car, change one component directly and compare its
 * numbers after a stretch of simulated time. Nitro, upgrades and catch-up act on the same
 * drivetrain values, so those tests check that one effect can be removed without disturbing the
 * others. Aiming is tested on bare nodes with the nested Rangefinder, and on real cars by reading
 * the list of targets that an installed weapon holds.
 */
namespace Darodo.Racing.Tests.Car;

public class CarEquipmentTests : SquareCircuit
{
    [Fact]
    public void The_tail_lights_flare_under_braking()
    {
        var car = AddCar(new(0, 0, 30));
        var lights = car.Node.Require<BrakeLights>();
        float Glow() => lights.tailLightsModel.Require<Renderer>().Material.GetFloat("_Intensity");
        lights.Activate(true);
        Release();
        Run(2);
        Assert.Equal(1, Glow());
        // Stopping the motor counts as braking, so the glow must double within a tenth of a
        // second.
        car.StopMotor(1);
        Run(0.1f);
        Assert.Equal(2, Glow());
    }

    [Fact]
    public void Nitro_boosts_until_it_runs_dry_and_leaves_the_drivetrain_as_it_was()
    {
        var car = AddCar(new(0, 0, -150));
        var nitro = car.carNitro;
        var drivetrain = car.kcDrivetrain!;
        (float, float, float) Tune() =>
            (drivetrain.powerMultiplier, drivetrain.finalDriveRatio, drivetrain.maxAllwdVelo);
        nitro.MaxNitro = 2;
        Release();
        bool depleted = false;
        nitro.nitroDepleted += () => depleted = true;

        nitro.Nitro(true);
        // A repeated call must not stack: power doubles once from 0.9 to 1.8, and the final drive
        // goes from 10 to 9.
        nitro.Nitro(true);
        Assert.Equal((1.8f, 9, 36 + GlobalClass.Instance.globals.nitroSpeedAdd), Tune());
        Assert.Equal(2, RunUntil(() => depleted), 0.1f);
        Assert.Equal((0.9f, 10, 36), Tune());

        nitro.Nitro(true);
        Assert.False(nitro.NitroIsActivated());
    }

    [Fact]
    public void Pick_ups_refill_by_half_or_in_full_and_report_only_what_was_needed()
    {
        var car = AddCar(Vector3.Zero);
        var info = car.carInfo;
        var nitro = car.carNitro;
        nitro.MaxNitro = 3;
        Release();
        List<ModuleType> picked = [];
        info.pickedRecharge += (type, _, _) => picked.Add(type);
        int Take(ModuleType type, bool full) =>
            info.Recharge(type, full, isFrontWeapon: true, playSound: true, WeaponType.None);
        info.health = 200;
        nitro.nitroAmount = 1;

        // A tuple is evaluated from left to right, so Take has done its work when health is read.
        // Half of 1000 lifts 200 to 700; the next half would give 1200 and is cut to 1000.
        Assert.Equal((1, 700), (Take(ModuleType.Health, full: false), info.health));
        Assert.Equal((1, 1000), (Take(ModuleType.Health, full: false), info.health));
        Assert.Equal((1, 3), (Take(ModuleType.Nitro, full: true), nitro.nitroAmount));
        // Nothing is missing now, so Take returns 0 for each type and the list of events stays as
        // it was.
        Assert.Equal([0, 0, 0], Enum.GetValues<ModuleType>().Select(type => Take(type, full: true)));
        Assert.Equal([ModuleType.Health, ModuleType.Health, ModuleType.Nitro], picked);
    }

    [Theory]
    [InlineData(WeaponClass.WeaponMode.DistanceAim, 3)]
    [InlineData(WeaponClass.WeaponMode.StaticAim, 1)]
    public void An_aiming_weapon_takes_the_nearest_mortal_target_in_sight_and_a_static_one_the_first(
        WeaponClass.WeaponMode mode,
        int expected
    )
    {
        BaseInfo Target(float x, float z) => new Node("Target") { Position = new(x, 0, z) }.Add<BaseInfo>();
        // Index 0 is the nearest but becomes immortal, 1 stands behind the block, and 2 and 3 are
        // in the open at 40 and 30. Distance aiming therefore ends at 3, while static aiming takes
        // 1, the first mortal one, in spite of the block.
        BaseInfo[] targets = [Target(0, 5), Target(10, 0), Target(0, 40), Target(0, 30)];
        targets[0].IsImmortal = true;
        Block(new(5, 0, 0), new(1, 10, 4));
        var owner = Target(0, 0);
        var gun = new GunInfo { ammoQuantity = 1 };
        var slot = new WeaponFunctionality(
            owner.Node.With(gun).Add(new Rangefinder { mode = mode, WeaponGunInfo = gun })
        );
        slot.SetAimList(owner, targets);

        Assert.Same(targets[expected].Node, slot.GetTarget());
        Run(1);
        slot.GetTarget();
        Assert.Equal(1, slot.FixedAimTime(out _), 0.05f);

        // Without shells there is no target, even though the candidates have not changed.
        slot.ResetShellCount(0);
        Assert.Null(slot.GetTarget());
    }

    [Fact]
    public void In_a_hunt_the_escort_neither_aims_at_the_boss_nor_harms_it()
    {
        WeaponContent.Holder.Instantiate();
        Hub.EventInfo.raceMode = RaceType.Hunt;
        var player = AddCar(Vector3.Zero);
        var escort = AddCar(new(0, 0, 20));
        var boss = AddCar(new(0, 0, 40)).carInfo;
        // The race mode and this role must be set before TargetsOf installs a weapon and reads the
        // targets it was given.
        boss.aiType = AIType.Boss;
        List<BaseInfo> TargetsOf(CarHandler car)
        {
            car.carWeapon.InstallWeapon([WeaponType.Machinegun, WeaponType.None]);
            return car.carWeapon.FrontWeapon.weapon!.aimList;
        }

        Assert.Equal([escort.carInfo, boss], TargetsOf(player));
        Assert.Equal([player.carInfo], TargetsOf(escort));

        List<int> harmful = [];
        foreach (int shooter in new[] { 0, escort.carInfo.carInfoIndex, boss.carInfoIndex })
        {
            void Note() => harmful.Add(shooter);
            boss.tookDamage += Note;
            boss.TakeDamage(10, 100, 100, shooter, default, WeaponType.Hit);
            // Taken off again so that the next shooter's hit is not also noted under this number.
            boss.tookDamage -= Note;
        }
        Assert.Equal([0, boss.carInfoIndex], harmful);
    }

    [Fact]
    public void The_targets_can_be_narrowed_to_some_cars_and_widened_again()
    {
        WeaponContent.Holder.Instantiate();
        var weapons = AddCar(Vector3.Zero).carWeapon;
        var (first, second) = (AddCar(new(0, 0, 20)).carInfo, AddCar(new(0, 0, 40)).carInfo);
        weapons.InstallWeapon([WeaponType.Machinegun, WeaponType.None]);
        var gun = weapons.FrontWeapon.weapon!;

        // These are car numbers: 0 is the owner, which is left out of its own list, and 2 is the
        // second target.
        weapons.ResetAimStackByActuals([0, 2]);
        Assert.Equal([second], gun.aimList);
        weapons.EnlargeAimList(first);
        // Already listed, so it must keep its place and not appear twice.
        weapons.EnlargeAimList(second);
        Assert.Equal([second, first], gun.aimList);
        weapons.ResetAimStackByActuals(null);
        Assert.Empty(gun.aimList);
    }

    [Fact]
    public void A_burn_and_a_catch_up_lie_on_top_of_an_upgraded_motor()
    {
        var car = AddCar(Vector3.Zero);
        var motor = car.carNitro;
        var drivetrain = car.kcDrivetrain!;
        motor.SetMotorPower(1, 10);
        // Power rises from 1 to 1.5 and the final drive falls from 10 to 5. These must remain once
        // nitro stops.
        motor.UpgradeMotorByPercent(50, 50);
        motor.ApplyNitro(2);
        motor.CheatMode(true, 4);
        // The repeat must not add another 4: the top speed without nitro is 36 + 4 = 40.
        motor.CheatMode(true, 4);
        Assert.Equal(40 + GlobalClass.Instance.globals.nitroSpeedAdd, car.MaxSpeed);
        motor.StopNitro();
        Assert.Equal((1.5f, 5, 40), (drivetrain.powerMultiplier, drivetrain.finalDriveRatio, car.MaxSpeed));
    }

    [Fact]
    public void Engines_fade_in_to_the_players_volume_sound_from_the_car_and_stop_at_a_pause()
    {
        UserSettings.Instance.SoundVolume = 0.8f;
        // Far from the origin, so that a sound source left there would fail the distance check.
        var car = AddCar(new(400, 0, 100), yaw: 180);
        Release();
        var engine = car
            .Node.GetAllBelow<SoundSource>()
            .Single(source => source.Clip == CarSounds.EngineThrottle(CarIDs.Necrolancer));
        Assert.Equal(0, engine.Volume);

        // The call is static and reaches the car without a reference to it. The fade must end at
        // the player's 0.8.
        KCSoundController.ChangeVolume(0.5f, 1);
        Run(2);
        Assert.Equal(0.8f, car.Node.Require<KCSoundController>().CurrentVolume);
        Assert.True(engine is { IsPlaying: true, Volume: > 0.05f, Pitch: > 0.8f });
        Assert.InRange(Vector3.Distance(engine.Node.Position, car.Node.Position), 0.5f, 3);

        KCSoundController.UpdateVolume(0);
        Run(0.1f);
        Assert.Equal(0, engine.Volume);
    }

    [Fact]
    public void Only_the_newest_skid_marks_are_drawn_and_a_faint_one_breaks_the_trail()
    {
        var drawn = new DrawnMesh();
        var marks = new Node("Marks").With(drawn).Add<KCSkidmarks>();
        // With -1 a mark has no predecessor; after that, each mark is joined to the one whose
        // index came back.
        int last = -1;
        for (int i = 0; i < 2000; i++)
            last = marks.AddSkidMark(Direction.Forward * i, Direction.Up, 2, last);
        RunFrames();

        // Vertices come in pairs, one pair for each end of a quad, and one Z value per pair is
        // enough because the trail runs along Z. A quad with the same Z at both ends has no length
        // and is not counted.
        var edges = drawn.Mesh!.Positions.Chunk(2).Select(edge => edge[0].Z);
        Assert.Equal(1022, edges.Chunk(2).Count(quad => quad[0] != quad[1]));
        // From 977 to 1999 there are 1022 steps of length 1, which agrees with the count of quads
        // and leaves the newest 1023 marks.
        Assert.Equal((977, 1999), (drawn.Mesh.Bounds.Min.Z, drawn.Mesh.Bounds.Max.Z));
        Assert.Equal(-1, marks.AddSkidMark(Vector3.Zero, Direction.Up, 0, last));
    }

    sealed class Rangefinder : WeaponClass
    {
        /// <summary>
        /// Ranks by distance alone and accepts every target, so passing over immortal or hidden
        /// ones is up to WeaponFunctionality.
        /// </summary>
        public override bool SmartTargetCheck(Node? target, out float compareValue)
        {
            compareValue = Vector3.Distance(Node.Position, target!.Position);
            return true;
        }
    }
}

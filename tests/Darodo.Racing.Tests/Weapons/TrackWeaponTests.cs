/*
 * Fires each weapon on a firing range and measures what it does to the cars there. A test places
 * Player, Rival and Bystander with Put, mounts a weapon with Arm, pulls the trigger by Shoot,
 * Fire, a key or the computer driver, and lets game time pass with Run or RunUntil. It then reads
 * the outcome from Blows, DamageTo, the rounds left or the objects still in the scene. Order
 * matters: cars are placed before the shot, and limits such as health or ammunition are set before
 * time runs.
 */
namespace Darodo.Racing.Tests.Weapons;

public sealed class TrackWeaponTests : FiringRangeTest
{
    const float BumperToBumper = 4.7f; // metres between the cars' middles
    const float ShortestBumperToBumper = 3.8f;

    public static TheoryData<WeaponType> AllWeapons => [.. WeaponInitializer.wType];

    static guicontrollers Hud => guicontrollers.Instance!;

    [Theory]
    [MemberData(nameof(AllWeapons))]
    public void A_computer_driver_fires_what_it_picks_up_and_is_credited_with_the_kill(WeaponType type)
    {
        bool isDropped = WeaponHolder.GetShellIndex(type) >= 0;
        Put(Bystander, ahead: -45, right: 4);
        Bystander.IsImmortal = true;
        // A dropped weapon needs its victim behind the shooter, the plasma wave needs it close by,
        // and the rest are fired forwards from 25 behind.
        Put(
            Rival,
            ahead: isDropped ? 25
                : type == WeaponType.Plasmaball ? 8
                : -25
        );
        var gun = Arm(Rival, type).WeaponGunInfo!;
        Assert.InRange(gun.damage, 10, Player.maxHealth / 2);
        gun.usageProbability = 101;
        // With damage checked to be at least 10, one point of health and no shield make the first
        // real hit a kill.
        Player.health = 1;
        Player.shield = 0;
        CarInfo? killer = null;
        CarInfo.carKilled += (_, by) => killer = by;

        Rival.Node.Require<NewCarWeaponAI>().Enabled = true;
        RunUntil(() => gun.ammoQuantity < gun.maxAmmo);
        if (isDropped)
        {
            // Rival drives off before Player is put on the hazard, so only Player is there to set
            // it off. The hazard gives the place along the road, while the height comes from the
            // range so that the car stands properly.
            Run(1);
            var hazard = (Component?)Find.First<RoadHazard>() ?? Find.First<FunnyBombScript>()!;
            Put(Rival, ahead: 50);
            Put(Player, hazard.Node.Position with { Y = Place(20).Y });
        }
        RunUntil(() => killer is not null);

        Assert.Same(Rival, killer);
        Assert.True(DamageTo(Player, type) > 0);
    }

    [Theory]
    [InlineData(WeaponType.RocketLauncher, 1, 1)]
    [InlineData(WeaponType.Electrogun, 1, 1)]
    [InlineData(WeaponType.DrainGun, 0.99, 1)]
    [InlineData(WeaponType.Mortar, 2.5, 5)]
    public void One_shot_costs_one_round_and_deals_its_damage_to_the_target_alone(
        WeaponType type,
        float least,
        float most
    )
    {
        Put(Rival, ahead: 30, right: 3);
        var weapon = Arm(Player, type);
        var gun = weapon.WeaponGunInfo!;

        Assert.True(Shoot(weapon, Rival));
        // A second pull straight after the first must be refused, or the count of rounds below
        // would be off by one.
        Assert.False(Shoot(weapon, Rival));
        Run(3);

        Assert.Equal(gun.maxAmmo - 1, gun.ammoQuantity);
        Assert.InRange(DamageTo(Rival, type) / gun.damage, least - 0.001, most + 0.001);
        // This would pass with no blows at all; the damage range above is what proves that
        // something landed.
        Assert.All(Blows, blow => Assert.Same(Rival, blow.Victim));
    }

    [Theory]
    [MemberData(nameof(AllWeapons))]
    public void Picking_up_again_and_again_in_mid_shot_leaves_nothing_behind(WeaponType type)
    {
        // The swap has to bring in a different weapon, so the rocket launcher itself is exchanged
        // for the mortar.
        var other = type == WeaponType.RocketLauncher ? WeaponType.Mortar : WeaponType.RocketLauncher;
        int ShootAndSwap()
        {
            var weapon = Arm(Player, type);
            Assert.True(Shoot(weapon, Rival));
            Run(0.1f);
            Arm(Player, other);
            Arm(Player, type);
            Run(0.05f);
            // These checks look at the weapon from the first Arm call after it was taken off and
            // put back in mid shot: its lock, beams, flames and drain sound must all have ended.
            Assert.False(weapon.fixedTarget);
            Assert.DoesNotContain(weapon.Node.GetAllBelow<LineStrip>(), line => line.Enabled);
            Assert.DoesNotContain(
                weapon.Node.GetAllBelow<SpriteSheet>(),
                flame => flame.Node.Require<Renderer>().Enabled
            );
            Assert.DoesNotContain(
                Find.All<SoundSource>(),
                sound => sound.IsPlaying && sound.Node.Name.Contains("DG_DMG")
            );
            return weapon.Node.Tree().Count;
        }

        // The same cycle runs twice and the node counts are compared, so an effect left hanging on
        // the weapon by each swap would show as a larger second number.
        Assert.Equal(ShootAndSwap(), ShootAndSwap());
    }

    [Fact]
    public void All_shells_of_the_last_salvo_follow_the_target()
    {
        Put(Rival, ahead: 30, right: 3);
        var mortar = Arm(Player, WeaponType.Mortar);
        // The salvo uses up the last round, and the slot is then asked for a target while shells
        // are still to leave. An empty gun must not make them lose Rival.
        mortar.WeaponGunInfo!.ammoQuantity = 1;
        Shoot(mortar, Rival);
        Player.Node.Require<CarWeapon>().FrontWeapon.GetTarget();
        Run(3);
        Assert.Equal(5, Blows.Count(blow => blow.Victim == Rival));
    }

    [Fact]
    public void A_salvo_that_a_pick_up_cut_short_does_not_shorten_the_next()
    {
        Shoot(Arm(Player, WeaponType.Mortar));
        // After 0.15 seconds the salvo is still under way when the new pick-up interrupts it. The
        // three seconds that follow clear its shells away, so the final count holds only those of
        // the second salvo.
        Run(0.15f);
        var mortar = Arm(Player, WeaponType.Mortar);
        Run(3);

        Shoot(mortar);
        Run(0.6f);

        Assert.Equal(5, Find.All<MortarProjectileMotion>().Count(shell => shell.IsEnable()));
    }

    [Fact]
    public void The_machine_gun_fires_while_held_at_one_rate_however_it_was_pressed_and_its_misses_come_back()
    {
        // Rival stands behind the car, so the bullets find nothing to hit and must return by
        // themselves.
        Put(Rival, ahead: -20);
        var weapon = Arm(Player, WeaponType.Machinegun);
        var gun = weapon.WeaponGunInfo!;
        // Each release and new press fires at once, which costs three rounds. Pressing again
        // without a release gives no extra shot.
        for (int press = 0; press < 3; press++)
        {
            weapon.Fire(false);
            Assert.True(weapon.Fire(true));
        }
        Assert.False(weapon.Fire(true));

        Run(1);
        // The three rounds of the presses are taken off first, which leaves what one second of
        // holding fires by itself.
        Assert.InRange(gun.maxAmmo - 3 - gun.ammoQuantity, 5, 6);

        Run(8);
        Assert.Equal(0, gun.ammoQuantity);
        // Spent bullets are kept and used again, so their number stays at 20, and once the
        // magazine is empty and the last has flown none may still be enabled.
        Assert.Equal(20, Find.All<MachineGunBullet>().Count);
        Assert.DoesNotContain(Find.All<MachineGunBullet>(), bullet => bullet.IsEnable());
    }

    [Theory]
    [InlineData(30, 30)]
    [InlineData(144, 144)]
    [InlineData(120, 25)]
    public void A_gun_fires_and_drains_as_much_at_any_frame_rate(int framesPerSecond, int everyOther)
    {
        void RunAtThatRate(float seconds)
        {
            for (float end = Clock.Now + seconds; Clock.Now < end; )
                World.RunFrame(1f / (Clock.Frame % 2 == 0 ? framesPerSecond : everyOther));
        }
        Put(Rival, ahead: 30, right: 3);
        var drain = Arm(Player, WeaponType.DrainGun);
        Shoot(drain, Rival);
        RunAtThatRate(3);
        Assert.InRange(DamageTo(Rival, WeaponType.DrainGun) / drain.WeaponGunInfo!.damage, 0.99, 1);

        var weapon = Arm(Player, WeaponType.Machinegun);
        var gun = weapon.WeaponGunInfo!;
        int Shots() => gun.maxAmmo - gun.ammoQuantity;
        Shoot(weapon);
        RunAtThatRate(4);
        // One shot leaves at the press and one more after each half of timeBetweenShots. With a
        // value of 0.3 that would be 1 + floor(4 / 0.15) = 27.
        Assert.Equal(1 + Maths.Floor(4 / (gun.timeBetweenShots / 2)), Shots());

        int before = Shots();
        // The second spent switched off must not be saved up: on return the gun owes a single
        // shot, not all those it would have fired meanwhile.
        weapon.Node.Active = false;
        RunAtThatRate(1);
        weapon.Node.Active = true;
        RunAtThatRate(0.1f);
        Assert.Equal(before + 1, Shots());
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_computer_driver_holds_its_gun_down_without_gaps_at_any_frame_rate(int framesPerSecond)
    {
        Put(Bystander, ahead: -45, right: 4);
        Bystander.IsImmortal = true;
        Put(Rival, ahead: -25);
        // Player must outlive 30 seconds of fire and the gun must not run dry, or the rate
        // measured below would drop for the wrong reason.
        Player.health = 1e6f;
        var gun = Arm(Rival, WeaponType.Machinegun).WeaponGunInfo!;
        gun.usageProbability = 101;
        gun.ammoQuantity = 1000;
        Rival.Node.Require<NewCarWeaponAI>().Enabled = true;
        RunUntil(() => gun.ammoQuantity < 1000);

        // Timing starts once the first round has gone, so the driver's delay before it opens fire
        // does not count. A ratio below 1 would mean that the trigger was let go for a while.
        for (float end = Clock.Now + 30; Clock.Now < end; )
            World.RunFrame(1f / framesPerSecond);
        // Each choice of weapon pulls the trigger anew, which gives a bullet more.
        Assert.InRange((1000 - gun.ammoQuantity) / (30 / (gun.timeBetweenShots / 2)), 1, 1.06);
    }

    [Theory]
    [InlineData(0, 25, 10, 4)]
    [InlineData(1, 25, 10, 4)]
    [InlineData(0, 25, 26, 0)]
    [InlineData(1, 25, 26, 0)]
    [InlineData(0, 8, 15, 4)]
    [InlineData(0, BumperToBumper, 0, 4)]
    [InlineData(1, BumperToBumper, 0, 4)]
    public void Bullets_home_only_on_what_is_in_the_sights_and_not_on_all_that_is_locked(
        int shooter,
        float distance,
        float aside,
        int hits
    )
    {
        // Taking 1 - shooter swaps 0 and 1, so each case is also open to the other car as gunner.
        var (gunner, victim) = (Hub.carsInfo[shooter], Hub.carsInfo[1 - shooter]);
        Put(gunner, ahead: 0);
        Put(victim, ahead: distance);
        var weapon = Arm(gunner, WeaponType.Machinegun);
        var gun = weapon.WeaponGunInfo!;
        gunner.Node.Turn(Direction.Up, aside);
        // The camera is put back behind the gunner after the turn, so that it looks along the new
        // heading and not the old one.
        Eye.SetPose(gunner.Node.PointToWorld(new(0, 2, -7)), gunner.Node.Rotation);
        // The victim counts as a valid target in all the cases, even those with no hits. That
        // separates being locked from being in the sights.
        Assert.True(weapon.SmartTargetCheck(victim.Node, out _));

        // Four rounds are loaded, so 4 hits means that none missed and 0 that none was bent
        // towards the victim.
        gun.ammoQuantity = 4;
        Shoot(weapon, victim);
        Run(1);
        Assert.Equal(hits, Blows.Count(blow => blow.Victim == victim));
    }

    [Theory]
    [InlineData(WeaponType.RocketLauncher)]
    [InlineData(WeaponType.DrainGun)]
    public void A_car_that_is_pushed_can_be_aimed_at_and_hit(WeaponType type)
    {
        Put(Rival, ahead: ShortestBumperToBumper);
        Arm(Player, type);
        // The target is asked of the slot and not handed over, because finding a car this close is
        // half of what is tested.
        var slot = Player.Node.Require<CarWeapon>().FrontWeapon;
        Assert.Equal(Rival.Node, slot.GetTarget());
        slot.Fire(true);
        RunUntil(() => DamageTo(Rival, type) > 0, 0.5f);
    }

    [Theory]
    [InlineData(5.1f)]
    [InlineData(25)]
    public void No_bullet_flies_over_or_under_the_flattest_car(float distance)
    {
        // The car model is chosen before the cars are placed and armed.
        Open(CarIDs.Phantom);
        Put(Rival, ahead: 0);
        Put(Player, ahead: distance);
        // The maximum is raised first and health then set to it, so Player survives the whole
        // magazine and every round can be counted as a blow.
        Player.health = Player.maxHealth *= 100;
        var weapon = Arm(Rival, WeaponType.Machinegun);
        Shoot(weapon, Player);
        Run(7);
        Assert.Equal(weapon.WeaponGunInfo!.maxAmmo, Blows.Count);
    }

    [Fact]
    public void A_bullet_hits_the_car_that_has_driven_over_it()
    {
        var weapon = Arm(Player, WeaponType.Machinegun);
        weapon.WeaponGunInfo!.ammoQuantity = 1;
        Shoot(weapon);
        RunFrames(3);
        var bullet = Find.All<MachineGunBullet>().Single(bullet => bullet.IsEnable()).Node;
        // The car is dropped around the bullet instead of in its path, so the bullet starts its
        // next frame already inside and never crosses the front of the car.
        Put(Rival, bullet.Position + Direction.Down * 0.7f);
        RunFrames();
        Assert.Same(Rival, Assert.Single(Blows).Victim);
    }

    [Fact]
    public void A_mortar_shell_deals_half_its_damage_at_the_edge_of_the_blast()
    {
        var mortar = Arm(Player, WeaponType.Mortar);
        var gun = mortar.WeaponGunInfo!;
        // A plain frozen body serves as target: it stays where it is, and its large health lets it
        // take the whole salvo.
        var target = new BaseInfo { health = 1e6f };
        mortar.Target = new Node("Target") { Position = Place(30) }.With(
            new RigidBody { IsFrozen = true },
            target
        );
        List<(float Share, float Expected)> blasts = [];
        // The expected share falls in a straight line with distance: 1 at the centre, 0.75 at half
        // of damageArea and 0.5 at its edge.
        target.DamageTaken += (_, point, damage) =>
            blasts.Add(
                (damage / gun.damage, 1 - Vector3.Distance(point, target.Node.Position) / gun.damageArea / 2)
            );
        mortar.Fire(true);
        Run(3);
        // At least one shell must burst more than a fifth of damageArea away, since 1 - 0.2 / 2 =
        // 0.9. Without that, direct hits alone would pass and the falloff would go untested.
        Assert.Contains(blasts, blast => blast.Expected < 0.9f);
        Assert.All(blasts, blast => Assert.Equal(blast.Expected, blast.Share, 0.01f));
    }

    [Fact]
    public void Every_weapon_is_fired_by_its_key_at_what_the_sight_finds_and_the_kill_is_the_players()
    {
        Hud.menuIsOff = false;
        Put(Bystander, ahead: -45, right: 4);
        Bystander.IsImmortal = true;
        // Rival has to live through all the weapons in turn, so that the one kill comes at the
        // end.
        Rival.health = Rival.maxHealth *= 20;
        foreach (var type in WeaponInitializer.wType)
        {
            bool isFront = WeaponPickUp.FrontWeapons.Contains(type);
            // Both cars go back to their places each time, because a dropped weapon moves them
            // further down.
            Put(Player, ahead: 0);
            Put(Rival, ahead: type == WeaponType.Plasmaball ? 8 : 30, right: 3);
            Assert.True(Arm(Player, type).Node.ActiveInTree);
            Run(0.6f);
            InputFeed.Press(isFront ? Key.Q : Key.E);
            Run(0.3f);
            InputFeed.ReleaseAll();
            // A dropped weapon has left a hazard on the road: the shooter leaves it first, and
            // after a second Rival is set on it. For the others nothing is found and the shot
            // itself must hit.
            if (((Component?)Find.First<RoadHazard>() ?? Find.First<FunnyBombScript>()) is { } hazard)
            {
                Put(Player, ahead: 20);
                Run(1);
                Put(Rival, hazard.Node.Position with { Y = Place(-5).Y });
            }
            // DamageTo is asked for this type alone, so damage from the weapons before it cannot
            // satisfy the wait.
            RunUntil(() => DamageTo(Rival, type) > 0, 3, $"{type} hurts");
            Run(2);
        }

        // No key is pressed from here on, so the kill has to come from an effect of the loop that
        // is still working on Rival, and it must still be credited to Player.
        Rival.health = 1;
        Rival.shield = 0;
        RunUntil(() => Player.carAchievementStats!.numberOfKills == 1, 2);
    }

    [Fact]
    public void A_long_fight_with_every_weapon_leaves_no_more_behind_than_a_short_one()
    {
        // Health is multiplied so that no car dies, since a wreck would change the number of
        // nodes.
        foreach (var car in Hub.carsInfo)
            car.health = car.maxHealth *= 1000;
        int NodesAfterARound()
        {
            foreach (var type in WeaponInitializer.wType)
            {
                Put(Player, ahead: 0);
                Put(Rival, ahead: 25);
                Put(Bystander, ahead: -25);
                WeaponClass[] weapons = [Arm(Player, type), Arm(Bystander, type)];
                // The pause sits in the loop's step, so both cars shoot together and then 0.7
                // seconds pass.
                for (int shot = 0; shot < 4; shot++, Run(0.7f))
                    Array.ForEach(weapons, weapon => Shoot(weapon, Rival));
            }
            // Twenty seconds outlast the slowest effect, the oil, which is gone after about 17.
            Run(20);
            // Mines lie until a car finds them, and the sound pool has a limit of its own.
            return World
                .Roots.Where(root => root.Get<MineScript>() is null)
                .Sum(root => root.Tree().Count(node => node.Get<AudioController>() is null));
        }
        // The first round fills the pools and gives the measure. Comparing it with the third lets
        // even a small leak add up over two rounds.
        int first = NodesAfterARound();
        NodesAfterARound();
        Assert.Equal(first, NodesAfterARound());
    }

    [Fact]
    public void The_drain_link_breaks_behind_a_wall()
    {
        var weapon = Arm(Player, WeaponType.DrainGun);
        Shoot(weapon, Rival);
        Run(1.1f);
        Assert.True(weapon.fixedTarget);

        // The wall goes up only after the link is seen to hold, so its loss is due to the wall.
        // About half of the damage has been dealt by then, and the rest must not follow.
        new Node("Wall") { Position = Place(12) }.Add(new CollisionBox { Size = new(6, 12, 6) });
        Run(2);

        Assert.False(weapon.fixedTarget);
        Assert.InRange(DamageTo(Rival, WeaponType.DrainGun) / weapon.WeaponGunInfo!.damage, 0.4, 0.6);
    }

    [Fact]
    public void The_plasma_wave_strikes_late_and_all_round_within_its_reach()
    {
        // Bystander stands behind the car, which shows that the wave is not aimed. Nothing may
        // land by 0.4 seconds, and by 0.6 Bystander alone is struck.
        Put(Bystander, ahead: -10);
        Shoot(Arm(Player, WeaponType.Plasmaball));
        Run(0.4f);
        Assert.Empty(Blows);

        Run(0.2f);

        Assert.Same(Bystander, Assert.Single(Blows).Victim);
    }

    [Fact]
    public void A_mine_spares_the_owner_who_stands_on_it_but_not_one_who_comes_back()
    {
        Shoot(Arm(Player, WeaponType.Mine));
        var mine = Find.First<MineScript>()!;
        // The owner starts on the mine and may stay there for a second unharmed. Driving off ends
        // that grace, so the same spot is deadly on return.
        Put(Player, mine.Node.Position);
        Run(1);
        Assert.Empty(Blows);

        Put(Player, ahead: 10);
        Run(0.2f);
        Put(Player, mine.Node.Position);
        Run(0.2f);

        Assert.Same(Player, Assert.Single(Blows).Victim);
        Assert.False(mine.IsAlive());
    }

    [Fact]
    public void Oil_deals_its_dose_over_time_and_dries_up()
    {
        var weapon = Arm(Player, WeaponType.Oil);
        Shoot(weapon);
        var stain = Find.First<OilStainController>()!;
        // Player is moved off the stain first, so that Rival alone is on it when the dose is
        // measured.
        Put(Player, ahead: 12);
        Run(0.5f);

        Put(Rival, stain.Node.Position);
        Run(1);
        Assert.InRange(DamageTo(Rival, WeaponType.Oil) / weapon.WeaponGunInfo!.damage, 0.2, 0.4);
        Run(16);

        // The dose has an upper limit: after 17 seconds on the stain the total is the gun's damage
        // once, not a sum that grows with time.
        Assert.Equal(1, DamageTo(Rival, WeaponType.Oil) / weapon.WeaponGunInfo.damage, 0.001f);
        Assert.False(stain.IsAlive());
    }

    [Theory]
    [InlineData(WeaponType.Mine, 1)]
    [InlineData(WeaponType.Oil, 0)]
    public void With_no_road_below_only_the_mine_is_wasted(WeaponType type, int spent)
    {
        var weapon = Arm(Player, type);
        // Forty metres up there is no road in reach. The mine's round is lost, the oil keeps its
        // own, and neither leaves a hazard.
        Player.Node.Position += Direction.Up * 40;

        Shoot(weapon);

        Assert.Equal(spent, weapon.WeaponGunInfo!.maxAmmo - weapon.WeaponGunInfo.ammoQuantity);
        Assert.Null(Find.First<RoadHazard>());
    }

    [Fact]
    public void A_turret_turns_to_its_target_but_not_past_its_aiming_angle()
    {
        var weapon = Arm(Rival, WeaponType.Electrogun);
        var beam = weapon.Node.GetBelow<ImpulseRayBehavior>()!.Node;
        // Sets a mark 30 metres away at the given angle from the car's nose, gives the turret
        // three seconds to turn and returns the signed angle it reached.
        float YawTowards(float degrees)
        {
            weapon.Target = new Node("Mark")
            {
                Position = Rival.Node.PointToWorld(Rotations.About(Direction.Up, degrees).Apply(new(0, 0, 30))),
            };
            Run(3);
            return Vectors.AngleAbout(Rival.Node.Forward, beam.Forward, Direction.Up);
        }

        Assert.Equal(-12, YawTowards(-12), 0.5f);
        // The mark at 50 degrees is out of reach, so the turret must go most of the way and stop
        // at its limit.
        Assert.InRange(YawTowards(50), 17, weapon.WeaponGunInfo!.aimingAngle);
    }

    [Fact]
    public void A_computer_car_far_behind_the_camera_holds_its_fire_only_while_it_is_there()
    {
        var gun = Arm(Rival, WeaponType.RocketLauncher).WeaponGunInfo!;
        // Read before the driver is switched on, because the driver changes this value while it
        // runs.
        float floor = gun.minAimingDistance;
        Rival.Node.Require<NewCarWeaponAI>().Enabled = true;
        void CameraAhead(float metres)
        {
            // Moves the camera along its own line of sight, so a positive distance leaves the car
            // behind it and a negative one puts the car in view.
            Eye.Position = Rival.Node.Position + Eye.Forward * metres;
            Run(0.1f);
        }

        CameraAhead(150);
        Assert.Equal(100, gun.minAimingDistance, 1f);
        // The mine is armed while the rocket launcher's distance is still raised. The value must
        // go back to normal all the same when the car is in view again.
        Arm(Rival, WeaponType.Mine);
        CameraAhead(-10);
        Assert.Equal(floor, gun.minAimingDistance);
        CameraAhead(-250);
        Assert.False(Rival.Node.Require<CarWeapon>().IsActive);
    }
}

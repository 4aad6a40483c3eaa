/*
 * Tries the special weapon that belongs to each car model. A test reopens the race with the model
 * it needs, places the other cars, and fires by key, by pad button or by calling the weapon, then
 * reads the recorded blows and the weapon's readiness. Calling Fire goes through the readiness
 * gate, while FireProjectile skips it. The computer driver's test sets up its own race, because
 * there the rival must carry the weapon.
 */
using Darodo.Playtest;

namespace Darodo.Racing.Tests.Weapons;

public sealed class SignatureWeaponTests : FiringRangeTest
{
    /// <summary>
    /// Looked up at each use, because Open starts a new race and an earlier reference would belong
    /// to the old car.
    /// </summary>
    static SignatureWeapon Signature => Player.Node.GetBelow<SignatureWeapon>()!;

    [Theory]
    [InlineData(CarIDs.Armorman, -8, 0)]
    [InlineData(CarIDs.NecrolancerPro, 25, 4)]
    [InlineData(CarIDs.Prickly, 12, 0)]
    [InlineData(CarIDs.Lightning, 25, 4)]
    [InlineData(CarIDs.Oscar, 25, 4)]
    [InlineData(CarIDs.Panthera, 0, 4)]
    [InlineData(CarIDs.Phantom, 0, 3)]
    public void The_key_hurts_the_rival_alone_and_then_the_weapon_recharges(
        CarIDs car,
        float ahead,
        float right
    )
    {
        Open(car);
        Put(Rival, ahead, right);
        Run(0.6f);
        PressKey(1.5f);

        // The blow is measured against the player's full health, not the rival's.
        Assert.InRange(DamageTo(Rival, WeaponType.Special) / Player.maxHealth, 0.1f, 0.7f);
        Assert.Equal(0, DamageTo(Player, WeaponType.Special) + DamageTo(Bystander, WeaponType.Special));
        // The ring has begun to refill but is far from full, which agrees with the refusal on the
        // next line.
        Assert.InRange(guicontrollers.Instance!.signatureMark.ring.FillAmount, 0.01f, 0.3f);
        Assert.False(Signature.Fire(true));
    }

    [Fact]
    public void The_mark_names_the_weapon_until_the_pad_has_fired_it()
    {
        Open(CarIDs.Prickly);
        var mark = guicontrollers.Instance!.signatureMark;
        Assert.True(mark.lesson.Active);

        InputFeed.Tap(SignatureMount.FireButton);
        // The ready look must first go out. Without this wait the next one would end at once, on
        // the look from before the shot.
        RunUntil(() => !mark.readyLook.Active, 0.2f);
        RunUntil(() => mark.readyLook.Active);
        Assert.False(mark.lesson.Active);
    }

    [Fact]
    public void A_skull_hits_the_car_that_has_driven_over_it()
    {
        Open(CarIDs.Necrolancer);
        Signature.Fire(true);
        RunFrames(3);
        // Puts the car's origin 0.7 m under the skull, so that the skull is within the car's body.
        Put(Rival, Find.First<NecrolancerSmart>()!.Node.Position + Direction.Down * 0.7f);
        RunFrames();
        Assert.Same(Rival, Assert.Single(Blows).Victim);
    }

    [Fact]
    public void Lightning_jumps_to_the_next_car_with_less_force()
    {
        Open(CarIDs.Lightning);
        Put(Bystander, ahead: 45, right: 3);
        // Chosen by hand, so the first strike does not depend on which car the follower would
        // pick.
        Signature.Node.Require<EnemyFollower>().Target = Rival.Node;
        Signature.Fire(true);
        var bolt = Find.First<LightningSmart>()!.Node;
        // Stays not-a-number if the bystander is never struck, and that fails the range check
        // below.
        float shortBy = float.NaN;
        Bystander.CamAffected += (_, _) =>
            shortBy = Vector3.Distance(bolt.Position, Bystander.Node.Position + Direction.Up * 0.7f);
        Run(0.5f);

        Assert.InRange(shortBy, 0, 0.1f);
        Assert.Equal(Signature.gunInfo.damage, DamageTo(Rival, WeaponType.Special), 0.5f);
        Assert.Equal(Signature.gunInfo.damage * 0.85f, DamageTo(Bystander, WeaponType.Special), 0.5f);
    }

    [Theory]
    [InlineData(Hits.TrackTag, false)]
    [InlineData("Scenery", true)]
    public void Only_the_track_hides_a_car_from_the_lightning(string tag, bool jumps)
    {
        Open(CarIDs.Lightning);
        Put(Bystander, ahead: 45);
        // A box 6 m wide, halfway between the rival at 25 m and the bystander at 45 m. Its tag is
        // the sole difference between the two cases.
        new Node("Screen") { Tag = tag, Position = Place(35) }.Add(new CollisionBox { Size = new(6) });
        Signature.Node.Require<EnemyFollower>().Target = Rival.Node;
        Signature.Fire(true);
        Run(0.5f);
        Assert.Equal(jumps, DamageTo(Bystander, WeaponType.Special) > 0);
    }

    [Theory]
    [InlineData(CarIDs.Lightning, true)]
    [InlineData(CarIDs.Prickly, false)]
    public void Ramming_a_rival_shocks_it_or_sets_the_spikes_off(CarIDs car, bool staysReady)
    {
        Open(car);
        Put(Rival, ahead: 7);
        // At 20 m/s the 7 m gap closes in about 0.35 s, well within the run. No key is pressed, so
        // the damage comes from the contact.
        Player.Node.Require<RigidBody>().Velocity = Player.Node.Forward * 20;
        Run(0.6f);
        Assert.True(DamageTo(Rival, WeaponType.Special) > 0);
        Assert.Equal(staysReady, Signature.Readiness == 1);
    }

    [Fact]
    public void Weapon_damage_charges_one_sound_wave_up_to_its_cap_and_a_knock_does_not()
    {
        Open(CarIDs.Armorman);
        Put(Rival, ahead: 8);
        var wave = (SW_Armorman)Signature;
        float plain = wave.GetChargePercentege();
        wave.CollectDamage(100, WeaponType.Hit, 1);
        Assert.Equal(plain, wave.GetChargePercentege());

        // Far more than the wave can hold, so the blow must equal the cap, and the charge must
        // drop back to its starting value after the shot.
        wave.CollectDamage(1e6f, WeaponType.Mine, 1);
        wave.Fire(true);
        Assert.Equal(wave.maximumDamage, DamageTo(Rival, WeaponType.Special), 0.5f);
        Assert.Equal(plain, wave.GetChargePercentege());
    }

    [Fact]
    public void Only_an_embalming_shot_that_passed_the_gate_is_counted_but_any_starts_the_recharge()
    {
        Open(CarIDs.Oscar);
        // The pair is evaluated from left to right: the first shot passes, and the second is
        // refused because the recharge has begun.
        Assert.Equal((true, false), (Signature.Fire(true), Signature.Fire(true)));
        Run(2);
        // Goes round the gate. The shot count stays at 1, yet the readiness, which had two seconds
        // to climb, is back at zero.
        Signature.FireProjectile();
        Assert.Equal(1, Player.carAchievementStats!.numberOfShotsByWeapon[(int)WeaponType.Special]);
        Assert.Equal(0, Signature.Readiness, 0.001f);
    }

    [Fact]
    public void The_follower_prefers_a_car_dead_ahead_and_skips_those_outside_its_cone_or_immortal()
    {
        Open(CarIDs.Necrolancer);
        Node? Choice()
        {
            Run(0.6f);
            return Signature.Node.Require<EnemyFollower>().Target;
        }
        // The bystander is nearer but about 22 degrees off the line, so the rival straight ahead
        // wins. Once the rival is immortal the bystander is taken, until it moves to 42 degrees,
        // outside the cone.
        Put(Bystander, ahead: 10, right: 4);
        Assert.Equal(Rival.Node, Choice());
        Rival.IsImmortal = true;
        Assert.Equal(Bystander.Node, Choice());
        Put(Bystander, ahead: 5, right: 4.5f);
        Assert.Null(Choice());
    }

    [Fact]
    public void A_follower_that_is_given_the_sight_draws_it_towards_its_target()
    {
        Open(CarIDs.Necrolancer);
        Put(Rival, ahead: 25, right: 5);
        Run(0.6f);
        var follower = Signature.Node.Require<EnemyFollower>();
        var sight = AimGUIDynamic.instance!;
        follower.SetAimCursor(true);
        // The rival stands to the right, yet the sight stays centred until the follower is allowed
        // to show it.
        Assert.Equal(0, sight.Node.LocalPosition.X);

        follower.showAimForPlayer = true;
        follower.SetAimCursor(true);
        Assert.True(sight.Node.LocalPosition.X > 0);
    }

    [Fact]
    public void A_phantom_turns_solid_only_when_there_is_room()
    {
        Open(CarIDs.Phantom);
        var phantom = (SW_Phantom)Signature;
        // At 4.5 m to the side the rival is out of the weapon's harm but still too close for the
        // car to turn solid. The effect has been over for a second when the layer is checked.
        Put(Rival, ahead: 0, right: 4.5f);
        PressKey(phantom.effectTime + 1);
        Assert.Equal(Layers.PassThrough, Player.carHandler.carCollider.Node.Layer);
        Assert.Equal(0, DamageTo(Rival, WeaponType.Special));

        Put(Rival, ahead: 25);
        Run(0.1f);
        Assert.NotEqual(Layers.PassThrough, Player.carHandler.carCollider.Node.Layer);
    }

    [Fact]
    public void A_jump_leaves_the_car_as_it_was_further_on_and_the_road_burning()
    {
        Open(CarIDs.Space);
        var colliders = Player.Node.GetAllBelow<Collider>();
        // Joins the trigger flags of the colliders into one string and pairs it with the camera's
        // damping. Tuples compare by value, so two snapshots are equal when nothing in them has
        // changed.
        object State() =>
            (
                string.Concat(colliders.Select(collider => collider.IsTrigger)),
                CamSmoothFollow.instance!.heightDamping
            );
        object before = State();
        var start = Player.Node.Position;
        Put(Rival, ahead: -20);
        PressKey(1.5f);

        Assert.Equal(before, State());
        Assert.InRange(Vector3.Distance(start, Player.Node.Position), 50, 80);
        Assert.True(Hits.FindRoad(Player.Node.Position + Direction.Up, 1.4f, out _));

        // Twelve metres behind the landed car lies road that it jumped over. One second there
        // should cost about one second's worth of damage.
        Put(Rival, Player.Node.PointToWorld(Direction.Back * 12));
        Run(1);
        Assert.InRange(DamageTo(Rival, WeaponType.Special) / ((SW_Space)Signature).damagePerSec, 0.95f, 1.11f);
        Run(6);
        Assert.Null(Find.First<FireSkidmarks>());
    }

    [Theory]
    [InlineData(4)]
    [InlineData(-4)]
    public void The_wall_rises_on_the_cars_side_and_stops_a_rival_once(float side)
    {
        Open(CarIDs.Stephanie);
        var driver = Player.carHandler.aiDriverController;
        // A negative side puts the car to the left of the road's middle.
        Put(Player, driver.GetCarToRoadProjection() + Player.Node.Right * side);
        PressKey(1);
        var wall = Find.First<SmartTrigger>()!.Node;
        // Dividing by the side makes the result positive when the wall is on the car's own side.
        // For side -4, an offset of -6 gives 1.5; the same wall across the road would give -1.5.
        Assert.InRange(
            Vector3.Dot(wall.Position - driver.GetNearestWPOfMainRoad(wall.Position).Position, wall.Right)
                / side,
            1,
            2
        );

        float SpeedAfterDrivingIn(CarInfo car)
        {
            // Starts 6 m before the wall at 30 m/s, so the car meets it after 0.2 s and the speed
            // is read 0.1 s later. The car is then parked elsewhere to clear the way for the next
            // run.
            car.Node.SetPose(wall.PointToWorld(new(0, -0.55f, -6)), wall.Rotation);
            car.Node.Require<RigidBody>().Velocity = wall.Forward * 30;
            Run(0.3f);
            float speed = car.carHandler.GetSpeed();
            Put(car, ahead: -10 * car.carInfoIndex);
            return speed;
        }
        Assert.InRange(SpeedAfterDrivingIn(Player), 15, 31);
        // Its wheels are still spinning, and soon undo the bounce.
        Assert.InRange(SpeedAfterDrivingIn(Rival), -5, 2);
        // The order of the runs matters: the owner passes without using the wall up, the rival's
        // first run does so, and this second one goes through with no further damage.
        Assert.InRange(SpeedAfterDrivingIn(Rival), 15, 31);
        Assert.Equal(Signature.gunInfo.damage, DamageTo(Rival, WeaponType.Special), 0.5f);
    }

    [Fact]
    public void Drones_watch_ahead_and_behind_do_no_harm_and_come_home()
    {
        Open(CarIDs.Hacker);
        var pair = (SW_Hacker1)Signature;
        var rest = pair.drone1.Node.LocalPosition;
        PressKey(5);
        Assert.Equal(Rival.Node, pair.drone1.drAttackBehavior.Target);
        Assert.Equal(Bystander.Node, pair.drone2.drAttackBehavior.Target);

        // A drone back under the player's node has come home, but it still needs the next few
        // seconds to settle at its exact resting place.
        RunUntil(() => pair.drone1.Node.Root == Player.Node);
        Run(6);
        Assert.Equal(rest, pair.drone1.Node.LocalPosition);
        Assert.Empty(Blows);

        pair.FireProjectile();
        RunUntil(() => pair.drone1.isActive);
        Player.Node.Active = false;
        Assert.False(pair.drone1.Node.ActiveInTree);
    }

    [Fact]
    public void It_is_off_while_the_cars_weapons_are_and_in_a_time_trial()
    {
        Open(CarIDs.Armorman);
        Player.carHandler.SetLocalActivity(CarHandler.ActionPart.Weapon, false);
        RunFrames(2);
        Assert.False(Signature.Fire(true));

        BeginStanding(new() { Car = CarIDs.Armorman, Mode = RaceType.TimeTravel });
        // Switches the car's actions on, so the refusal must come from the mode and not from a car
        // that is still held.
        Player.carHandler.SetGlobalActivity(CarHandler.ActionPart.All, true);
        RunFrames(2);
        Assert.False(Signature.Fire(true));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(RaceSetup.TopLevel)]
    public void A_computer_driver_fires_at_a_car_in_reach_with_a_force_that_suits_the_level(int level)
    {
        BeginStanding(
            new()
            {
                Level = level,
                Adjust = race =>
                {
                    race.enemies.RemoveRange(1, race.enemies.Count - 1);
                    race.enemies[0].carID = CarIDs.Armorman;
                },
            }
        );
        float share = 0;
        Player.CamAffected += (_, blow) => share = blow;
        Hub.cars.ForEach(car => car.SetGlobalActivity(CarHandler.ActionPart.AllButMotor, true));
        Rival.Node.SetPose(Player.Node.PointToWorld(Direction.Forward * 20), Player.Node.Rotation);
        // Twenty seconds at 20 m bring no blow, so the one that follows at 8 m depends on the
        // shorter distance.
        Run(20);
        Assert.Equal(0, share);

        Rival.Node.SetPose(Player.Node.PointToWorld(Direction.Forward * 8), Player.Node.Rotation);
        RunUntil(() => share > 0, 120);
        Assert.InRange(share, 0.15f, 0.45f);
    }

    void PressKey(float thenSeconds)
    {
        InputFeed.Tap(SignatureMount.FireKey);
        Run(thenSeconds);
    }
}

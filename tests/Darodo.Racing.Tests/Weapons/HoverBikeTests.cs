/*
 * Plays real races with the bike event set up, mostly with an autopilot that drives but does not
 * fight. The tests wait on conditions with a time limit, because the bikes appear and attack in
 * their own time, and then read the state of the bikes' behaviour and weapon components. One test
 * moves the spawner's check to a chosen place on the lap, and the last fills a pool by hand and
 * watches the strobes.
 */
using Darodo.Playtest;

namespace Darodo.Racing.Tests.Weapons;

public sealed class HoverBikeTests : RaceTest
{
    [Fact]
    public void Bikes_come_attack_are_shot_down_with_a_picked_up_weapon_and_come_again()
    {
        var player = BikeEvent.Setup().Start().carsInfo[0];
        Hub.cars[1].SetGlobalActivity(CarHandler.ActionPart.All, false);
        Hub.MakeCarInvisible(1, true);
        RechargeModuleController.Instance?.SetActive(false);
        // The maximum is raised first and then copied to the health, so the player outlasts the
        // long waits below.
        player.health = player.maxHealth *= 20;
        Autopilot.Engage().Fights = false;
        HashSet<WeaponType> felt = [];
        player.CamAffected += (weapon, _) => felt.Add(weapon);

        // The set keeps each weapon once felt, but the barrel must exist in the very frame in
        // which the wait ends, as it is fetched and moved next.
        RunUntil(() => felt.Contains(WeaponType.Machinegun) && Find.First<DroneBarrel>() is not null, 120);
        var barrel = Find.First<DroneBarrel>()!.Node;
        barrel.Position = player.Node.PointToWorld(new(0, 0.6f, 6));
        RunUntil(() => felt.Contains(WeaponType.Funnybombs), 2);

        var bikes = Find.All<MarauderBehavior>();
        var launcher = Skirmish.Arm(player, WeaponType.RocketLauncher);
        launcher.ResetShellCount(100);
        MarauderBehavior? wreck = null;
        // Whichever bike explodes first is kept; a later explosion leaves the choice alone.
        bikes.ForEach(bike => bike.Node.Require<BaseInfo>().ExplosionOccured += () => wreck ??= bike);
        RunUntil(
            () =>
            {
                if (launcher.GetTarget()?.Get<MarauderBehavior>() is not null)
                    launcher.Fire(true);
                return wreck is not null;
            },
            60
        );

        Run(2.1f);
        Assert.NotSame(wreck!.burnMaterial, wreck.bikeRenderer.SharedMaterial);
        // The same object is waited for, so this shows the wreck itself coming back into use.
        RunUntil(wreck.IsActive, 90);
        Assert.False(wreck.Node.Require<BaseInfo>().IsImmortal);
        Assert.False(wreck.Node.Require<MarauderWeaponController>().IsActive);
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(1.1f, true)]
    [InlineData(1.9f, false)]
    public void A_wave_starts_only_just_past_a_point(float points, bool starts)
    {
        BikeEvent.Setup().Start();
        var spawner = Find.First<YellowSubmarine>()!;
        spawner.Node.Active = false; // ends its own checks
        spawner.Node.Active = true;
        // Points are spaced evenly over the lap less 200 m. With a lap of 2200 m and 4 points the
        // spacing is 500 m, so 1.1 gives 550 m, 50 m past a point, while 1.9 gives 950 m, 50 m
        // short of one.
        float place = points * (Hub.LapLength - 200) / spawner.pointsPerTrack;
        Autopilot.Engage().Fights = false;
        RunUntil(() => Hub.GetCarUniformDistance(0) - place is > 0 and < 10, 60);

        spawner.CheckForAppearance();
        Run(1);
        Assert.Equal(starts ? 2 : 0, Find.All<MarauderBehavior>().Count);
    }

    [Fact]
    public void The_newest_bike_is_the_nearest_and_all_leave_when_the_player_is_wrecked()
    {
        var player = BikeEvent.Setup().Start().carsInfo[0];
        Autopilot.Engage().Fights = false;
        RunUntil(() => Find.All<MarauderBehavior>().Count == 2, 120);
        var bikes = Find.All<MarauderBehavior>();
        var shooter = bikes[0];
        var bomber = bikes[1];
        bool Attacks(MarauderBehavior bike) => bike.Node.Require<MarauderWeaponController>().IsActive;
        RunUntil(() => Attacks(bomber), 10);
        Assert.Equal((true, false, false), (bomber.isFlexible, shooter.isFlexible, Attacks(shooter)));

        player.TakeDamage(1e6f, 1, 1, -1, Vector3.Zero, WeaponType.Mine);
        RunFrames();
        Assert.DoesNotContain(bikes, Attacks);
        RunUntil(() => !bikes.Exists(bike => bike.IsActive()), 15);
    }

    [Fact]
    public void A_pushed_pool_shows_every_bike_and_their_strobes_blink_in_turn_unless_held()
    {
        BikeEvent.Setup().Start();
        var pool = new StackLogic();
        pool.Add(Assets.Instantiate(YellowSubmarine.ShooterPath), releaseTime: 5);
        pool.Add(Assets.Instantiate(YellowSubmarine.BomberPath), releaseTime: 5);
        pool.PushAll();
        Assert.False(pool.CheckForInActivity());

        var glow = Find.First<MarauderJetGlow>()!;
        HashSet<(bool Red, bool Blue)> StrobesSeen()
        {
            HashSet<(bool, bool)> seen = [];
            for (int frame = 0; frame < 60; frame++)
            {
                RunFrames();
                seen.Add(
                    (glow.strobeRed.Require<Renderer>().Enabled, glow.strobeBlu.Require<Renderer>().Enabled)
                );
            }
            return seen;
        }
        // Sorting puts false before true, which gives a fixed order to compare. The pair with both
        // lit is missing, so the strobes take turns.
        Assert.Equal([(false, false), (false, true), (true, false)], StrobesSeen().Order());
        glow.IsStrobeBlinking = false;
        Assert.Equal([(true, true)], StrobesSeen());
    }
}

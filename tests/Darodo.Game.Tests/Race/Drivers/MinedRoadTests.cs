/*
 * Lays thirty mines, one at a time, in the way of a single computer driver and counts how many
 * strike it; at most six may. The other car is driven by the autopilot and neither car fights, so
 * the mines come from the test.
 */
using Darodo.Content;
using Darodo.Playtest;

namespace Darodo.Game.Tests;

public sealed class MinedRoadTests : GameTest
{
    const int Mines = 30;

    [Theory]
    [InlineData(2, 50)]
    [InlineData(4, 0)]
    public void A_computer_driver_steers_round_most_mines_in_its_way(int track, int level)
    {
        var hub = new RaceSetup
        {
            Track = track,
            Level = level,
            Laps = 4,
            Adjust = race => race.enemies.RemoveRange(1, race.enemies.Count - 1),
        }.Start();
        Autopilot.Engage().Fights = false;
        var (player, rival) = (hub.carsInfo[0].aiDriverControllerScript!, hub.carsInfo[1]);
        rival.Node.Require<NewCarWeaponAI>().Enabled = false;
        int hits = 0;
        rival.CamAffected += (weapon, _) => hits += weapon == WeaponType.Mine ? 1 : 0;
        Run(15);

        for (int count = 0; count < Mines; count++)
        {
            // The player lays it three seconds ahead of the rival, in the middle of the road or to one side.
            var waypoint = rival.aiDriverControllerScript!.Get_WP_FromNearestByDistance(
                3 * rival.carHandler.GetSpeed(),
                out var onLine,
                out var facing
            );
            // The remainder less one runs through -1, 0 and 1, so the mines lie two units to one
            // side, in the middle, then two units to the other side.
            var place = onLine + facing.Apply(Direction.Right) * (count % 3 - 1) * 2;
            Assert.True(Hits.FindRoad(place + Direction.Up * 3, 12, out var road));
            var mine = WeaponProjectiles
                .Mine.Instantiate(road.Point, Quaternion.Identity)
                .Require<MineScript>();
            mine.OwnerGunInfo = new() { damage = 1, damageBodyPercent = 0.1f };
            // The mine is set up while the player's waypoint is the one at the mine, and the
            // player's own is put back before the next frame so that its driving is not disturbed.
            var playersOwn = player.currentWayPoint;
            player.SetCurrentWaypoint(waypoint);
            mine.Init(asDetector: true);
            player.SetCurrentWaypoint(playersOwn);
            // Four seconds let the rival pass a mine laid three seconds ahead. One that is left is
            // removed, so it cannot add a hit on a later lap.
            Run(4);
            if (mine.IsAlive())
                mine.Node.DestroyNow();
        }

        Assert.InRange(hits, 0, Mines / 5);
    }
}

/*
 * Races the computer's cars and checks that they finish in time. One theory runs every track in
 * both directions at a given level, with RescuesIn driving each ring and returning its rescues,
 * which are then limited over all rings together. The other test times the replayed opponents of
 * an online cup against their own recorded averages.
 */
namespace Darodo.Journeys;

/// <summary>The computer's field on every ring, armed, from the grid until the last car is home.</summary>
public sealed class ComputerDriverJourneys : Journey
{
    [Theory]
    [InlineData(0, 100)]
    [InlineData(RaceSetup.TopLevel, 135)]
    public void Every_car_finishes_every_ring_at_a_racing_pace_and_is_seldom_rescued(int level, int leastKmh) =>
        Play(
            static game =>
            {
                // The two numbers arrive as one string: "0 100" gives level 0 and a pace of 100
                // km/h.
                int[] given = [.. Argument.Split().Select(int.Parse)];
                RaceSetup[] rings =
                [
                    .. from track in Content.Track.All
                    from reversed in (bool[])[false, true]
                    select new RaceSetup
                    {
                        Track = track.Id,
                        Reversed = reversed,
                        Level = given[0],
                        Laps = 2,
                        Adjust = race => race.canUseShortcuts = true,
                    },
                ];

                // The races run inside this sum, one ring after another. The total has to stay
                // below one rescue per ring: with 20 rings, 19 pass and 20 fail.
                Assert.InRange(
                    rings.Sum(ring => RescuesIn(game, ring, leastKmh: given[1])),
                    0,
                    rings.Length - 1
                );
            },
            $"{level} {leastKmh}"
        );

    [Fact]
    public void Replayed_opponents_come_home_near_their_recorded_times() =>
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign);
            game.StartOnlineRace(RaceEventType.OnlineCup);
            var hub = game.UntilGo();
            Dictionary<AIDriverController, float> times = [];
            float start = Clock.Now;
            CarInfo.lapCountChanged += (car, lap) =>
            {
                // A lap number above the total means that the car has finished. Car 0 is the
                // player and is left out, and TryAdd keeps the first time if the event comes
                // again.
                if (car != 0 && lap > hub.totalLaps)
                    times.TryAdd(hub.cars[car].aiDriverController, Clock.Now - start);
            };
            Autopilot.Engage().Fights = false;

            game.Until(() => times.Count == hub.totalCars, "every replay to finish", 240);

            foreach (var (driver, time) in times)
            {
                Assert.Equal(AIDriverController.DriverType.Multiplayer, driver.driverType);
                // A driver who averages 100 seconds may take from 85 to 130.
                Assert.InRange(time / driver.AverageRaceTime, 0.85, 1.3);
            }
        });

    static int RescuesIn(Playtester game, RaceSetup ring, int leastKmh)
    {
        var hub = game.StartRace(ring);
        var tally = RaceTally.Start();
        Autopilot.Engage();

        // The factor 3.6 turns km/h into metres per second, so the limit is the time of a car at
        // the least pace: 5000 metres at 100 km/h allow 180 seconds.
        game.Until(
            () => hub.carsInfo.TrueForAll(car => car.hasFinished),
            $"every car to finish {ring}",
            hub.GetRaceDistance() * 3.6f / leastKmh
        );

        // Leaving the road is not tolerated even once, whereas other rescues only count towards
        // the caller's total.
        Assert.Equal(0, tally.Count(AIRespawnBehaviour.Mishap.OffRoad));
        return tally.Rescues.Count;
    }
}

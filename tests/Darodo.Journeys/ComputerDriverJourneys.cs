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

                Assert.InRange(
                    rings.Sum(ring => RescuesIn(game, ring, leastKmh: given[1])),
                    0,
                    rings.Length - 1
                );
            },
            $"{level} {leastKmh}"
        );

    static int RescuesIn(Playtester game, RaceSetup ring, int leastKmh)
    {
        var hub = game.StartRace(ring);
        var tally = RaceTally.Start();
        Autopilot.Engage();

        game.Until(
            () => hub.carsInfo.TrueForAll(car => car.hasFinished),
            $"every car to finish {ring}",
            hub.GetRaceDistance() * 3.6f / leastKmh
        );

        Assert.Equal(0, tally.Count(AIRespawnBehaviour.Mishap.OffRoad));
        return tally.Rescues.Count;
    }
}

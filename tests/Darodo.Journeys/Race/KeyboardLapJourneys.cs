/*
 * Compares lap times on a track without opponents. The theory takes each track at the lowest and
 * the top level and sets the Good motorist against the Expert through LapTime. The last test first
 * times a steered lap, then starts the same race without engaging a driver and expects the car to
 * be still on its way.
 */
namespace Darodo.Journeys;

/// <summary>Every track has to be drivable with nothing but keys.</summary>
public sealed class KeyboardLapJourneys : Journey
{
    public static TheoryData<int> Tracks => [.. Track.All.Select(track => track.Id)];

    [Theory]
    [MemberData(nameof(Tracks))]
    public void A_lap_by_keys_with_a_reaction_time_is_nearly_as_fast_as_the_autopilots(int track) =>
        Play(
            static game =>
            {
                foreach (int level in new[] { 0, RaceSetup.TopLevel })
                {
                    var alone = new RaceSetup
                    {
                        Track = int.Parse(Argument),
                        Level = level,
                        Laps = 1,
                        Adjust = race => race.enemies.Clear(),
                    };
                    // The expert's time is the divisor: if it is 60 seconds, the other may take
                    // from 54 to 69.
                    Assert.InRange(
                        LapTime(game, alone, Motorist.Good) / LapTime(game, alone, Motorist.Expert),
                        0.9,
                        1.15
                    );
                }
            },
            $"{track}"
        );

    [Fact]
    public void Leaning_on_the_walls_is_much_slower_than_steering() =>
        Play(static game =>
        {
            var alone = new RaceSetup
            {
                Track = 8,
                Level = RaceSetup.TopLevel,
                Laps = 1,
                Adjust = race => race.enemies.Clear(),
            };
            float steered = LapTime(game, alone, Motorist.Good);
            var car = game.StartRace(alone).carsInfo[0];
            // After a steered lap of 60 seconds, the car must still be unfinished at 67.2.
            Assert.False(game.WaitFor(() => car.hasFinished, steered * 1.12f));
        });

    static float LapTime(Playtester game, RaceSetup setup, Motorist driver)
    {
        var hub = game.StartRace(setup);
        game.Autopilot(driver);
        // Read straight after the drive, so this relies on Autopilot returning only once car 0 has
        // finished.
        return hub.carsInfo[0].finishedTime;
    }
}

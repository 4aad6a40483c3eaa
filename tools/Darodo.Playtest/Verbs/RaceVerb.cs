/*
 * Runs one race and reports how it went. The options become a race setup; once the race is loaded,
 * a tally starts, the chosen driver is engaged and the autopilot drives the player, with pictures
 * taken at the start, during the race and at the finish. After that it waits for the remaining
 * cars in the modes where they are expected to finish. The tally must start before the go, since
 * laps, kills and rescues are reported from it.
 */
using System.CommandLine;
using System.Diagnostics;
using static Darodo.Racing.AIRespawnBehaviour;

namespace Darodo.Playtest;

/// <summary>Runs one race from the grid until every car is home, the player on autopilot.</summary>
sealed class RaceVerb() : Verb("race", "Runs one race to its end, the player on autopilot")
{
    /// <summary>
    /// Bounds the wait for the other cars once the player's drive is over.
    /// </summary>
    const float StragglerSeconds = 120;

    readonly Option<int?> campaignEvent = new("--event")
    {
        HelpName = "N",
        Description = "The campaign's event N, from 0, just as it is; only --driver applies",
    };
    readonly Option<int> track = new Option<int>("--track")
    {
        DefaultValueFactory = _ => 2,
    }.AcceptOnlyFromAmong(TrackIds);
    readonly Option<RaceType> mode = new("--mode") { DefaultValueFactory = _ => RaceType.Race };
    readonly Option<bool> reverse = new("--reverse") { Description = "Race the track the other way round" };
    readonly Option<CarIDs?> car = new("--car")
    {
        HelpName = "ID",
        Description = "The player's car, by number or name",
    };
    readonly Option<float> level = new("--level")
    {
        HelpName = "0..1",
        Description = "From the weakest upgrades to the strongest, for all cars",
    };
    readonly Option<int?> laps = new("--laps")
    {
        HelpName = "N",
        Description = "0 to -10 are ever shorter sprints",
    };
    readonly Option<Motorist> driver = Motorist.Option();
    readonly Option<DirectoryInfo> shots = new("--shots")
    {
        HelpName = "DIR",
        Description = "Save pictures of the race",
    };

    protected override IEnumerable<Symbol> Inputs =>
        [campaignEvent, track, mode, reverse, car, level, laps, driver, shots];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        float share = given.GetValue(level);
        if (share is < 0 or > 1)
            throw new PlaytestFailure("--level takes a number from 0 to 1.");
        // The share is scaled to a whole upgrade level, so 0.5 is half of TopLevel, rounded.
        // Event, car and laps stay null when not given, which leaves the choice to LoadRace.
        var hub = game.LoadRace(
            new()
            {
                Event = given.GetValue(campaignEvent),
                Track = given.GetValue(track),
                Mode = given.GetValue(mode),
                Reversed = given.GetValue(reverse),
                Car = given.GetValue(car),
                Level = Maths.Round(share * RaceSetup.TopLevel),
                Laps = given.GetValue(laps),
            }
        );
        List<CarInfo> cars = [.. hub.carsInfo]; // the tutorial leaves its scene by itself
        var tally = RaceTally.Start();
        var camera = new RacePhotographer(game, hub, given.GetValue(shots));
        var watch = Stopwatch.StartNew();
        // Game time, reported as simSeconds; the stopwatch measures real time for wallSeconds. The
        // two differ when the game does not run at real speed.
        float began = Clock.Now;

        // Engaged before the go, so that the driver is in place when the race starts.
        Autopilot.Engage(given.GetValue(driver));
        camera.ShootStart();
        game.UntilGo();
        camera.ShootRace();
        game.Autopilot();
        // The smallest gap between the player, car 0, and a rival. With the player at 3000 m and
        // rivals at 2950 and 3020, the gaps are 50 and -20, so the lead is -20: negative means
        // that someone is ahead. Without rivals it is 0. It is taken before the wait below, during
        // which the distances can still change.
        float lead = Enumerable
            .Range(1, hub.totalCars)
            .Select(rival => hub.GetCurrentCarDistance(0) - hub.GetCurrentCarDistance(rival))
            .DefaultIfEmpty()
            .Min();
        camera.ShootFinish();
        // These three modes are not waited for, so their report may show fewer finishers than
        // cars.
        if (hub.EventInfo.raceMode is not (RaceType.Survival or RaceType.Hunt or RaceType.Tutorial))
            game.Until(() => cars.TrueForAll(car => car.hasFinished), "every car to finish", StragglerSeconds);

        report["cars"] = cars.Count;
        report["finishers"] = cars.Count(car => car.hasFinished);
        // Positions count from 0, places from 1.
        report["place"] = cars[0].carPosition + 1;
        report["leadMetres"] = Maths.Round(lead);
        // Pairs each crossing with the next, so n crossings make n - 1 laps: 3, 73 and 133 seconds
        // give 70 and 60. Fewer than two crossings give an empty list.
        report["laps"] = Json.Array(
            tally.Crossings.Zip(tally.Crossings.Skip(1)),
            lap => Rounded(lap.Second - lap.First)
        );
        report["kills"] = tally.Kills;
        report["stuckRespawns"] = tally.Count(Mishap.Stuck);
        report["rescues"] = Json.Array(
            tally.Rescues,
            rescue => $"car {rescue.Car} {rescue.Mishap} at {rescue.Distance:0} m after {rescue.LastHit}"
        );
        report["simSeconds"] = Rounded(Clock.Now - began);
        report["wallSeconds"] = Rounded(watch.Elapsed.TotalSeconds);
        report["hash"] = tally.Hash;
    }

    static double Rounded(double seconds) => Math.Round(seconds, 2);
}

/*
 * Drives each track in both directions at each upgrade level and writes two source files from the
 * results. Run goes through the tracks, and Drive runs one race without opponents and returns the
 * lap length, the flying lap's time and the recorded points. Both files are written after the last
 * drive, so a drive that fails leaves them as they were.
 */
using System.CommandLine;

namespace Darodo.Playtest;

/// <summary>Drives every ring alone and writes the lap times and recorded runs from which the tables are made.</summary>
sealed class MeasureVerb()
    : Verb("measure", "Drives every track, and writes time targets and recorded runs to data/")
{
    const int Laps = 2; // a standing one, then a flying one; also the length of an online race

    const string RingsHeading = """
        // The autopilot's flying lap on every ring, at the upgrade levels below; `./playtest measure` rewrites this file.
        // Lap counts, time-trial targets and elimination intervals are derived from it.
        """;
    const string RunsHeading = """
        // A recorded run for each track and direction ("4+" is track 4 forwards, "4-" reversed): distance (m), speed (km/h)
        // and deviation (m), in turn. The built-in online opponents replay these, each at a pace of their own.
        // `./playtest measure` rewrites this file.
        """;

    /// <summary>
    /// The order matters: lapSeconds lists its times in this order, and the first level also gives
    /// the ring's length and its recorded run.
    /// </summary>
    static readonly int[] Levels = [0, 14, 28, 42, RaceSetup.TopLevel];

    readonly Option<string> folder = new("--data") { HelpName = "DIR", DefaultValueFactory = _ => "data" };

    protected override IEnumerable<Symbol> Inputs => [folder];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        string data = given.GetValue(folder)!;
        // Checked before the long drives, so that a wrong folder is found at once and nothing is
        // written into it.
        if (!File.Exists(Path.Combine(data, "campaign/rings.json")))
            throw new PlaytestFailure($"\"{data}\" is not the project's data folder.");

        List<string> rings = [],
            runs = [];
        foreach (var track in Track.All)
        foreach (int direction in new[] { 1, -1 })
        {
            // ToArray runs the races here, one after another. A lazy query would drive them again
            // each time it is read below.
            var drives = Levels.Select(level => Drive(game, track, direction, level)).ToArray();
            rings.Add(
                new Json
                {
                    ["track"] = track.Code,
                    ["direction"] = direction,
                    ["metres"] = Maths.Round(drives[0].Metres),
                    ["lapSeconds"] = Json.Array(drives, drive => Math.Round(drive.Seconds, 1)),
                }.ToString()
            );
            // Track 4 reversed gets the key "4-". Only the run at the lowest level is kept.
            runs.Add($"\"{track.Id}{(direction > 0 ? '+' : '-')}\": [{string.Join(',', drives[0].Run)}]");
        }

        AtomicFile.Write(
            Path.Combine(data, "campaign/rings.json"),
            $"{RingsHeading}\n{{\n  \"levels\": [{string.Join(", ", Levels)}],\n  \"rings\": [\n    {string.Join(",\n    ", rings)}\n  ]\n}}\n"
        );
        AtomicFile.Write(
            Path.Combine(data, "online/runs.json"),
            $"{RunsHeading}\n{{\n  {string.Join(",\n  ", runs)}\n}}\n"
        );
        report["rings"] = rings.Count;
    }

    static (float Metres, float Seconds, string[] Run) Drive(
        Playtester game,
        Track track,
        int direction,
        int level
    )
    {
        var hub = game.LoadRace(
            new()
            {
                Track = track.Id,
                Reversed = direction < 0,
                Level = level,
                Laps = Laps,
                Adjust = race => race.enemies.Clear(),
            }
        );
        hub.carsInfo[0].aiDriverControllerScript!.driverType = AIDriverController.DriverType.Multiplayer; // only such a driver records
        // The statistics are reached through one static instance, so they are reset before each
        // drive to keep an earlier run's points out of this one.
        PlayerStatistics.Instance.ResetParameters();
        var tally = RaceTally.Start();
        game.Autopilot();
        // A rescue costs time and breaks the recorded run, so such a lap stops the whole
        // measurement.
        if (tally.Rescues.Count > 0)
            throw new PlaytestFailure(
                $"The lap of {track.Code} at level {level} was not clean: {tally.Rescues[0]}"
            );
        // Each point becomes three numbers in a flat list, which readers must take in threes.
        // Distance 12.4, speed 87.6 and deviation 2.04 give 12,88,2.
        var run = PlayerStatistics
            .Instance.RoadHandler_W.GetRange()
            .Select(point => $"{point.distance:0},{point.speed:0},{point.deviation:0.#}");
        // The last two line crossings enclose the flying lap. Crossings at 3, 73 and 133 seconds
        // give 60, leaving out the slower lap from a standstill.
        return (hub.LapLength, tally.Crossings[^1] - tally.Crossings[^2], [.. run]);
    }
}

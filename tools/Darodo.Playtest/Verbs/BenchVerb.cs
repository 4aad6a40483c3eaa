using System.CommandLine;
using System.Diagnostics;

namespace Darodo.Playtest;

/// <summary>Measures the game's speed and appetite. Each figure is that of the worst track. Run it on an idle machine.</summary>
sealed class BenchVerb()
    : Verb("bench", "Times six-car races with weapons, undrawn and drawn at 1280x720, and the scene loads")
{
    const int UndrawnFrames = 3600;
    const int DrawnFrames = 900;
    const int FramesToArm = 600; // by then the cars have passed the first weapon modules

    readonly Option<int?> only = new("--track") { HelpName = "N", Description = "One track only" };

    protected override IEnumerable<Symbol> Inputs => [only];

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        using var window = SdlWindow.OpenOffScreen();
        RenderWorld.Current.Device = window.Device;
        game.Launch();
        window.Device.Finish();
        Worst(report, "startSeconds", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);
        Worst(report, "menuLoadSeconds", LoadSeconds(game, () => game.OpenMenu(TestProfile.MidCampaign)));

        foreach (var track in Track.All.Where(track => track.Id == (given.GetValue(only) ?? track.Id)))
        {
            var figures = Race(
                game,
                window.Device,
                new()
                {
                    Track = track.Id,
                    Level = RaceSetup.TopLevel / 2,
                    Laps = 4,
                }
            );
            Console.WriteLine($"{track.Code}: {figures}");
            foreach (var (name, value) in figures.Members)
                Worst(report, name, value.Double);
        }
        Worst(report, "peakMiB", Process.GetCurrentProcess().PeakWorkingSet64 / (1024.0 * 1024));
        RenderWorld.Current.Device = null;
    }

    static Json Race(Playtester game, GraphicsDevice device, RaceSetup setup)
    {
        var figures = new Json();
        RenderWorld.Current.Device = device;
        Worst(figures, "raceLoadSeconds", LoadSeconds(game, () => game.LoadRace(setup)));

        RenderWorld.Current.Device = null;
        game.UntilGo();
        Autopilot.Engage();
        Time(game, FramesToArm);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        double[] undrawn = Time(game, UndrawnFrames);
        Worst(
            figures,
            "allocBytesPerFrame",
            (GC.GetAllocatedBytesForCurrentThread() - allocated) / UndrawnFrames
        );
        Worst(figures, "simSpeed", World.FrameTime * 1000 / undrawn.Average());

        RenderWorld.Current.Device = device;
        double[] drawn = [.. Time(game, DrawnFrames).Order()];
        Worst(figures, "frameMsMedian", drawn[DrawnFrames / 2]);
        Worst(figures, "frameMsP99", drawn[DrawnFrames * 99 / 100]);
        return figures;
    }

    // A load is the frames that stall. The frames of the scene's own timed waits are not counted.
    static double LoadSeconds(Playtester game, Action load)
    {
        var stalls = game.World.Get<StallClock>();
        stalls.Restart();
        load();
        game.Frame();
        return stalls.Seconds;
    }

    /// <summary>Milliseconds of each frame.</summary>
    static double[] Time(Playtester game, int frames)
    {
        double[] times = new double[frames];
        for (int i = 0; i < frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            game.Frame();
            RenderWorld.Current.Device?.Finish();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times;
    }

    static void Worst(Json figures, string name, double value)
    {
        if (figures[name].Exists)
            value =
                name == "simSpeed"
                    ? Math.Min(value, figures[name].Double)
                    : Math.Max(value, figures[name].Double);
        figures[name] = Math.Round(value, 2);
    }

    sealed class StallClock : WorldSystem
    {
        const double Stall = 0.1; // seconds

        readonly Stopwatch frame = new();

        public double Seconds { get; private set; }
        public override int Order => int.MaxValue;

        public void Restart()
        {
            Seconds = 0;
            frame.Restart();
        }

        public override void Draw()
        {
            if (frame.Elapsed.TotalSeconds > Stall)
                Seconds += frame.Elapsed.TotalSeconds;
            frame.Restart();
        }
    }
}

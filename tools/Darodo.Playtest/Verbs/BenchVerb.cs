using System.CommandLine;
using System.Diagnostics;

namespace Darodo.Playtest;

/// <summary>Measures the game's speed and appetite. Each figure is that of the worst track. Run it on an idle machine.</summary>
sealed class BenchVerb()
    : Verb("bench", "Times six-car races with weapons, undrawn and drawn at 1280x720, and the scene loads")
{
    const int MenuFrames = 120;
    const int UndrawnFrames = 5400;

    // Together a whole lap, at the pace of a slow machine.
    const int DrawnFrames = 1400;
    const float DrawnFrameTime = 1f / 30;

    readonly Option<int?> only = new("--track") { HelpName = "N", Description = "One track only" };

    protected override IEnumerable<Symbol> Inputs => [only];

    // As early as the executable does.
    protected override void Prepare() => GameHost.Prepare();

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        using var window = SdlWindow.OpenOffScreen();
        var stalls = game.World.Get<StallClock>();
        Start(game, window, report);
        Menu(game, stalls, report);
        foreach (var track in Track.All.Where(track => track.Id == (given.GetValue(only) ?? track.Id)))
        {
            RenderWorld.Current.Device = window.Device;
            var figures = Race(game, stalls, track);
            Console.WriteLine($"{track.Code}: {figures}");
            foreach (var (name, value) in figures.Members)
                Worst(report, name, value.Double);
        }
    }

    static void Start(Playtester game, SdlWindow window, Json report)
    {
        game.Host.LaunchIn(window, muted: true);
        game.Until(() => Find.First<AppLoader>() is not null, "the logos");
        game.Frame();
        Worst(report, "startSeconds", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);

        // The logos take their real time, since the game makes use of it.
        var show = Find.First<AppLoader>()!;
        while (!show.panelLoading.Active)
            InRealTime(game, 0.1f);
        InRealTime(game, show.timeToShowAnimation);
        show.Node.Destroy();
    }

    static void InRealTime(Playtester game, float seconds)
    {
        var clock = Stopwatch.StartNew();
        for (float played = 0; played < seconds; played += DrawnFrameTime)
        {
            game.World.RunFrame(DrawnFrameTime);
            System.Threading.Thread.Sleep(
                TimeSpan.FromSeconds(Math.Max(0, played + DrawnFrameTime - clock.Elapsed.TotalSeconds))
            );
        }
    }

    static void Menu(Playtester game, StallClock stalls, Json report)
    {
        game.OpenMenu(TestProfile.MidCampaign, prepare: stalls.Restart);
        Worst(report, "menuLoadSeconds", stalls.Seconds);
        var garage = FrameSample.Take(game, MenuFrames);
        game.OpenMenu(TestProfile.Stored, MenuController.Panel.Map);
        var map = FrameSample.Take(game, MenuFrames);
        Console.WriteLine($"Garage: {garage}\nMap: {map}");
        Worst(report, "menuFrameMsMedian", Math.Max(garage.Percentile(50), map.Percentile(50)));
    }

    static Json Race(Playtester game, StallClock stalls, Track track)
    {
        var figures = new Json();
        var setup = new RaceSetup
        {
            Track = track.Id,
            Level = RaceSetup.TopLevel / 2,
            Laps = 5,
        };
        LoadingManager.LoadThroughLoader(setup.Select());
        game.Until(() => Find.First<LoadingScreen>() is not null, "the loader");
        stalls.Restart();
        game.UntilGo();
        Worst(figures, "raceLoadSeconds", stalls.Seconds);

        Autopilot.Engage();
        var drawn = FrameSample.Take(game, DrawnFrames, DrawnFrameTime);
        RenderWorld.Current.Device = null;
        var undrawn = FrameSample.Take(game, UndrawnFrames);
        if (!SceneManager.Instance!.raceRunning)
            throw new PlaytestFailure("The race was over before it had been measured.");

        Worst(figures, "simSpeed", World.FrameTime * 1000 / undrawn.Milliseconds.Average());
        Worst(figures, "frameMsMedian", drawn.Percentile(50));
        Worst(figures, "frameMsP99", drawn.Percentile(99));
        Worst(figures, "frameMsLongest", drawn.Percentile(100));
        Worst(figures, "frameProcessorMs", drawn.ProcessorMilliseconds);
        Worst(figures, "allocBytesPerFrame", Math.Max(drawn.AllocatedBytes, undrawn.AllocatedBytes));
        Worst(figures, "peakMiB", Process.GetCurrentProcess().PeakWorkingSet64 / (1024.0 * 1024));
        return figures;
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

    /// <param name="Milliseconds">Of each frame, shortest first.</param>
    /// <param name="ProcessorMilliseconds">Of all threads, in the average frame: the one time that a busy machine leaves comparable.</param>
    sealed record FrameSample(double[] Milliseconds, double ProcessorMilliseconds, long AllocatedBytes)
    {
        public static FrameSample Take(Playtester game, int frames, float frameTime = World.FrameTime)
        {
            double[] times = new double[frames];
            var (processor, allocated) = (
                Environment.CpuUsage.TotalTime,
                GC.GetTotalAllocatedBytes(precise: true)
            );
            for (int i = 0; i < frames; i++)
            {
                long start = Stopwatch.GetTimestamp();
                game.World.RunFrame(frameTime);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            Array.Sort(times);
            return new(
                times,
                (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / frames,
                (GC.GetTotalAllocatedBytes(precise: true) - allocated) / frames
            );
        }

        public double Percentile(int percent) => Milliseconds[(Milliseconds.Length - 1) * percent / 100];

        public override string ToString() =>
            $"median {Percentile(50):0.0} ms, processors {ProcessorMilliseconds:0.0} ms, {AllocatedBytes} bytes a frame";
    }

    /// <summary>Ends each frame only once it is drawn, and adds up those that stall: a load, without its timed waits.</summary>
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
            RenderWorld.Current.Device?.Finish();
            if (frame.Elapsed.TotalSeconds > Stall)
                Seconds += frame.Elapsed.TotalSeconds;
            frame.Restart();
        }
    }
}

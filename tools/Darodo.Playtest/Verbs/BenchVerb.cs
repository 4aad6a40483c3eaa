using System.CommandLine;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Darodo.Playtest;

/// <summary>Measures the game's speed and appetite. Each figure is that of the worst track. Run it on an idle machine.</summary>
sealed class BenchVerb()
    : Verb(
        "bench",
        "Times six-car races with weapons, undrawn and drawn at 1280x720, and the waits on the way to them"
    )
{
    const float ReadingSeconds = 3;
    const int MenuFrames = 120;
    const int UndrawnFrames = 5400;

    // Together a whole lap, at the pace of a slow machine.
    const int DrawnFrames = 1400;
    const float DrawnFrameTime = 1f / 30;

    readonly Option<int?> only = new Option<int?>("--track")
    {
        Description = "One track only",
    }.AcceptOnlyFromAmong(TrackIds);

    readonly Option<bool> newcomer = new("--newcomer")
    {
        Description = "Only a new player's way from the launch to the first race, which takes two minutes",
    };

    protected override IEnumerable<Symbol> Inputs => [only, newcomer];

    protected override void Prepare()
    {
        ForgetShaders();
        GameHost.Prepare(); // as early as the executable does
    }

    protected override void Run(Playtester game, ParseResult given, Json report)
    {
        using var window = SdlWindow.OpenOffScreen();
        var stalls = game.World.Get<StallClock>();
        Start(game, window, report);
        if (given.GetValue(newcomer))
        {
            FirstSteps(game, window, stalls, report);
            return;
        }
        SitThroughLogos(game);
        ProcessMemory.ReleaseScene(); // as the loader between the tutorial race, which is ready now, and the menu would
        Menu(game, stalls, report);
        foreach (var track in Track.All.Where(track => track.Id == (given.GetValue(only) ?? track.Id)))
        {
            RenderWorld.Current.Device = window.Device;
            var figures = Race(game, track);
            Console.WriteLine($"{track.Code}: {figures}");
            foreach (var (name, value) in figures.Members)
                Worst(report, name, value.Double);
        }
        // Apart, so that it neither warms nor burdens the rest.
        Worst(
            report,
            "blackSeconds",
            Subprocess.RunVerb(["bench", "--newcomer"], TimeSpan.FromMinutes(30))["blackSeconds"].Double
        );
    }

    static void SitThroughLogos(Playtester game)
    {
        var show = Find.First<AppLoader>()!;
        Watch(game, () => show.panelLoading.Active);
        float end = Clock.RealNow + show.timeToShowAnimation;
        Watch(game, () => Clock.RealNow > end);
        show.Node.Destroy();
    }

    static void Start(Playtester game, SdlWindow window, Json report)
    {
        game.Host.LaunchIn(window, muted: true);
        game.Until(() => Find.First<AppLoader>() is not null, "the logos");
        game.Frame();
        Worst(report, "startSeconds", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);
    }

    /// <summary>Goes from the logos through the tutorial race and the intro to the first race, at a player's pace.</summary>
    static void FirstSteps(Playtester game, SdlWindow window, StallClock stalls, Json report)
    {
        stalls.Restart();
        Watch(game, () => TutorialBeginMenu.Instance is { isActive: true });
        RenderWorld.Current.Device = null; // nothing is left to load until the lessons are over
        new TutorialPupil(game).Pass();
        RenderWorld.Current.Device = window.Device;
        stalls.Restart();
        var newcomer = new Newcomer(game);
        float nextClick = 0;
        Watch(
            game,
            () =>
            {
                if (Clock.RealNow > nextClick && newcomer.Prompt() is { } prompt)
                {
                    nextClick = Clock.RealNow + ReadingSeconds;
                    game.Click(prompt);
                }
                return Scene.Current?.Index < LoadingManager.LoaderLevel
                    && SceneManager.Instance is { raceRunning: true };
            }
        );
        Worst(report, "blackSeconds", stalls.LongestFreeze);
    }

    /// <summary>From the click: real seconds if the game is drawn, and the game's own if nothing can hold it up.</summary>
    static float SecondsToGo(Playtester game, int scene)
    {
        var clock = Stopwatch.StartNew();
        float began = Clock.RealNow;
        var previous = SceneManager.Instance;
        LoadingManager.LoadThroughLoader(scene);
        bool HasBegun() => SceneManager.Instance is { raceRunning: true } hub && hub != previous;
        if (RenderWorld.Current.Device is null)
        {
            game.Until(HasBegun, "GO", seconds: 90);
            return Clock.RealNow - began;
        }
        Watch(game, HasBegun);
        return (float)clock.Elapsed.TotalSeconds;
    }

    /// <summary>Runs frames in real time, since the game works ahead meanwhile.</summary>
    static void Watch(Playtester game, Func<bool> until)
    {
        var frame = Stopwatch.StartNew();
        while (!until())
        {
            var spare = TimeSpan.FromSeconds(World.FrameTime) - frame.Elapsed;
            if (spare > TimeSpan.Zero)
                System.Threading.Thread.Sleep(spare);
            float passed = (float)frame.Elapsed.TotalSeconds;
            frame.Restart();
            game.World.RunFrame(passed);
        }
    }

    static void Menu(Playtester game, StallClock stalls, Json report)
    {
        game.OpenMenu(TestProfile.MidCampaign, prepare: stalls.Restart);
        Worst(report, "menuLoadSeconds", stalls.Seconds);
        var garage = FrameSample.Take(game, MenuFrames);
        game.OpenMenu(TestProfile.Stored, GlobalClass.Panel.Map);
        var map = FrameSample.Take(game, MenuFrames);
        Console.WriteLine($"Garage: {garage}\nMap: {map}");
        Worst(report, "menuFrameMsMedian", Math.Max(garage.Percentile(50), map.Percentile(50)));
    }

    static Json Race(Playtester game, Track track)
    {
        var figures = new Json();
        var setup = new RaceSetup
        {
            Track = track.Id,
            Level = RaceSetup.TopLevel / 2,
            Laps = 5,
        };
        float load = SecondsToGo(game, setup.Select());

        Autopilot.Engage();
        var drawn = FrameSample.Take(game, DrawnFrames, DrawnFrameTime, new Mayhem().Frame);
        RenderWorld.Current.Device = null;
        var undrawn = FrameSample.Take(game, UndrawnFrames);
        if (!SceneManager.Instance!.raceRunning)
            throw new PlaytestFailure("The race was over before it had been measured.");

        float fixedWaits = SecondsToGo(game, setup.Select()); // last, since it leaves models behind
        Worst(figures, "raceLoadSeconds", load - fixedWaits);
        Worst(figures, "simSpeed", World.FrameTime * 1000 / undrawn.Milliseconds.Average());
        Worst(figures, "frameMsMedian", drawn.Percentile(50));
        Worst(figures, "frameMsP99", drawn.Percentile(99));
        Worst(figures, "frameMsLongest", drawn.Percentile(100));
        Worst(figures, "frameProcessorMs", drawn.ProcessorMilliseconds);
        Worst(figures, "allocBytesPerFrame", Math.Max(drawn.AllocatedBytes, undrawn.AllocatedBytes));
        Worst(figures, "peakMiB", Process.GetCurrentProcess().PeakWorkingSet64 / (1024.0 * 1024));
        return figures;
    }

    /// <summary>The driver keeps compiled shaders on disk, and a player's first race finds none there.</summary>
    static void ForgetShaders()
    {
        // The runtime's own variables do not reach the driver.
        if (OperatingSystem.IsLinux())
            _ = SetVariable("MESA_SHADER_CACHE_DIR", Directory.CreateTempSubdirectory("shaders-").FullName, 1);
    }

    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int replace);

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
        public static FrameSample Take(
            Playtester game,
            int frames,
            float frameTime = World.FrameTime,
            Action? eachFrame = null
        )
        {
            double[] times = new double[frames];
            var processor = Environment.CpuUsage.TotalTime;
            long allocated = GC.GetTotalAllocatedBytes(precise: true);
            for (int i = 0; i < frames; i++)
            {
                eachFrame?.Invoke();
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

    /// <summary>Fires every weapon in turn, and wrecks one car after another.</summary>
    sealed class Mayhem
    {
        const int Pause = 45; // frames

        readonly WeaponType[] weapons = [.. WeaponPickUp.FrontWeapons, .. WeaponPickUp.BackWeapons];
        int frame;

        public void Frame()
        {
            var hub = SceneManager.Instance!;
            var slots = hub.PlayerCar.Require<CarWeapon>();
            if (frame++ % Pause != 0 || !slots.IsActive)
                return;
            int turn = frame / Pause;
            var weapon = weapons[turn % weapons.Length];
            bool isFront = WeaponPickUp.FrontWeapons.Contains(weapon);
            slots.InstallWeapon(
                isFront
                    ? [weapon, slots.BackWeapon.GetWeaponType()]
                    : [slots.FrontWeapon.GetWeaponType(), weapon]
            );
            var slot = isFront ? slots.FrontWeapon : slots.BackWeapon;
            slot.GetTarget();
            slot.Fire(true);
            InputFeed.Tap(SignatureMount.FireKey);
            if (turn % weapons.Length == weapons.Length - 1)
                hub.carsInfo[turn / weapons.Length % hub.totalCars].Explode(respawnForce: true);
        }
    }

    /// <summary>Ends each frame only once it is drawn, and adds up those that stall: a load, without its timed waits.</summary>
    sealed class StallClock : WorldSystem
    {
        const double Stall = 0.1; // seconds
        const double LivelySeconds = 0.5;

        readonly Stopwatch frame = new();

        readonly Stopwatch lively = Stopwatch.StartNew(); // since the last stall
        double freeze;

        public double Seconds { get; private set; }

        /// <summary>Stalls count as one while the picture hardly moves between them.</summary>
        public double LongestFreeze { get; private set; }
        public override int Order => int.MaxValue;

        public void Restart()
        {
            Seconds = 0;
            frame.Restart();
        }

        public override void Draw()
        {
            RenderWorld.Current.Device?.Finish();
            double seconds = frame.Elapsed.TotalSeconds;
            if (seconds > Stall)
            {
                freeze = seconds + (lively.Elapsed.TotalSeconds - seconds < LivelySeconds ? freeze : 0);
                LongestFreeze = Math.Max(LongestFreeze, freeze);
                lively.Restart();
                Seconds += seconds;
            }
            frame.Restart();
        }
    }
}

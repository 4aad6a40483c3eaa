using System.Diagnostics;

namespace Darodo.Playtest;

/// <summary>Plays the real game as a person would, on a stepped clock and without drawing unless asked for a picture.</summary>
public sealed partial class Playtester(GameHost host)
{
    public const float DefaultPatience = 30;

    /// <summary>
    /// The least real time before a wait is in vain. The stepped clock may run far ahead of the spare processors,
    /// on which the game prepares things, and other programs may keep those busy.
    /// </summary>
    public const float RealPatience = 120;

    public GameHost Host => host;
    public World World => host.World;

    /// <summary>For steps that break something on purpose: the beginnings of the errors by which the game may say so.</summary>
    public List<string> ProvokedErrors { get; private init; } = [];

    /// <summary>Runs the steps on a new game and quits it. False when they failed or an error was logged.</summary>
    public static bool Play(HostOptions options, Action<Playtester> steps, bool verbose = false)
    {
        using var errors = new ErrorTally(verbose);
        using (var host = new GameHost(options))
        {
            try
            {
                steps(new(host) { ProvokedErrors = errors.Provoked });
            }
            catch (Exception exception)
            {
                Log.Error(exception is PlaytestFailure ? exception.Message : exception.ToString());
            }
            host.World.AnnounceQuit();
        }
        return errors.Count == 0;
    }

    /// <summary>Starts the game from its first scene.</summary>
    public void Launch()
    {
        host.Launch();
        Frame();
    }

    /// <summary>Copies the shipped files into the data folder as a first launch does, without the logos.</summary>
    public void InstallData()
    {
        Stage(() => StartScene.DataKeeper(DeviceSetup.Node()));
        Wait(1);
    }

    /// <summary>Replaces whatever is running with a scene of the caller's.</summary>
    public void Stage(Action build)
    {
        Scene.Load(new Scene(-1, "Stage", build));
        Frame();
    }

    public void Frame() => World.RunFrame();

    /// <summary>Real seconds, which also pass while the game is paused.</summary>
    public void Wait(float seconds) => World.Run(seconds);

    /// <summary>Runs frames until the condition holds; false when the time ran out first.</summary>
    public bool WaitFor(Func<bool> condition, float seconds)
    {
        for (int frames = Maths.Round(seconds / World.FrameTime); !condition(); frames--)
        {
            if (frames <= 0)
                return false;
            Frame();
        }
        return true;
    }

    public void Until(Func<bool> condition, string what, float seconds = DefaultPatience)
    {
        var watch = Stopwatch.StartNew();
        while (!WaitFor(condition, seconds))
            if (watch.Elapsed.TotalSeconds > RealPatience)
                throw new PlaytestFailure(
                    $"Waited {seconds} s in vain for {what} in scene {Scene.Current?.Name}. Clickable: {string.Join(", ", Buttons())}"
                );
    }

    public void Press(Key key) => Hold(key, 0);

    public void Hold(Key key, float seconds)
    {
        InputFeed.Press(key);
        Frame();
        Wait(seconds);
        InputFeed.Release(key);
        Frame();
    }

    public void Type(string text)
    {
        InputFeed.Type(text);
        Frame();
    }

    /// <summary>Moves the date on, as if the player had been away.</summary>
    public void Skip(TimeSpan span)
    {
        TickClock.Skip(span);
        Frame();
    }

    /// <summary>Saves the screen as a graphics card would draw it.</summary>
    public void Shot(string path, int width = 1280, int height = 720) =>
        Snapshot.SaveWorld(path, width, height, polished: true);
}

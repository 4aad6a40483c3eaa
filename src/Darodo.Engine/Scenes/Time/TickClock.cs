namespace Darodo.Engine;

/// <summary>
/// The date, in ticks of 100 ns, for timers that outlast a run. It ignores changes of the system time while the game
/// runs, and never goes backwards from one run to the next.
/// </summary>
public sealed class TickClock : WorldSystem
{
    const long RememberEvery = 30 * TimeSpan.TicksPerSecond;

    static readonly DateTime SteppedStart = new(2026, 1, 5, 9, 0, 0, DateTimeKind.Utc);

    readonly string? file = World.Current.Options.Home is { Length: > 0 } home
        ? Path.Combine(home, "clock.txt")
        : null;
    long ticksAtStart;
    long remembered;

    public TickClock()
    {
        remembered = Math.Max(
            Recall(),
            World.Current.Options.Stepped ? SteppedStart.Ticks : DateTime.UtcNow.Ticks
        );
        ticksAtStart = remembered - Elapsed;
    }

    /// <summary>UTC. Only tests and the playtest driver set it.</summary>
    public static long Ticks
    {
        get => World.Current.Get<TickClock>().ticksAtStart + Elapsed;
        set => World.Current.Get<TickClock>().ticksAtStart = value - Elapsed;
    }

    public static DateTime UtcNow => new(Ticks, DateTimeKind.Utc);

    static long Elapsed => (long)(World.Current.Time.realNow * TimeSpan.TicksPerSecond);

    public static void Skip(TimeSpan span) => Ticks += span.Ticks;

    public override void BeginFrame()
    {
        if (Ticks - remembered >= RememberEvery)
            Suspend();
    }

    public override void Suspend()
    {
        remembered = Ticks;
        try
        {
            if (file is not null)
                AtomicFile.Write(file, remembered.ToString());
        }
        catch (IOException error)
        {
            Log.Warning($"Could not note the time: {error.Message}");
        }
    }

    long Recall()
    {
        try
        {
            if (!File.Exists(file))
                return 0;
            // A garbled figure near the end of time would overflow every timer that is added to it.
            if (long.TryParse(File.ReadAllText(file), out long ticks) && ticks < DateTime.MaxValue.Ticks / 4)
                return ticks;
            Log.Warning($"{file} is damaged, and the system's time is used.");
            return 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not read the time of the last run: {error.Message}");
            return 0;
        }
    }
}

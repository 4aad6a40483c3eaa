namespace Darodo.Engine;

/// <summary>
/// The date, in ticks of 100 ns, for timers that outlast a run. It ignores changes of the system time while the game
/// runs, and never goes backwards from one run to the next.
/// </summary>
public sealed class TickClock : WorldSystem
{
    static readonly DateTime SteppedStart = new(2026, 1, 5, 9, 0, 0, DateTimeKind.Utc);

    long ticksAtStart = (World.Current.Options.Stepped ? SteppedStart.Ticks : DateTime.UtcNow.Ticks - Elapsed);

    /// <summary>UTC. Only tests and the playtest driver set it.</summary>
    public static long Ticks
    {
        get => World.Current.Get<TickClock>().ticksAtStart + Elapsed;
        set => World.Current.Get<TickClock>().ticksAtStart = value - Elapsed;
    }

    public static DateTime UtcNow => new(Ticks, DateTimeKind.Utc);

    static long Elapsed => (long)(World.Current.Time.realNow * TimeSpan.TicksPerSecond);

    public static void Skip(TimeSpan span) => Ticks += span.Ticks;
}

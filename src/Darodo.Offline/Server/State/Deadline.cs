namespace Darodo.Offline;

/// <summary>A moment on the tick clock. The default lies long past.</summary>
readonly record struct Deadline(long Ticks)
{
    public static Deadline Now => new(TickClock.Ticks);

    /// <summary>Rounded up, so that a countdown on the screen never ends before the server's.</summary>
    public int SecondsLeft =>
        int.CreateSaturating(
            Math.Ceiling(Math.Max(Ticks - TickClock.Ticks, 0) / (double)TimeSpan.TicksPerSecond)
        );

    public static Deadline In(TimeSpan span) => new(TickClock.Ticks + span.Ticks);
}

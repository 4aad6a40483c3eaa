namespace Darodo.Career;

/// <summary>Deadlines on the <see cref="TickClock"/>.</summary>
public static class MapTime
{
    public static long After(long start, int seconds) => start + seconds * TimeSpan.TicksPerSecond;

    /// <summary>Rounded down, so negative as soon as the moment has passed.</summary>
    public static int SecondsUntil(long ticks) =>
        (int)Math.Floor((double)(ticks - TickClock.Ticks) / TimeSpan.TicksPerSecond);
}

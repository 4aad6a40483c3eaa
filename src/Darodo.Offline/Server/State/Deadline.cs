using System.Text.Json.Serialization;

namespace Darodo.Offline;

/// <summary>A moment on the tick clock. The default lies long past.</summary>
readonly record struct Deadline
{
    // What was set by a clock that has since lost its file and gone back would otherwise be waited for until then.
    static readonly TimeSpan LongestWait = TimeSpan.FromDays(1);

    [JsonConstructor]
    public Deadline(long ticks) => Ticks = Math.Clamp(ticks, 0, TickClock.Ticks + LongestWait.Ticks);

    public static Deadline Now => new(TickClock.Ticks);

    public long Ticks { get; init; }

    public int SecondsLeft =>
        (int)Math.Ceiling(Math.Max(Ticks - TickClock.Ticks, 0) / (double)TimeSpan.TicksPerSecond);

    /// <summary>From the last second on, in which a market's countdown shows 0 and asks for the next stock.</summary>
    public bool IsDue => SecondsLeft <= 1;

    public static Deadline In(TimeSpan span) => new(TickClock.Ticks + span.Ticks);
}

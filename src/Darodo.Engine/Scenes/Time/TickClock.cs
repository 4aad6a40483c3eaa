namespace Darodo.Engine;

/// <summary>
/// The date, in ticks of 100 ns, for timers that outlast a run. While the game runs it counts the computer's sleep but no
/// change of the system time, and it never goes backwards from one run to the next.
/// </summary>
public sealed class TickClock : WorldSystem
{
    const long RememberEvery = 30 * TimeSpan.TicksPerSecond;
    const int DaysKept = 10;
    const long LongestAbsence = 10 * 365 * TimeSpan.TicksPerDay;

    // A garbled figure near the end of time would overflow every timer that is added to it.
    static readonly long Latest = DateTime.MaxValue.Ticks / 4;

    static readonly DateTime SteppedStart = new(2026, 1, 5, 9, 0, 0, DateTimeKind.Utc);

    readonly string? file = World.Current.Options.Home is { Length: > 0 } home
        ? Path.Combine(home, "clock.txt")
        : null;

    // The system's time at the end of each of the last days of play. One that later lies a day ahead was wrong.
    readonly List<long> lastSeen = [];
    long ticksAtStart;
    long remembered;

    public TickClock()
    {
        remembered = SystemTicks ?? SteppedStart.Ticks;
        if (Recall() is [var game, .. var seen])
        {
            lastSeen.AddRange(seen is [] ? [game] : seen);
            remembered = game + Math.Min(Absence(), LongestAbsence);
        }
        remembered = Math.Min(remembered, Latest);
        ticksAtStart = remembered - Elapsed;
    }

    /// <summary>UTC. Only tests and the playtest driver set it.</summary>
    public static long Ticks
    {
        get => World.Current.Get<TickClock>().ticksAtStart + Elapsed;
        set => World.Current.Get<TickClock>().ticksAtStart = value - Elapsed;
    }

    public static DateTime UtcNow => new(Ticks, DateTimeKind.Utc);

    static long Elapsed =>
        World.Current.Options.Stepped
            ? (long)(World.Current.Time.realNow * TimeSpan.TicksPerSecond)
            : Uptime.Ticks;

    static long? SystemTicks =>
        World.Current.Options.SystemTime is { } start ? start.Ticks + Elapsed
        : World.Current.Options.Stepped ? null
        : DateTime.UtcNow.Ticks;

    public static void Skip(TimeSpan span) => Ticks += span.Ticks;

    public override void BeginFrame()
    {
        if (Ticks - remembered >= RememberEvery)
            Suspend();
    }

    public override void Suspend()
    {
        remembered = Ticks;
        if (SystemTicks is { } now)
        {
            lastSeen.RemoveAll(time => Math.Abs(now - time) < TimeSpan.TicksPerDay);
            lastSeen.Add(now);
            if (lastSeen.Count > DaysKept)
                lastSeen.RemoveAt(0);
        }
        try
        {
            if (file is not null)
                AtomicFile.Write(file, string.Join(' ', [remembered, .. lastSeen]), flushes: false); // amid a race
        }
        catch (IOException error)
        {
            Log.Warning($"Could not note the time: {error.Message}");
        }
    }

    long Absence() =>
        SystemTicks is { } now
            ? Math.Max(
                now - lastSeen.Where(time => time < now + TimeSpan.TicksPerDay).DefaultIfEmpty(now).Max(),
                0
            )
            : 0;

    /// <summary>The game's time and then the system's, or nothing.</summary>
    long[] Recall()
    {
        try
        {
            if (!File.Exists(file))
                return [];
            string[] figures = HeldFiles.ReadText(file).Split(' ');
            if (figures.All(figure => long.TryParse(figure, out long ticks) && ticks >= 0 && ticks <= Latest))
                return [.. figures.Select(long.Parse)];
            Log.Warning($"{file} is damaged, and the system's time is used.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not read the time of the last run: {error.Message}");
        }
        return [];
    }
}

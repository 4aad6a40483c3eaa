namespace Darodo.Career;

/// <summary>What is to be said of every race mode. Whatever lists modes takes its list from here.</summary>
public static class ModeRoster
{
    public static readonly ModeRow[] Rows =
    [
        new(RaceType.Race, "race"),
        new(RaceType.TimeTravel, "time") { Icon = "icon_timetrial", IsTimeTrial = true },
        new(RaceType.Block, "block"),
        new(RaceType.Survival, "survival") { EventName = "survive", IsEndless = true },
        new(RaceType.Deathmatch, "deathmatch"),
        new(RaceType.Duel, "duel"),
        new(RaceType.Hunt, "hunt"),
        new(RaceType.Tutorial, "tutorial") { EventName = null },
    ];

    /// <summary>All but the tutorial.</summary>
    public static readonly ModeRow[] OfEvents = [.. Rows.Where(row => row.EventName != null)];

    static readonly Dictionary<RaceType, ModeRow> ByType = Rows.ToDictionary(row => row.Type);

    public static ModeRow Find(RaceType mode) =>
        ByType.GetValueOrDefault(mode)
        ?? throw new ArgumentException($"The race mode {mode} has no row in {nameof(ModeRoster)}.");
}

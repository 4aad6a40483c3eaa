namespace Darodo.Game;

/// <summary>What is to be said of every race mode. Whatever lists modes takes its list from here.</summary>
public static class ModeRoster
{
    public static readonly ModeRow[] Rows =
    [
        new ModeRow<RaceManager, UIRace>(RaceType.Race, "race"),
        new ModeRow<TimetrialManager, UITimeTrial>(RaceType.TimeTravel, "time")
        {
            Icon = "icon_timetrial",
            IsTimeTrial = true,
        },
        new ModeRow<BlockManager, UIBlock>(RaceType.Block, "block"),
        new ModeRow<SurvivalManager, UISurvival>(RaceType.Survival, "survival")
        {
            EventName = "survive",
            IsEndless = true,
        },
        new ModeRow<DeathmatchManager, UIDeathmatch>(RaceType.Deathmatch, "deathmatch"),
        new ModeRow<DuelManager, UIDuel>(RaceType.Duel, "duel"),
        new ModeRow<HuntManager, UIHunt>(RaceType.Hunt, "hunt"),
        new ModeRow<TutorialManager, UITutorial>(RaceType.Tutorial, "tutorial") { EventName = null },
    ];

    /// <summary>All but the tutorial.</summary>
    public static readonly ModeRow[] OfEvents = [.. Rows.Where(row => row.EventName != null)];

    static readonly Dictionary<RaceType, ModeRow> ByType = Rows.ToDictionary(row => row.Type);

    public static ModeRow Find(RaceType mode) =>
        ByType.GetValueOrDefault(mode)
        ?? throw new ArgumentException($"The race mode {mode} has no row in {nameof(ModeRoster)}.");
}

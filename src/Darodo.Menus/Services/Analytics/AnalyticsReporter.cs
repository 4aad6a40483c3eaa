namespace Darodo.Menus;

/// <summary>Sends analytics hits. Screens are named "screen_…" and popups "popup_…".</summary>
public abstract class AnalyticsReporter : Component
{
    /// <summary>1 from the timing of the first loading until that of the first menu.</summary>
    protected const string FirstLoadingKey = "FirstLoading";

    public IAnalyticsService analyticsClient = PlatformServices.Analytics;

    protected static UserSettings Profile => UserSettings.Instance;

    /// <summary>The word for a kind of race in categories, actions and screen names.</summary>
    protected static string NameOf(RaceEventType type) =>
        type switch
        {
            RaceEventType.Revenge => "pve_revenge",
            RaceEventType.CashRace => "pve_cash",
            RaceEventType.OnlineCup => "pvp_world_cup",
            RaceEventType.OnlineSeries => "pvp_series",
            _ => "pve",
        };

    protected static string LabelOf(SeasonController.RaceEvent race, RaceEventType type) =>
        type == RaceEventType.Revenge
            ? $"rev_{race.bossIndexForRevenge}_race_{race.eventID}"
            : $"race_{race.eventID}";

    protected void SendScreen(string name) => analyticsClient.LogScreen(name);

    protected void SendEvent(string category, string action, string label = "", long value = 0) =>
        analyticsClient.LogEvent(category, action, label, value);

    protected void SendLoadingTime(string name) =>
        analyticsClient.LogTiming("loading", (long)(Clock.RealNow * 1000), name);

    /// <summary>Once in an installation, which the settings key remembers.</summary>
    protected void SendMilestoneOnce(string key, string milestone)
    {
        if (LocalSettings.Int(key) > 0)
            return;
        LocalSettings.Set(key, 1);
        SendEvent("milestone", milestone);
    }
}

/*
 * Turns race events into analytics: the views have fixed names, while start, win and quit share
 * StartFinishWonEvent, which builds the label from the selected race.
 */
namespace Darodo.Menus;

/// <summary>Reports the start, win and quit of a race, and its booster and pause screens.</summary>
public sealed class RaceAnalyticsListener() : AnalyticsListener<RaceAnalyticsListener>(Subscribe)
{
    static void Subscribe()
    {
        guicontrollers.raceStarted += () => Active?.RaceStarted();
        PauseMenu.quitEvent += () => Active?.StartFinishWonEvent("quit");
        BonusPanel.wonEvent += () => Active?.StartFinishWonEvent("win");
        PauseMenu.screenActivated += View("popup_race_pause");
        StartCamera.showBooster += View("screen_boosters1");
        GPBoosterPanel.screenActivated += View("screen_boosters2");
        GPBoosterPanel.buyPopupActivated += View("popup_booster_info");
    }

    void RaceStarted()
    {
        StartFinishWonEvent("start");
        // With no race selected the enum's zero value names the screen, so the view is still sent
        // although the start event was dropped.
        SendScreen($"screen_race_{NameOf(SeasonController.raceEventSelected?.eventType ?? default)}");
    }

    void StartFinishWonEvent(string action)
    {
        if (SeasonController.raceEventSelected is not { } race)
            return;
        // A null label means no report. Cash races and both online types are reported on each run,
        // for example "difficulty_3" for eventID 3; other types only if the race was not yet
        // completed at its start.
        string? label = race.eventType switch
        {
            RaceEventType.CashRace => $"difficulty_{race.eventID}",
            RaceEventType.OnlineCup => $"level_{PlayerLevel.Level}",
            RaceEventType.OnlineSeries => $"race_{race.eventID}",
            _ => race.isCompletedAtStart ? null : LabelOf(race, race.eventType),
        };
        if (label != null)
            SendEvent(NameOf(race.eventType), action, label);
    }
}

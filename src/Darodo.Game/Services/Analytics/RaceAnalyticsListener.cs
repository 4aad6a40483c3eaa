/*
 * Reports a race's start, win and quit through StartFinishWonEvent, and its screens through View
 * rows. The race is read from SeasonController.raceEventSelected when each event fires. It must
 * therefore still be selected at the end for the win or quit to be sent.
 */
namespace Darodo.Game;

/// <summary>Reports the start, win and quit of a race, and its booster and pause screens.</summary>
public sealed class RaceAnalyticsListener : AnalyticsListener
{
    protected override void Subscribe()
    {
        On<guicontrollers>(nameof(guicontrollers.raceStarted), RaceStarted);
        On<PauseMenu>(nameof(PauseMenu.quitEvent), () => StartFinishWonEvent("quit"));
        On<BonusPanel>(nameof(BonusPanel.wonEvent), () => StartFinishWonEvent("win"));
        View<PauseMenu>("popup_race_pause");
        View<StartCamera>("screen_boosters1", nameof(StartCamera.showBooster));
        View<GPBoosterPanel>("screen_boosters2");
        View<GPBoosterPanel>("popup_booster_info", nameof(GPBoosterPanel.buyPopupActivated));
    }

    void RaceStarted()
    {
        StartFinishWonEvent("start");
        // With no race selected the start event is dropped, yet the screen is still sent, under
        // the default event type.
        SendScreen($"screen_race_{NameOf(SeasonController.raceEventSelected?.eventType ?? default)}");
    }

    void StartFinishWonEvent(string action)
    {
        if (SeasonController.raceEventSelected is not { } race)
            return;
        // A null label means nothing is sent: types without a case of their own report only races
        // not completed at the start. OnlineCup is labelled with the player's level, not the
        // event's ID.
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

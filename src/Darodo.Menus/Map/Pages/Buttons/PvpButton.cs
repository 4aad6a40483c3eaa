/*
 * Shows a race of the online series, captioned by its number and the length of the series.
 */
namespace Darodo.Menus;

/// <summary>A race of the online series.</summary>
public sealed class PvpButton : EventButton
{
    public override void Init(SeasonController.RaceEvent race)
    {
        base.Init(race);
        // Replaces the duel icon that base.Init has just set.
        if (race.raceMode == RaceType.Duel)
            ShowMode(RaceType.Race);
        l_caption.Text = SeasonController.RaceEvent.CaptionOf(
            race.eventID,
            OnlineEventsManager.Instance.onlineSeries.pvpEvents.Count
        );
    }

    /// <summary>
    /// The cast holds only if Init was given a PvpEvent.
    /// </summary>
    public override void EventClicked() => racesMap?.OnlineEventClicked((SeasonController.PvpEvent)raceEvent!);
}

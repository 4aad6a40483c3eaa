/*
 * Switches between two looks by the status of the daily races: the next race with a progress bar,
 * or a countdown to new races. When the countdown ends, TimePassed runs Init again, which reads
 * the status afresh and picks the look once more.
 */
namespace Darodo.Menus;

/// <summary>The next of the day's races, or the time until there are new ones.</summary>
public sealed class DailyButton : TimedButton
{
    public Node t_icon = null!;
    public Node t_locked = null!;
    public Node t_progress = null!;
    public FillBar progress = null!;

    SeasonController.RaceEvent? raceEvent;
    bool locked;

    static UserSettings Profile => UserSettings.Instance;

    public void Init()
    {
        bool alive = Profile.GetDailyEventsStatus() == DailyEventStatus.Alive;
        l_caption.Text = Texts.get_u("DAILY RACE");
        (t_progress.Active, l_time.Node.Active) = (alive, !alive);
        if (!alive)
        {
            // Rounded up: a countdown that ended before the new races came would only start itself again.
            Init(
                MapTime.After(TickClock.Ticks, Math.Max(1, (int)Math.Ceiling(Profile.UpdateDailyEventsTimer())))
            );
            // The race, the lock and the progress are not touched while the countdown shows.
            return;
        }
        // The number of completed races is the index of the next one: after 2 races, the third is
        // taken. A missing list or an index past its end gives null.
        raceEvent = SeasonController
            .Instance.GetDailyEventsList()
            ?.ElementAtOrDefault(Profile.DailyRacesCompleted);
        ShowMode(raceEvent?.raceMode ?? RaceType.Race);
        SetLocked(MapWords.IsLocked(FeatureUnlock.DailyRaces));
        // With a quarter of the maximum left, the bar stands at 0.75.
        progress.Value =
            1 - (float)Profile.GetDailyEventReplaysLeft() / HardcodedBalance._PRODUCTION_MAX_DAILY_EVENTS_COUNT;
    }

    public void SetLocked(bool isLocked)
    {
        locked = isLocked;
        t_locked.Active = isLocked;
        t_icon.Active = !isLocked;
        // Can hide the countdown but not bring it back, so unlocking leaves it to Init.
        l_time.Node.Active &= !locked;
    }

    public void EventClicked()
    {
        // The lock is tested first, so a locked player is told the level and not that the races
        // are used up.
        if (locked)
            MapWords.TellUnlockLevel(FeatureUnlock.DailyRaces);
        else if (raceEvent is null || Profile.GetDailyEventReplaysLeft() <= 0)
            MenuController.Instance!.dailyDepletedPopUp.Active = true;
        else
            racesMap?.RevengeEventClicked(raceEvent);
    }

    /// <summary>
    /// The base class has stopped the old countdown by now, so Init is free to start another.
    /// </summary>
    public override void TimePassed() => Init();
}

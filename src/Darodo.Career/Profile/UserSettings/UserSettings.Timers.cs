using static Darodo.Career.HardcodedBalance;

namespace Darodo.Career;

// Counters that limit how often the player may do something, and the clocks that refill them.
public sealed partial class UserSettings
{
    public int free_refills;

    /// <summary>An event's unique id, once for each free replay used.</summary>
    public readonly List<int> consumedEvents = [];
    public DateTime lastConsumedEventsResetTime;
    public DateTime lastConsumedDailyEventsResetTime;
    public DailyEventStatus dailyEventsStatus = DailyEventStatus.Waiting;
    public readonly int[] importAvailability = new int[6];
    public readonly List<int> completedCashEventsRegions = [];

    /// <summary>Reward ids of the daily races, by reward row and race.</summary>
    public readonly string?[,] dailyRewardsMain = new string?[3, _PRODUCTION_MAX_DAILY_EVENTS_COUNT];
    public readonly string?[,] dailyRewardsAux = new string?[3, _PRODUCTION_MAX_DAILY_EVENTS_COUNT];

    public bool FreeRefillGiven
    {
        get;
        set => field = Marked(value);
    } = true;
    public int DailyRacesCompleted
    {
        get;
        set => field = Marked(value);
    }

    public bool CanRefillForFree() => free_refills > 0;

    public void ConsumeFreeRefill() => free_refills = Math.Max(free_refills - 1, 0);

    public void ResetConsumedEvents()
    {
        consumedEvents.Clear();
        SaveProfile.Mark();
    }

    /// <summary>Gives the free replays back when that is due, and returns the seconds until the next time.</summary>
    public double UpdateConsumedEventsTimer()
    {
        if (SecondsSince(lastConsumedEventsResetTime) > _PRODUCTION_CONSUMED_EVENTS_REFRESH_INTERVAL)
        {
            lastConsumedEventsResetTime = TickClock.UtcNow;
            ResetConsumedEvents();
        }
        return _PRODUCTION_CONSUMED_EVENTS_REFRESH_INTERVAL - SecondsSince(lastConsumedEventsResetTime);
    }

    public int GetDailyEventReplaysLeft() => _PRODUCTION_MAX_DAILY_EVENTS_COUNT - DailyRacesCompleted;

    /// <summary>Counts a daily race. The wait for the next set starts with the last one.</summary>
    public void IncrementDailyRaceProgress()
    {
        if (++DailyRacesCompleted >= _PRODUCTION_MAX_DAILY_EVENTS_COUNT)
            lastConsumedDailyEventsResetTime = TickClock.UtcNow;
    }

    public DailyEventStatus GetDailyEventsStatus()
    {
        UpdateDailyEventsTimer();
        return dailyEventsStatus;
    }

    /// <summary>Renews the daily races when that is due, and returns the seconds until the next time.</summary>
    public double UpdateDailyEventsTimer()
    {
        if (SecondsSince(lastConsumedDailyEventsResetTime) > _PRODUCTION_CONSUMED_DAILY_EVENTS_REFRESH_INTERVAL)
        {
            lastConsumedDailyEventsResetTime = TickClock.UtcNow;
            DailyRacesCompleted = 0;
            SeasonController.Instance.ResetDailyEventsList();
        }
        dailyEventsStatus = GetDailyEventReplaysLeft() > 0 ? DailyEventStatus.Alive : DailyEventStatus.Waiting;
        return _PRODUCTION_CONSUMED_DAILY_EVENTS_REFRESH_INTERVAL
            - SecondsSince(lastConsumedDailyEventsResetTime);
    }

    public void ResetImportAvailability() => Array.Clear(importAvailability);

    public void ClearCompletedCashEventRegions() => completedCashEventsRegions.Clear();

    static double SecondsSince(DateTime instant) => (TickClock.UtcNow - instant).TotalSeconds;
}

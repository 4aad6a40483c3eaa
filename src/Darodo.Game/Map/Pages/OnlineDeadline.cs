namespace Darodo.Game;

/// <summary>Counts down to the end of an online event, from when its page was first built, and then fetches the events again.</summary>
public sealed class OnlineDeadline
{
    readonly Countdown countdown = new();
    long time_start = MapTime.Unset;

    public long End { get; private set; }

    /// <summary>Whether any time is left.</summary>
    public bool Run(int lifetime, RacesMap racesMap)
    {
        if (time_start == MapTime.Unset)
            time_start = TickClock.Ticks;
        countdown.RunUntil(End = MapTime.After(time_start, lifetime));
        if (MapTime.SecondsUntil(End) > 0)
            return true;
        TimePassed(racesMap);
        return false;
    }

    public void UpdateTime(Label l_time, RacesMap racesMap)
    {
        if (countdown.NewSecond() is not { } seconds)
            return;
        l_time.Text = $"{Strings.Instance.get_u("_ends_in")} {Strings.SecondsToDHMS(seconds)}";
        if (seconds == 0)
            TimePassed(racesMap);
    }

    void TimePassed(RacesMap racesMap)
    {
        countdown.Stop();
        time_start = MapTime.Unset;
        racesMap.ReconnectClicked();
    }
}

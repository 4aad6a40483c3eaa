namespace Darodo.Menus;

/// <summary>Counts down to the end of an online event, and then fetches the events again.</summary>
public sealed class OnlineDeadline
{
    readonly Countdown countdown = new();

    public long End { get; private set; }

    /// <summary>Whether any time is left.</summary>
    public bool Run(int lifetime, RacesMap racesMap)
    {
        countdown.RunUntil(End = OnlineEventsManager.Instance.TimeOf(lifetime));
        if (MapTime.SecondsUntil(End) > 0)
            return true;
        TimePassed(racesMap);
        return false;
    }

    public void UpdateTime(Label? l_time, RacesMap racesMap)
    {
        if (countdown.NewSecond() is { } seconds)
            l_time?.Text = $"{Strings.Instance.get_u("_ends_in")} {Strings.SecondsToDHMS(seconds)}";
        if (countdown.IsOver && !PanelFadeScreen.IsClosingScreen)
            TimePassed(racesMap);
    }

    void TimePassed(RacesMap racesMap)
    {
        countdown.Stop();
        racesMap.ReconnectClicked();
    }
}

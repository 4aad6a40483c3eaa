namespace Darodo.Menus;

/// <summary>Counts down to the end of an online event, and then fetches the events again.</summary>
public sealed class OnlineDeadline
{
    readonly Countdown countdown = new();

    public long End { get; private set; }

    /// <summary>Whether any time is left to show.</summary>
    public bool Run(int lifetime)
    {
        countdown.RunUntil(End = OnlineEventsManager.Instance.TimeOf(lifetime));
        return MapTime.SecondsUntil(End) > 0;
    }

    public void UpdateTime(Label? l_time, RacesMap racesMap)
    {
        if (countdown.NewSecond() is { } seconds)
            l_time?.Text = $"{Strings.Instance.get_u("_ends_in")} {Strings.SecondsToDHMS(seconds)}";
        if (!countdown.IsOver || PanelFadeScreen.IsClosingScreen)
            return;
        countdown.Stop();
        racesMap.ReconnectClicked();
    }
}

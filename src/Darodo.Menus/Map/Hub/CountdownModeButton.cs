namespace Darodo.Menus;

/// <summary>The tab of an online event, whose caption gives way to a countdown until the event opens and is fetched.</summary>
public abstract partial class CountdownModeButton : ModeButton
{
    public RacesMap racesMap = null!;
    public Label l_time = null!;

    readonly Countdown countdown = new();

    public void ActivateTimer(long t_time)
    {
        countdown.RunUntil(t_time);
        (l_time.Node.Active, l_caption.Node.Active) = (true, false);
    }

    public void TimePassed()
    {
        countdown.Stop();
        (l_time.Node.Active, l_caption.Node.Active) = (false, true);
        racesMap.ReconnectClicked();
    }

    protected override void OnFrame()
    {
        if (countdown.NewSecond() is { } seconds)
            l_time.Text = Strings.SecondsToDHMS(seconds);
        if (countdown.IsOver && !PanelFadeScreen.IsClosingScreen)
            TimePassed();
    }
}

namespace Darodo.Menus;

/// <summary>The cup's tab, which fetches the new cup when its countdown ends.</summary>
public sealed class OnlineCupButton : CountdownModeButton
{
    public RacesMap racesMap = null!;

    public override void TimePassed()
    {
        base.TimePassed();
        racesMap.ReconnectClicked();
    }
}

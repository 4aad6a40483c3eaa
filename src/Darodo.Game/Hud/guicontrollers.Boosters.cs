namespace Darodo.Game;

// The booster card shown before the countdown.
public sealed partial class @guicontrollers
{
    public void ShowBooster() => Clock.Scale = timeScale; // TODO(hud)
}

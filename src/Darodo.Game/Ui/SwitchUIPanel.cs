namespace Darodo.Game;

/// <summary>A button that hides one screen and shows another.</summary>
public sealed class SwitchUIPanel : Component
{
    public delegate void PanelChanged();

    public static event PanelChanged? panelActivated;

    public void PelkinSwitch()
    {
        // TODO
    }

    public void Activate()
    {
        // TODO
        panelActivated?.Invoke();
    }
}

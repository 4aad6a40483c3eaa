namespace Darodo.Spare;

/// <summary>Tidies a list once a screen switch has had two frames to fill it.</summary>
public abstract class ScreenSwitchResetter : Component
{
    public void PanelActivated() => StartRoutine(ResetLater());

    protected abstract void ResetNow();

    protected override void OnEnabled() => SwitchUIPanel.panelActivated += PanelActivated;

    protected override void OnDisabled() => SwitchUIPanel.panelActivated -= PanelActivated;

    IEnumerable<Wait> ResetLater()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        ResetNow();
    }
}

namespace Darodo.Racing;

/// <summary>A button that cross-fades the pause menu to another panel.</summary>
public sealed class SwitchToPausePanel : Component
{
    public Panel panelToSwitchTo = null!;

    protected override void OnClicked() => PauseMenu.Instance?.SwitchToPanel(panelToSwitchTo);
}

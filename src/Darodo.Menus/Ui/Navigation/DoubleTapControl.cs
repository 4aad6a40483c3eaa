namespace Darodo.Menus;

/// <summary>Switches screens and runs an action when its node is clicked twice.</summary>
public sealed class DoubleTapControl : Component
{
    public SwitchUIPanel? swp;
    public Action? evtDelegate;

    protected override void OnDoubleClicked()
    {
        swp?.PelkinSwitch();
        evtDelegate?.Invoke();
    }
}

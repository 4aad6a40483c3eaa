namespace Darodo.Spare;

/// <summary>Switches a set of elements whenever it is shown.</summary>
public sealed class DisableFuelNotification : Component
{
    public SwitchUIElements? elements;

    protected override void OnEnabled() => elements?.SwitchElementsActivity();
}

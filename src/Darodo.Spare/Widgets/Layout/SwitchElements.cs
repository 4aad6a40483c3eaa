namespace Darodo.Spare;

/// <summary>Runs the element switcher on its node when that is clicked.</summary>
public sealed class SwitchElements : Component
{
    protected override void OnClicked() => Node.Require<SwitchUIElements>().SwitchElementsActivity();
}

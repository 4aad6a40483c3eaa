namespace Darodo.Spare;

/// <summary>A back button that works the <see cref="SwitchUIElements"/> beside it.</summary>
public sealed class OnClickBack : Component
{
    protected override void OnClicked() => Node.Get<SwitchUIElements>()?.SwitchElementsActivity();
}

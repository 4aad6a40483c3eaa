namespace Darodo.Racing;

/// <summary>Closes a cage of claws around the car.</summary>
public sealed partial class SW_Panthera : SignatureWeapon
{
    public ClawsCage pantheraCage = null!;

    protected override void Act() => pantheraCage.MoveCage(gunInfo, carInfo.carInfoIndex);

    protected override void OnSwitched(bool on) => pantheraCage.Activate(on);
}

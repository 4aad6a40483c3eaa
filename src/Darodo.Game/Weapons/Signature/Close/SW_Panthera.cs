namespace Darodo.Game;

/// <summary>Closes a cage of claws around the car.</summary>
public sealed class SW_Panthera : SignatureWeapon
{
    public ClawsCage pantheraCage = null!;

    public void PutCage() => FireProjectile();

    protected override void Act() => pantheraCage.MoveCage(gunInfo, carInfo.carInfoIndex);

    protected override void OnSwitched(bool on) => pantheraCage.Activate(on);
}

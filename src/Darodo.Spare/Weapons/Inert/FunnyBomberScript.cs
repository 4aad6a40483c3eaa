namespace Darodo.Spare;

/// <summary>A bomb launcher that reads its numbers and never fires; <see cref="FunnyBombWeapon"/> is the one in use.</summary>
public sealed class FunnyBomberScript : Component
{
    public Template? myProjectile;
    public Node? muzzlePosition;
    public float rateOfFire;
    public int currentAmmo;
    public int maxAmmo;

    public void Fire(bool isFire) { }

    public void FireProjectile() { }

    protected override void OnStart()
    {
        if (Node.Root.Get<CarWeapon>() is not null && Node.Get<GunInfo>() is { } gun)
        {
            rateOfFire = gun.timeBetweenShots;
            currentAmmo = gun.ammoQuantity;
            maxAmmo = gun.maxAmmo;
        }
        else
            Destroy();
    }
}

/*
 * Creates a bomb at the muzzle, hands it the gun and the owner for its later strike, and throws it
 * with Init.
 */
namespace Darodo.Racing;

/// <summary>Throws bombs that bounce along the road.</summary>
public sealed class FunnyBombWeapon : DroppingWeapon
{
    public Template? myProjectile;
    public float initialImpulse = 20;
    public float timeToLive = 15;

    protected override string ShootSoundName => "FB_SH";

    public override bool FireProjectile()
    {
        // Without a template nothing is thrown or heard, yet the answer is true, as after a throw.
        if (
            myProjectile?.Instantiate(muzzle.Position, muzzle.Rotation).Require<FunnyBombScript>()
            is not { } bomb
        )
            return true;
        PlayShootSound();
        bomb.OwnerGunInfo = Gun;
        bomb.OwnerCar = OwnerCar;
        bomb.Init(initialImpulse, timeToLive);
        return true;
    }
}

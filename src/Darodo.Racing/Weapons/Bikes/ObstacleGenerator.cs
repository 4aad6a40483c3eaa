namespace Darodo.Racing;

/// <summary>Drops a pair of spinning, explosive barrels a shot.</summary>
public sealed class ObstacleGenerator : TrackWeapon
{
    public Template myProjectile = null!;
    public Node leftMuzzle = null!;
    public Node rightMuzzle = null!;

    protected override string ShootSoundName => "DRN_BRL_SH";
    protected override Vector3 AimDirection => -CarRoot.Forward;

    public override bool FireProjectile()
    {
        InstantiateBarrel(leftMuzzle);
        InstantiateBarrel(rightMuzzle);
        return true;
    }

    public void InstantiateBarrel(Node muzzle)
    {
        var barrel = myProjectile.Instantiate(muzzle.Position, muzzle.Rotation).Require<DroneBarrel>();
        PlayShootSound();
        barrel.Node.Require<RigidBody>().AngularVelocity = new(0, Rng.Int(5, 10), Rng.Int(-3, 3));
        barrel.OwnerGunInfo = Gun;
        barrel.Init();
    }
}

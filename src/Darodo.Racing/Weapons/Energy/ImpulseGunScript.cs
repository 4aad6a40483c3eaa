namespace Darodo.Racing;

/// <summary>The impulse gun: a short beam that hurts and slows the first thing it meets.</summary>
public sealed class ImpulseGunScript : TrackWeapon
{
    ImpulseRayBehavior? rayBehavior;

    protected override string ShootSoundName => "IG_SH";
    protected override Vector3 AimOrigin => Node.Position;

    public override void Init()
    {
        base.Init();
        rayBehavior = Node.GetBelow<ImpulseRayBehavior>();
        rayBehavior?.OwnerGunInfo = Gun;
        rayBehavior?.OwnerCarIndex = OwnerCar;
    }

    public override bool FireProjectile()
    {
        if (rayBehavior is not null)
        {
            PlayShootSound();
            rayBehavior.TurnOnBeam(Target);
        }
        return true;
    }
}

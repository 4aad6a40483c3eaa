namespace Darodo.Racing;

/// <summary>A weapon that leaves something on the road for the cars behind.</summary>
public abstract class DroppingWeapon : TrackWeapon
{
    public Node muzzle = null!;

    protected override Vector3 AimDirection => -CarRoot.Forward;
}

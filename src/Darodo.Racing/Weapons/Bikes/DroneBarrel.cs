namespace Darodo.Racing;

/// <summary>A dropped barrel. Hard knocks set it off, and it hurts and slows every car near it.</summary>
public sealed class DroneBarrel : ExplosiveBarrel
{
    public GunInfo OwnerGunInfo { get; set; } = null!;

    public void Init()
    {
        hitCounter = 0;
        isActive = true;
    }

    public override void Explode()
    {
        if (!isActive)
            return;
        Burst("DRN_BRL_DMG");
        foreach (var car in Hits.RaceCars)
            if (
                Vector3.Distance(car.Node.Position, Node.Position) < OwnerGunInfo.damageArea
                && Hits.Strike(car, OwnerGunInfo, shooter: -1, Node.Position, WeaponType.Funnybombs)
            )
                car.Node.Require<RigidBody>().Velocity *= Maths.Saturate(1 - OwnerGunInfo.slowEffect / 100);
        StartRoutine(DelayedDestroy());
    }

    IEnumerable<Wait> DelayedDestroy()
    {
        yield return Wait.Seconds(0.3f);
        foreach (var renderer in Node.GetAll<DrawnMesh>())
            renderer.Enabled = false;
        Node.Destroy(1);
    }
}

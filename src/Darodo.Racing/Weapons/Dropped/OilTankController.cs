namespace Darodo.Racing;

/// <summary>Spills oil on the road. Its muzzle points down.</summary>
public sealed class OilTankController : DroppingWeapon
{
    const float WarningChance = 0.8f;

    public Template? oilStain;
    public float timeToLive = 15;
    public float actionTime = 3;
    public float maxRoadDistToDrop = 20;
    public float groundOffset = 0.02f;

    protected override string ShootSoundName => "OIL_SH";

    public override bool FireProjectile()
    {
        if (oilStain is null || !Hits.FindRoad(muzzle.Position, maxRoadDistToDrop, out var road))
            return false;
        // Flat on the road, however the car happens to lean: a tilted stain would half sink into it.
        var rotation = Rotations.Between(muzzle.Forward, -road.Normal) * muzzle.Rotation;
        var stain = oilStain
            .Instantiate(road.Point + road.Normal * groundOffset, rotation)
            .Require<OilStainController>();
        PlayShootSound();
        stain.Node.Turn(Direction.Forward, Rng.Float(-45, 45));
        stain.OwnerGunInfo = Gun;
        stain.OwnerCar = OwnerCar;
        stain.actionTime = actionTime;
        stain.Init(asDetector: Rng.Fraction() < WarningChance, timeToLive);
        return true;
    }
}

namespace Darodo.Racing;

/// <summary>Lays mines on the road.</summary>
public sealed class MineDumperScript : DroppingWeapon
{
    const float WarningChance = 0.6f;

    public Template? myProjectile;
    public float maxRoadDistToDrop = 20;
    public float groundOffset = 0.02f;

    protected override string ShootSoundName => "MN_SH";

    /// <summary>The shot is spent also when there is no road to take the mine.</summary>
    public override bool FireProjectile()
    {
        if (myProjectile is null || !Hits.FindRoad(muzzle.Position, maxRoadDistToDrop, out var road))
            return true;
        var mine = myProjectile
            .Instantiate(road.Point + road.Normal * groundOffset, Rotations.Between(Direction.Up, road.Normal))
            .Require<MineScript>();
        PlayShootSound();
        mine.OwnerGunInfo = Gun;
        mine.OwnerCar = OwnerCar;
        mine.Init(asDetector: Rng.Fraction() < WarningChance);
        return true;
    }
}

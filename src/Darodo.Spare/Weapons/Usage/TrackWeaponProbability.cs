namespace Darodo.Spare;

/// <summary>What a driver would note about any of the track weapons.</summary>
public abstract class TrackWeaponProbability(Node car) : WeaponProbability(car)
{
    public bool enemyInDamageZone;
    public bool ammoAvailable;
    public GunInfo? _gunInfo;
    public int usageRate;
}

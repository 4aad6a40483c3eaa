namespace Darodo.Racing;

/// <summary>The numbers of one weapon, on the weapon's own node.</summary>
public sealed class GunInfo : Component
{
    public float damage;
    public float damageBodyPercent; // the share that health takes while the shield holds; 1 is all
    public float damageShieldPercent;
    public float timeBetweenShots; // seconds
    public float projectileSpeed; // m/s
    public float projectileRange;
    public float detonationArea = 2;
    public float damageArea = -1; // the radius of area damage, and of a hit's push
    public float hitForce; // newtons, for one physics step
    public float linearFallOff = 1;
    public float slowEffect; // percent of the victim's speed
    public int maxAmmo;
    public int ammoQuantity;
    public float minAimingDistance;
    public float maxAimingDistance;
    public float aimingAngle; // degrees to either side
    public float usagePriority = 1;
    public int usageProbability = 1; // percent

    /// <summary>Takes the table's numbers and a full load. Damage and priority are not in the table.</summary>
    public void Load(in Weapons.GunInfoStruct row)
    {
        damageBodyPercent = row.damageOnBody;
        damageShieldPercent = row.damageOnShield;
        timeBetweenShots = row.rateOfFire;
        projectileSpeed = row.shellSpeed;
        projectileRange = row.shellRange;
        detonationArea = row.detonationRadius;
        damageArea = row.damgeRadius;
        hitForce = row.hitForce;
        linearFallOff = row.linearFallOff;
        slowEffect = row.slowEffect;
        maxAmmo = ammoQuantity = row.ammunition;
        minAimingDistance = row.aimRangeMin;
        maxAimingDistance = row.aimRangeMax;
        aimingAngle = row.aimAngle;
    }

    public void IncreaseDamage(float percent) => damage *= 1 + MathF.Abs(percent) / 100;
}

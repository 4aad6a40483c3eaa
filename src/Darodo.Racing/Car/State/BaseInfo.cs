namespace Darodo.Racing;

/// <summary>The health and shield of anything that weapons can hurt.</summary>
public class BaseInfo : Component
{
    protected const float RestrictedDamage = 0.0001f;

    /// <summary>The place in the race's car list: 0 is the player, -1 anything that is not a race car.</summary>
    public int carInfoIndex = -1;
    public float maxHealth = 100;
    public float health = 100;
    public float maxShield = 100;
    public float shield;

    public event Action? ExplosionOccured;

    /// <summary>The weapon, the point and the damage of a hit that is about to be applied.</summary>
    public event Action<WeaponType, Vector3, float>? DamageTaken;

    public bool IsPlayer { get; set; }
    public virtual bool IsImmortal { get; set; }

    /// <summary>Every hit counts as next to nothing.</summary>
    public bool DamageTakingRestricted { get; set; }
    public virtual int LaneIndex => 0;

    public virtual void DefineLaneAsAimed(BaseInfo? hunter) { }

    public virtual void ClearLanes() { }

    public virtual void ApplyForce(float force, Vector3 position, float radius) { }

    /// <param name="bodyPercent">The share (0..1) that passes a standing shield.</param>
    /// <param name="shooterID">A car index, or -1 to credit nobody.</param>
    public virtual void TakeDamage(
        float damageAmount,
        float bodyPercent,
        float shieldPercent,
        int shooterID,
        Vector3 hitPointInWorldSpace,
        WeaponType weaponType
    )
    {
        if (IsImmortal)
            return;
        float damage = DamageTakingRestricted ? RestrictedDamage : damageAmount;
        DamageTaken?.Invoke(weaponType, hitPointInWorldSpace, damage);
        Absorb(damage, bodyPercent, shieldPercent);
        if (health > 0)
            return;
        health = 0;
        IsImmortal = true;
        ExplosionOccured?.Invoke();
    }

    public void RestoreHealthShield()
    {
        health = maxHealth;
        shield = maxShield;
    }

    /// <summary>With the shield down, a weapon that hurts bodies at all deals its whole damage.</summary>
    protected void Absorb(float damage, float bodyPercent, float shieldPercent)
    {
        if (shield > 0)
        {
            health -= damage * bodyPercent;
            shield = MathF.Max(shield - damage * shieldPercent, 0);
        }
        else if (bodyPercent > 0)
            health -= damage;
    }
}

namespace Darodo.Game;

/// <summary>Anything that takes damage.</summary>
public class BaseInfo : Component
{
    // TODO(carstate): everything but what the weapons need.
    public int carInfoIndex = -1;

    public bool IsPlayer { get; set; }
    public virtual bool IsImmortal { get; set; }

    public virtual void TakeDamage(
        float damageAmount,
        float bodyPercent,
        float shieldPercent,
        int shooterID,
        Vector3 hitPointInWorldSpace,
        WeaponType weaponType
    ) { }

    public virtual void ApplyForce(float force, Vector3 position, float radius) { }

    public float health = 100;
    public float maxHealth = 100;
    public float shield;
    public float maxShield = 100;
    public bool DamageTakingRestricted { get; set; }

    public Action<WeaponType, Vector3, float>? DamageTaken;
    public Action? ExplosionOccured;
}

namespace Darodo.Racing;

public sealed partial class SW_Armorman
{
    public float damageCollectorCoeff = 1;

    /// <summary>Charges the next wave with damage that the car took from a weapon.</summary>
    public void CollectDamage(float damage, WeaponType weaponType, int shooterId)
    {
        if (isActive && weaponType != WeaponType.Hit)
            collectedDamage = Maths.Clamp(
                collectedDamage + damageCollectorCoeff * damage,
                gunInfo.damage,
                maximumDamage
            );
    }

    public float GetChargePercentege() => collectedDamage / maximumDamage;
}

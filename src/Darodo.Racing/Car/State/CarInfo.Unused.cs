namespace Darodo.Racing;

public sealed partial class CarInfo
{
    /// <summary>Never raised: <see cref="damageHealth"/> reports the whole of a hit, the shield's share included.</summary>
    public event Action<float>? damageShield
    {
        add { }
        remove { }
    }

    public bool ChargeShield(float amount) => Charge(ref shield, amount, maxShield);

    public bool ChargeHealth(float amount) => Charge(ref health, amount, maxHealth);

    public bool CheckIfCarIsDamaged() => health < maxHealth - 0.1f;

    bool Charge(ref float value, float amount, float ceiling)
    {
        if (IsImmortal || value >= ceiling)
            return false;
        value = MathF.Min(value + amount, ceiling);
        return true;
    }
}

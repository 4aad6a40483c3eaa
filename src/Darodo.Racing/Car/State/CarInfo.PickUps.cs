namespace Darodo.Racing;

// Refills from the track's pick-ups and from the respawn.
public sealed partial class CarInfo
{
    // By module type, then by how much was refilled: nothing, half, all.
    static readonly string[][] PickUpSoundNames =
    [
        ["EMPT_WPN", "HLF_WPN", "FLL_WPN"],
        ["EMPT_HLTH", "HLF_HLTH", "FLL_HLTH"],
        ["EMPT_NTR", "HLF_NTR", "FLL_NTR"],
    ];

    AudioController?[][] pickUpSounds = [];

    /// <summary>What the player took, whether it was a full refill, and the weapon that came with it.</summary>
    public event Action<ModuleType, bool, WeaponType>? pickedRecharge;

    /// <returns>1 when something was refilled, else 0.</returns>
    public int Recharge(
        ModuleType modType,
        bool rechargeFull,
        bool isFrontWeapon,
        bool playSound,
        WeaponType whatWeapon
    )
    {
        int result = modType switch
        {
            ModuleType.Nitro => Node.Get<CarNitro>()?.Recharge(rechargeFull) ?? 0,
            ModuleType.Health => RechargeHealth(rechargeFull),
            ModuleType.Ammo => RechargeAmmo(rechargeFull, isFrontWeapon),
            _ => 0,
        };
        if (!IsPlayer)
            return result;
        if (playSound)
            RechargeSoundGenerator(
                modType,
                result == 0 ? 0
                    : rechargeFull ? 2
                    : 1
            );
        if (whatWeapon != WeaponType.None || result > 0)
            pickedRecharge?.Invoke(modType, rechargeFull, whatWeapon);
        return result;
    }

    /// <param name="state">0 when nothing was refilled, 1 for half, 2 for all.</param>
    public void RechargeSoundGenerator(ModuleType modType, int state) =>
        pickUpSounds.ElementAtOrDefault((int)modType)?.ElementAtOrDefault(state)?.Play();

    void FitPickUpSounds() =>
        pickUpSounds = [
            .. PickUpSoundNames.Select(names =>
                names.Select(name => AudioFactory.Attach(name, Node)).ToArray()
            ),
        ];

    int RechargeHealth(bool full)
    {
        if (health >= maxHealth)
            return 0;
        health = full ? maxHealth : Maths.Clamp(health + maxHealth / 2, 0, maxHealth);
        return 1;
    }

    int RechargeAmmo(bool full, bool front)
    {
        if (Node.Get<CarWeapon>() is not { } weapons)
            return 0;
        AimGUIDynamic.instance.IfAlive()?.SetHasAmmo(true);
        return weapons.RechargeAmmo(full, front);
    }
}

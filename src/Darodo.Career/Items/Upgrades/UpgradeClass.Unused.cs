/*
 * Works out the damage of one weapon chip alone, without the weapon's base row.
 */
namespace Darodo.Career;

public sealed partial class UpgradeClass
{
    /// <summary>What the chip alone adds to its weapon.</summary>
    public EffectStructure<WeaponParts, WeaponType> GetWeaponCardUpgrade(Item? chip)
    {
        var gain = new EffectStructure<WeaponParts, WeaponType>(
            EnumHandler.Get_WeaponType_ByNamePart(chip?.name ?? "")
        );
        // Without a chip or a weapon to match, the structure stays empty and its damage reads as
        // 0.
        if (chip != null && gain.OwnerType != WeaponType.None)
            AddChip(gain, chip);
        return gain;
    }
}

namespace Darodo.Game;

/// <summary>What the next stage of a part of the current car, or of a weapon, takes and brings.</summary>
public static class Stages
{
    const int MortarShellsPerShot = 5;

    static UserSettings Profile => UserSettings.Instance;

    public static int Of(CarParts part) => Profile.GetPlayerCarStageForCarPart(part);

    public static int Of(WeaponType weapon) => Profile.GetWeaponInfoByID(weapon)?.GetStage() ?? 0;

    public static bool IsMaxed(CarParts part) => Of(part) >= (Profile.getCurrentCar()?.GetMaxFakeLevel() ?? 0);

    public static StageData DataOf(CarParts part) =>
        Items.Instance.GetCarPartStageData(part, Profile.CarID, Of(part));

    public static StageData DataOf(WeaponType weapon) => Items.Instance.GetWeaponStageData(weapon, Of(weapon));

    public static int Shortfall(SlotData slot) =>
        slot.materialCount - Inventory.GetMaterialCount(slot.materialId);

    public static bool MaterialsHeld(StageData stage) => stage.UsedSlots.All(slot => Shortfall(slot) <= 0);

    public static int Gain(CarParts part) =>
        ValueOf(part, UpgradeAt(part, 1)) - ValueOf(part, Profile.GetInstalledCarUpgrade(part));

    /// <summary>In the units of <see cref="Damage"/>.</summary>
    public static int Gain(WeaponType weapon) =>
        DamageOf(weapon, Generate(EnumHandler.Get_WeaponUpgrade_ByID(weapon), Of(weapon) + 1))
        - DamageOf(weapon, Profile.GetInstalledWeaponChip(weapon));

    /// <summary>Of one shot, with the installed chip.</summary>
    public static int Damage(WeaponType weapon)
    {
        var totals = UpgradeClass.Instance.GetTotalWeaponPartsUpgrade(
            weapon,
            Profile.GetInstalledWeaponChip(weapon)
        );
        float damage = PerShot(weapon, totals.GetQuantity(WeaponParts.Damage));
        float bonus = Items.Instance.bonusClass.GetWeaponBonus2(Profile.CarID, weapon);
        return Maths.Floor(bonus > 0 ? damage + MathF.Floor(damage * bonus) : damage);
    }

    public static float PowerGain(CarParts part) =>
        (float)(
            Profile.GetCarPowerIndexModifiedBySingleUpgrade(Profile.CarID, UpgradeAt(part, 1))
            - Profile.GetCarPowerIndexModifiedBySingleUpgrade(Profile.CarID, UpgradeAt(part, 0))
        );

    /// <summary>Only the reference weapon's stage counts towards the power.</summary>
    public static float PowerGain(WeaponType weapon) =>
        weapon != Profile.GetReferenceWeapon()?.weaponID
            ? 0
            : (float)(
                Profile.GetCarPowerIndexModifiedBySingleUpgradeWeapons(Profile.CarID, Of(weapon) + 1)
                - Profile.GetCarPowerIndexModifiedBySingleUpgradeWeapons(Profile.CarID, Of(weapon))
            );

    /// <summary>A stat as text. Thousands are written out, since "1.2k" would hide what a stage adds.</summary>
    public static string Figure(float value) =>
        value < 1000 ? Strings.shortenNumber(value, floor: false) : $"{(int)value}";

    static Item? UpgradeAt(CarParts part, int stagesAhead) =>
        Generate(
            EnumHandler.GetUpgradeNameByCarpart(part),
            Profile.GetPlayerCarStageLevelForCarPart(part) + stagesAhead
        );

    static Item? Generate(string name, int level) =>
        ItemGenerator.GenerateUpgradeItem(
            DataLocal.InstanceForManualUpgradesGeneration,
            name,
            level,
            rarity: 0
        );

    static int ValueOf(CarParts part, Item? upgrade) =>
        Maths.Floor(UpgradeClass.Instance.GetCarCardUpgrade(Profile.CarID, upgrade).GetQuantity(part));

    static int DamageOf(WeaponType weapon, Item? chip) =>
        Maths.Floor(
            PerShot(weapon, UpgradeClass.Instance.GetWeaponCardUpgrade(chip).GetQuantity(WeaponParts.Damage))
        );

    static float PerShot(WeaponType weapon, float damage) =>
        weapon == WeaponType.Mortar ? damage * MortarShellsPerShot : damage;
}

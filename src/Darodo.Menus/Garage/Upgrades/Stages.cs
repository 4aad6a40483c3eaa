namespace Darodo.Menus;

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

    /// <summary>The current car's figure for a part, its bonus included. Nitro is in milliseconds.</summary>
    public static int Points(CarParts part) => Points(part, Inventory.GetInstalledUpgrades(Profile.CarID));

    /// <summary>The same for any car with these upgrades, but without its bonus.</summary>
    public static int Points(CarIDs car, CarParts part, IEnumerable<Item?> upgrades)
    {
        float value = UpgradeClass.Instance.GetTotalCarPartsUpgrade(car, upgrades).GetQuantity(part);
        return Maths.Floor(
            part == CarParts.Speed ? GlobalClass.Instance.GetFakeSpeedNumber(value / Maths.KmhPerMps) : value
        );
    }

    /// <summary>By how much the next stage raises the figure.</summary>
    public static int Gain(CarParts part)
    {
        var replaced = Profile.GetInstalledCarUpgrade(part);
        var others = Inventory.GetInstalledUpgrades(Profile.CarID).Where(chip => chip != replaced);
        return Points(part, [.. others, UpgradeAt(part, 1)]) - Points(part);
    }

    /// <inheritdoc cref="Gain(CarParts)"/>
    public static int Gain(WeaponType weapon) =>
        Damage(weapon, ItemGenerator.GenerateChip(weapon, Of(weapon) + 1)) - Damage(weapon);

    /// <summary>Of one shot, with the installed chip.</summary>
    public static int Damage(WeaponType weapon) => Damage(weapon, Profile.GetInstalledWeaponChip(weapon));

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

    /// <summary>Points in the unit that they are shown in.</summary>
    public static float InUnits(CarParts part, int points) => part == CarParts.Nitro ? points / 1000f : points;

    public static string UnitOf(CarParts part) =>
        part == CarParts.Nitro ? Strings.Instance.get_o("s_seconds") : "";

    static int Points(CarParts part, IEnumerable<Item?> upgrades)
    {
        int points = Points(Profile.CarID, part, upgrades);
        float bonus = Items.Instance.bonusClass.GetCarBonus(Profile.CarID, part);
        return points + Maths.Floor(Math.Max(bonus, 0) * points);
    }

    static int Damage(WeaponType weapon, Item? chip)
    {
        float damage = UpgradeClass
            .Instance.GetTotalWeaponPartsUpgrade(weapon, chip)
            .GetQuantity(WeaponParts.Damage);
        if (weapon == WeaponType.Mortar)
            damage *= MortarShellsPerShot;
        float bonus = Items.Instance.bonusClass.GetWeaponBonus2(Profile.CarID, weapon);
        return Maths.Floor(bonus > 0 ? damage + MathF.Floor(damage * bonus) : damage);
    }

    static Item? UpgradeAt(CarParts part, int stagesAhead) =>
        ItemGenerator.GenerateChip(part, Profile.GetPlayerCarStageLevelForCarPart(part) + stagesAhead);
}

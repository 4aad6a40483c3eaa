namespace Darodo.Game;

/// <summary>
/// What the next stage of a part of the current car, or of a weapon, takes and brings. Every gain is the difference of
/// two whole figures as the screens show them, so that a promise of "102+2" ends in 104.
/// </summary>
public static class Stages
{
    const int MortarShellsPerShot = 5;
    const float KmhPerMetreASecond = 3.6f;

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

    /// <summary>The figure shown for a part, the car's bonus included. Nitro is in milliseconds.</summary>
    public static int Points(CarParts part) => PointsWith(part, Profile.GetInstalledCarUpgrade(part));

    /// <summary>The same for any car with these upgrades.</summary>
    public static int Points(CarIDs car, CarParts part, IEnumerable<Item?> upgrades)
    {
        float value = UpgradeClass.Instance.GetTotalCarPartsUpgrade(car, upgrades).GetQuantity(part);
        if (part == CarParts.Speed)
            value = GlobalClass.Instance.GetFakeSpeedNumber(value / KmhPerMetreASecond);
        int points = Maths.Floor(value);
        points += Maths.Floor(Math.Max(Items.Instance.bonusClass.GetCarBonus(car, part), 0) * points);
        return part == CarParts.Nitro ? (points + 5) / 10 * 10 : points; // shown in hundredths of a second
    }

    public static int Gain(CarParts part) => PointsWith(part, UpgradeAt(part, 1)) - Points(part);

    /// <summary>In the units of <see cref="Damage"/>.</summary>
    public static int Gain(WeaponType weapon) =>
        DamageWith(weapon, ItemGenerator.GenerateChip(weapon, Of(weapon) + 1)) - Damage(weapon);

    /// <summary>Of one shot, with the installed chip.</summary>
    public static int Damage(WeaponType weapon) => DamageWith(weapon, Profile.GetInstalledWeaponChip(weapon));

    public static int PowerGain(CarParts part) =>
        (int)Profile.GetCarPowerIndexModifiedBySingleUpgrade(Profile.CarID, UpgradeAt(part, 1))
        - (int)Profile.GetCarPowerIndexModifiedBySingleUpgrade(Profile.CarID, UpgradeAt(part, 0));

    /// <summary>Only the reference weapon's stage counts towards the power.</summary>
    public static int PowerGain(WeaponType weapon) =>
        weapon != Profile.GetReferenceWeapon()?.weaponID
            ? 0
            : (int)Profile.GetCarPowerIndexModifiedBySingleUpgradeWeapons(Profile.CarID, Of(weapon) + 1)
                - (int)Profile.GetCarPowerIndexModifiedBySingleUpgradeWeapons(Profile.CarID, Of(weapon));

    /// <summary>Points in the unit that they are shown in.</summary>
    public static float InUnits(CarParts part, int points) => part == CarParts.Nitro ? points / 1000f : points;

    public static string UnitOf(CarParts part) =>
        part == CarParts.Nitro ? Strings.Instance.get_o("s_seconds") : "";

    /// <summary>A stat as text. Thousands are written out, since "1.2k" would hide what a stage adds.</summary>
    public static string Figure(float value) =>
        value < 1000 ? Strings.shortenNumber(value, floor: false) : $"{(int)value}";

    static Item? UpgradeAt(CarParts part, int stagesAhead) =>
        ItemGenerator.GenerateChip(part, Profile.GetPlayerCarStageLevelForCarPart(part) + stagesAhead);

    static int PointsWith(CarParts part, Item? upgrade)
    {
        var car = Profile.CarID;
        var replaced = Profile.GetInstalledCarUpgrade(part);
        return Points(
            car,
            part,
            [.. Inventory.GetInstalledUpgrades(car).Where(item => item != replaced), upgrade]
        );
    }

    static int DamageWith(WeaponType weapon, Item? chip)
    {
        float damage = UpgradeClass
            .Instance.GetTotalWeaponPartsUpgrade(weapon, chip)
            .GetQuantity(WeaponParts.Damage);
        if (weapon == WeaponType.Mortar)
            damage *= MortarShellsPerShot;
        float bonus = Items.Instance.bonusClass.GetWeaponBonus2(Profile.CarID, weapon);
        return Maths.Floor(bonus > 0 ? damage + MathF.Floor(damage * bonus) : damage);
    }
}

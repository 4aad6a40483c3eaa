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
    public static int Points(CarParts part)
    {
        var car = Profile.CarID;
        int points = Points(car, part, Inventory.GetInstalledUpgrades(car));
        return points + Maths.Floor(Math.Max(Items.Instance.bonusClass.GetCarBonus(car, part), 0) * points);
    }

    /// <summary>The same for any car with these upgrades, but without its bonus.</summary>
    public static int Points(CarIDs car, CarParts part, IEnumerable<Item?> upgrades)
    {
        float value = UpgradeClass.Instance.GetTotalCarPartsUpgrade(car, upgrades).GetQuantity(part);
        return Maths.Floor(
            part == CarParts.Speed ? GlobalClass.Instance.GetFakeSpeedNumber(value / Maths.KmhPerMps) : value
        );
    }

    /// <summary>What the next chip adds to the car, less what the installed one does.</summary>
    public static int Gain(CarParts part)
    {
        int Adds(Item? chip) =>
            Maths.Floor(UpgradeClass.Instance.GetCarCardUpgrade(Profile.CarID, chip).GetQuantity(part));

        return Adds(UpgradeAt(part, 1)) - Adds(Profile.GetInstalledCarUpgrade(part));
    }

    public static int Gain(WeaponType weapon)
    {
        int Adds(Item? chip) =>
            Maths.Floor(OfOneShot(weapon, UpgradeClass.Instance.GetWeaponCardUpgrade(chip)));

        return Adds(ItemGenerator.GenerateChip(weapon, Of(weapon) + 1))
            - Adds(Profile.GetInstalledWeaponChip(weapon));
    }

    /// <summary>Of one shot, with the installed chip.</summary>
    public static int Damage(WeaponType weapon)
    {
        float damage = OfOneShot(
            weapon,
            UpgradeClass.Instance.GetTotalWeaponPartsUpgrade(weapon, Profile.GetInstalledWeaponChip(weapon))
        );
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

    /// <summary>Points in the unit that they are shown in.</summary>
    public static float InUnits(CarParts part, int points) => part == CarParts.Nitro ? points / 1000f : points;

    public static string UnitOf(CarParts part) =>
        part == CarParts.Nitro ? Strings.Instance.get_o("s_seconds") : "";

    static float OfOneShot(WeaponType weapon, EffectStructure<WeaponParts, WeaponType> figures) =>
        figures.GetQuantity(WeaponParts.Damage) * (weapon == WeaponType.Mortar ? MortarShellsPerShot : 1);

    static Item? UpgradeAt(CarParts part, int stagesAhead) =>
        ItemGenerator.GenerateChip(part, Profile.GetPlayerCarStageLevelForCarPart(part) + stagesAhead);
}

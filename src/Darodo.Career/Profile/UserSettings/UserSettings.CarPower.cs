using static Darodo.Career.ItemGenerator;

namespace Darodo.Career;

// How the garage compares cars: by one power index, and part by part.
public sealed partial class UserSettings
{
    /// <summary>Leaves cars of which the player has not seen a blueprint out of the stat bars' range.</summary>
    public static bool SKIP_UNAVAILABLE_CARS_FOR_STATBAR_CALCS = true;

    /// <summary>Where a stat bar starts: 1 at a tenth of the weakest car's value, 2 at 35 %, otherwise at that value.</summary>
    public static int STAT_BAR_COMPARE_TYPE = 2;

    static IEnumerable<CarIDs> AllCars => Enumerable.Range(0, EnumHandler.CarCount).Select(id => (CarIDs)id);

    /// <summary>The car's power index, with its upgrades or, in the shop, as it is sold.</summary>
    public double PowerOf(CarIDs car) =>
        car == CarIDs.None ? 0
        : CarOwned(car) ? PowerOf(car, GetCarInstalledUpgradesList2(car))
        : StockPowerOf(car);

    /// <summary>The power that the car would have with the item in place of the one that it replaces.</summary>
    public double GetCarPowerIndexModifiedBySingleUpgrade(CarIDs carId, Item? newUpgrade)
    {
        var slots = GetCarInstalledUpgradesList2(carId);
        if (newUpgrade != null && SlotFor(newUpgrade, slots) is >= 0 and var slot)
            slots[slot] = newUpgrade;
        return PowerOf(carId, slots);
    }

    public double GetCarPowerIndexModifiedBySingleUpgradeWeapons(CarIDs carId, int newWeaponLevel)
    {
        var slots = GetCarInstalledUpgradesList2(carId);
        slots[^2] = GenerateChip(WeaponType.RocketLauncher, newWeaponLevel);
        slots[^1] = GenerateChip(WeaponType.Mine, newWeaponLevel);
        return PowerOf(carId, slots);
    }

    /// <summary>A part's bar fill, 0.1 to 0.9, against the other cars. <see cref="CarParts.None"/> stands for acceleration.</summary>
    public float GetCarPartStatsBarValue(CarParts part, CarIDs requestedCarId, CarIDs offerCarId = CarIDs.None)
    {
        TqDebug.Log($"Requested car id:{requestedCarId}");
        TqDebug.Log($"Offer car id:{offerCarId}");
        var values = AllCars
            .Where(car => !SKIP_UNAVAILABLE_CARS_FOR_STATBAR_CALCS || car == offerCarId || IsAvailable(car))
            .ToDictionary(
                car => car,
                car => part == CarParts.None ? AccelerationOf(car) : PartValueOf(car, part)
            );
        double highest = values.Values.DefaultIfEmpty().Max();
        double lowest =
            values.Values.DefaultIfEmpty().Min()
            * STAT_BAR_COMPARE_TYPE switch
            {
                1 => 0.1f,
                2 => 0.35f,
                _ => 1,
            };
        return BarFill(
            (float)((values.GetValueOrDefault(requestedCarId) - lowest) / (highest - lowest)),
            0.79999995f
        );
    }

    // With nothing to compare against, the ratio is not a number and the bar is full.
    static float BarFill(float ratio, float span) =>
        0.1f + span * (float.IsNaN(ratio) ? 1 : Math.Clamp(ratio, 0, 1));

    static double PowerOf(CarIDs car, Item?[] upgrades) =>
        SeasonController.RaceAdvisor.CalcPowerIndex(upgrades, car, false, false, false, false, false);

    double StockPowerOf(CarIDs car) =>
        PowerOf(
            car,
            PackSlots([.. ReferenceChips(), .. Parts.Select(part => GenerateUpgradeItemForCar(car, part, 0))])
        );

    bool IsAvailable(CarIDs car) =>
        CarOwned(car) || !Items.Instance.GetCarIsCollectable(car) || Inventory.HasACollectablePartForCar(car);

    int SlotFor(Item upgrade, Item?[] slots)
    {
        if (EnumHandler.Get_CarPart_ByNamePart(upgrade.name) != CarParts.None)
            return Array.FindIndex(slots, item => item?.name == upgrade.name);
        var weapon = EnumHandler.Get_WeaponType_ByNamePart(upgrade.name);
        if (weapon == WeaponType.None)
            return -1;
        return GetSelectedWeaponChip(EnumHandler.WeaponIsFront(weapon)) is { } chip
            ? Array.FindIndex(slots, item => item?.name == chip.name)
            : Array.IndexOf(slots, null, Parts.Length);
    }

    double AccelerationOf(CarIDs car)
    {
        var row = Items.Instance.carBaseUpgrades.Read(car);
        int level = CarOwned(car) ? GetInstalledCarUpgrade(CarParts.Speed, car)?.level ?? 0 : BaseLevelOf(car);
        return float.Lerp(row.accelerationMin, row.accelerationMax, Math.Clamp(level / 100f, 0, 1));
    }

    double PartValueOf(CarIDs car, CarParts part)
    {
        var (basePoints, factor) = Items.Instance.carBaseUpgrades.Read(car).Of(part);
        double upgradePoints = CarOwned(car)
            ? GetInstalledCarUpgrade(part, car)
                ?.GetEffectVrtPoints(EnumHandler.GetPrincipalEffectNameGiveCarPartType(part))
                ?? 0
            : StockPoints(part, BaseLevelOf(car));
        return (basePoints + upgradePoints) * factor * (1 + Items.Instance.bonusClass.GetCarBonus(car, part));
    }

    static double StockPoints(CarParts part, int level)
    {
        var tables = Items.Instance;
        var rarity = tables.RarityRow(0);
        return part switch
        {
            CarParts.Nitro => tables.LevelRow(level + rarity.NitroLevels).ptsnitro,
            CarParts.Speed => tables.LevelRow(level + rarity.SpeedLevels).ptsspeed,
            _ => tables.LevelRow(level).pts * rarity.modifier,
        };
    }
}

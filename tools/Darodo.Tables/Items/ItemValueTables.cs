using Darodo.Career;

namespace Darodo.Tables;

/// <summary>Writes the base values and bonuses of cars and weapons, and what speed and ram power do to a car.</summary>
sealed class ItemValueTables : ITableGenerator
{
    const double ProEdge = 1.05;

    public void Generate(TableSet tables) =>
        tables.Add(
            "items22.json",
            new
            {
                car_upgrades_base_virtual_pts = CarLadder.All.Select(BaseRow),
                car_bonus = CarLadder.All.Select(BonusRow),
                weapon_upgrades_base_virtual_pts = Arsenal.All.Select(weapon => new
                {
                    weapon = weapon.Name,
                    pts = UpgradeCurves.BasePoints,
                }),
                speed_effect_settings = Enumerable.Range(120, 126).Select(SpeedRow),
                ram_static_effect_settings = Enumerable.Range(0, 11).Select(RamRow),
            }
        );

    static object BaseRow(CarModel car)
    {
        double Kit(double factor) => Math.Round(factor * (car.IsPro ? ProEdge : 1), 3);
        const int points = UpgradeCurves.BasePoints;
        var build = car.Build;
        return new
        {
            c = car.Name,
            cl = build.Class,
            n = points,
            s = UpgradeCurves.BaseSpeed,
            r = points,
            h = points,
            sh = points,
            np = Kit(build.Nitro),
            sp = build.Speed,
            rp = Kit(build.Ram),
            hp = Kit(build.Health),
            shp = Kit(build.Shield),
            acc = Kit(40 * build.Acceleration),
            accm = Kit(100 * build.Acceleration),
        };
    }

    static JsonObject BonusRow(CarModel car) =>
        new()
        {
            ["c"] = car.Name,
            [$"e{BonusClass.ColumnOf(car.PartBonus)}"] = car.IsPro ? 0.08 : 0.05,
            [$"e{BonusClass.ColumnOf(car.WeaponBonus)}"] = car.IsPro ? 0.2 : 0.1,
        };

    /// <summary>A row for every km/h, so that each upgrade counts. The gearing lengthens in step with the top speed.</summary>
    static object SpeedRow(int kmh)
    {
        double share = (kmh - UpgradeCurves.BaseSpeed) / (234.0 - UpgradeCurves.BaseSpeed);
        return new
        {
            ps = kmh,
            ms = kmh,
            pm = Math.Round(double.Lerp(0.9, 2.5, share), 3),
            fdr = Math.Round(1 / double.Lerp(1 / 10.0, 1 / 6.0, share), 3),
        };
    }

    /// <summary>A stronger ram takes less from a wall, which offsets the higher speeds at which it hits them.</summary>
    static object RamRow(int step) =>
        new
        {
            pr = step == 0 ? 0 : (int)(1.25 * UpgradeCurves.Generic(7 * step)),
            dp = Math.Round(0.16 * Math.Pow(0.92, step), 3),
        };
}

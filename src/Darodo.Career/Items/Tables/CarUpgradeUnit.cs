/*
 * Holds one row of base values, read from short JSON keys, and pairs a part's points with its
 * factor through Of. Items.ReadBaseValues collects the rows in a CarBaseUpgradeClass. Being a
 * struct, a row is copied when it is handed out, so changing the copy leaves the table as it was.
 */
namespace Darodo.Career;

/// <summary>A car's base virtual points by part, and the factors that scale both those and its chips.</summary>
public struct CarUpgradeUnit
{
    public CarIDs car;
    public int nitro,
        speed,
        ram,
        health,
        shield;
    public int carClass;
    public float nitroPercent,
        speedPercent,
        ramPercent,
        healthPercent,
        shieldPercent;
    public float accelerationMin,
        accelerationMax;

    public static CarUpgradeUnit Read(Json row) =>
        new()
        {
            car = EnumHandler.Get_CarID_ByNamePart(row["c"].Text),
            nitro = row["n"].Int,
            speed = row["s"].Int,
            ram = row["r"].Int,
            health = row["h"].Int,
            shield = row["sh"].Int,
            carClass = row["cl"].Int,
            nitroPercent = row["np"].Float,
            speedPercent = row["sp"].Float,
            ramPercent = row["rp"].Float,
            healthPercent = row["hp"].Float,
            shieldPercent = row["shp"].Float,
            accelerationMin = row["acc"].Float,
            accelerationMax = row["accm"].Float,
        };

    /// <summary>
    /// Points and factor come from one switch so that they cannot belong to different parts. A
    /// value other than the five parts gives zero for both, so anything scaled by that factor
    /// vanishes.
    /// </summary>
    public readonly (int Points, float Percent) Of(CarParts part) =>
        part switch
        {
            CarParts.Nitro => (nitro, nitroPercent),
            CarParts.Speed => (speed, speedPercent),
            CarParts.Ram => (ram, ramPercent),
            CarParts.Health => (health, healthPercent),
            CarParts.Shield => (shield, shieldPercent),
            _ => (0, 0),
        };
}

namespace Darodo.Tables;

/// <summary>What the weapon screen says of each row of the weapons' table.</summary>
static class WeaponFigures
{
    public const string Source = "weapons2.json";

    const string TwinGun = "weapon_machinegun"; // its two barrels take turns

    /// <summary>Texts by id, in the form of a source of texts.</summary>
    public static JsonObject Texts(TableSet tables)
    {
        var texts = new JsonObject();
        foreach (var row in tables.ReadSource(Source)["weapons"]?.AsArray() ?? [])
        foreach (var (index, figure) in Figures(row!).Index())
            texts[$"{row!["weapon"]}_bp{index}"] = new JsonArray(figure, figure);
        return texts;
    }

    static string[] Figures(JsonNode row)
    {
        double Of(string column) =>
            (double?)row[column]
            ?? throw new InvalidDataException($"data/{Source}: {row["weapon"]} has no \"{column}\"");

        bool blasts = Arsenal.All.Any(weapon =>
            weapon.HasBlast && $"weapon_{weapon.Name}" == (string?)row["weapon"]
        );
        int barrels = (string?)row["weapon"] == TwinGun ? 2 : 1;
        return
        [
            $"{Of("ammunition")}",
            $"{60 / Of("rateoffire") * barrels:0}",
            $"{Of("aimrangemin")}",
            $"{Of("aimrangemax")}",
            $"{Of("damageonbody"):0%} / {Of("damageonshield"):0%}",
            $"{(blasts ? Of("damageradius") : 0)}",
        ];
    }
}

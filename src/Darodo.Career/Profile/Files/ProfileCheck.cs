namespace Darodo.Career;

/// <summary>
/// Judges a profile before it is applied: what cannot be read would count as nothing, and then be saved over. The shipped
/// files are the measure. A key that is missing is sound, but for the cars.
/// </summary>
static class ProfileCheck
{
    // These look like whole numbers in a new player's profile, and need not be any.
    static readonly string[] texts = ["gpid", "fbid", "country", "email", "id", "fid", "gamerev"];
    static readonly string[] fractions = ["leaguep", "svol", "mvol", "trs", "cttrs", "cert", "cdert", "lrec"];

    static readonly string[] balances = ["cash", "xp", "medals", "credits"];

    // Beyond these, the player could never again race, level up or upgrade.
    static readonly Dictionary<string, (int Least, int Most)> limits = new()
    {
        ["futs"] = (0, int.MaxValue),
        ["ctuts"] = (0, int.MaxValue),
        ["pexp"] = (0, int.MaxValue),
        ["amount"] = (0, int.MaxValue),
        ["ceid"] = (0, 999), // a server's campaign can go on where the shipped one ends, but not so far
        ["plvl"] = (0, 999), // what is locked for good opens at 1000
        ["stage"] = (0, HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE), // no car has as many
        ["stages"] = (0, HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE),
    };
    static readonly string[] laterCarNumbers = ["level", "cidc", "cidw", "cidwh", "cidwhm", "ccp"];

    static Json? model;

    static Json Model => model ??= ReadModel();

    /// <summary>Mends what can have meant only one thing. False when there was no such thing.</summary>
    /// <exception cref="InvalidDataException">The profile is damaged.</exception>
    public static bool Repair(Json profile)
    {
        string before = profile.ToString();
        Fit(profile, Model, "profile");
        KeepKnown(profile, "cars", "carID", id => id >= 0 && id < EnumHandler.CarCount);
        if (profile.Has("collected"))
            profile["collected"] = Json.Array(
                profile["collected"]
                    .Where(piece =>
                        piece["carID"].Int is >= (int)CarIDs.None and var car && car < EnumHandler.CarCount
                    )
            );
        KeepKnown(profile, "weapons", "weaponID", id => id > 0 && Enum.IsDefined((WeaponType)id));

        var cars = profile["cars"];
        if (cars.Count == 0)
            throw new InvalidDataException("The player has no car.");
        if (cars.All(car => car["carID"].Long != profile["scarid"].Long))
            profile["scarid"] = cars[0]["carID"];
        return profile.ToString() != before;
    }

    static Json ReadModel()
    {
        var fresh = ShippedFolder.Open().ReadJson(UserSettings.playerSettingsFile);
        fresh.Remove("scarid"); // another car can take its place
        // What a new player has none of.
        foreach (string key in laterCarNumbers)
            fresh["cars"][0][key] = 0;
        fresh["items"] = Json.Array(new Json { ["amount"] = 0 });
        fresh["collected"] = Json.Array(new Json());
        fresh["rims"] = fresh["ce"] = Json.Array(0);
        return fresh;
    }

    /// <summary>The value or, for a whole number that has gained a fraction, the number.</summary>
    static Json Fit(Json value, Json expected, string key)
    {
        if ((value.IsObject, value.IsArray) != (expected.IsObject, expected.IsArray))
            throw new InvalidDataException($"\"{key}\" holds something else.");
        foreach (var (inner, member) in expected.Members)
            if (value.Has(inner))
                value[inner] = Fit(value[inner], member, fractions.Contains(key) ? key : inner);
        if (value.IsArray && expected.Count > 0)
            for (int i = 0; i < value.Count; i++)
                value[i] = Fit(value[i], expected[0], key);
        return expected.IsNumber && !texts.Contains(key) ? FitNumber(value, key) : value;
    }

    static Json FitNumber(Json value, string key)
    {
        bool isKept = fractions.Contains(key)
            ? value.IsNumber
            : value.IsWhole && (value.Long == value.Int || balances.Contains(key));
        if (
            isKept
            && limits.TryGetValue(key, out var limit)
            && Math.Clamp(value.Int, limit.Least, limit.Most) is var fit
            && fit != value.Int
        )
            return Json.Quoted(fit);
        if (isKept)
            return value;
        return value.IsNumber && Math.Abs(value.Double) < int.MaxValue
            ? Json.Quoted((long)value.Double)
            : throw new InvalidDataException($"\"{key}\" is {value}.");
    }

    /// <summary>Leaves out what does not exist or is there already.</summary>
    static void KeepKnown(Json profile, string list, string key, Func<int, bool> exists)
    {
        if (profile.Has(list))
            profile[list] = Json.Array(
                profile[list].Where(entry => exists(entry[key].Int)).DistinctBy(entry => entry[key].Int)
            );
    }
}

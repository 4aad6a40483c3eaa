/*
 * Loads the game's texts from two JSON files and answers look-ups by key or by position. Init
 * picks the language and then builds the sections, which are empty until it runs. Most look-up
 * methods build a key from an enum value or a number and pass it to one section; the section's
 * method that they choose decides the letter case and what a miss gives. Static callers reach the
 * loaded table through Instance.
 */
namespace Darodo.Career;

/// <summary>Every text that the player reads, in English and Russian. A text that is missing comes back as its key.</summary>
public sealed partial class Strings : BalanceTable<Strings>
{
    public const string LanguageKey = "language";
    public const string LocalFile = "vendralux_texts_local2.json";
    public const string CloudFile = "vendralux_texts_cloud2.json";
    /// <summary>
    /// The position is the difficulty number, so the order matters; getDifficultyName covers the
    /// numbers past the end.
    /// </summary>
    static readonly string[] DifficultyKeys = ["extreme", "hard", "medium"];
    static readonly string[] RarityKeys = ["copper", "silver", "gold", "amethyst", "ruby"];

    /// <summary>A <see cref="LanguageType"/>, and the place of its text in every entry.</summary>
    public int LanguageIndex { get; private set; }

    public TextSection Currencystore { get; private set; } = new();
    public TextSection Boosts { get; private set; } = new();
    public TextSection Carnames { get; private set; } = new();
    public TextSection Weaponnames { get; private set; } = new();
    public TextSection Carparts { get; private set; } = new();
    public TextSection Eventnames { get; private set; } = new();
    public TextSection Racenames { get; private set; } = new();
    public TextSection Racemodes { get; private set; } = new();
    public TextSection Materials { get; private set; } = new();
    public TextSection Materials_Info { get; private set; } = new();
    public TextSection Suffixes { get; private set; } = new();
    public TextSection Cutscenes { get; private set; } = new();
    public TextSection Storyline { get; private set; } = new();
    public TextSection StringTexts { get; private set; } = new();
    public TextSection Tutorial { get; private set; } = new();
    public TextSection Hints { get; private set; } = new();
    public TextSection Names { get; private set; } = new();
    public TextSection Controls { get; private set; } = new();

    public override void Init()
    {
        // Only a start with no stored language looks at the system's; from then on the stored
        // choice wins.
        if (!LocalSettings.Has(LanguageKey))
            LocalSettings.Set(
                LanguageKey,
                (int)(SystemLanguage.Code == "ru" ? LanguageType.Russian : LanguageType.English)
            );
        // Any stored value but Russian's counts as English, which keeps the index inside the two
        // texts of an entry.
        LanguageIndex = LocalSettings.Int(LanguageKey) == (int)LanguageType.Russian ? 1 : 0;

        var (local, cloud) = ReadFiles();
        // A section keeps the language that it was built with, so another language shows only
        // after Init has run again.
        TextSection ById(string name) => TextSection.ById(local[name], LanguageIndex);
        // These sections are read by number through At, so moving an entry in the file changes
        // which number it answers to.
        TextSection ByPosition(string name) => TextSection.ByPosition(local[name], LanguageIndex);

        // The one section that is taken from the cloud file.
        Currencystore = TextSection.ById(cloud["currencystore"], LanguageIndex);
        Boosts = ById("boosts");
        Carnames = ById("carnames");
        Weaponnames = ById("weaponnames");
        Carparts = ById("carparts");
        Eventnames = ByPosition("eventnames");
        Racenames = ByPosition("racenames");
        Racemodes = ById("racemodes");
        Materials = ById("materials");
        Materials_Info = ById("materials_info");
        Suffixes = ByPosition("suffixes");
        Cutscenes = ById("cutscenes");
        Storyline = ById("storyline");
        StringTexts = ById("strings");
        Tutorial = ById("tutorial");
        Hints = ById("hints");
        Names = ByPosition("names");
        Controls = ById("controls");
    }

    /// <summary>A general text in capitals.</summary>
    public string get_u(string key) => StringTexts.Upper(key);

    /// <summary>A general text as it was written.</summary>
    public string get_o(string key) => StringTexts.Text(key);

    public string GetControl(string key) => Controls.Text(key);

    /// <summary>
    /// An entry without text in this language gives a blank, and only an unknown key comes back
    /// itself. The key is not lowered here, so its case must match the file's id.
    /// </summary>
    public string GetTutorialString(string key) => Tutorial.FindOrBlank(key) ?? key;

    /// <summary>
    /// The key is lowered before the search, so the ids in the file must be in lower case to be
    /// found.
    /// </summary>
    public string GetCutsceneText(string key) => Cutscenes.FindOrBlank(key.ToLowerInvariant()) ?? key;

    public string GetStorylineText(string key) => Storyline.FindOrBlank(key.ToLowerInvariant()) ?? key;

    public string GetCurrencyPackTitle(string key) => Currencystore.Upper(key);

    public string get_materialname(string materialId) => Materials.Upper(materialId);

    /// <summary>
    /// On a miss the player sees the built key, with "_info" at its end.
    /// </summary>
    public string GetMaterialInfo(string materialId) => Materials_Info.Text(materialId + "_info");

    public string get_rank_title(int rank) => get_u($"_pvp_rank_{rank}");

    public string get_carname(CarIDs car, bool forDriver = false)
    {
        string name = Carnames.Upper(CarKey(car, forDriver ? "_name" : "_name1"));
        // CarKey turns the car into its normal model, so the name found lacks the pro mark and it
        // is added here.
        return EnumHandler.IsProCar(car) ? $"{name} {get_u("pro")}" : name;
    }

    public string get_cardesc(CarIDs car, bool forCar) =>
        Carnames.Text(CarKey(car, forCar ? "_desc1" : "_desc"));

    /// <summary>
    /// A weapon without a name part shares the entry "weapon_none_name".
    /// </summary>
    public string get_weaponname(WeaponType weapon) =>
        Weaponnames.Upper(
            EnumHandler.GetWeaponNamePartByID(weapon) is not "" and var part
                ? $"weapon_{part}_name"
                : "weapon_none_name"
        );

    public string get_weapondesc(WeaponType weapon) => get_weapon_detail(weapon, "_desc");

    public string get_weapon_detail(WeaponType weapon, string suffix) =>
        Weaponnames.Text(EnumHandler.Get_WeaponName_ByID(weapon) + suffix);

    public string get_boostname(BoosterType booster) =>
        Boosts.Upper(EnumHandler.Get_BoosterName_ByID(booster) + "_name");

    public string get_boostdesc(BoosterType booster) => Boosts.Text(EnumHandler.Get_BoosterName_ByID(booster));

    public string get_carpart_name(CarParts part) =>
        Carparts.Upper(EnumHandler.GetUpgradeNameByCarpart(part) + "_name");

    public string get_carpartdesc(CarParts part) =>
        Carparts.Text(EnumHandler.GetUpgradeNameByCarpart(part) + "_desc");

    public string get_modename(RaceType mode) => Racemodes.Upper(EnumHandler.GetModeIdByType(mode));

    public string get_modedescription(RaceType mode) => Racemodes.Text(EnumHandler.GetModeDescIdByType(mode));

    /// <summary>
    /// A position outside the section gives a blank, not a key as the look-ups by id do.
    /// </summary>
    public string get_eventname(int index) => Eventnames.At(index).ToUpperInvariant();

    public string get_racename(int index) => Racenames.At(index).ToUpperInvariant();

    public string GetName(int index) => Names.At(index);

    public int GetNamesCount() => Names.Count;

    /// <summary>The ordinal ending of a place from 0 to 9.</summary>
    public string get_suffix(int index) => Suffixes.At(index);

    /// <summary>
    /// Only the last digit counts: 23 takes the ending at position 3, and 40 the one at position 0.
    /// </summary>
    public string get_number_suffix(int number) => get_suffix(number % 10);

    /// <summary>
    /// 0 to 2 pick from the list; 3, any higher number and any negative one read as "easy".
    /// </summary>
    public string getDifficultyName(int difficulty) =>
        get_u(DifficultyKeys.ElementAtOrDefault(difficulty) ?? "easy");

    /// <summary>
    /// A rarity outside 0 to 4 reads as "copper", the same as 0.
    /// </summary>
    public string GetUpgradeRarityName(int rarity) => get_u(RarityKeys.ElementAtOrDefault(rarity) ?? "copper");

    /// <summary>Any hint but the given one, unless there is no other.</summary>
    public string GetRandomHint(string avoid = "")
    {
        // Hints are compared by their text, not their position, so every entry that repeats the
        // given hint is left out too.
        var others = Enumerable.Range(0, Hints.Count).Select(Hints.At).Where(hint => hint != avoid).ToList();
        return others.Count > 0 ? Rng.Pick(others) : avoid;
    }

    /// <summary>
    /// The result may hold capitals, since the Text and Upper calls that receive it lower the key
    /// themselves.
    /// </summary>
    static string CarKey(CarIDs car, string suffix)
    {
        // None and numbers that the enumeration does not define borrow the Necrolancer's texts, so
        // the later look-ups get a real model.
        var model =
            Enum.IsDefined(car) && car != CarIDs.None
                ? EnumHandler.GetNormalCarByCarID(car)
                : CarIDs.Necrolancer;
        return EnumHandler.Get_CarName_ByID(model) + suffix;
    }

    static (Json Local, Json Cloud) ReadFiles()
    {
        // Both start as absent, so Init can go on after a file error. The order of reading
        // matters: if the local file fails, the cloud file is not tried and both stay absent; if
        // only the cloud file fails, the local texts are kept. Errors that IsFileError does not
        // accept go on to the caller of Init.
        var local = Json.Absent;
        var cloud = Json.Absent;
        try
        {
            local = TableFile.Read(LocalFile);
            cloud = TableFile.Read(CloudFile);
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogError(
                $"Something went wrong with the loading of {ShippedToPersistentCopy.getPath()}/vendralux_texts.json"
            );
        }
        return (local, cloud);
    }
}

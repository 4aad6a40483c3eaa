/*
 * Keeps one NameTable per enumeration and wraps it in typed lookups. Going from text to value,
 * methods use FindIn where the name may be part of a longer id, and Match where the text is the
 * name itself; going back, NameOf gives the name and the method adds a prefix such as "car_" or
 * "upgrade_". Since FindIn searches within a text, the order of rows matters wherever one name
 * contains another. Car and weapon names come from CarRoster and WeaponRoster, so a new car or
 * weapon is named there. The last methods convert between related enumerations and between base
 * and Pro ids by arithmetic.
 */
namespace Darodo.Career;

/// <summary>Converts between the enumerations and the string ids of data files, profiles and texts.</summary>
public static partial class EnumHandler
{
    /// <summary>A Pro variant's id is its base car's plus this.</summary>
    public const int ProOffset = 16;

    /// <summary>Car ids run from 0 without a gap.</summary>
    public static readonly int CarCount = (int)Enum.GetValues<CarIDs>().Max() + 1;

    /// <summary>
    /// Shared by Get_WeaponName_ByID, which adds it, and WeaponOfItemName, which cuts it off, so
    /// the two stay each other's reverse.
    /// </summary>
    const string WeaponPrefix = "weapon_";

    // Every Pro name contains its base name, so the Pro names come first.
    static readonly NameTable<CarIDs> cars = new(
        CarIDs.None,
        [
            .. CarRoster.Bosses.Select(boss => (boss.Id + ProOffset, boss.Name + "_pro")),
            .. CarRoster
                .Bosses.Concat(CarRoster.Rows.Where(row => !row.HasPro))
                .Select(row => (row.Id, row.Name)),
        ]
    );

    /// <summary>
    /// Each type that InOrder yields needs a row in WeaponRoster: a missing one would be a null
    /// dereference here, and as this runs in a static initialiser, it would take down the whole
    /// class and not just the weapon lookups.
    /// </summary>
    static readonly NameTable<WeaponType> weapons = new(
        WeaponType.None,
        [
            .. WeaponRoster
                .InOrder(
                    WeaponType.Machinegun,
                    WeaponType.RocketLauncher,
                    WeaponType.Mortar,
                    WeaponType.Electrogun,
                    WeaponType.Plasmaball,
                    WeaponType.Mine,
                    WeaponType.Funnybombs
                )
                .Select(type => (type, WeaponRoster.Find(type)!.Name)),
        ]
    );

    static readonly NameTable<BoosterType> boosters = new(
        BoosterType.None,
        (BoosterType.Nitro, "nitro"),
        (BoosterType.Health, "health"),
        (BoosterType.Shield, "shield"),
        (BoosterType.Damage, "damage")
    );

    /// <summary>
    /// None is passed explicitly because it is the last member of CarParts; the enumeration's zero
    /// value is Nitro, a real part.
    /// </summary>
    static readonly NameTable<CarParts> carParts = new(
        CarParts.None,
        (CarParts.Speed, "speed"),
        (CarParts.Health, "health"),
        (CarParts.Shield, "shield"),
        (CarParts.Ram, "ram"),
        (CarParts.Nitro, "nitro")
    );

    // "unl_ocs" contains "unl_oc", so it comes first.
    static readonly NameTable<FeatureUnlock> features = new(
        FeatureUnlock.None,
        (FeatureUnlock.Customize, "unl_cus"),
        (FeatureUnlock.OnlineCupStore, "unl_ocs"),
        (FeatureUnlock.OnlineCup, "unl_oc"),
        (FeatureUnlock.OnlineSeries, "unl_os"),
        (FeatureUnlock.Revenge, "unl_rev"),
        (FeatureUnlock.AutoPilot, "unl_ap"),
        (FeatureUnlock.Crates, "unl_cra"),
        (FeatureUnlock.CratesRefresh, "unl_ref0"),
        (FeatureUnlock.OnlineCupStoreRefresh, "unl_ref1"),
        (FeatureUnlock.Boosters, "unl_bst")
    );

    static readonly NameTable<CustomizationAssetType> customizationAssets = new(
        CustomizationAssetType.None,
        (CustomizationAssetType.PaintMatte, "paint_matte"),
        (CustomizationAssetType.PaintGlossy, "paint_glossy"),
        (CustomizationAssetType.PaintChameleon, "paint_chameleon"),
        (CustomizationAssetType.PaintMetallic, "paint_metallic"),
        (CustomizationAssetType.PaintRims, "paint_rims"),
        (CustomizationAssetType.PaintWindows, "paint_windows"),
        (CustomizationAssetType.PartRims0, "part_rims0"),
        (CustomizationAssetType.PartRims1, "part_rims1")
    );

    /// <summary>
    /// OnlineEventStatus has no None, so Alive stands where other tables put it, and has a name of
    /// its own as well. The members from NetworkError on have no text id here.
    /// </summary>
    static readonly NameTable<OnlineEventStatus> onlineStatuses = new(
        OnlineEventStatus.Alive,
        (OnlineEventStatus.Alive, "st_alive"),
        (OnlineEventStatus.CollectRewards, "st_collect_rewards"),
        (OnlineEventStatus.Completed, "st_completed"),
        (OnlineEventStatus.Waiting, "st_waiting"),
        (OnlineEventStatus.Countdown, "st_countdown"),
        (OnlineEventStatus.Locked, "st_locked")
    );

    static readonly NameTable<OfferType> offers = new(OfferType.None, (OfferType.Iap, "iap"));

    /// <summary>
    /// The names are the member names themselves, so a new member gets its row without an edit
    /// here, and renaming a member changes the product id that is looked up.
    /// </summary>
    static readonly NameTable<IapPacks> packs = new(
        IapPacks.iap_prem_01,
        [.. Enum.GetValues<IapPacks>().Select(pack => (pack, pack.ToString()))]
    );

    static readonly NameTable<RaceEventType> eventTypes = new(
        RaceEventType.Seasons,
        (RaceEventType.Seasons, "et_seasons"),
        (RaceEventType.OnlineCup, "et_onlinecup"),
        (RaceEventType.OnlineSeries, "et_onlineseries"),
        (RaceEventType.Revenge, "et_revenge"),
        (RaceEventType.CashRace, "et_cashrace")
    );

    static readonly NameTable<OnlineCupPointsSource> pointsSources = new(
        OnlineCupPointsSource.None,
        (OnlineCupPointsSource.Place, "srcp"),
        (OnlineCupPointsSource.Kills, "srck"),
        (OnlineCupPointsSource.WinStreak, "srcw"),
        (OnlineCupPointsSource.ProBonus, "srcc")
    );

    /// <summary>
    /// The numbers are the values of City: R1 is 4 and SleepingBeauty is 7. The gap at 5 and 6 is
    /// GPRing and TerminalThor, which have no code. The value for no track is -1, outside the range
    /// of City.
    /// </summary>
    static readonly NameTable<int> tracks = new(
        -1,
        (1, "NS"),
        (2, "FS"),
        (3, "LE"),
        (4, "R1"),
        (7, "SB"),
        (8, "DS")
    );

    public static IEnumerable<string> TrackCodes => tracks.Names;

    public static CarIDs Get_CarID_ByNamePart(string name) => cars.FindIn(name);

    public static WeaponType Get_WeaponType_ByNamePart(string name) => weapons.FindIn(name);

    /// <summary>The reverse of <see cref="Get_WeaponName_ByID"/>.</summary>
    public static WeaponType WeaponOfItemName(string name) =>
        name.StartsWith(WeaponPrefix) ? weapons.Match(name[WeaponPrefix.Length..]) : WeaponType.None;

    public static BoosterType Get_BoosterType_ByNamePart(string name) => boosters.FindIn(name);

    public static CarParts Get_CarPart_ByNamePart(string name) => carParts.FindIn(name);

    public static FeatureUnlock Get_FeatureUnlock_ByNamePart(string name) => features.FindIn(name);

    public static CustomizationAssetType Get_CustomizationAssetType_ByNamePart(string name) =>
        customizationAssets.FindIn(name);

    public static OnlineEventStatus Get_OnlineEventStatus_ByNamePart(string name) =>
        onlineStatuses.FindIn(name);

    public static OfferType Get_OfferType_ByNamePart(string name) => offers.FindIn(name);

    public static IapPacks Get_IapType_ByNamePart(string name) => packs.FindIn(name);

    /// <summary>
    /// A null is rejected here, with this method's own parameter named in the exception, before the
    /// table is asked.
    /// </summary>
    public static RaceEventType GetRaceEventTypeByString(string sType) =>
        eventTypes.Match(sType ?? throw new ArgumentNullException(nameof(sType)));

    public static OnlineCupPointsSource GetOnlineCupPointsSourceGivenStringId(string strIn) =>
        pointsSources.Match(strIn ?? throw new ArgumentNullException(nameof(strIn)));

    /// <summary>
    /// Unlike the other lookups this one ignores case, so "ns" and "NS" both give track 1.
    /// </summary>
    public static int GetTrackIDByName(string? trackName) =>
        tracks.Match(trackName, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Two characters are cut from each end before the search, so "c_rusty_pro_1" is searched as
    /// "rusty_pro" and gives the Pro car, whose row stands before plain "rusty". A piece shorter
    /// than five characters is searched as an empty text.
    /// </summary>
    public static CarIDs GetCarIdGivenCollectionPart(string collectionPart) =>
        cars.FindIn(CollectionName(collectionPart));

    public static WeaponType GetWeaponIdGivenCollectionPart(string collectionPart) =>
        weapons.FindIn(CollectionName(collectionPart));

    // "c_rusty_pro_1" gives "rusty_pro".
    static string CollectionName(string piece) => piece.Length < 5 ? "" : piece[2..^2];

    public static string GetCarNamePartByID(CarIDs car) => cars.NameOf(car);

    public static string Get_CarName_ByID(CarIDs car) => "car_" + cars.NameOf(car);

    public static string Get_CarCollectable_ByID(CarIDs car) => "c_" + cars.NameOf(car);

    public static string GetWeaponNamePartByID(WeaponType weapon) => weapons.NameOf(weapon);

    public static string Get_WeaponName_ByID(WeaponType weapon) => WeaponPrefix + weapons.NameOf(weapon);

    public static string Get_WeaponUpgrade_ByID(WeaponType weapon) => "upgrade_" + weapons.NameOf(weapon);

    public static string Get_WeaponCollectable_ByID(WeaponType weapon) => "c_" + weapons.NameOf(weapon);

    public static string Get_BoosterName_ByID(BoosterType booster) => "booster_" + boosters.NameOf(booster);

    public static string GetPartNameByCarPart(CarParts part) => carParts.NameOf(part);

    public static string Get_CarUpgradeName_ByID(CarParts part) => "upgrade_" + carParts.NameOf(part);

    /// <summary>
    /// Goes through UpgradeType, where Get_CarUpgradeName_ByID reads the name table. Both give the
    /// same id for the five real parts, such as "upgrade_ram" for Ram; here None ends in the
    /// default branch and gives "upgrade_nitro".
    /// </summary>
    public static string GetUpgradeNameByCarpart(CarParts part) =>
        GetUpgradeNameByType(CarPartTypeToUpgradeType(part));

    public static string GetUpgradeNameByType(UpgradeType type) =>
        type switch
        {
            UpgradeType.Speed => "upgrade_speed",
            UpgradeType.Health => "upgrade_health",
            UpgradeType.Ram => "upgrade_ram",
            UpgradeType.Shield => "upgrade_shield",
            _ => "upgrade_nitro",
        };

    public static string GetFeatureUnlockTypeNameById(FeatureUnlock feature) => features.NameOf(feature);

    public static string GetCustomizationAssetTypeNameById(CustomizationAssetType type) =>
        customizationAssets.NameOf(type);

    public static string GetTrackNameByID(int trackId) => tracks.NameOf(trackId);

    /// <summary>
    /// Takes the letter and the plus separately, not the 0 to 7 of CarRow.Grade. A+ is 5 there, but
    /// grade 2 with subGrade 1 here. Only a subGrade of exactly 1 adds the plus, and a grade
    /// outside 0 to 3 has no letter.
    /// </summary>
    public static string GetCarGradeName(int grade, int subGrade)
    {
        string label = grade switch
        {
            0 => "C",
            1 => "B",
            2 => "A",
            3 => "S",
            _ => "",
        };
        return subGrade == 1 ? label + "+" : label;
    }

    public static string GetPrincipalEffectNameGiveCarPartType(CarParts part) =>
        part switch
        {
            CarParts.Nitro => "e_nitro",
            CarParts.Speed => "e_speed",
            CarParts.Ram => "e_ram_dmg",
            CarParts.Health => "e_health",
            CarParts.Shield => "e_shield",
            _ => "e_none",
        };

    /// <summary>
    /// The pattern fails on a null name as well as on an empty one, so a weapon without a name
    /// gives "e_none" and not a bare "e_dmg_".
    /// </summary>
    public static string GetPrincipalEffectNameGiveWeaponType(WeaponType weapon) =>
        weapons.NameOf(weapon) is { Length: > 0 } name ? "e_dmg_" + name : "e_none";

    /// <summary>
    /// The members have to be mapped one by one, since the two enumerations are ordered
    /// differently: a cast would turn CarParts.Nitro, which is 0, into UpgradeType.Speed.
    /// </summary>
    public static UpgradeType CarPartTypeToUpgradeType(CarParts part) =>
        part switch
        {
            CarParts.Nitro => UpgradeType.Nitro,
            CarParts.Speed => UpgradeType.Speed,
            CarParts.Ram => UpgradeType.Ram,
            CarParts.Health => UpgradeType.Health,
            CarParts.Shield => UpgradeType.Shield,
            _ => UpgradeType.None,
        };

    /// <summary>
    /// None has no paint kind of its own and falls to PaintRims with any other unlisted value.
    /// </summary>
    public static CustomizationAssetType ColorPresetToCustomizationAsset(ColorPreset preset) =>
        preset switch
        {
            ColorPreset.Matte => CustomizationAssetType.PaintMatte,
            ColorPreset.Chameleon => CustomizationAssetType.PaintChameleon,
            ColorPreset.Glossy => CustomizationAssetType.PaintGlossy,
            ColorPreset.Metallic => CustomizationAssetType.PaintMetallic,
            _ => CustomizationAssetType.PaintRims,
        };

    /// <summary>
    /// The id is an index into Bosses. One outside the array, such as -1 or 16 with the present
    /// sixteen bosses, gives the first boss, Necrolancer.
    /// </summary>
    public static CarIDs BossIdToCar(int bossId) =>
        CarRoster.Bosses[bossId >= 0 && bossId < CarRoster.Bosses.Length ? bossId : 0].Id;

    /// <summary>
    /// This is a test of a numeric range, so the Pro ids have to stay together between these two
    /// members. GetNormalCarByCarID and CarRoster.Find rely on it to recognise a Pro car.
    /// </summary>
    public static bool IsProCar(CarIDs car) => car is >= CarIDs.NecrolancerPro and <= CarIDs.PhantomPro;

    /// <summary>
    /// Can be applied twice without harm: a base car moves up by 16, a Pro car comes back as it is,
    /// and an id in neither range gives None.
    /// </summary>
    public static CarIDs GetProCarByCarID(CarIDs car) =>
        car switch
        {
            >= CarIDs.Necrolancer and <= CarIDs.Phantom => car + ProOffset,
            _ => IsProCar(car) ? car : CarIDs.None,
        };

    /// <summary>
    /// Ids that are not Pro, None included, come back unchanged, so callers need not test first.
    /// </summary>
    public static CarIDs GetNormalCarByCarID(CarIDs car) => IsProCar(car) ? car - ProOffset : car;

    public static bool WeaponIsFront(WeaponType weapon) => WeaponRoster.Find(weapon) is { IsFront: true };

    public static bool IsMultiplayer(RaceEventType type) =>
        type is RaceEventType.OnlineCup or RaceEventType.OnlineSeries;
}

namespace Darodo.Career;

/// <summary>
/// The keys of the settings that go with a career, so that the next one begins without them. All others are the
/// installation's, as are those that say which hints were read.
/// </summary>
public static class CareerSettings
{
    public const string ChapterIntroSeen = "shownIntroOutro";

    /// <summary>These two are 1 once a part was upgraded, which the tutorial then need not teach.</summary>
    public const string CarUpgraded = "car_upg_installed";
    public const string WeaponUpgraded = "wpn_upg_installed";

    /// <summary>The place in the last race, counted from 0.</summary>
    public const string LastPlace = "last_place";

    /// <summary>How many races were done when the Pro car was last suggested, and how often it was.</summary>
    public const string RacesAtProCar = "car_popup_races_comp_when_shown";
    public const string ProCarShows = "car_popup_shows";

    static readonly string[] all =
    [
        "weapons",
        "frontWeapon",
        "backWeapon",
        UserSettings.PendingOutroKey,
        Cutscenes.FramesSeenKey,
        Cutscenes.PopUpsDueKey,
        Cutscenes.ResultsKey,
        ChapterIntroSeen,
        CarUpgraded,
        WeaponUpgraded,
        LastPlace,
        RacesAtProCar,
        ProCarShows,
    ];

    internal static void Clear() => Array.ForEach(all, LocalSettings.Remove);
}

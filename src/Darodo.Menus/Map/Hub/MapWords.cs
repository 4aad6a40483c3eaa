/*
 * Builds texts and sprite names for the map pages and opens the curator and locked area panels
 * with them. Texts are looked up at each call, so a change of language shows at the next one.
 */
namespace Darodo.Menus;

/// <summary>The captions, sprite names and messages that the pages of the races map share.</summary>
public static class MapWords
{
    static Strings Texts => Strings.Instance;

    /// <summary>
    /// Chapters count from zero inside, so index 0 reads as 1.
    /// </summary>
    public static string Chapter(int index) => $"{Texts.get_u("CHAPTER")} {index + 1}";

    /// <summary>
    /// A car numbered 7 gives "a7".
    /// </summary>
    public static string DriverSprite(CarIDs car) => $"a{(int)car}";

    public static string BossSprite(int boss) => DriverSprite(EnumHandler.BossIdToCar(boss));

    public static string BossName(int boss) =>
        Texts.get_carname(EnumHandler.BossIdToCar(boss), forDriver: true);

    public static void CuratorSays(
        string key,
        Action? then = null,
        string captionKey = "close",
        float delay = 0
    ) =>
        HologramPanel.Instance!.ShowPanel(
            Texts.get_o(key),
            HologramPanel.CuratorSprite,
            Texts.get_u("curator"),
            null,
            then,
            delay,
            captionKey,
            -1
        );

    public static bool IsLocked(FeatureUnlock feature) =>
        PlayerLevel.Level < Economy.Instance.GetFeatureUnlockLevel(feature);

    /// <summary>
    /// Levels also count from zero: a feature that needs level 4 is announced as level 5, and
    /// IsLocked lets it through from level 4 on.
    /// </summary>
    public static void TellUnlockLevel(FeatureUnlock feature) =>
        AreaLockedPanel.Instance!.Show(
            string.Format(Texts.get_o("_info_area_locked"), Economy.Instance.GetFeatureUnlockLevel(feature) + 1)
        );

    /// <summary>Whether the flag was still unset; it is set afterwards.</summary>
    public static bool FirstTime(string settingsKey)
    {
        if (LocalSettings.Int(settingsKey) != 0)
            return false;
        LocalSettings.Set(settingsKey, 1);
        return true;
    }
}

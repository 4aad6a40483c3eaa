/*
 * Offers a download for each balance table, singly or all at once. Each method passes the name of
 * a GlobalParam member to DownloadSheet, which fetches the table, checks it and stores it.
 */
using static Darodo.Career.BalanceVersion;

namespace Darodo.Career;

public sealed partial class CloudReadDataTools
{
    /// <summary>
    /// Only starts the downloads and returns before any has arrived. They are independent: one that
    /// fails is logged and the others go on. Seasons and items come in two halves, and each half is
    /// checked together with the shipped copy of the other.
    /// </summary>
    public void DownloadAll()
    {
        DownloadSeasons12();
        DownloadSeasons22();
        DownloadWeapons2();
        DownloadPvp2();
        DownloadExperience2();
        DownloadPhysics2();
        DownloadAI2();
        DownloadGlobals2();
        DownloadEconomy2();
        DownloadItems12();
        DownloadItems22();
        DownloadDifficulty2();
        DownloadBoosters2();
        DownloadTexts2();
    }

    /// <summary>
    /// The member's name is also the address and file name: ai2 is fetched and stored as ai2.json,
    /// then parsed back to find its owner. Renaming a member changes all of these.
    /// </summary>
    public void DownloadAI2() => DownloadSheet(nameof(GlobalParam.ai2));

    public void DownloadBoosters2() => DownloadSheet(nameof(GlobalParam.boosters2));

    public void DownloadDifficulty2() => DownloadSheet(nameof(GlobalParam.difficulty2));

    public void DownloadEconomy2() => DownloadSheet(nameof(GlobalParam.economy2));

    public void DownloadExperience2() => DownloadSheet(nameof(GlobalParam.experience2));

    public void DownloadGlobals2() => DownloadSheet(nameof(GlobalParam.globals2));

    public void DownloadItems12() => DownloadSheet(nameof(GlobalParam.items12));

    public void DownloadItems22() => DownloadSheet(nameof(GlobalParam.items22));

    public void DownloadPhysics2() => DownloadSheet(nameof(GlobalParam.physics2));

    public void DownloadPvp2() => DownloadSheet(nameof(GlobalParam.pvp2));

    public void DownloadSeasons12() => DownloadSheet(nameof(GlobalParam.seasons12));

    public void DownloadSeasons22() => DownloadSheet(nameof(GlobalParam.seasons22));

    public void DownloadWeapons2() => DownloadSheet(nameof(GlobalParam.weapons2));

    public void DownloadTexts2() => DownloadSheet(nameof(GlobalParam.vendralux_texts_cloud2));
}

/*
 * Requests the fourteen balance tables one after another; each result goes to a callback, so
 * DownloadAll itself reports neither success nor failure.
 */
namespace Darodo.Game;

public sealed partial class CloudReadDataTools
{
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
}

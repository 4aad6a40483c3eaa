namespace Darodo.Career;

/// <summary>
/// Races and play days before interstitials begin: "Min" for a player who has asked for a video, "Max" for others.
/// </summary>
public static class AdTimings
{
    public static int sessionsMin = 3;
    public static int sessionsMax = 5;
    public static int daysMin;
    public static int daysMax;

    public static void SetTimings(int adsDaysMin, int adsDaysMax, int adsSessionsMin, int adsSessionsMax)
    {
        daysMin = adsDaysMin;
        daysMax = adsDaysMax;
        sessionsMin = adsSessionsMin;
        sessionsMax = adsSessionsMax;
    }
}

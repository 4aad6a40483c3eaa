namespace Darodo.Game;

/// <summary>Decides when ads are shown, and pays for the rewarded ones.</summary>
public sealed class AdsLogic : Component
{
    public static void SetTimings(int adsDaysMin, int adsDaysMax, int adsSessionsMin, int adsSessionsMax)
    {
        // TODO(services)
    }
}

namespace Darodo.Game;

/// <summary>Decides when ads are shown, and pays for the rewarded ones.</summary>
public sealed class AdsLogic : Component
{
    public static event Action? adsStarted;
    public static event Action? adsClosed;
    public static event Action? giveBoosterForVideo;

    public static bool IsPayer => false; // TODO(services): the player type is Payer

    // TODO(services): raise these round a video.
    internal static void Announce() => (adsStarted + adsClosed + giveBoosterForVideo)?.Invoke();

    public static void SetTimings(int adsDaysMin, int adsDaysMax, int adsSessionsMin, int adsSessionsMax)
    {
        // TODO(services)
    }
}

namespace Darodo.Menus;

// The dialogue with the ad service: keeps one video of each placement loaded.
public sealed partial class AdsLogic : IAdListener
{
    const bool testMode = false;
    const float initRetryDelay = 30; // seconds
    const float loadRetryDelay = 15;
    const float loadStuckTimeout = 60;

    /// <summary>Our account with the ad service.</summary>
    public string gameId = "";

    readonly Placement interstitial = new(IAdService.interstitialPlacement);
    readonly Placement rewarded = new(IAdService.rewardedPlacement);

    public static string adProvider => Service.Provider;

    static IAdService Service => PlatformServices.Ads;

    void IAdListener.Connected()
    {
        TqDebug.Log($"{adProvider} is initialised.");
        LoadPlacement(IAdService.interstitialPlacement);
        LoadPlacement(IAdService.rewardedPlacement);
    }

    void IAdListener.ConnectFailed(string error, string message)
    {
        TqDebug.Log($"{adProvider} failed to initialise: {error} {message}");
        CallAfter(initRetryDelay, Connect);
    }

    void IAdListener.Loaded(string placement)
    {
        TqDebug.Log($"{adProvider} loaded: {placement}");
        if (PlacementOf(placement) is { } known)
        {
            known.IsLoaded = true;
            known.IsPending = false;
        }
    }

    void IAdListener.LoadFailed(string placement, string error, string message)
    {
        TqDebug.Log($"{adProvider} failed to load {placement}: {error} {message}");
        if (placement == IAdService.interstitialPlacement)
            SendAdsError(AnalyticsName(VideoAdsSource.Interstitials), adProvider);
        CallAfter(loadRetryDelay, () => LoadPlacement(placement));
    }

    void IAdListener.ShowFailed(string placement, string error, string message)
    {
        TqDebug.Log($"{adProvider} failed to show {placement}: {error} {message}");
        VideoOnBannerClose(isFinised: false);
        LoadPlacement(placement);
    }

    void IAdListener.ShowBegan(string placement) { }

    void IAdListener.Clicked(string placement) => TapOnInterstitial();

    void IAdListener.ShowEnded(string placement, AdEnding ending)
    {
        TqDebug.Log($"The video of {placement} ended: {ending}");
        VideoOnBannerClose(ending == AdEnding.Watched);
        LoadPlacement(placement);
    }

    static void TapOnInterstitial()
    {
        TqDebug.Log("Clicked on full screen banner");
        Report("tap", AnalyticsName(VideoAdsSource.Interstitials));
    }

    static void SetTransportTrait()
    {
        try
        {
            Service.SetMetadata("mediation", "traits", new Json { ["useHttpClient"] = "OKHTTP3" }.ToString());
        }
        catch (Exception error)
        {
            TqDebug.Log($"{adProvider} useHttpClient trait failed: {error.Message}");
        }
    }

    void Connect() => Service.Connect(gameId, testMode, this);

    Placement? PlacementOf(string id) =>
        id switch
        {
            IAdService.interstitialPlacement => interstitial,
            IAdService.rewardedPlacement => rewarded,
            _ => null,
        };

    void LoadPlacement(string placementId)
    {
        if (PlacementOf(placementId) is { } known)
        {
            known.IsLoaded = false;
            known.IsPending = true;
            known.RequestedAt = Clock.RealNow;
        }
        Service.Load(placementId, this);
    }

    void EnsureLoadInFlight(Placement placement)
    {
        if (placement.IsPending && Clock.RealNow - placement.RequestedAt <= loadStuckTimeout)
            return;
        TqDebug.Log($"{adProvider}: no live load for {placement.Id}, kicking a fresh one.");
        LoadPlacement(placement.Id);
    }

    sealed class Placement(string id)
    {
        public string Id => id;
        public bool IsLoaded { get; set; }
        public bool IsPending { get; set; }
        public float RequestedAt { get; set; } // real seconds
    }
}

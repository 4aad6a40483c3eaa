/*
 * Takes requests for video ads from the screens, shows the videos and pays out. A request reaches
 * TryShow, which notes its source in videoAdsSource and passes the placement to Service;
 * VideoOnBannerClose picks that source up again when the video closes. VideoCompleted then raises
 * an event for fuel, tickets or a booster, while currency first goes through a cloud request that
 * ends in ConsumeAdSuccess or ConsumeAdException. Interstitials take the same path without a
 * reward, and only while showFullAds is set.
 */
namespace Darodo.Game;

/// <summary>Shows the videos that the player asks for, and turns a finished one into its reward.</summary>
public sealed partial class AdsLogic : Listener
{
    public enum VideoAdsSource
    {
        None,
        Fuel,
        CreditsMenu,
        CreditsStore,
        CashStore,
        Booster,
        Interstitials,
        Tickets,
    }

    const string RewardSource = "faucet_ad_reward";
    /// <summary>
    /// The slot goes out with the cloud request and comes back as adIndex, where it decides the
    /// currency and which button is refreshed.
    /// </summary>
    const int MenuCreditsSlot = 0;
    const int StoreCreditsSlot = 1;
    const int StoreCashSlot = 2;

    /// <summary>A race has ended since the last interstitial.</summary>
    public static bool showFullAds;

    /// <summary>
    /// Set just before a video is shown and back to None once it closes; it has room for one video
    /// at a time.
    /// </summary>
    VideoAdsSource videoAdsSource;

    public static event Action? adsNotAvailable;
    public static event Action? giveFuelForVideo;
    public static event Action? giveTicketsForVideo;
    public static event Action? giveBoosterForVideo;

    /// <summary>Whether to show the dialog, and its message.</summary>
    public static event Action<bool, string>? showConnecting;
    public static event Action? videoAddButtonRefresh;
    public static event Action? videoStoreItemRefresh;
    public static event Action? showConnectingProblem;

    /// <summary>Whether the reward is in credits, and its amount.</summary>
    public static event Action<bool, int>? thxForWatching;

    /// <summary>The action and the label of an analytics event.</summary>
    public static event Action<string, string>? adsAction;
    public static event Action? adsStarted;
    public static event Action? adsClosed;

    public static AdsLogic? Instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>
    /// Separates a missing ad from a missing connection: the action is "error" when online and
    /// "error_client" when not. The label joins both arguments with an underscore.
    /// </summary>
    public static void SendAdsError(string analyticsStringIn, string adProviderIn)
    {
        bool online = ReachabilityChecker.Current.IsVerified;
        TqDebug.Log(online ? "We have internet!!!" : "We have no internet!");
        adsAction?.Invoke(online ? "error" : "error_client", $"{analyticsStringIn}_{adProviderIn}");
    }

    public void CanShowAds() => showFullAds = true;

    public void ShowFullScrAdGarage()
    {
        if (showFullAds && GetPlayerType() == PlayerType.FreeLoader)
            ShowVideoAddInterstitials();
    }

    public void ShowVideoAdForFuel() => ShowVideoAd(VideoAdsSource.Fuel, FuelAskedKey);

    public void ShowVideoAdForTickets() => ShowVideoAd(VideoAdsSource.Tickets, TicketsAskedKey);

    public void ShowVideoAdForBooster() => ShowVideoAd(VideoAdsSource.Booster, BoosterAskedKey);

    public void ShowVideoAdForMenuCredits() => StartRoutine(ShowVideoAdForMenuCreditsDelayed());

    public void ShowVideoAdForStore(bool isPremium)
    {
        TqDebug.Log("Show video from store ShowVideoAdForStore");
        ShowCurrencyVideo(isPremium ? VideoAdsSource.CreditsStore : VideoAdsSource.CashStore);
    }

    protected override void OnCreated()
    {
        // The first instance outlives scene changes, so a scene that brings its own copy ends up
        // here. The copy must leave before Connect.
        if (Instance != null)
        {
            Enabled = false; // it lives until the frame ends, and must not answer a request twice
            Node.Destroy();
            return;
        }
        Instance = this;
        Node.SurvivesSceneChange = true;
        SetTransportTrait();
        Connect();
    }

    protected override void OnStart() => CountSession();

    protected override void Subscribe()
    {
        // Both screens lead to the same check; the first one to show a video uses up showFullAds
        // for the other.
        On<GarageScreen>(nameof(GarageScreen.screenActivated), ShowFullScrAdGarage);
        On<RacesMap>(nameof(RacesMap.screenActivated), ShowFullScrAdGarage);
        On<BonusPanel>(nameof(BonusPanel.canShowAds), CanShowAds);
        On<WatchVideoForFuel>(nameof(WatchVideoForFuel.videoForFuel), ShowVideoAdForFuel);
        On<WatchVideoForTicket>(nameof(WatchVideoForTicket.videoForTicket), ShowVideoAdForTickets);
        On<WatchVideoForBooster>(nameof(WatchVideoForBooster.videoForBooster), ShowVideoAdForBooster);
        On<AdsOfferWindow>(nameof(AdsOfferWindow.videoForCredits), ShowVideoAdForMenuCredits);
        On<StoreAdItem>(nameof(StoreAdItem.videoForCurrency), ShowVideoAdForStore);
        On<CloudCustomRequests>(nameof(CloudCustomRequests.consumeAdSuccess), ConsumeAdSuccess);
        On<CloudCustomRequests>(nameof(CloudCustomRequests.consumeAddException), ConsumeAdException);
    }

    /// <summary>
    /// These numbers are independent of the enum's: Fuel is 1 there but "ad_4" here. Reordering the
    /// enum therefore leaves the analytics names alone.
    /// </summary>
    static string AnalyticsName(VideoAdsSource source) =>
        source switch
        {
            VideoAdsSource.CreditsMenu => "ad_0",
            VideoAdsSource.CreditsStore => "ad_1",
            VideoAdsSource.CashStore => "ad_2",
            VideoAdsSource.Interstitials => "ad_3",
            VideoAdsSource.Fuel => "ad_4",
            VideoAdsSource.Booster => "ad_6",
            VideoAdsSource.Tickets => "ad_7",
            _ => "ad_unknown",
        };

    static void Report(string action, string name) => adsAction?.Invoke(action, $"{name}_{adProvider}");

    static void SetConnecting(bool show) =>
        showConnecting?.Invoke(show, Strings.Instance.get_o("_connecting_ad"));

    /// <summary>
    /// The connecting dialog opened here stays up until EndConsuming, which both the success and
    /// the failure handler call.
    /// </summary>
    static void Consume(int slot)
    {
        SetConnecting(true);
        CloudCustomRequests.CloudRequestConsumeAd(slot);
    }

    static void ConsumeAdSuccess(int prem, int reward, int adIndex)
    {
        if (adIndex is MenuCreditsSlot or StoreCreditsSlot or StoreCashSlot)
        {
            // Both credit slots count as premium. Credits are passed to SetCurrency as prem, cash
            // to GiveCurrency as reward, and the thanks show reward in either case.
            bool isPremium = adIndex != StoreCashSlot;
            if (isPremium)
                UserSettings.Instance.SetCurrency(prem, UserSettings.CreditsCode, RewardSource);
            else
                UserSettings.Instance.GiveCurrency(reward, UserSettings.CashCode, RewardSource);
            thxForWatching?.Invoke(isPremium, reward);
        }
        // Runs for an unknown slot too, or the connecting dialog would stay open.
        EndConsuming(adIndex);
    }

    static void ConsumeAdException(Exception e, int adIndex)
    {
        // Closes the connecting dialog before the problem is announced.
        EndConsuming(adIndex);
        showConnectingProblem?.Invoke();
    }

    static void EndConsuming(int slot)
    {
        if (slot == MenuCreditsSlot)
            videoAddButtonRefresh?.Invoke();
        else if (slot is StoreCreditsSlot or StoreCashSlot)
            videoStoreItemRefresh?.Invoke();
        SetConnecting(false);
    }

    static void VideoCompleted(VideoAdsSource source)
    {
        TqDebug.Log("Video completed.");
        // None means that no video was on record: nothing is reported, and the switch below has no
        // case for it. Interstitials are reported but have no case either, so they earn nothing.
        if (source != VideoAdsSource.None)
            Report(
                "tap",
                source is VideoAdsSource.Booster or VideoAdsSource.Tickets ? "N/A" : AnalyticsName(source)
            );
        switch (source)
        {
            case VideoAdsSource.Fuel:
                giveFuelForVideo?.Invoke();
                break;
            case VideoAdsSource.Tickets:
                giveTicketsForVideo?.Invoke();
                break;
            case VideoAdsSource.Booster:
                giveBoosterForVideo?.Invoke();
                break;
            case VideoAdsSource.CreditsMenu:
                Consume(MenuCreditsSlot);
                break;
            case VideoAdsSource.CreditsStore:
                Consume(StoreCreditsSlot);
                break;
            case VideoAdsSource.CashStore:
                Consume(StoreCashSlot);
                break;
        }
    }

    /// <summary>
    /// Shows the dialog for two seconds before asking for the video, then closes it three frames
    /// later, whether or not a video came up.
    /// </summary>
    IEnumerable<Wait> ShowVideoAdForMenuCreditsDelayed()
    {
        SetConnecting(true);
        yield return Wait.Seconds(2);
        ShowCurrencyVideo(VideoAdsSource.CreditsMenu);
        for (int i = 0; i < 3; i++)
            yield return Wait.EndOfFrame;
        TqDebug.Log("Connecting should stop here.");
        SetConnecting(false);
    }

    void ShowCurrencyVideo(VideoAdsSource source)
    {
        // Paying players are turned away silently, without adsNotAvailable and without the request
        // being recorded.
        if (GetPlayerType() != PlayerType.Payer)
            ShowVideoAd(source, StoreAskedKey);
    }

    void ShowVideoAd(VideoAdsSource videoAdCaller, string askedKey)
    {
        // Recorded before the attempt, so a request counts even when no video is ready.
        SignedSettings.Set(askedKey, 1);
        if (!TryShow(rewarded, videoAdCaller))
            adsNotAvailable?.Invoke();
    }

    /// <summary>
    /// A failed attempt leaves showFullAds true and the next screen tries again; a shown video
    /// clears it until CanShowAds.
    /// </summary>
    void ShowVideoAddInterstitials() => showFullAds = !TryShow(interstitial, VideoAdsSource.Interstitials);

    /// <summary>
    /// Returns true once a video has been handed to Service, not when it has been watched. Without
    /// a loaded one it reports the error, sees that a load is under way and returns false, so a
    /// later request may succeed.
    /// </summary>
    bool TryShow(Placement placement, VideoAdsSource source)
    {
        if (!placement.IsLoaded)
        {
            TqDebug.Log("No full video ad");
            SendAdsError(AnalyticsName(source), adProvider);
            EnsureLoadInFlight(placement);
            return false;
        }
        TqDebug.Log("Showing video ads!");
        Report("show", AnalyticsName(source));
        // Must be set before Service.Show, since the close handler learns only from this field
        // what the video was for.
        videoAdsSource = source;
        TqDebug.Log("Show video ad");
        // The loaded video is spent by this showing, so the placement has to load again before its
        // next one.
        placement.IsLoaded = false;
        TqDebug.Log("Video opened");
        adsStarted?.Invoke();
        Service.Show(placement.Id, this);
        return true;
    }

    void VideoOnBannerClose(bool isFinised)
    {
        // The source is taken and cleared before adsClosed is raised. A listener may thus start
        // another video without its source being wiped, and a repeated close finds None and pays
        // nothing.
        TqDebug.Log("VideoOnBannerClose");
        (var source, videoAdsSource) = (videoAdsSource, VideoAdsSource.None);
        adsClosed?.Invoke();
        // An interstitial counts as completed even if skipped, as there is no reward to withhold.
        // Any other video cut short ends in the problem message.
        if (isFinised || source == VideoAdsSource.Interstitials)
        {
            VideoCompleted(source);
            return;
        }
        TqDebug.Log("Video ad skipped or failed before completion");
        showConnectingProblem?.Invoke();
    }
}

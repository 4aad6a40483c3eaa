namespace Darodo.Menus;

/// <summary>Shows the videos that the player asks for, and turns a finished one into its reward.</summary>
public sealed partial class AdsLogic : Component
{
    public delegate void AdsDelegate();
    public delegate void AdsDelegateBI(bool isPremium, int amount);
    public delegate void AdsDelegateBS(bool show, string message);
    public delegate void AdsDelegateSS(string action, string label);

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
    const int MenuCreditsSlot = 0;
    const int StoreCreditsSlot = 1;
    const int StoreCashSlot = 2;

    /// <summary>A race has ended since the last interstitial.</summary>
    public static bool showFullAds;

    VideoAdsSource videoAdsSource;

    public static event AdsDelegate? adsNotAvailable;
    public static event AdsDelegate? giveFuelForVideo;
    public static event AdsDelegate? giveTicketsForVideo;
    public static event AdsDelegate? giveBoosterForVideo;

    public static event AdsDelegateBS? showConnecting;
    public static event AdsDelegate? videoAddButtonRefresh;
    public static event AdsDelegate? videoStoreItemRefresh;
    public static event AdsDelegate? showConnectingProblem;

    public static event AdsDelegateBI? thxForWatching;

    public static event AdsDelegateSS? adsAction;
    public static event AdsDelegate? adsStarted;
    public static event AdsDelegate? adsClosed;

    public static AdsLogic? Instance
    {
        get => field.IfAlive();
        private set;
    }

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

    protected override void OnEnabled()
    {
        GarageScreen.screenActivated += ShowFullScrAdGarage;
        RacesMap.screenActivated += ShowFullScrAdGarage;
        BonusPanel.canShowAds += CanShowAds;
        WatchVideoForFuel.videoForFuel += ShowVideoAdForFuel;
        WatchVideoForTicket.videoForTicket += ShowVideoAdForTickets;
        WatchVideoForBooster.videoForBooster += ShowVideoAdForBooster;
        AdsOfferWindow.videoForCredits += ShowVideoAdForMenuCredits;
        StoreAdItem.videoForCurrency += ShowVideoAdForStore;
        CloudCustomRequests.consumeAdSuccess += ConsumeAdSuccess;
        CloudCustomRequests.consumeAddException += ConsumeAdException;
    }

    protected override void OnDisabled()
    {
        GarageScreen.screenActivated -= ShowFullScrAdGarage;
        RacesMap.screenActivated -= ShowFullScrAdGarage;
        BonusPanel.canShowAds -= CanShowAds;
        WatchVideoForFuel.videoForFuel -= ShowVideoAdForFuel;
        WatchVideoForTicket.videoForTicket -= ShowVideoAdForTickets;
        WatchVideoForBooster.videoForBooster -= ShowVideoAdForBooster;
        AdsOfferWindow.videoForCredits -= ShowVideoAdForMenuCredits;
        StoreAdItem.videoForCurrency -= ShowVideoAdForStore;
        CloudCustomRequests.consumeAdSuccess -= ConsumeAdSuccess;
        CloudCustomRequests.consumeAddException -= ConsumeAdException;
    }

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

    static void Consume(int slot)
    {
        SetConnecting(true);
        CloudCustomRequests.InTurn(() => CloudCustomRequests.CloudRequestConsumeAd(slot));
    }

    static void ConsumeAdSuccess(int prem, int reward, int adIndex)
    {
        if (adIndex is MenuCreditsSlot or StoreCreditsSlot or StoreCashSlot)
        {
            bool isPremium = adIndex != StoreCashSlot;
            if (isPremium)
                UserSettings.Instance.SetCurrency(prem, UserSettings.CreditsCode, RewardSource);
            else
                UserSettings.Instance.GiveCurrency(reward, UserSettings.CashCode, RewardSource);
            thxForWatching?.Invoke(isPremium, reward);
        }
        EndConsuming(adIndex);
    }

    static void ConsumeAdException(Exception e, int adIndex)
    {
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
        if (GetPlayerType() != PlayerType.Payer)
            ShowVideoAd(source, StoreAskedKey);
    }

    void ShowVideoAd(VideoAdsSource videoAdCaller, string askedKey)
    {
        SignedSettings.Set(askedKey, 1);
        if (!TryShow(rewarded, videoAdCaller))
            adsNotAvailable?.Invoke();
    }

    void ShowVideoAddInterstitials() => showFullAds = !TryShow(interstitial, VideoAdsSource.Interstitials);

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
        videoAdsSource = source;
        TqDebug.Log("Show video ad");
        placement.IsLoaded = false;
        VideoOnBannerOpen();
        Service.Show(placement.Id, this);
        return true;
    }

    static void VideoOnBannerOpen()
    {
        TqDebug.Log("Video opened");
        adsStarted?.Invoke();
    }

    void VideoOnBannerClose(bool isFinised)
    {
        TqDebug.Log("VideoOnBannerClose");
        (var source, videoAdsSource) = (videoAdsSource, VideoAdsSource.None);
        adsClosed?.Invoke();
        if (isFinised || source == VideoAdsSource.Interstitials)
        {
            VideoCompleted(source);
            return;
        }
        TqDebug.Log("Video ad skipped or failed before completion");
        showConnectingProblem?.Invoke();
    }
}

using static Darodo.Career.IAdService;
using static Darodo.Menus.AdsLogic;

namespace Darodo.Menus.Tests.Services;

public sealed class AdsTests : GameTest
{
    readonly ScriptedAds service = new();
    readonly List<string> heard = [];
    readonly AdsLogic ads;

    public AdsTests()
    {
        PlatformServices.Ads = service;
        ads = new Node("Ads").Add<AdsLogic>();
        adsStarted += () => heard.Add("locked");
        adsClosed += () => heard.Add("unlocked");
        giveFuelForVideo += () => heard.Add("fuel");
        adsNotAvailable += () => heard.Add("none");
        showConnectingProblem += () => heard.Add("problem");
        showConnecting += (show, _) => heard.Add(show ? "connecting" : "connected");
        adsAction += (action, label) => heard.Add($"{action}:{label}");
        RunFrames();
    }

    IAdListener Answers => ads;

    [Theory]
    [InlineData(AdEnding.Watched, "tap:ad_4_fake fuel")]
    [InlineData(AdEnding.Skipped, "problem")]
    [InlineData((AdEnding)7, "problem")]
    [InlineData(null, "problem")]
    public void Every_video_unlocks_the_menus_and_only_a_watched_one_pays(AdEnding? ending, string outcome)
    {
        Answers.Loaded(rewardedPlacement);
        ads.ShowVideoAdForFuel();
        if (ending is { } how)
            Answers.ShowEnded(rewardedPlacement, how);
        else
            Answers.ShowFailed(rewardedPlacement, "Broken", "");

        Assert.Equal($"show:ad_4_fake locked unlocked {outcome}", string.Join(' ', heard));
        Assert.Equal([rewardedPlacement], service.Loads);
    }

    [Fact]
    public void Failures_are_retried_and_a_lost_load_is_asked_for_again()
    {
        Answers.ConnectFailed("Down", "");
        Assert.Equal(30, RunUntil(() => service.Connections == 2, 40), 0.1f);
        Answers.LoadFailed(rewardedPlacement, "Empty", "");
        Assert.Equal(15, RunUntil(() => service.Loads.Count == 1), 0.1f);

        Run(59);
        ads.ShowVideoAdForFuel();
        Assert.Single(service.Loads);
        Run(2);
        ads.ShowVideoAdForFuel();
        Assert.Equal(2, service.Loads.Count);
        Assert.Equal("error:ad_4_fake none error:ad_4_fake none", string.Join(' ', heard));
    }

    [Fact]
    public void A_reward_that_the_server_does_not_confirm_pays_nothing_and_closes_the_dialog()
    {
        long cash = UserSettings.Instance.Cash;
        Answers.Loaded(rewardedPlacement);
        ads.ShowVideoAdForStore(isPremium: false);
        Answers.ShowEnded(rewardedPlacement, AdEnding.Watched); // the player is not registered
        Run(1);
        Assert.Equal(["connecting", "connected", "problem"], heard[^3..]);
        Assert.Equal(cash, UserSettings.Instance.Cash);
    }

    [Fact]
    public void A_reward_is_claimed_after_the_answer_to_another_request()
    {
        long cash = UserSettings.Instance.Cash;
        Answers.Loaded(rewardedPlacement);
        ads.ShowVideoAdForStore(isPremium: false);
        CloudCustomRequests.CloudRequestRegisterPlayer();
        Answers.ShowEnded(rewardedPlacement, AdEnding.Watched);
        Run(1);
        Assert.Equal(cash + GlobalClass.Instance.globals.ad2reward, UserSettings.Instance.Cash);
    }

    [Fact]
    public void An_interstitial_follows_a_race_once_and_may_be_skipped()
    {
        UserSettings.Instance.Races_comp = 5;
        Answers.Loaded(interstitialPlacement);
        ads.ShowFullScrAdGarage();
        Assert.Empty(heard);

        ads.CanShowAds();
        ads.ShowFullScrAdGarage();
        Answers.ShowEnded(interstitialPlacement, AdEnding.Skipped);
        Answers.Loaded(interstitialPlacement);
        ads.ShowFullScrAdGarage();
        Assert.Equal("show:ad_3_fake locked unlocked tap:ad_3_fake", string.Join(' ', heard));
    }

    [Fact]
    public void A_payer_gets_no_currency_video()
    {
        SignedSettings.Set("FirstIAPPurchase", 1);
        Answers.Loaded(rewardedPlacement);
        ads.ShowVideoAdForStore(isPremium: true);
        ads.ShowVideoAdForMenuCredits();
        Run(3);
        Assert.Equal(["connecting", "connected"], heard);
    }

    [Theory]
    [InlineData("ShowedTicketsVideoAd", 4, PlayerType.Newbie)]
    [InlineData("ShowedTicketsVideoAd", 5, PlayerType.FreeLoader)]
    [InlineData("ShowedFuelVideoAd", 2, PlayerType.Newbie)]
    [InlineData("ShowedStoreVideoAd", 3, PlayerType.FreeLoader)]
    [InlineData("ShowedBoosterVideoAd", 0, PlayerType.FreeLoader)]
    public void Interstitials_begin_sooner_for_those_who_ask_for_videos(
        string key,
        int races,
        PlayerType expected
    )
    {
        SignedSettings.Set(key, 1);
        UserSettings.Instance.Races_comp = races;
        Assert.Equal(expected, GetPlayerType());
    }

    [Fact]
    public void A_second_controller_leaves_without_touching_the_service()
    {
        var second = new Node("Ads").With(new AdsLogic());
        new WatchVideoForBooster().WatchVideo();
        RunFrames();
        Assert.False(second.IsAlive());
        Assert.Equal(1, service.Connections);
        Assert.Single(heard, "none");
    }

    sealed class ScriptedAds : IAdService
    {
        public int Connections { get; private set; }
        public List<string> Loads { get; } = [];
        public string Provider => "fake";

        public void SetMetadata(string category, string key, string value) => throw new NotSupportedException();

        public void Connect(string accountId, bool testMode, IAdListener listener) => Connections++;

        public void Load(string placement, IAdListener listener) => Loads.Add(placement);

        public void Show(string placement, IAdListener listener) { }
    }
}

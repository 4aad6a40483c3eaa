/*
 * Drives a click on the menu's map or garage while the start-up requests are still running, and
 * checks that both sides finish. CloudInitRequests.Start begins the background chain, Ask then
 * performs one wish and returns a probe for its result, and the test advances frames until the
 * probe turns true. The handlers attached by NoteFailures fill the two fields that the final
 * assertion compares, so they must be attached before the chain starts.
 */
namespace Darodo.Menus.Tests.Map;

/// <summary>Clicks that ask the server for something while the game asks it for its own sake.</summary>
public sealed class TurnTests : MapTest
{
    /// <summary>
    /// Counts successful registrations. xUnit builds a new instance for each test case, so it
    /// starts at zero.
    /// </summary>
    int registrations;
    readonly List<string> failures = [];

    [Theory]
    [InlineData("junkyard", true)]
    [InlineData("junkyard", false)]
    [InlineData("store", true)]
    [InlineData("store", false)]
    [InlineData("crates", true)]
    [InlineData("crates", false)]
    [InlineData("crate", true)]
    [InlineData("black market", true)]
    [InlineData("leaderboard", false)]
    [InlineData("purchase", true)]
    [InlineData("purchase", false)]
    public void A_click_beside_the_start_up_requests_gets_its_answer_after_them(string wish, bool registered)
    {
        OpenMapOnline();
        // The black market and the leaderboard are reached from the map, so the garage must not
        // replace it for those two.
        if (wish is not ("black market" or "leaderboard"))
            OpenGarage();
        if (!registered)
            Player.Id = UserSettings.Unset;
        Player.Credits = 10;
        NoteFailures();
        CloudInitRequests.Start();
        // Ask clicks once, in the loop's initialiser. Until the wish is granted, each pass demands
        // a visible sign of waiting.
        for (var isGranted = Ask(wish); !isGranted(); RunFrames())
            Assert.True(The<PopupConnecting>().Node.Active || The<PanelFadeScreen>().IsLocked);
        Run(1);
        Assert.False(The<PopupConnecting>().Node.Active || The<PopupConnectionProblem>().Node.Active);
        // An unregistered player must end with exactly one registration, although two parties
        // needed it; a registered one with none.
        Assert.Equal((registered ? 0 : 1, ""), (registrations, string.Join(", ", failures)));
    }

    [Fact]
    public void The_map_s_own_wish_at_a_registration_does_not_break_off_the_start_up_requests()
    {
        OpenMapOnline();
        Player.Id = UserSettings.Unset;
        NoteFailures();
        int synchronised = 0;
        CloudCustomRequests.syncProfileSuccess += () => synchronised++;
        CloudInitRequests.Start();
        Run(2);
        Assert.Equal((1, ""), (synchronised, string.Join(", ", failures)));
    }

    /// <summary>
    /// Acts immediately, but the returned probe is evaluated later, once per pass of the caller's
    /// loop.
    /// </summary>
    static Func<bool> Ask(string wish)
    {
        switch (wish)
        {
            case "junkyard":
                The<GarageScreen>().JunkyardClicked();
                return () => The<JunkyardPanel>().Node.Active;
            case "store":
                The<CurrencyStore>().Node.Active = true;
                The<CurrencyStore>().LoadData();
                return () => The<CurrencyStore>().noAdsInfo.Active;
            case "crates":
                LocalSettings.Set("lotteryCurator", 1);
                The<LotteryPanel>().Node.Active = true;
                return () => Lottery.GetFreeCrateTime(true) >= 0;
            case "crate":
                The<LotteryPanel>().Node.Active = true;
                The<LotteryPrefab>().SelectPremium();
                The<LotteryPrefab>().buyInGameItem.Buy(true, false);
                return () => The<OpenCratePanel>().Node.Active;
            case "black market":
                Map.BlackMarketClicked();
                return () => Map.blackMarket.Node.Active;
            case "leaderboard":
                Map.CupClicked();
                Map.Node.GetBelow<GoToLeaderboard>()!.Clicked();
                return () => The<LeaderboardPanel>().Node.Active;
            default:
                // Missing fuel gives the purchase something to refill, and credits falling below
                // the 10 set beforehand prove that it was paid.
                Fuel2.SpendFuel(1);
                new BuyInGameItem { activeScreen = The<PanelFuel>(), needsConfirmation = false }.Buy();
                return () => Player.Credits < 10;
        }
    }

    void NoteFailures()
    {
        CloudCustomRequests.playerRegisterSuccess += () => registrations++;
        CloudCustomRequests.playerRegisterException += _ => failures.Add("registration");
        CloudCustomRequests.checkForUpdatesException += _ => failures.Add("update check");
        CloudCustomRequests.syncProfileException += _ => failures.Add("profile");
        CloudCustomRequests.getPvpRaceDataException += _ => failures.Add("online events");
        CloudCustomRequests.getOnlineItemsException += (_, _) => failures.Add("stock");
    }
}

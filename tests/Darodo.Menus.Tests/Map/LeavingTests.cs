/*
 * Checks that work falling due while a screen fades out does not disturb the screen that follows.
 * Each test opens the garage or the map, clicks a way out, and lets the clock jump or an answer
 * arrive around that moment. It then looks at which panels are active and whether the connecting
 * pop-up has stayed shut. Two of the tests share LeaveAsTimeRunsOut, which takes the current panel
 * as the one being left, so their screen must be fully open before they call it.
 */
namespace Darodo.Menus.Tests.Map;

/// <summary>What happens by itself while a fade is closing the screen that it concerns.</summary>
public sealed class LeavingTests : MapTest
{
    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;

    [Theory]
    [InlineData("b_player", "Profile")]
    [InlineData("b_Back", "Garage")]
    public void A_market_that_is_being_left_does_not_restock(string way, string next)
    {
        OpenGarageRegistered();
        Click("garage_junkyard");
        RunUntil(() => The<JunkyardPanel>().Node.Active);
        LeaveAsTimeRunsOut(way, next);
    }

    /// <param name="status">Either the cup's page counts down, or its tab.</param>
    [Theory]
    [InlineData(OnlineEventStatus.Alive)]
    [InlineData(OnlineEventStatus.Countdown)]
    public void Nor_does_the_map_register_a_player_whom_the_server_has_lost(OnlineEventStatus status)
    {
        OpenMapOnline();
        // The id is cleared only after the map has opened online. Switching the map off and on
        // then makes it open afresh with a running countdown and no registered player.
        Player.Id = UserSettings.Unset;
        Cup.SetCountdownTime(60);
        Cup.SetEventStatus(status);
        RacesMap.activeBotButton = RacesMap.CupTab;
        Map.Node.Active = false;
        Map.Node.Active = true;
        LeaveAsTimeRunsOut("b_player", "Profile");
    }

    [Fact]
    public void A_screen_that_leads_on_as_soon_as_it_opens_takes_no_click()
    {
        OpenGarageRegistered();
        Click("b_player");
        Run(1);
        The<GarageScreen>().mustOpenJunkyard = true;
        Click("b_Back");
        RunUntil(() => The<GarageScreen>().Node.Active);
        // The lock is checked again after each step until the garage is gone, so a gap in the
        // middle of the fade would fail too.
        for (; The<GarageScreen>().Node.Active; RunFrames())
            Assert.True(The<PanelFadeScreen>().IsLocked);
    }

    [Theory]
    [InlineData("b_player")]
    [InlineData("Cup standing")]
    public void A_cup_that_ends_as_the_map_is_left_offers_its_reward_on_the_next_visit(string way)
    {
        OpenMapOnline();
        CloudCustomRequests.CloudRequestGetPvpRaceRewards(0, 0, 1, Cup.pvpEvent.pvpRaceKey);
        RunUntil(() => !CloudCustomRequests.writeRequestSemaphore);
        Click("online cup");
        Run(1);

        TickClock.Skip(TimeSpan.FromSeconds(Cup.pvpEvent.expirationTime + 2));
        RunFrames(); // the map asks how the cup has ended
        Pointer.Click(WidgetProbe.FindControl(way)!);
        Run(2);
        Assert.Equal(
            (false, false, false),
            (Map.Node.Active, The<HologramPanel>().Node.Active, The<PopupConnecting>().Node.Active)
        );

        // Read after the map has been left, so the rise asserted below must come from the next
        // visit and not from a reward paid during the fade.
        long credits = Player.Credits;
        Click("b_Back");
        Click("Curator button");
        RunUntil(() => Map.worldcupResults.Node.Active);
        Assert.True(Player.Credits > credits);
    }

    [Fact]
    public void A_page_that_closes_before_its_rankings_have_come_waits_for_them_no_more()
    {
        OpenMapOnline();
        Click("online cup");
        Player.Id = "nobody";
        Map.ReconnectClicked(); // fails, and then opens the campaign
        Pointer.Click(WidgetProbe.FindControl("Cup standing")!);
        Run(2);
        Assert.Equal((true, false), (Map.campaignManager.Node.Active, The<PopupConnecting>().Node.Active));
    }

    void OpenGarageRegistered()
    {
        OpenGarage();
        RunUntil(() => ReachabilityChecker.Current.IsVerified);
        CloudCustomRequests.CloudRequestRegisterPlayer();
        RunUntil(() => Player.IsRegistered && !CloudCustomRequests.writeRequestSemaphore);
    }

    /// <summary>Just before the screen closes, so that an answer would come just after.</summary>
    void LeaveAsTimeRunsOut(string way, string next)
    {
        // Kept before the click because currentPanel changes during the way out. The screen must
        // still be active after eleven frames, which proves that the two days pass inside the
        // fade; a shorter fade would fail there first.
        var screen = Helper.Instance!.currentPanel!;
        Click(way);
        RunFrames(11);
        Assert.True(screen.Active);
        TickClock.Skip(TimeSpan.FromDays(2));
        Run(2);
        Assert.Equal((next, false), (Helper.Instance.currentPanel!.Name, The<PopupConnecting>().Node.Active));
    }
}

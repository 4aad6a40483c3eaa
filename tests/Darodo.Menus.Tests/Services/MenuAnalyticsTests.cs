using static Darodo.Menus.Tests.Services.Announcements;

namespace Darodo.Menus.Tests.Services;

public sealed class MenuAnalyticsTests : MenuTest
{
    const string Opened = nameof(SettingsPanel.screenActivated);

    [Fact]
    public void A_menu_loaded_for_the_second_time_reports_each_screen_once()
    {
        OpenGarage();
        Logged.Clear();
        OpenGarage();
        Click("b_fuel");
        Run(1);
        The<NoUpgradeOffers>().Node.Active = true;
        The<PlayerFallbackPopup>().Node.Active = true;
        Assert.Equal(
            [
                "screen_welcome",
                "screen_garage",
                "screen_fuel",
                "screen_freefuel",
                "popup_no_upgrades_packs",
                "popup_profile_fallback",
            ],
            Logged.Hits("screen ")
        );
        Assert.Single(Logged.Hits("event fallback/level_"));
    }

    [Fact]
    public void A_touch_scheme_picked_in_the_settings_is_reported_and_reaches_the_car()
    {
        new Node("Analytics") { SurvivesSceneChange = true }.Add<GlobalAnalytics>();
        GlobalClass.hasTouchScreen = true;
        OpenMenu();
        Click("b_settings");
        Run(1);
        Click("tilt");
        Click("scheme_arrows");
        Assert.Equal(ControlsType.Buttons, CarControlData.controlType);
        Assert.Equal(["settings/arrows 0"], Logged.Hits("event control/"));
    }

    [Fact]
    public void A_disabled_listener_sends_nothing_and_uses_up_no_milestone()
    {
        var listener = new Node("Analytics").Add<MenuAnalyticsListener>();
        listener.Enabled = false;
        Raise(typeof(GarageScreen), Opened);
        Raise(typeof(TutorialPanel), Opened);
        Assert.Empty(Logged.Hits());
        listener.Enabled = true;
        Raise(typeof(TutorialPanel), Opened);
        Raise(typeof(TutorialPanel), Opened);
        Assert.Equal(["event milestone/tutorial_ui_start/ 0"], Logged.Hits());
    }

    [Theory]
    [InlineData(
        "event social/link_tap/social_twitter 0",
        typeof(GoToWebPage),
        nameof(GoToWebPage.urlClicked),
        "https://youtube.invalid/twitter"
    )]
    [InlineData("", typeof(GoToWebPage), nameof(GoToWebPage.urlClicked), "https://example.org")]
    [InlineData(
        "event tutorial/ui_part2/step_4 0",
        typeof(TutorialPanel),
        nameof(TutorialPanel.tutorialStepPassed),
        0,
        3
    )]
    [InlineData(
        "screen screen_carpurchase_zoom",
        typeof(CamZoomSpeculation),
        nameof(CamZoomSpeculation.zoomActivated),
        CamZoomSpeculation.ObservationParent.Cars
    )]
    [InlineData(
        "",
        typeof(CamZoomSpeculation),
        nameof(CamZoomSpeculation.zoomActivated),
        CamZoomSpeculation.ObservationParent.Other
    )]
    [InlineData("screen popup_prerace_pve", typeof(EventInfoPanel), Opened, true)]
    [InlineData("screen screen_revenge_outro", typeof(SeasonOutroPrefab), Opened, false)]
    [InlineData("screen popup_notenough_prem", typeof(MoneyOfferWindow), Opened, true)]
    public void A_hit_follows_what_was_announced(string hit, Type owner, string name, params object[] arguments)
    {
        new Node("Analytics").Add<MenuAnalyticsListener>();
        Raise(owner, name, arguments);
        Assert.Equal(hit, string.Join("; ", Logged.Hits()));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void A_developers_purchases_are_not_reported(bool developer, int hits)
    {
        GlobalClass.isDevFlagOn = developer;
        new Node("Analytics").Add<MenuAnalyticsListener>();
        Raise(typeof(BuyItem), nameof(BuyItem.buyIapClicked), "iap_prem_01");
        Raise(typeof(CurrencyStore), nameof(CurrencyStore.storeCancelled));
        Assert.Equal(hits, Logged.Hits("event iap/").Length);
    }
}

/*
 * Turns static events of the menu's panels, popups and stores into analytics reports. Subscribe is
 * handed to the base class and hooks up six groups, one for each area of the menu. Fixed names go
 * through View or Count; where a name, a label or the decision to send depends on the moment, a
 * lambda calls the active listener instead. The instance methods after the groups pick names, drop
 * cases or send several reports. No handler is taken off here, so a second run of Subscribe would
 * double the reports.
 */
namespace Darodo.Menus;

/// <summary>Reports each screen and popup of the menu that opens, and a handful of the player's actions there.</summary>
public sealed partial class MenuAnalyticsListener() : AnalyticsListener<MenuAnalyticsListener>(Subscribe)
{
    /// <summary>
    /// Written once the first loading time has been sent. The code tests whether the key is there
    /// and not its value, so storing 0 would not bring the report back.
    /// </summary>
    const string FirstMenuKey = "FirstLoadingMenu";

    /// <summary>
    /// Searched in this order, with case respected, and the entry found also ends the label that is
    /// sent: changing an entry changes both the match and the reported name.
    /// </summary>
    static readonly string[] SocialSites = ["twitter", "youtube", "facebook"];

    public void CapturedImage() => SendEvent("carzoom", "snapshot");

    public void TakeSurveClicked() => SendEvent("survey", "voluntary", "take");

    /// <summary>
    /// Static because it is an argument of the base constructor, where no instance can be used yet.
    /// That is why the handlers look up Active when an event fires and do not hold on to a
    /// listener.
    /// </summary>
    static void Subscribe()
    {
        // The groups share no event, so their order is free.
        SubscribeToFrame();
        SubscribeToMap();
        SubscribeToRewards();
        SubscribeToGarage();
        SubscribeToShops();
        SubscribeToOffers();
    }

    static void SubscribeToFrame()
    {
        SettingsPanel.screenActivated += View("screen_settings");
        AchievementsPanel.screenActivated += View("screen_achievements");
        ProfilePanel.screenActivated += View("screen_profile");
        CutsceneSubPanel.screenActivated += View("screen_cutscene");
        CashDIfficultySelectionPopup.screenActivated += View("popup_cash_difficulty");
        PopupConnectionProblem.screenActivated += View("popup_error_connection");
        PvpServerUnavailable.screenActivated += View("popup_map_offline_notification");
        PanelUpdateRequired.screenActivated += View("popup_update_required");
        PanelSurvey.screenActivated += View("popup_voluntary_survey");
        CarRecomendPopup.screenActivated += View("popup_prerace_car_offer");
        // These two events come from the panels behind the pickers, yet they are logged as popups
        // of their own, not as actions.
        SettingsPanel.languageSelect += View("popup_language_select");
        ProfilePanel.chooseAvatar += View("popup_avatar_select");
        SettingsPanel.calibration += Count("settings", "calibrate_device");
        ProfilePanel.changedEmail += Count("profile", "email_change");
        ProfilePanel.usernameChanged += Count("profile", "name_change");
        UserSettings.avatarChanged += Count("profile", "avatar_change");
        // Active is read at the moment of the event, so the report goes through whichever listener
        // is active by then, and with none the event passes unreported.
        PlayerFallbackPopup.screenActivated += () => Active?.FallbackPopupActive();
        WelcomeScreenPanel.screenActivated += () => Active?.WelcomeScreenActive();
        WelcomeScreenPanel.takeSurveyClicked += () => Active?.TakeSurveClicked();
        // Not every address is reported: URLClicked drops those that name none of the known sites.
        GoToWebPage.urlClicked += address => Active?.URLClicked(address);
        TutorialPanel.screenActivated += () =>
            Active?.SendMilestoneOnce("TutorialStarted", "tutorial_ui_start");
        TutorialPanel.tutorialStepPassed += (part, step) => Active?.TutorialStepPassed(part, step);
    }

    static void SubscribeToMap()
    {
        CampaignManagerTest.screenActivated += View("screen_map_seasons");
        RevengeSelection.screenActivated += View("screen_map_revenge_selection");
        RevengeManagerGrouped.screenActivated += View("screen_map_revenge");
        OfferEventsManager.screenActivated += View("screen_map_offers");
        OnlineCupManager.screenActivated += View("screen_map_world_cup");
        OnlineSeriesManager.screenActivated += View("screen_map_series");
        IntroOutroPrefab.screenActivated += View("screen_pve_intro");
        UpdateCarInfo.screenActivated += View("popup_character_info");
        // The same outro panel serves both campaigns, so its flag picks the name: true gives
        // screen_pve_outro, false screen_revenge_outro.
        SeasonOutroPrefab.screenActivated += isSeasons =>
            Active?.SendScreen(isSeasons ? "screen_pve_outro" : "screen_revenge_outro");
        // The event's argument is ignored; EventInfoPanelActive takes the kind of race from
        // SeasonController instead.
        EventInfoPanel.screenActivated += _ => Active?.EventInfoPanelActive();
        EventInfoPanel.showUpgradeInfo += View("popup_upgrade_packs_intro");
        CutscenesPanel.popupStarted += View("popup_storyline");
        CutscenesPanel.tutCutSceneShown += Count("milestone", "first_cutscene_shown");
        // For these three steps the cutscene's id becomes the label, so fades and skips can be
        // told apart by scene.
        CutscenesPanel.nextCusceneBlackIn += id => Active?.SendEvent("cutscene", "fade_in", id);
        CutscenesPanel.nextCusceneBlackOut += id => Active?.SendEvent("cutscene", "fade_out", id);
        CutscenesPanel.nextCusceneSkip += id => Active?.SendEvent("cutscene", "skip", id);
    }

    static void SubscribeToRewards()
    {
        OnlineSeriesRewardsPreview.screenActivated += View("screen_series_info");
        OnlineCupRewardsPreview.screenActivated += View("screen_world_cup_info");
        BlackMarket.screenActivated += View("screen_blackmarket");
        BlackMarketBoughtItemsPanel.screenActivated += View("screen_blackmarket_rewards");
        JunkyardPanel.screenActivated += View("screen_junkyard");
        JunkyardBoughtItemsPanel.screenActivated += View("screen_junkyard_rewards");
        LotteryPrefab.screenActivated += View("screen_lottery");
        OpenCratePanel.screenActivated += View("screen_lottery_rewards");
        LeaderboardPanel.screenActivated += View("screen_leaderboards");
        WorldCupResultsPanel.screenActivated += View("screen_world_cup_results");
        // Changing the filter counts as an action, apart from the view that is logged when the
        // leaderboards open.
        LeaderboardPanel.localClicked += Count("leaderboards", "lead_filter_local");
        LeaderboardPanel.globalClicked += Count("leaderboards", "lead_filter_global");
        LeaderboardPanel.cupClicked += Count("leaderboards", "lead_filter_pvp_world_cup");
    }

    static void SubscribeToGarage()
    {
        GarageScreen.screenActivated += View("screen_garage");
        InventoryPrefab.screenActivated += View("screen_inventory");
        PopupMaterialSell.screenActivated += View("popup_material_info");
        WeaponUpgradePanel.screenActivated += View("screen_weapons");
        CarUpgradePanel.screenActivated += View("screen_carupgrade");
        CarsPanel.screenActivated += View("screen_carpurchase");
        CustomizePanel.screenActivated += View("screen_customization");
        WeaponMissing.screenActivated += View("popup_weapon_missing");
        CollectableCompletePanel.screenActivated += View("popup_collection_complete");
        CollectablePopup.screenActivated += View("popup_blueprint_missing");
        PanelCollectableEarned.screenActivated += View("popup_blueprint_earned");
        TunersPanel.screenActivated += View("popup_boosters");
        WeaponRecomendPopup.screenActivated += View("popup_prerace_weapon_offer");
        GarageScreen.weaponSelectActive += View("popup_weapon_select");
        // PopupFinder hands over the finished screen name, which is sent as it comes; a new name
        // there reaches the reports with no change here.
        PopupFinder.screenActivated += screen => Active?.SendScreen(screen);
        CamZoomSpeculation.zoomActivated += parent => Active?.ZoomActive(parent);
        CaptureImage.captureImage += () => Active?.CapturedImage();
        // The speed booster is reported as booster_nitro, while the other three labels follow the
        // names of their events. Look for nitro when you match reports to this event.
        BoostersPanel.boosterSpeedInstalled += Count("booster", "install", "booster_nitro");
        BoostersPanel.boosterHealthInstalled += Count("booster", "install", "booster_health");
        BoostersPanel.boosterShieldInstalled += Count("booster", "install", "booster_shield");
        BoostersPanel.boosterDamageInstalled += Count("booster", "install", "booster_damage");
    }

    static void SubscribeToShops()
    {
        ChooseCurrency.screenActivated += View("screen_iap");
        PanelFuel.screenActivated += View("screen_fuel");
        ThanksForPurchase.screenActivated += View("popup_iap_thankyou");
        // One panel raises three events, one for each kind of package, so each kind counts as a
        // screen of its own.
        ChooseCurrencyPackage.screenActivatedSoft += View("screen_iapsoft");
        ChooseCurrencyPackage.screenActivatedPrem += View("screen_iapprem");
        ChooseCurrencyPackage.screenActivatedOffer += View("screen_iapoffers");
        AreYouSure.popUpActivated += View("popup_areyousure_buy");
        AreYouSureSell.popUpActivated += View("popup_areyousure_sell");
        CurrencyStore.storeConfirm += View("popup_iap_systemconfirm");
        // True means that premium currency is short, false that soft currency is.
        MoneyOfferWindow.screenActivated += isPremium =>
            Active?.SendScreen(isPremium ? "popup_notenough_prem" : "popup_notenough_soft");
        PanelFuel.freeRefillClicked += Count("fuel", "free_refill");
        // A cancellation brings no pack with it, so the handler asks the store which one was
        // chosen. The error and the tap below bring their own text, which becomes the label.
        CurrencyStore.storeCancelled += () => Active?.OnMarketPurchaseCancelled();
        CurrencyStore.storeError += reason => Active?.SendIap("iap_error", reason);
        BuyItem.buyIapClicked += pack => Active?.SendIap("tap_to_purchase", pack);
    }

    static void SubscribeToOffers()
    {
        AdsOfferWindow.screenActivated += View("popup_watch_videoad");
        FreeFuelOptions.screenActivated += View("screen_freefuel");
        FuelOffer.screenActivated += View("popup_notenough_fuel");
        AdsNoVideoOffer.screenActivated += View("popup_error_videoads");
        VideoFreeRefill.screenActivated += View("popup_videoads_reward_fuel");
        NoUpgradeOffers.screenActivated += View("popup_no_upgrades_packs");
        ThxForWatchingAdCurrency.screenActivated += isPremium =>
            Active?.SendScreen(isPremium ? "popup_videoads_reward_prem" : "popup_videoads_reward_soft");
    }

    /// <summary>
    /// Reads the event type when the panel opens, so SeasonController must hold the right one
    /// before the panel raises its event.
    /// </summary>
    void EventInfoPanelActive()
    {
        // An enum variable can hold a number that has no member. Such a value is not reported,
        // which keeps bare numbers out of the screen names.
        if (Enum.IsDefined(SeasonController.eventType))
            SendScreen($"popup_prerace_{NameOf(SeasonController.eventType)}");
    }

    /// <summary>
    /// Only the two parents named here have a zoom screen; for another value nothing is sent.
    /// </summary>
    void ZoomActive(CamZoomSpeculation.ObservationParent parent)
    {
        if (parent == CamZoomSpeculation.ObservationParent.Cars)
            SendScreen("screen_carpurchase_zoom");
        else if (parent == CamZoomSpeculation.ObservationParent.Garage)
            SendScreen("screen_garage_zoom");
    }

    /// <summary>
    /// With no store or no chosen pack the null runs through the chain and the interpolation makes
    /// it empty text, so the cancellation is still reported, without a pack.
    /// </summary>
    void OnMarketPurchaseCancelled() => SendIap("purchase_canceled", $"{CurrencyStore.instance?.Chosen?.pid}");

    /// <summary>
    /// The one way to the "iap" category in this class: while the dev flag is on, nothing is sent
    /// under it. A new store action has to come through here to keep that rule. The views of the
    /// store screens do not pass this check.
    /// </summary>
    void SendIap(string action, string label)
    {
        if (!GlobalClass.isDevFlagOn)
            SendEvent("iap", action, label);
    }

    /// <summary>
    /// Sends a view and then an event that carries the player's numbers. At level 12 with a
    /// compensation of 500, the event is "fallback", "level_12", "500".
    /// </summary>
    void FallbackPopupActive()
    {
        SendScreen("popup_profile_fallback");
        SendEvent("fallback", $"level_{PlayerLevel.Level}", $"{Profile.GetProfileFallbackCompensation()}");
    }

    /// <summary>
    /// The view is sent each time, the loading time only for the first arrival in the menu.
    /// </summary>
    void WelcomeScreenActive()
    {
        SendScreen("screen_welcome");
        // The time is sent only if FirstLoadingKey holds 1 and FirstMenuKey has not been stored.
        // Afterwards both keys are changed, and either one alone is enough to stop a repeat.
        if (LocalSettings.Has(FirstMenuKey) || LocalSettings.Int(FirstLoadingKey) != 1)
            return;
        SendLoadingTime("loading_to_menu");
        LocalSettings.Set(FirstMenuKey, 1);
        LocalSettings.Set(FirstLoadingKey, 0);
    }

    /// <summary>
    /// The first entry of SocialSites found in the address decides: one that contains both
    /// "youtube" and "twitter" gives social_twitter. Without a match the result is null, the
    /// pattern fails and nothing is sent.
    /// </summary>
    void URLClicked(string address)
    {
        if (SocialSites.FirstOrDefault(address.Contains) is { } site)
            SendEvent("social", "link_tap", $"social_{site}");
    }

    /// <summary>
    /// The reported part is two above the number passed in and the step one above: part 0, step 3
    /// gives "ui_part2" and "step_4". Keep the offsets, or new reports no longer line up with
    /// earlier ones.
    /// </summary>
    void TutorialStepPassed(int part, int step) =>
        SendEvent("tutorial", $"ui_part{part + 2}", $"step_{step + 1}");
}

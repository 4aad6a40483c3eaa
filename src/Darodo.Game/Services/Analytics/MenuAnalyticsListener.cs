/*
 * Maps the menu's static events to analytics names, with one row for each report where possible.
 * Subscribe runs each time the component is enabled and calls six methods, each covering one area
 * of the menu. An opening panel becomes a screen report through View or Either, and a plain action
 * becomes an event through Count. Named handlers deal with the cases that need arguments,
 * conditions or stored settings, and the public methods can also be called directly.
 */
namespace Darodo.Game;

/// <summary>Reports each screen and popup of the menu that opens, and a handful of the player's actions there.</summary>
public sealed class MenuAnalyticsListener : AnalyticsListener
{
    /// <summary>
    /// Written once the first menu load has been reported; its mere presence blocks a second
    /// report.
    /// </summary>
    const string FirstMenuKey = "FirstLoadingMenu";

    /// <summary>
    /// Searched for inside the address, case-sensitively and in this order, then reused as the
    /// ending of the label.
    /// </summary>
    static readonly string[] SocialSites = ["twitter", "youtube", "facebook"];

    public void CapturedImage() => SendEvent("carzoom", "snapshot");

    /// <summary>
    /// Also the handler of WelcomeScreenPanel.takeSurveyClicked, so calling it beside that event
    /// would report the answer twice.
    /// </summary>
    public void TakeSurveClicked() => SendEvent("survey", "voluntary", "take");

    /// <summary>
    /// No row in Subscribe leads here; the report depends on a direct call.
    /// </summary>
    public void UpgradePackPanelActive() => SendScreen("popup_upgrade_packs");

    /// <summary>Sends nothing: it only forgets where the player came from.</summary>
    public void SendNextScreenFromGarage(string screenName)
    {
        var state = GlobalClass.Instance;
        // Both flags are cleared only when the garage one is set; cameFromRace set alone stays as
        // it is. screenName plays no part.
        if (state.cameFromGarage)
            state.cameFromGarage = state.cameFromRace = false;
    }

    protected override void Subscribe()
    {
        SubscribeToFrame();
        SubscribeToMap();
        SubscribeToRewards();
        SubscribeToGarage();
        SubscribeToShops();
        SubscribeToOffers();
    }

    void SubscribeToFrame()
    {
        View<SettingsPanel>("screen_settings");
        View<AchievementsPanel>("screen_achievements");
        View<ProfilePanel>("screen_profile");
        View<CutsceneSubPanel>("screen_cutscene");
        View<CashDIfficultySelectionPopup>("popup_cash_difficulty");
        View<PopupConnectionProblem>("popup_error_connection");
        View<PvpServerUnavailable>("popup_map_offline_notification");
        View<PanelUpdateRequired>("popup_update_required");
        View<PanelSurvey>("popup_voluntary_survey");
        View<CarRecomendPopup>("popup_prerace_car_offer");
        // SettingsPanel has a row for its opening and this one for its languageSelect event, which
        // is reported as a popup of its own.
        View<SettingsPanel>("popup_language_select", nameof(SettingsPanel.languageSelect));
        View<ProfilePanel>("popup_avatar_select", nameof(ProfilePanel.chooseAvatar));
        Count<SettingsPanel>(nameof(SettingsPanel.calibration), "settings", "calibrate_device");
        Count<ProfilePanel>(nameof(ProfilePanel.changedEmail), "profile", "email_change");
        Count<ProfilePanel>(nameof(ProfilePanel.usernameChanged), "profile", "name_change");
        Count<UserSettings>(nameof(UserSettings.avatarChanged), "profile", "avatar_change");
        On<PlayerFallbackPopup>(Opened, FallbackPopupActive);
        On<WelcomeScreenPanel>(Opened, WelcomeScreenActive);
        On<WelcomeScreenPanel>(nameof(WelcomeScreenPanel.takeSurveyClicked), TakeSurveClicked);
        On<GoToWebPage>(nameof(GoToWebPage.urlClicked), URLClicked);
        // Opening the panel again must not repeat the start, so it goes out as a once-only
        // milestone under the key TutorialStarted.
        On<TutorialPanel>(Opened, () => SendMilestoneOnce("TutorialStarted", "tutorial_ui_start"));
        On<TutorialPanel>(nameof(TutorialPanel.tutorialStepPassed), TutorialStepPassed);
    }

    void SubscribeToMap()
    {
        View<CampaignManagerTest>("screen_map_seasons");
        View<RevengeSelection>("screen_map_revenge_selection");
        View<RevengeManagerGrouped>("screen_map_revenge");
        View<OfferEventsManager>("screen_map_offers");
        View<OnlineCupManager>("screen_map_world_cup");
        View<OnlineSeriesManager>("screen_map_series");
        View<IntroOutroPrefab>("screen_pve_intro");
        View<UpdateCarInfo>("popup_character_info");
        // The event's bool picks the name: true for the first, false for the second.
        Either<SeasonOutroPrefab>("screen_pve_outro", "screen_revenge_outro");
        On<EventInfoPanel>(Opened, EventInfoPanelActive);
        View<EventInfoPanel>("popup_upgrade_packs_intro", nameof(EventInfoPanel.showUpgradeInfo));
        View<CutscenesPanel>("popup_storyline", nameof(CutscenesPanel.popupStarted));
        Count<CutscenesPanel>(nameof(CutscenesPanel.tutCutSceneShown), "milestone", "first_cutscene_shown");
        Cutscene(nameof(CutscenesPanel.nextCusceneBlackIn), "fade_in");
        Cutscene(nameof(CutscenesPanel.nextCusceneBlackOut), "fade_out");
        Cutscene(nameof(CutscenesPanel.nextCusceneSkip), "skip");
    }

    void SubscribeToRewards()
    {
        View<OnlineSeriesRewardsPreview>("screen_series_info");
        View<OnlineCupRewardsPreview>("screen_world_cup_info");
        View<BlackMarket>("screen_blackmarket");
        View<BlackMarketBoughtItemsPanel>("screen_blackmarket_rewards");
        View<JunkyardPanel>("screen_junkyard");
        View<JunkyardBoughtItemsPanel>("screen_junkyard_rewards");
        View<LotteryPrefab>("screen_lottery");
        View<OpenCratePanel>("screen_lottery_rewards");
        View<LeaderboardPanel>("screen_leaderboards");
        View<WorldCupResultsPanel>("screen_world_cup_results");
        Count<LeaderboardPanel>(nameof(LeaderboardPanel.localClicked), "leaderboards", "lead_filter_local");
        Count<LeaderboardPanel>(nameof(LeaderboardPanel.globalClicked), "leaderboards", "lead_filter_global");
        Count<LeaderboardPanel>(
            nameof(LeaderboardPanel.cupClicked),
            "leaderboards",
            "lead_filter_pvp_world_cup"
        );
    }

    void SubscribeToGarage()
    {
        View<GarageScreen>("screen_garage");
        View<InventoryPrefab>("screen_inventory");
        View<PopupMaterialSell>("popup_material_info");
        View<WeaponUpgradePanel>("screen_weapons");
        View<CarUpgradePanel>("screen_carupgrade");
        View<CarsPanel>("screen_carpurchase");
        View<CustomizePanel>("screen_customization");
        View<WeaponMissing>("popup_weapon_missing");
        View<CollectableCompletePanel>("popup_collection_complete");
        View<CollectablePopup>("popup_blueprint_missing");
        View<PanelCollectableEarned>("popup_blueprint_earned");
        View<TunersPanel>("popup_boosters");
        View<WeaponRecomendPopup>("popup_prerace_weapon_offer");
        View<GarageScreen>("popup_weapon_select", nameof(GarageScreen.weaponSelectActive));
        // PopupFinder's event brings the screen name with it, so SendScreen itself is the handler.
        On<PopupFinder>(Opened, SendScreen);
        On<CamZoomSpeculation>(nameof(CamZoomSpeculation.zoomActivated), ZoomActive);
        On<CaptureImage>(nameof(CaptureImage.captureImage), CapturedImage);
        // Each booster has an event of its own, so the label is fixed in the row and not taken
        // from an argument.
        Count<BoostersPanel>(
            nameof(BoostersPanel.boosterSpeedInstalled),
            "booster",
            "install",
            "booster_nitro"
        );
        Count<BoostersPanel>(
            nameof(BoostersPanel.boosterHealthInstalled),
            "booster",
            "install",
            "booster_health"
        );
        Count<BoostersPanel>(
            nameof(BoostersPanel.boosterShieldInstalled),
            "booster",
            "install",
            "booster_shield"
        );
        Count<BoostersPanel>(
            nameof(BoostersPanel.boosterDamageInstalled),
            "booster",
            "install",
            "booster_damage"
        );
    }

    void SubscribeToShops()
    {
        View<ChooseCurrency>("screen_iap");
        View<PanelFuel>("screen_fuel");
        View<ThanksForPurchase>("popup_iap_thankyou");
        // The panel raises a separate event for each of three screen names, so its plain opening
        // has no row.
        View<ChooseCurrencyPackage>("screen_iapsoft", nameof(ChooseCurrencyPackage.screenActivatedSoft));
        View<ChooseCurrencyPackage>("screen_iapprem", nameof(ChooseCurrencyPackage.screenActivatedPrem));
        View<ChooseCurrencyPackage>("screen_iapoffers", nameof(ChooseCurrencyPackage.screenActivatedOffer));
        View<AreYouSure>("popup_areyousure_buy", nameof(AreYouSure.popUpActivated));
        View<AreYouSureSell>("popup_areyousure_sell", nameof(AreYouSureSell.popUpActivated));
        View<CurrencyStore>("popup_iap_systemconfirm", nameof(CurrencyStore.storeConfirm));
        Either<MoneyOfferWindow>("popup_notenough_prem", "popup_notenough_soft");
        Count<PanelFuel>(nameof(PanelFuel.freeRefillClicked), "fuel", "free_refill");
        On<CurrencyStore>(nameof(CurrencyStore.storeCancelled), OnMarketPurchaseCancelled);
        // Store errors and purchase taps go through SendIap so that the developer flag can mute
        // them.
        On<CurrencyStore>(nameof(CurrencyStore.storeError), (string reason) => SendIap("iap_error", reason));
        On<BuyItem>(nameof(BuyItem.buyIapClicked), (string pack) => SendIap("tap_to_purchase", pack));
    }

    void SubscribeToOffers()
    {
        View<AdsOfferWindow>("popup_watch_videoad");
        View<FreeFuelOptions>("screen_freefuel");
        View<FuelOffer>("popup_notenough_fuel");
        View<AdsNoVideoOffer>("popup_error_videoads");
        View<VideoFreeRefill>("popup_videoads_reward_fuel");
        View<NoUpgradeOffers>("popup_no_upgrades_packs");
        Either<ThxForWatchingAdCurrency>("popup_videoads_reward_prem", "popup_videoads_reward_soft");
    }

    /// <summary>For a screen that announces which of its two forms has opened.</summary>
    void Either<TScreen>(string ifTrue, string ifFalse) =>
        On<TScreen>(Opened, (bool form) => SendScreen(form ? ifTrue : ifFalse));

    /// <summary>
    /// The cutscene's id arrives with the event and becomes the label, so skipping one with id c1
    /// is sent as cutscene, skip, c1.
    /// </summary>
    void Cutscene(string eventName, string action) =>
        On<CutscenesPanel>(eventName, (string id) => SendEvent("cutscene", action, id));

    /// <summary>
    /// isMultiplayer is there to fit the event and plays no part; the name comes from the current
    /// eventType.
    /// </summary>
    void EventInfoPanelActive(bool isMultiplayer)
    {
        // A value outside the enum's declared members sends nothing.
        if (Enum.IsDefined(SeasonController.eventType))
            SendScreen($"popup_prerace_{NameOf(SeasonController.eventType)}");
    }

    void ZoomActive(CamZoomSpeculation.ObservationParent parent)
    {
        // Any other parent sends nothing, so a new one needs a branch here to be reported.
        if (parent == CamZoomSpeculation.ObservationParent.Cars)
            SendScreen("screen_carpurchase_zoom");
        else if (parent == CamZoomSpeculation.ObservationParent.Garage)
            SendScreen("screen_garage_zoom");
    }

    /// <summary>
    /// Without a store instance or a chosen pack the label is empty, and the cancellation is still
    /// passed on.
    /// </summary>
    void OnMarketPurchaseCancelled() => SendIap("purchase_canceled", $"{CurrencyStore.instance?.Chosen?.pid}");

    void SendIap(string action, string label)
    {
        // Purchases tried with the developer flag on stay out of the reports.
        if (!GlobalClass.isDevFlagOn)
            SendEvent("iap", action, label);
    }

    void FallbackPopupActive()
    {
        SendScreen("popup_profile_fallback");
        // The action slot holds the player's level here, and the label holds the compensation as
        // text.
        SendEvent("fallback", $"level_{PlayerLevel.Level}", $"{Profile.GetProfileFallbackCompensation()}");
    }

    void WelcomeScreenActive()
    {
        SendScreen("screen_welcome");
        // Goes on only when FirstMenuKey is absent and FirstLoadingKey is exactly 1.
        if (LocalSettings.Has(FirstMenuKey) || LocalSettings.Int(FirstLoadingKey) != 1)
            return;
        SendLoadingTime("loading_to_menu");
        // Each of these two writes is enough to make the check above return next time;
        // FirstMenuKey does so even if FirstLoadingKey becomes 1 again.
        LocalSettings.Set(FirstMenuKey, 1);
        LocalSettings.Set(FirstLoadingKey, 0);
    }

    void URLClicked(string address)
    {
        // Stops at the first site found, so an address holding both twitter and youtube is sent
        // once, as social_twitter; one with no listed site sends nothing.
        if (SocialSites.FirstOrDefault(address.Contains) is { } site)
            SendEvent("social", "link_tap", $"social_{site}");
    }

    /// <summary>
    /// The two numbers are shifted by different amounts: part 0, step 0 goes out as ui_part2 and
    /// step_1, and part 1, step 3 as ui_part3 and step_4.
    /// </summary>
    void TutorialStepPassed(int part, int step) =>
        SendEvent("tutorial", $"ui_part{part + 2}", $"step_{step + 1}");
}

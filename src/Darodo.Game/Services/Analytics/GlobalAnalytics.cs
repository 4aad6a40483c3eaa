/*
 * Listens to static game events and turns them into analytics events and screen reports. Subscribe
 * runs when the component is enabled and the handlers are removed when it is disabled, so a new
 * report needs a row in one of the SubscribeTo methods and a handler whose parameters fit the
 * event. Handlers take what they can from the event's arguments and read the rest from Profile,
 * PlayerLevel and SeasonController at the moment the event fires.
 */
namespace Darodo.Game;

/// <summary>Reports what happens outside the menu screens: requests, money, levels, results, drops and the start-up.</summary>
public sealed partial class GlobalAnalytics : AnalyticsListener
{
    /// <summary>
    /// Compared with Profile.Pvp_races_comp by less-than, so counts 0 to 19 get the extra
    /// pos_pvp_first event.
    /// </summary>
    const int FirstOnlineRaces = 20;

    /// <summary>
    /// Lower bounds for Band, which takes the first match, so they must stay in descending order.
    /// </summary>
    static readonly int[] CashBands = [10_000_000, 1_000_000, 100_000, 10_000, 1000];
    static readonly int[] CreditBands = [100_000, 10_000, 1000, 100, 50, 20, 10];

    public void SendPreference(string type, string name) => SendEvent(type, name);

    protected override void Subscribe()
    {
        SubscribeToCloud();
        SubscribeToProfile();
        SubscribeToResults();
        SubscribeToStartUp();
        SubscribeToOffers();
        Controls<TutControlsPanel>("popup_controls_tutorial");
        Controls<RaceControlsPanel>("popup_controls_race");
        Controls<PanelControlsSelection>("popup_controls_settings");
        Controls<TutStartControlsAnalytics>("popup_control_tutorial_start");
    }

    void SubscribeToProfile()
    {
        On<UserSettings>(nameof(UserSettings.currencyGiven), CurrencyGiven);
        On<UserSettings>(nameof(UserSettings.currencyTaken), CurrencyTaken);
        // The Type overload also accepts static classes, which C# does not allow as type
        // arguments.
        On(typeof(PlayerLevel), nameof(PlayerLevel.levelEncreased), LevelEncreased);
        On(typeof(Inventory), nameof(Inventory.collectionComplete), CollectionComplete);
    }

    void SubscribeToResults()
    {
        View<LoadingScreen>("screen_loading_race");
        View<ResultsPanel>("popup_raceresults_place");
        View<BonusPanel>("popup_raceresults_bonus");
        View<CardsPanel>("screen_cards");
        View<LvlUpPanelData>("screen_levelup_skill");
        View<PvpResultsPanel>("screen_cup_results");
        On<RankUpPanel>(Opened, RankUpActivated);
        On<CarLevelUpPanel>(Opened, CarUpActivated);
        On<BonusPanel>(nameof(BonusPanel.finishedEvent), FinishedEvent);
        On<CardsPanel>(nameof(CardsPanel.dropEvent), DropEventRace);
        On<OpenCratePanel>(nameof(OpenCratePanel.dropEvent), DropEventLottery);
        // RewardGiven serves both panels, so the signatures of their rewardEvent must stay alike.
        On<WorldCupResultsPanel>(nameof(WorldCupResultsPanel.rewardEvent), RewardGiven);
        On<OnlineSeriesResultsPanel>(nameof(OnlineSeriesResultsPanel.rewardEvent), RewardGiven);
        On<OnlineSeriesResultsPanel>(nameof(OnlineSeriesResultsPanel.onlineSeriesResult), OnlineSeriesResult);
    }

    void SubscribeToStartUp()
    {
        View<AppLoader>("screen_cg", nameof(AppLoader.screenActivatedCg));
        Count<AppLoader>(nameof(AppLoader.screenActivatedCg), "milestone", "cg_shown");
        View<AppLoader>("screen_logo", nameof(AppLoader.screenActivatedLogo));
        Count<AppLoader>(nameof(AppLoader.screenActivatedOrvtLogo), "milestone", "logo_show");
        On<AppLoader>(nameof(AppLoader.screenActivatedLoading), ScreenLoadingActivated);
        On(typeof(PerformanceSettings), nameof(PerformanceSettings.performanceEvent), SendPerformanceSettings);
        On(
            typeof(PerformanceSettings),
            nameof(PerformanceSettings.optimizationEvent),
            SendOptimizationSettings
        );
        On(typeof(PerformanceSettings), nameof(PerformanceSettings.usedRenderTexture), UsedRenderTexture);
    }

    void SubscribeToOffers()
    {
        On<AdsLogic>(nameof(AdsLogic.adsAction), SendAdsData);
        On<IapOfferPopUp>(Opened, IapOfferActive);
        On<IapOfferPopUp>(nameof(IapOfferPopUp.clickedClose), IapClickedClose);
        On<IapOfferPopUp>(nameof(IapOfferPopUp.clickedContinue), IapClickedContinue);
    }

    void Controls<TPanel>(string screen)
    {
        View<TPanel>(screen);
        // The name is taken from PanelControlsSelection but looked up on TPanel, so a panel passed
        // here needs a public static controlChosen event, its own or inherited; without it On
        // throws.
        On<TPanel>(nameof(PanelControlsSelection.controlChosen), ControlsChosen);
    }

    void ControlsChosen(string where, string what) => SendEvent("control", where, what);

    void CollectionComplete(string name) => SendEvent("collection", "complete", name);

    void LevelEncreased()
    {
        string level = $"level_{PlayerLevel.Level}";
        SendLevelUp("levelup", "pve", level);
        SendEvent("stats_cash_owned", level, Band(Profile.Cash, CashBands));
        SendEvent("stats_prem_owned", level, Band(Profile.Credits, CreditBands));

        // Gives the highest bound that the amount strictly exceeds, or 0 if there is none: 250,000
        // cash gives 100000, exactly 10,000 gives 1000, and 1,000 gives 0.
        static string Band(long amount, int[] bands) => $"{bands.FirstOrDefault(band => amount > band)}";
    }

    void RankUpActivated()
    {
        SendScreen("screen_levelup_rank");
        SendLevelUp("levelup", "pvp", $"league_{Profile.League}");
    }

    void CarUpActivated()
    {
        SendScreen("screen_levelup_car");
        SendCarLevel("levelup");
    }

    /// <summary>
    /// With no current car the label is just level_, because a null level is interpolated as empty
    /// text.
    /// </summary>
    void SendCarLevel(string category) =>
        SendLevelUp(
            category,
            EnumHandler.Get_CarName_ByID(Profile.CarID),
            $"level_{Profile.getCurrentCar()?.GetFakeLevel()}"
        );

    /// <summary>
    /// Level-ups carry the ID of the last played event in the argument where drops and rewards
    /// carry an amount.
    /// </summary>
    void SendLevelUp(string category, string action, string label) =>
        SendEvent(category, action, label, Profile.eventProgress.LastPlayedEventID);

    void FinishedEvent(RaceEventType type, int position, int level, int difficulty)
    {
        // Position 0 is reported as pos_1.
        string place = $"pos_{position + 1}";
        if (type is RaceEventType.OnlineCup or RaceEventType.OnlineSeries)
        {
            SendEvent($"pos_{NameOf(type)}", place, $"level_{level}");
            // Here the difficulty is the action and the place the label, whereas the event above
            // has the place as its action.
            SendEvent($"pos_{NameOf(type)}_difficulty", $"difficulty_{difficulty}", place);
            if (Profile.Pvp_races_comp < FirstOnlineRaces)
                SendEvent("pos_pvp_first", place, $"race_{Profile.Pvp_races_comp}");
        }
        else if (SeasonController.raceEventSelected is { isCompletedAtStart: false } race)
        {
            // Races already completed when they began do not get here, so replays are left out.
            // Revenge changes the category of the first event only; its difficulty still goes
            // under pos_pve_difficulty.
            SendEvent(type == RaceEventType.Revenge ? "pos_revenge" : "pos_pve", place, LabelOf(race, type));
            SendEvent("pos_pve_difficulty", $"difficulty_{difficulty}", place);
        }
    }

    /// <summary>
    /// The race type in the event is ignored in favour of SeasonController.eventType; the parameter
    /// is there so that the handler fits.
    /// </summary>
    void DropEventRace(RaceEventType _, string item, int amount) =>
        SendEvent("drop", NameOf(SeasonController.eventType), item, amount);

    void DropEventLottery(bool classic, string item, int amount) =>
        SendEvent("drop", classic ? "lottery_classic" : "lottery_vip", item, amount);

    void RewardGiven(RaceEventType _, string reward, int amount)
    {
        // Rewards outside the two online types are dropped without a report, judged by the current
        // eventType and not by the argument.
        if (SeasonController.eventType is RaceEventType.OnlineCup or RaceEventType.OnlineSeries)
            SendEvent("reward", NameOf(SeasonController.eventType), reward, amount);
    }

    void OnlineSeriesResult(bool win, int racesWon)
    {
        // The word serves both the event and the screen: a win gives completed and
        // screen_series_completed.
        string outcome = win ? "completed" : "failed";
        SendEvent("pvp_series", outcome, $"race_{racesWon}");
        SendScreen($"screen_series_{outcome}");
    }

    void ScreenLoadingActivated()
    {
        SendScreen("screen_loading_main");
        SendMilestoneOnce("LoadingShown", "loading_show");
    }

    void IapOfferActive(string offer)
    {
        SendScreen($"screen_{offer}");
        SendEvent("iap_offer", "show", offer);
    }

    void IapClickedClose(string offer) => SendEvent("iap_offer", "cancel", offer);

    void IapClickedContinue(string offer) => SendEvent("iap_offer", "continue", offer);

    void SendAdsData(string action, string label)
    {
        TqDebug.Log($"Ads data sent event action: {action}eventLabel + {label}");
        SendEvent("ad", action, label);
    }

    void SendPerformanceSettings(string preset, string label) =>
        SendEvent("stats_quality_preset", preset, label);

    void SendOptimizationSettings(string preset) => SendEvent("stats_optimization_preset", preset);

    void UsedRenderTexture(bool full) => SendEvent("stats_rt_preset", full ? "full" : "half");
}

namespace Darodo.Menus;

/// <summary>Reports what happens outside the menu screens: requests, money, levels, results, drops and the start-up.</summary>
public sealed partial class GlobalAnalytics() : AnalyticsListener<GlobalAnalytics>(Subscribe)
{
    const int FirstOnlineRaces = 20;

    static readonly int[] CashBands = [10_000_000, 1_000_000, 100_000, 10_000, 1000];
    static readonly int[] CreditBands = [100_000, 10_000, 1000, 100, 50, 20, 10];

    static void Subscribe()
    {
        SubscribeToCloud();
        SubscribeToProfile();
        SubscribeToResults();
        SubscribeToStartUp();
        SubscribeToOffers();
        SubscribeToControls();
    }

    static void SubscribeToProfile()
    {
        UserSettings.currencyGiven += (amount, code, name, category) =>
            Active?.CurrencyGiven(amount, code, name, category);
        UserSettings.currencyTaken += (amount, code, name, category) =>
            Active?.CurrencyTaken(amount, code, name, category);
        PlayerLevel.levelEncreased += () => Active?.LevelEncreased();
        Inventory.collectionComplete += name => Active?.CollectionComplete(name);
    }

    static void SubscribeToResults()
    {
        LoadingScreen.screenActivated += View("screen_loading_race");
        ResultsPanel.screenActivated += View("popup_raceresults_place");
        BonusPanel.screenActivated += View("popup_raceresults_bonus");
        CardsPanel.screenActivated += View("screen_cards");
        LvlUpPanelData.screenActivated += View("screen_levelup_skill");
        PvpResultsPanel.screenActivated += View("screen_cup_results");
        RankUpPanel.screenActivated += () => Active?.RankUpActivated();
        CarLevelUpPanel.screenActivated += () => Active?.CarUpActivated();
        BonusPanel.finishedEvent += (type, position, level, difficulty) =>
            Active?.FinishedEvent(type, position, level, difficulty);
        CardsPanel.dropEvent += (_, item, amount) => Active?.DropEventRace(item, amount);
        OpenCratePanel.dropEvent += (classic, item, amount) => Active?.DropEventLottery(classic, item, amount);
        WorldCupResultsPanel.rewardEvent += (_, reward, amount) => Active?.RewardGiven(reward, amount);
        OnlineSeriesResultsPanel.rewardEvent += (_, reward, amount) => Active?.RewardGiven(reward, amount);
        OnlineSeriesResultsPanel.onlineSeriesResult += (win, racesWon) =>
            Active?.OnlineSeriesResult(win, racesWon);
    }

    static void SubscribeToStartUp()
    {
        AppLoader.screenActivatedCg += View("screen_cg");
        AppLoader.screenActivatedCg += Count("milestone", "cg_shown");
        AppLoader.screenActivatedLogo += View("screen_logo");
        AppLoader.screenActivatedOrvtLogo += Count("milestone", "logo_show");
        AppLoader.screenActivatedLoading += () => Active?.ScreenLoadingActivated();
        PerformanceSettings.performanceEvent += (preset, label) =>
            Active?.SendPerformanceSettings(preset, label);
        PerformanceSettings.optimizationEvent += preset => Active?.SendOptimizationSettings(preset);
        PerformanceSettings.usedRenderTexture += rtFull => Active?.UsedRenderTexture(rtFull);
    }

    static void SubscribeToOffers()
    {
        AdsLogic.adsAction += (action, label) => Active?.SendAdsData(action, label);
        IapOfferPopUp.screenActivated += offer => Active?.IapOfferActive(offer);
        IapOfferPopUp.clickedClose += offer => Active?.IapClickedClose(offer);
        IapOfferPopUp.clickedContinue += offer => Active?.IapClickedContinue(offer);
    }

    static void SubscribeToControls()
    {
        TutControlsPanel.screenActivated += View("popup_controls_tutorial");
        TutControlsPanel.controlChosen += ControlsChosen;
        RaceControlsPanel.screenActivated += View("popup_controls_race");
        RaceControlsPanel.controlChosen += ControlsChosen;
        PanelControlsSelection.screenActivated += View("popup_controls_settings");
        PanelControlsSelection.controlChosen += ControlsChosen;
        TutStartControlsAnalytics.screenActivated += View("popup_control_tutorial_start");
        TutStartControlsAnalytics.controlChosen += ControlsChosen;
    }

    static void ControlsChosen(string where, string what) => Active?.SendEvent("control", where, what);

    void CollectionComplete(string name) => SendEvent("collection", "complete", name);

    void LevelEncreased()
    {
        string level = $"level_{PlayerLevel.Level}";
        SendLevelUp("levelup", "pve", level);
        SendEvent("stats_cash_owned", level, Band(Profile.Cash, CashBands));
        SendEvent("stats_prem_owned", level, Band(Profile.Credits, CreditBands));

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

    void SendCarLevel(string category) =>
        SendLevelUp(
            category,
            EnumHandler.Get_CarName_ByID(Profile.CarID),
            $"level_{Profile.getCurrentCar()?.GetFakeLevel()}"
        );

    void SendLevelUp(string category, string action, string label) =>
        SendEvent(category, action, label, Profile.eventProgress.LastPlayedEventID);

    void FinishedEvent(RaceEventType type, int position, int level, int difficulty)
    {
        string place = $"pos_{position + 1}";
        if (type is RaceEventType.OnlineCup or RaceEventType.OnlineSeries)
        {
            SendEvent($"pos_{NameOf(type)}", place, $"level_{level}");
            SendEvent($"pos_{NameOf(type)}_difficulty", $"difficulty_{difficulty}", place);
            if (Profile.Pvp_races_comp < FirstOnlineRaces)
                SendEvent("pos_pvp_first", place, $"race_{Profile.Pvp_races_comp}");
        }
        else if (SeasonController.raceEventSelected is { isCompletedAtStart: false } race)
        {
            SendEvent(type == RaceEventType.Revenge ? "pos_revenge" : "pos_pve", place, LabelOf(race, type));
            SendEvent("pos_pve_difficulty", $"difficulty_{difficulty}", place);
        }
    }

    void DropEventRace(string item, int amount) =>
        SendEvent("drop", NameOf(SeasonController.eventType), item, amount);

    void DropEventLottery(bool classic, string item, int amount) =>
        SendEvent("drop", classic ? "lottery_classic" : "lottery_vip", item, amount);

    void RewardGiven(string reward, int amount)
    {
        if (SeasonController.eventType is RaceEventType.OnlineCup or RaceEventType.OnlineSeries)
            SendEvent("reward", NameOf(SeasonController.eventType), reward, amount);
    }

    void OnlineSeriesResult(bool win, int racesWon)
    {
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

    void UsedRenderTexture(bool rtFull) => SendEvent("stats_rt_preset", rtFull ? "full" : "half");
}

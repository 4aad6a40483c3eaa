/*
 * Drives the map from its opening to the choice of a race. OnEnabled prepares the tabs and opens
 * the one remembered in activeBotButton, which is static and so outlasts this panel. A tab handler
 * that opens a page first calls OpenTab, which hides the pages and resets the top bar, and then
 * shows its own page. A click on an event ends in Select, which records the race in
 * raceEventSelected and eventType, fills eventInfoPanel and fades out the tabs and the page.
 * LeaveEvent goes back from there, except when the race is already paid for.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>The races map: a city backdrop, one page of events, and the tabs that choose the page.</summary>
public sealed partial class RacesMap : MenuPanel<RacesMap>
{
    /// <summary>
    /// These numbers are also the indexes into botButtons, so the nodes there have to keep this
    /// order.
    /// </summary>
    public const int CampaignTab = 0,
        RevengeTab = 1,
        CupTab = 2,
        SeriesTab = 3,
        OffersTab = 4;

    /// <summary>These settings are 1 once a tab has been marked as new.</summary>
    public const string RevengeShownKey = "revenge_shown";
    public const string CupShownKey = "online_cup_shown";
    public const string SeriesShownKey = "online_series_shown";

    /// <summary>The tab that the map opens with, also after a race.</summary>
    public static int activeBotButton = -1;

    public CityManager cityManager = null!;
    public CampaignManagerStatic campaignManager = null!;
    public RevengeSelection revengeSelection = null!;
    public RevengeManagerGrouped revengeManager = null!;
    public OnlineCupManager cupManager = null!;
    public OnlineSeriesManager2 onlineSeriesManager = null!;
    public OfferEventsManager offersManager = null!;
    public EventInfoPanel eventInfoPanel = null!;

    /// <summary>Played forward, these two fade the tabs and the page out.</summary>
    public AlphaTween ta_buttons = null!;
    public AlphaTween ta_events = null!;
    public AlphaTween ta_infobar_campaign = null!;
    public AlphaTween ta_infobar_revenge = null!;
    public AlphaTween ta_infobar_cup = null!;
    public AlphaTween ta_infobar_os = null!;
    public PopupAction cashDifficultyPanel = null!;

    /// <summary>By tab; each has the child "s_selected".</summary>
    public Node[] botButtons = [];
    public Node t_new_mode = null!;
    public ModeButton revengeButton = null!;
    public ModeButton offersButton = null!;
    public Sprite s_parts_container = null!;
    public TopBarAdd topBarAdd = null!;

    /// <summary>The page, in cities from the current one, that the next line of events opens on.</summary>
    public int ForcedCityOffset { get; set; }

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Falls back to GetTopBar while topBarData is still null.
    /// </summary>
    TopBar TopBar => topBarAdd.topBarData ?? topBarAdd.GetTopBar();

    /// <summary>
    /// Sets the instance that FetchEvents needs before it sends a request. Tabs whose feature
    /// unlocks above the highest player level are hidden here.
    /// </summary>
    public void Init()
    {
        instance = this;
        offersButton.Node.Active = true;
        // Rounded up so that no fraction of the screen is left uncovered: a width of 1280.5 gives
        // 1281.
        s_parts_container.Width = (int)MathF.Ceiling(MapLayout.screenW);
        s_parts_container.Node.LocalPosition = new(-MapLayout.screenW / 2, -629, 0);
        botButtons[RevengeTab].Active = CanEverUnlock(FeatureUnlock.Revenge);
        botButtons[SeriesTab].Active = CanEverUnlock(FeatureUnlock.OnlineSeries);
    }

    /// <summary>The map will show that page, and not an event that was left open.</summary>
    public void SetActivePage(int buttonId, int t_forcedOffset)
    {
        activeBotButton = buttonId;
        ForcedCityOffset = t_forcedOffset;
        // A race that is paid for stays open even so.
        LeaveEvent();
    }

    /// <summary>
    /// Opens nothing itself: RevengeClicked reads bossSelected later and then shows the boss's
    /// races instead of the selection.
    /// </summary>
    public void SetActiveBoss(int bossId)
    {
        RevengeSelection.bossSelected = true;
        RevengeManagerGrouped.bossId = bossId;
    }

    public void CampaignClicked()
    {
        // OpenTab hides every page, so the campaign can be shown only after it.
        OpenTab(CampaignTab);
        campaignManager.Node.Active = true;
        campaignManager.Init();
    }

    public void RevengeClicked()
    {
        t_new_mode.Active = false;
        if (revengeButton.IsLocked())
        {
            // The campaign is remembered instead, so that the next visit does not return to the
            // locked tab.
            activeBotButton = CampaignTab;
            AreaLockedPanel.Instance!.Show(Strings.Instance.get_o("_info_area_locked_revenge"));
            return;
        }
        OpenTab(RevengeTab);
        (RevengeSelection.bossSelected ? revengeManager.Node : revengeSelection.Node).Active = true;
        ExplainOnce("firstClickRevenge", "_info_first_click_revenge");
    }

    public void DealsClicked()
    {
        OpenTab(OffersTab);
        offersManager.Init();
        offersManager.Node.Active = true;
    }

    public void CampaignEventClicked(RaceEvent race) =>
        Select(race, RaceEventType.Seasons, ta_infobar_campaign);

    /// <summary>Also for the daily races.</summary>
    public void RevengeEventClicked(RaceEvent race) => Select(race, RaceEventType.Revenge, ta_infobar_revenge);

    /// <summary>
    /// Cash races share the campaign's info bar.
    /// </summary>
    public void CashEventClicked(RaceEvent race) => Select(race, RaceEventType.CashRace, ta_infobar_campaign);

    public void CupEventClicked(PvpEvent race) => Select(race, RaceEventType.OnlineCup, ta_infobar_cup);

    public void OnlineEventClicked(PvpEvent race) => Select(race, RaceEventType.OnlineSeries, ta_infobar_os);

    public void HideEventsAndButtons()
    {
        ta_events.Restart();
        ta_buttons.Restart();
    }

    public void UnhideEventsAndButtons()
    {
        ta_events.PlayBack();
        ta_buttons.PlayBack();
        // Every bar is played back, as nothing here records which one Select started.
        foreach (var bar in InfoBars)
            bar.PlayBack();
    }

    public void ShowCashDifficultyPopup() => cashDifficultyPanel.Open();

    public void SetBotButtonSelected(int butId) => StartRoutine(SetBotButSel(butId));

    /// <summary>
    /// The order matters. Listening starts before InitPvps can send a request, and both Init calls
    /// set the locks of their tabs before OpenRememberedTab reads them.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ListenToServer();
        InitRevenges();
        InitPvps();
        OpenRememberedTab();
        TopBar.HideAdButton();
        offersButton.SetEvents(UserSettings.OffersManager.Instance.GetIapOffer() is null ? 0 : 1);
        CheckOffers();
    }

    protected override void OnDisabled()
    {
        StopListeningToServer();
        WithdrawRewards();
        DisableAllPages();
    }

    /// <summary>
    /// Asked of the race button inside the info panel, which therefore has to carry a selectedRace.
    /// </summary>
    bool RaceIsPaidFor => eventInfoPanel.b_race.Require<selectedRace>().IsPaidFor;

    AlphaTween[] InfoBars => [ta_infobar_campaign, ta_infobar_revenge, ta_infobar_cup, ta_infobar_os];

    /// <summary>
    /// A feature that unlocks exactly at the highest level still counts as reachable.
    /// </summary>
    static bool CanEverUnlock(FeatureUnlock feature) =>
        Economy.Instance.GetFeatureUnlockLevel(feature) <= HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL;

    static void ExplainOnce(string settingsKey, string textKey)
    {
        if (MapWords.FirstTime(settingsKey))
            MapWords.CuratorSays(textKey);
    }

    static void CheckOffers()
    {
        // One lost race leads to one check, as raceLost is cleared below. For an unregistered
        // player it stays set, and the check waits.
        if (!raceLost || !Profile.IsRegistered)
            return;
        raceLost = false;
        if (UserSettings.OffersManager.Instance.GetIapOffer() is { isAvailable: true })
        {
            int position = Profile.eventProgress.LastPlayedEventID;
            // At position 6 the offer is shown however often it was seen; at 2 or below 0 it is
            // not shown. Elsewhere it is shown only while Offer02Views is 0: position 3 with one
            // view returns here. The subscription is not tried instead.
            if (position != 6 && (position is 2 or < 0 || Profile.Offer02Views != 0))
                return;
            OfferEventsManager.ShowOffer(IapOfferPopUp.OfferType.Base);
            Profile.Offer02Views++;
        }
        else if (Profile.Offer04Views == 0 && !OfferEventsManager.IsSubscribed)
        {
            OfferEventsManager.ShowOffer(IapOfferPopUp.OfferType.Subscription);
            Profile.Offer04Views++;
        }
    }

    /// <summary>
    /// Does nothing when no event is open or when its race is paid for, so callers need not check
    /// first.
    /// </summary>
    void LeaveEvent()
    {
        if (!eventInfoPanel.Node.Active || RaceIsPaidFor)
            return;
        eventInfoPanel.BackClicked();
        UnhideEventsAndButtons();
    }

    /// <summary>
    /// The starting value -1 ends at the campaign, as does an online tab with nothing to show, for
    /// example while its event is being fetched. Revenge needs no test here, because RevengeClicked
    /// checks the lock itself.
    /// </summary>
    void OpenRememberedTab()
    {
        if (activeBotButton == RevengeTab)
            RevengeClicked();
        else if (activeBotButton == CupTab && HasSomethingToShow(Cup, cupButton))
            CupClicked();
        else if (activeBotButton == SeriesTab && HasSomethingToShow(Series, onlineButton))
            OnlineClicked();
        else if (activeBotButton == OffersTab)
            DealsClicked();
        else
            CampaignClicked();
    }

    void InitRevenges()
    {
        int beaten = BossRevenge.Instance.GetActiveRevengesCount(Profile.eventProgress.LastPlayedEventID);
        // The tab needs both the unlocked feature and at least one active revenge; a count of 0
        // locks it.
        if (beaten == 0 || MapWords.IsLocked(FeatureUnlock.Revenge))
            revengeButton.SetLocked(true);
        else
            MarkAsNewOnce(RevengeShownKey, RevengeTab);
        revengeButton.SetEvents(beaten);
    }

    void MarkAsNewOnce(string settingsKey, int tab)
    {
        if (!MapWords.FirstTime(settingsKey))
            return;
        // There is a single mark, so a later call takes it from the tab before. Without the world
        // pose it keeps its local place under the new tab.
        t_new_mode.SetParent(botButtons[tab], keepWorldPose: false);
        t_new_mode.Active = true;
    }

    /// <summary>
    /// Leaves no page visible: the caller has to activate its own afterwards.
    /// </summary>
    void OpenTab(int tab)
    {
        DisableAllPages();
        activeBotButton = tab;
        SetBotButtonSelected(tab);
    }

    void DisableAllPages()
    {
        Component[] pages =
        [
            campaignManager,
            offersManager,
            revengeSelection,
            revengeManager,
            cupManager,
            onlineSeriesManager,
        ];
        foreach (var page in pages)
            page.Node.Active = false;
        // Undoes what the online tabs hide in the top bar. Without top bar data there is nothing
        // to undo, and none is fetched for it.
        topBarAdd.topBarData?.ToggleFuelCupTickets(true);
        topBarAdd.topBarData?.ToggleSkillRank(true);
    }

    // Not before the end of the frame, when the click that chose the tab has run its course.
    IEnumerable<Wait> SetBotButSel(int chosen)
    {
        yield return Wait.EndOfFrame;
        foreach (var (index, tab) in botButtons.Index())
        {
            // The chosen tab is switched off as a button and shows its selected mark instead; the
            // others can be clicked.
            MyTools.SetButtonActive(tab, index != chosen);
            tab.Child("s_selected")!.Active = index == chosen;
        }
    }

    void Select(RaceEvent race, RaceEventType kind, AlphaTween infoBar)
    {
        raceEventSelected = race;
        eventType = kind;
        eventInfoPanel.Fill(race, another_event: true);
        eventInfoPanel.Node.Active = true;
        HideEventsAndButtons();
        // All bars go back to the start, the chosen one included, so that a bar from an earlier
        // event cannot stay visible beside it.
        foreach (var bar in InfoBars)
        {
            bar.Enabled = false;
            bar.ResetToStart();
        }
        infoBar.Restart();
    }
}

/*
 * Ties the online tabs to the status of their events and turns server replies into panels, dialogs
 * and tab changes. When the map opens, InitPvps either starts a fetch or paints the tabs with
 * PvpButtonsActivation, which also runs on the reply to a fetch. A click on the cup or the series
 * acts on GetEventStatus: it opens the page, offers the rewards or tells why the event is closed.
 * Collecting rewards and opening the black market go through PopupConnecting, which the reply
 * handlers close again. Those handlers are attached only between ListenToServer and
 * StopListeningToServer.
 */
using static Darodo.Career.CloudCustomRequests;
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

// The cup and series tabs, and what the map asks of the server.
public sealed partial class RacesMap
{
    public OnlineCupButton cupButton = null!;
    public OnlineSeriesButton onlineButton = null!;
    public Node noConnectionPanel = null!;
    public Node pannpelCheat = null!;
    public WorldCupResultsPanel worldcupResults = null!;
    public OnlineSeriesResultsPanel onlineseriesResults = null!;
    public BlackMarket blackMarket = null!;
    public SwitchUIPanel cupSwitcher = null!;
    public SwitchUIPanel seriesSwitcher = null!;
    public SwitchUIPanel blackmarketSwitcher = null!;

    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;
    static OnlineSeries Series => OnlineEventsManager.Instance.onlineSeries;

    public void CupClicked()
    {
        switch (Cup.GetEventStatus())
        {
            case OnlineEventStatus.Alive:
                // This has to come first: through OpenTab it hides the pages and turns the fuel
                // cup tickets back on, so the page is shown and the tickets are switched off after
                // it.
                OpenOnlineTab(CupTab, "firstClickCup", "_info_first_click_cup");
                cupManager.Node.Active = true;
                TopBar.ToggleFuelCupTickets(false);
                cupManager.Init();
                break;
            case OnlineEventStatus.CollectRewards:
                MapWords.CuratorSays("_worldcup_ended", CollectCupRewardsClicked, "collect");
                break;
            default:
                TellWhyClosed(Cup, FeatureUnlock.OnlineCup);
                break;
        }
    }

    public void OnlineClicked()
    {
        switch (Series.GetEventStatus())
        {
            case OnlineEventStatus.Alive:
                OpenOnlineTab(SeriesTab, "firstClickOs", "_info_first_click_os");
                onlineSeriesManager.Node.Active = true;
                onlineSeriesManager.Init();
                break;
            case OnlineEventStatus.CollectRewards:
                // A performance of 0 gets the failure text and 2 the text for full success; any
                // other value, such as 1, counts as a plain success.
                var (text, caption) = Series.GetResultPerformance() switch
                {
                    0 => ("_onlineseries_ended_fail", "see prizes"),
                    2 => ("_onlineseries_ended_success_all", "collect prizes"),
                    _ => ("_onlineseries_ended_success", "collect prizes"),
                };
                MapWords.CuratorSays(text, CollectOnlineSeriesRewardsClicked, caption);
                break;
            default:
                TellWhyClosed(Series, FeatureUnlock.OnlineSeries);
                break;
        }
    }

    /// <summary>
    /// A player who is not registered has to register first; PlayerRegisterSuccess then goes on to
    /// Reconnect.
    /// </summary>
    public void ReconnectClicked()
    {
        if (Profile.IsRegistered)
            Reconnect();
        else
            PopupConnecting.Register();
    }

    public void CollectCupRewardsClicked() =>
        PopupConnecting.Ask(
            "_collecting_rewards",
            () => CloudRequestCollectRewards(onlineCupRewards: true, onlineSeriesRewards: false)
        );

    /// <summary>
    /// A performance of 0 only changes the text of the dialog; the rewards are requested all the
    /// same.
    /// </summary>
    public void CollectOnlineSeriesRewardsClicked() =>
        PopupConnecting.Ask(
            Series.GetResultPerformance() == 0 ? "_collecting_almost" : "_collecting_rewards",
            () => CloudRequestCollectRewards(onlineCupRewards: false, onlineSeriesRewards: true)
        );

    /// <summary>
    /// ScreenCall marks the request as the map's own: OnlineItemsSuccess and OnlineItemsException
    /// ignore a reply that carries another flag.
    /// </summary>
    public void BlackMarketClicked() =>
        PopupConnecting.Ask(
            "_connecting_black_market",
            () => CloudRequestGetOnlineItems(CupStoreType, 0, ScreenCall)
        );

    /// <summary>
    /// Waiting rewards count even while the tab is locked, but a live event counts only when the
    /// tab is unlocked.
    /// </summary>
    static bool HasSomethingToShow(OnlineEvent online, ModeButton tab) =>
        online.GetEventStatus() == OnlineEventStatus.CollectRewards
        || (online.GetEventStatus() == OnlineEventStatus.Alive && !tab.IsLocked());

    static void HideConnecting() => PopupConnecting.Instance!.Close();

    static void ShowConnectionProblem()
    {
        HideConnecting();
        PopupConnectionProblem.Instance!.Show("", true);
    }

    void OpenOnlineTab(int tab, string settingsKey, string textKey)
    {
        // OpenTab turns the skill rank back on, so it is hidden only afterwards. The new-mode mark
        // goes away whichever tab it hangs on.
        OpenTab(tab);
        t_new_mode.Active = false;
        ExplainOnce(settingsKey, textKey);
        TopBar.ToggleSkillRank(false);
    }

    void TellWhyClosed(OnlineEvent online, FeatureUnlock feature)
    {
        // The remaining states, such as Fetching or a countdown that has run out, get no answer.
        switch (online.GetEventStatus())
        {
            case OnlineEventStatus.Locked:
                MapWords.TellUnlockLevel(feature);
                break;
            case OnlineEventStatus.Countdown when OpeningOf(online) is { } opening:
                PvpEventsNotReady.Instance!.Show(opening, cupEvents: online == Cup);
                break;
            case OnlineEventStatus.NetworkError:
                noConnectionPanel.Active = true;
                break;
            case OnlineEventStatus.CheatingDetected:
                pannpelCheat.Active = true;
                break;
        }
    }

    /// <summary>
    /// Gives the opening time while it lies ahead or is just now, and null once it has passed: 0
    /// seconds left still returns it, -1 does not.
    /// </summary>
    static long? OpeningOf(OnlineEvent online) =>
        OnlineEventsManager.Instance.TimeOf(online.countdownTime) is var end && MapTime.SecondsUntil(end) >= 0
            ? end
            : null;

    // A countdown may have run out while another screen was open.
    static bool MustFetch(OnlineEvent online) =>
        online.GetEventStatus() is var status
        && (
            status == OnlineEventStatus.FetchRequired
            || (status == OnlineEventStatus.Countdown && OpeningOf(online) is null)
        );

    /// <summary>
    /// Also runs after an account sync. One outdated event is enough to have the events fetched
    /// again.
    /// </summary>
    void InitPvps()
    {
        if (MustFetch(Cup) || MustFetch(Series))
            ReconnectClicked();
        else
            PvpButtonsActivation();
    }

    void Reconnect()
    {
        // FetchEvents sends nothing unless the cup is at FetchRequired, so the reset comes before
        // it. The repaint below lets the tabs show the new status without waiting for the reply.
        OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        InTurn(FetchEvents);
        PvpButtonsActivation();
    }

    // Someone else may have fetched them by now, and a race that is loading would be taken for given up.
    static void FetchEvents()
    {
        if (Cup.eventStatus == OnlineEventStatus.FetchRequired && Instance is { RaceIsPaidFor: false })
            CloudRequestGetPvpRaceData();
    }

    /// <summary>The server takes the result of no other online race.</summary>
    static bool IsOnOffer(PvpEvent race) =>
        Series
            .pvpEvents.Append(Cup.pvpEvent)
            .Any(known =>
                known.pvpRaceKey == race.pvpRaceKey && known.onlineEventStatus == OnlineEventStatus.Alive
            );

    void PvpButtonsActivation()
    {
        // An open online race that is no longer on offer is closed, but LeaveEvent keeps one that
        // is paid for.
        if (raceEventSelected is PvpEvent race && !IsOnOffer(race))
            LeaveEvent();
        // Both tabs share one new-mode mark. The cup is painted second, so it gets the mark when
        // both are new.
        ShowStatus(Series, onlineButton, SeriesTab, SeriesShownKey, OnlineClicked);
        ShowStatus(Cup, cupButton, CupTab, CupShownKey, CupClicked);
    }

    void ShowStatus(OnlineEvent online, CountdownModeButton button, int tab, string shownKey, Action open)
    {
        var status = online.GetEventStatus();
        // These two are set for every status, so that a repaint also clears a loading or
        // disconnected look from before.
        button.SetIsLoading(status is OnlineEventStatus.Fetching or OnlineEventStatus.FetchRequired);
        button.SetConnected(status != OnlineEventStatus.NetworkError);
        switch (status)
        {
            case OnlineEventStatus.Alive:
                MarkAsNewOnce(shownKey, tab);
                break;
            case OnlineEventStatus.Locked:
                button.SetLocked(true);
                // A locked event cannot keep its page open, so the map falls back to the campaign.
                if (activeBotButton == tab)
                    CampaignClicked();
                break;
            // Rewards are offered unasked only on the tab that is chosen; on another tab they wait
            // for a click.
            case OnlineEventStatus.CollectRewards when activeBotButton == tab:
                open();
                break;
            // A countdown past its end starts no timer; MustFetch picks it up at the next
            // InitPvps.
            case OnlineEventStatus.Countdown when OpeningOf(online) is { } opening:
                button.ActivateTimer(opening);
                break;
            case OnlineEventStatus.CheatingDetected:
                button.SetIsCheater(true);
                break;
        }
    }

    /// <summary>
    /// OnEnabled calls this before InitPvps, so that no reply is missed. Each handler added here
    /// must also be removed in StopListeningToServer, or the next opening would add it again and
    /// one reply would be handled twice.
    /// </summary>
    void ListenToServer()
    {
        getPvpRaceDataSuccess += PvpButtonsActivation;
        getPvpRaceDataException += PvpRequestsEnded;
        collectRewardsSuccess += CollectRewardsSuccess;
        collectRewardsException += CollectRewardsException;
        getOnlineItemsSuccess += OnlineItemsSuccess;
        getOnlineItemsException += OnlineItemsException;
        playerRegisterSuccess += PlayerRegisterSuccess;
        playerRegisterException += PlayerRegisterException;
        accountSyncSuccess += InitPvps;
    }

    void StopListeningToServer()
    {
        getPvpRaceDataSuccess -= PvpButtonsActivation;
        getPvpRaceDataException -= PvpRequestsEnded;
        collectRewardsSuccess -= CollectRewardsSuccess;
        collectRewardsException -= CollectRewardsException;
        getOnlineItemsSuccess -= OnlineItemsSuccess;
        getOnlineItemsException -= OnlineItemsException;
        playerRegisterSuccess -= PlayerRegisterSuccess;
        playerRegisterException -= PlayerRegisterException;
        accountSyncSuccess -= InitPvps;
    }

    // Collected on another screen, they would be lost: only the map hands them over. Its next visit offers them again.
    void WithdrawRewards()
    {
        HologramPanel.Instance?.Withdraw(CollectCupRewardsClicked);
        HologramPanel.Instance?.Withdraw(CollectOnlineSeriesRewardsClicked);
    }

    void PvpRequestsEnded(Exception error)
    {
        // The tabs are repainted first, to show the state that the failure left; the campaign then
        // replaces whatever page was open.
        PvpButtonsActivation();
        CampaignClicked();
    }

    void CollectRewardsSuccess()
    {
        TqDebug.Log("COLLECT REWARD SUCCESS.");
        // The cup comes first, and one reply opens at most one results panel, filled before its
        // switcher shows it. With nothing collected, only the dialog closes.
        if (Cup.rewards.Count > 0)
        {
            worldcupResults.Init();
            cupSwitcher.SwitchAnyway();
        }
        else if (Series.GetCollectedRewards().Count > 0)
        {
            onlineseriesResults.Init();
            seriesSwitcher.SwitchAnyway();
        }
        HideConnecting();
    }

    void CollectRewardsException(Exception error)
    {
        TqDebug.Log("COLLECT REWARD EXCEPTION.");
        ShowConnectionProblem();
        CampaignClicked();
    }

    void OnlineItemsSuccess(int callSourceFlag)
    {
        if (callSourceFlag != ScreenCall)
            return;
        HideConnecting();
        blackMarket.Init();
        blackmarketSwitcher.Init(0.78f); // as dark as the dialog that has just closed
        blackmarketSwitcher.SwitchAnyway();
    }

    void OnlineItemsException(Exception error, int callSourceFlag)
    {
        if (callSourceFlag == ScreenCall)
            ShowConnectionProblem();
    }

    void PlayerRegisterSuccess()
    {
        HideConnecting();
        Reconnect();
    }

    /// <summary>
    /// A failed registration goes on like a successful one. That path calls Reconnect and not
    /// ReconnectClicked, which would ask a player who is still unregistered to register again.
    /// </summary>
    void PlayerRegisterException(Exception error)
    {
        TqDebug.Log("Register Exception");
        PlayerRegisterSuccess();
    }
}

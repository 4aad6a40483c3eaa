/*
 * Brings the profile up to date with the server after a race, one request at a time.
 * StartCloudRequests sends the first, and the handler of each answer sends the next. SendRequest
 * raises the shared count of outstanding requests and Answered lowers it, letting the chain go on
 * only if an answer was expected. OnFrame clears a count that has stood still too long. The
 * request for an online race's rewards runs beside the chain, is not counted, and reports through
 * pvpResponseRecieved and pvpException.
 */
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Menus;

/// <summary>
/// The requests that follow a race: profile, updates, online events and one market's stock, in that order. A failure moves
/// the chain on like a success.
/// </summary>
public sealed class SceneCloudRequests : Component
{
    public const float RequestWatchdogSeconds = 40;
    const int AfterRaceSource = 1;

    public static SceneCloudRequests? instance
    {
        get => field.IfAlive();
        private set;
    }

    static int reqCount;
    /// <summary>
    /// Real time of the last change to the count, from which the watchdog measures.
    /// </summary>
    static float lastReqCountChange;
    static bool syncDone;
    /// <summary>
    /// Not reset in OnEnabled, so the alternation of the two markets carries on from race to race.
    /// </summary>
    static int onlineItemsGenerationCounter;

    public bool pvpResponseRecieved;
    public bool pvpException;

    public static SceneCloudRequests? Instance => instance;

    /// <summary>The chain's outstanding requests.</summary>
    public static int ReqCount => reqCount;

    public static void GetPvpRewards(int carPosition, int kills, int carId, string pvpRaceKey)
    {
        // A player who is not registered gets no request. The failure path is taken at once, so
        // that pvpResponseRecieved is still set.
        if (UserSettings.Instance.IsRegistered)
            CloudRequestGetPvpRaceRewards(carPosition, kills, carId, pvpRaceKey);
        else
            Instance!.PvpDataException(null);
    }

    /// <summary>Only the first call after a race does anything.</summary>
    public void StartCloudRequests()
    {
        if (syncDone)
            return;
        // Set for an unregistered player too, so a later call does nothing until the component is
        // enabled again.
        syncDone = true;
        if (UserSettings.Instance.IsRegistered)
            SendRequest(CloudRequestSyncProfile);
    }

    public static void RequestSent() => SetCount(reqCount + 1);

    public static void RequestCompleted()
    {
        if (reqCount < 1)
            TqDebug.Log("SceneCloudRequests: cloud response with no request outstanding (crossed chain?)");
        // Kept from going below zero, since an answer can still arrive after the watchdog has
        // cleared the count. A negative count would hide the next request.
        SetCount(Math.Max(reqCount - 1, 0));
    }

    public static void SendRequest(Action dispatch)
    {
        // Counted before the dispatch, so that an answer arriving during the call finds its
        // request in the count.
        RequestSent();
        try
        {
            dispatch();
        }
        catch (Exception error)
        {
            Log.Error($"SceneCloudRequests: cloud request threw on dispatch: {error}");
            // No answer will come for a request that threw, so it is taken off the count here. The
            // chain ends at this step.
            RequestCompleted();
        }
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        syncDone = false;
        // Drops whatever was left outstanding before, so that a new chain starts from zero.
        SetCount(0);
        UIMode.onlineRaceEnded += GetPvpRewards;
        UIMode.placeSettled += RaceDues.NoteFinish;
        syncProfileSuccess += SendCloudRequestsAfterRace;
        syncProfileException += SendCloudRequestsAfterRaceException;
        checkForUpdatesSuccess += CheckForUpdatesSuccess;
        checkForUpdatesException += CheckForUpdatesException;
        getOnlineItemsSuccess += CloudRequestResponse;
        getOnlineItemsException += CloudRequestResponseException;
        getPvpRaceDataSuccess += AfterPvpRaceDataCallBack;
        getPvpRaceDataException += AfterPvpRaceDataCallBackException;
        pvpRaceRewardsSuccess += PvpDataRecieved;
        pvpRaceRewardsException += PvpDataException;
    }

    /// <summary>
    /// The cloud events are static and outlive this component. Each subscription in OnEnabled needs
    /// its match here, or a handler would run twice per answer after the next enabling.
    /// </summary>
    protected override void OnDisabled()
    {
        UIMode.onlineRaceEnded -= GetPvpRewards;
        UIMode.placeSettled -= RaceDues.NoteFinish;
        syncProfileSuccess -= SendCloudRequestsAfterRace;
        syncProfileException -= SendCloudRequestsAfterRaceException;
        checkForUpdatesSuccess -= CheckForUpdatesSuccess;
        checkForUpdatesException -= CheckForUpdatesException;
        getOnlineItemsSuccess -= CloudRequestResponse;
        getOnlineItemsException -= CloudRequestResponseException;
        getPvpRaceDataSuccess -= AfterPvpRaceDataCallBack;
        getPvpRaceDataException -= AfterPvpRaceDataCallBackException;
        pvpRaceRewardsSuccess -= PvpDataRecieved;
        pvpRaceRewardsException -= PvpDataException;
    }

    protected override void OnFrame()
    {
        // The time runs from the last change and not from the start of the chain, so each request
        // gets the full 40 seconds.
        if (reqCount == 0 || Clock.RealNow - lastReqCountChange <= RequestWatchdogSeconds)
            return;
        TqDebug.Log(
            $"SceneCloudRequests: watchdog releasing {reqCount} stuck cloud request(s) after {RequestWatchdogSeconds}s"
                + " - letting the player out of the after-race screen"
        );
        // An answer that comes after this finds a count of zero, so Answered returns false and the
        // chain is not resumed.
        SetCount(0);
    }

    static void SetCount(int count) => (reqCount, lastReqCountChange) = (count, Clock.RealNow);

    /// <summary>Counts an answer, and tells whether it was the chain's: others send the same kinds of request.</summary>
    static bool Answered()
    {
        // Read before RequestCompleted lowers the count: with one outstanding it gives true and
        // leaves 0, with none it gives false.
        bool expected = reqCount > 0;
        RequestCompleted();
        return expected;
    }

    static void SendCloudRequestsAfterRace()
    {
        // Answered stands first because it has to lower the count even when the player is not
        // registered.
        if (Answered() && UserSettings.Instance.IsRegistered)
            SendRequest(() => CloudRequestCheckForUpdates(false, true, true, true));
    }

    static void CheckForUpdatesSuccess()
    {
        if (!Answered() || !UserSettings.Instance.IsRegistered)
            return;
        var events = OnlineEventsManager.Instance;
        // The race data is fetched only if the cup is not alive or a fetch is forced. Otherwise
        // the chain goes straight to the stock.
        if (events.onlineCup.GetEventStatus() != OnlineEventStatus.Alive || events.forcedFetch)
            SendRequest(CloudRequestGetPvpRaceData);
        else
            RefreshOnlineCupStoreStock();
    }

    static void AfterPvpRaceDataCallBack()
    {
        if (Answered())
            RefreshOnlineCupStoreStock();
    }

    static void RefreshOnlineCupStoreStock()
    {
        // The counter is raised first, so the first call gives 1 and picks the junkyard, and the
        // second gives 2 and picks the cup store. While the cup is locked, the junkyard is picked
        // each time.
        bool junkyard =
            ++onlineItemsGenerationCounter % 2 == 1 || !OnlineEventsManager.Instance.onlineCup.IsUnlocked;
        SendRequest(() =>
            CloudRequestGetOnlineItems(junkyard ? JunkyardType : CupStoreType, 0, AfterRaceSource)
        );
    }

    /// <summary>
    /// The last step of the chain: nothing follows, so it need not ask whether the answer was
    /// expected.
    /// </summary>
    static void CloudRequestResponse(int callSourceFlag) => RequestCompleted();

    /// <summary>
    /// Failures are passed to the success handlers, which count the answer and send the next
    /// request.
    /// </summary>
    static void SendCloudRequestsAfterRaceException(Exception error) => SendCloudRequestsAfterRace();

    static void CheckForUpdatesException(Exception error) => CheckForUpdatesSuccess();

    static void AfterPvpRaceDataCallBackException(Exception error) => AfterPvpRaceDataCallBack();

    static void CloudRequestResponseException(Exception error, int callSourceFlag) => RequestCompleted();

    void PvpDataRecieved()
    {
        var player = UserSettings.Instance;
        TqDebug.Log(
            $"PVP DATA RECIEVED.. SCENECLOUDREQUEST League: {player.League}, rn_new: {player.Rn_new}, rn_old: {player.Rn_old}"
        );
        pvpResponseRecieved = true;
        RaceDues.NoteServerRewards();
    }

    void PvpDataException(Exception? error)
    {
        TqDebug.Log("PVP DATA EXCEPTION SCENECLOUDREQUEST");
        // The last race's pair may stand for a rank-up, which the results would reward again.
        UserSettings.Instance.Rn_old = UserSettings.Instance.Rn_new;
        // A failure counts as a response too, so waiting on pvpResponseRecieved ends either way,
        // and pvpException tells the two apart.
        pvpResponseRecieved = pvpException = true;
    }
}

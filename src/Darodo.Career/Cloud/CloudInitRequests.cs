/*
 * Runs a chain of server requests in which each reply starts the next request. The links are the
 * static callbacks of CloudCustomRequests: Start subscribes the handlers, then every handler sends
 * the request whose success or exception callback leads to the following handler. The
 * subscriptions last only as long as the chain, which drops them before its last request or when
 * it stops early. The reply to that last request, for market stock, therefore moves nothing here.
 */
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Career;

/// <summary>
/// The requests made at start-up: registration, the report of a free crate, update check, profile sync, online events,
/// market stock. A failure moves the chain on like a success; only the lack of a player id ends it early.
/// </summary>
public static class CloudInitRequests
{
    const int CrateReport = -1; // no screen's request has this flag

    /// <summary>
    /// Start checks this so that a second call doesn't subscribe again. SignUpForEvents itself
    /// doesn't check: calling it while this is true would attach each handler twice, and each reply
    /// would then send the next request twice.
    /// </summary>
    public static bool isSignedUp;

    public static void Start()
    {
        if (!isSignedUp)
            SignUpForEvents();
        if (UserSettings.Instance.IsRegistered)
            AfterPlayerRegister();
        else
            CloudRequestRegisterPlayer();
    }

    public static void SignUpForEvents()
    {
        isSignedUp = true;
        playerRegisterSuccess += AfterPlayerRegister;
        playerRegisterException += PlayerRegisterException;
        getOnlineItemsSuccess += AfterCrateReport;
        getOnlineItemsException += CrateReportException;
        checkForUpdatesSuccess += AfterUpdatesCheck;
        checkForUpdatesException += CheckForUpdatesException;
        syncProfileSuccess += AfterProfileSync;
        syncProfileException += SyncProfileException;
        getPvpRaceDataSuccess += AfterPvpRaceData;
        getPvpRaceDataException += GetPvpRaceDataException;
    }

    /// <summary>
    /// Has to mirror SignUpForEvents line by line, or a handler would outlive the chain. Removing
    /// one that isn't attached does nothing, so a repeated call is harmless.
    /// </summary>
    public static void UnsignForEvents()
    {
        isSignedUp = false;
        playerRegisterSuccess -= AfterPlayerRegister;
        playerRegisterException -= PlayerRegisterException;
        getOnlineItemsSuccess -= AfterCrateReport;
        getOnlineItemsException -= CrateReportException;
        checkForUpdatesSuccess -= AfterUpdatesCheck;
        checkForUpdatesException -= CheckForUpdatesException;
        syncProfileSuccess -= AfterProfileSync;
        syncProfileException -= SyncProfileException;
        getPvpRaceDataSuccess -= AfterPvpRaceData;
        getPvpRaceDataException -= GetPvpRaceDataException;
    }

    static void PlayerRegisterException(Exception _) => AfterPlayerRegister();

    static void CheckForUpdatesException(Exception _) => AfterUpdatesCheck();

    static void SyncProfileException(Exception _) => AfterProfileSync();

    static void GetPvpRaceDataException(Exception _) => AfterPvpRaceData();

    // The last run may have ended before the screen of crates could tell of a free one that it had opened.
    static void AfterPlayerRegister()
    {
        // The pattern both tests for nonzero and keeps the value: 3 is sent as 3, while 0 skips
        // the report. A player without an id goes on to the update check too; the chain ends for
        // him only after that, in GoOn.
        if (UserSettings.Instance.IsRegistered && UserSettings.Instance.Owed.FreeCrate is not 0 and var opened)
            CloudRequestGetOnlineItems(CrateTimersType, opened, CrateReport);
        else
            CheckForUpdates();
    }

    /// <summary>
    /// Item requests from elsewhere come back through the same callbacks. Their source differs from
    /// CrateReport, so they are ignored and can't start the update check a second time.
    /// </summary>
    static void AfterCrateReport(int source)
    {
        if (source == CrateReport)
            CheckForUpdates();
    }

    static void CrateReportException(Exception _, int source) => AfterCrateReport(source);

    static void CheckForUpdates() =>
        CloudRequestCheckForUpdates(
            checkUpdates: true,
            checkAds: true,
            checkOffers: true,
            checkLotteryTimings: true
        );

    static void AfterUpdatesCheck() => GoOn(CloudRequestSyncProfile, after: "CheckForUpdates");

    static void AfterProfileSync() => GoOn(CloudRequestGetPvpRaceData, after: "SyncProfile");

    static void AfterPvpRaceData()
    {
        // Unsubscribing comes first, so the chain is closed even if a line below throws.
        UnsignForEvents();
        // The unlock level itself counts: if it is 10, level 10 asks for the cup store and level 9
        // for the junkyard.
        bool cupIsOpen = PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.OnlineCup);
        CloudRequestGetOnlineItems(cupIsOpen ? CupStoreType : JunkyardType, 0, 0);
    }

    /// <summary>
    /// Catches only what is thrown while sending; a request that fails later arrives through its
    /// exception callback. Both early exits unsubscribe, which lets a later Start begin afresh.
    /// </summary>
    static void GoOn(Action request, string after)
    {
        try
        {
            if (UserSettings.Instance.IsRegistered)
                request();
            else
                UnsignForEvents();
        }
        catch (Exception error)
        {
            TqDebug.Log($"CloudInitRequests: startup chain aborted after {after}: {error}");
            UnsignForEvents();
        }
    }
}

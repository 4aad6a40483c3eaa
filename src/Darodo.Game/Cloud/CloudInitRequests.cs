/*
 * Runs the start-up requests as a chain of events: Start signs the handlers up, and each answer,
 * good or bad, raises a static event of CloudCustomRequests whose handler sends the next request.
 * isSignedUp tells whether the handlers are attached. The chain takes them off when it ends, so
 * that a later sync does not set off the remaining steps again.
 */
using static Darodo.Game.CloudCustomRequests;

namespace Darodo.Game;

/// <summary>
/// The requests made at start-up: registration, update check, profile sync, online events, market stock. A failure moves
/// the chain on like a success; only the lack of a player id ends it early.
/// </summary>
public static class CloudInitRequests
{
    public static bool isSignedUp;

    public static void Start()
    {
        // Signing up twice would run each handler twice per event, and so send the following
        // requests twice.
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
        checkForUpdatesSuccess += AfterUpdatesCheck;
        checkForUpdatesException += CheckForUpdatesException;
        syncProfileSuccess += AfterProfileSync;
        syncProfileException += SyncProfileException;
        getPvpRaceDataSuccess += AfterPvpRaceData;
        getPvpRaceDataException += GetPvpRaceDataException;
    }

    /// <summary>
    /// Must mirror SignUpForEvents: a handler left out here would go on answering events after the
    /// chain has ended.
    /// </summary>
    public static void UnsignForEvents()
    {
        isSignedUp = false;
        playerRegisterSuccess -= AfterPlayerRegister;
        playerRegisterException -= PlayerRegisterException;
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

    static void AfterPlayerRegister() =>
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
        UnsignForEvents();
        // Reaching the unlock level is enough: if it were 5, level 5 would ask for the cup store
        // and level 4 for the junkyard.
        var cupIsOpen = PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.OnlineCup);
        CloudRequestGetOnlineItems(cupIsOpen ? CupStoreType : JunkyardType, 0, 0);
    }

    /// <summary>
    /// Registration is checked at each step because a failed registration also leads on to the
    /// update check. A request that throws while being sent ends the chain too; the second argument
    /// only names the finished step in the log.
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

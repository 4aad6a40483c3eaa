using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Menus;

public sealed partial class GlobalAnalytics
{
    static void SubscribeToCloud()
    {
        accountLoginSuccess += method => Active?.SendEvent("account", "signin", method);
        accountSyncSuccess += () => Active?.SendEvent("account", "sync");
        sendRequestSecceded += name => Active?.SendEvent("cloud", "succeed", name);
        playerRegisterException += Failure("CloudRequestRegisterPlayer2");
        checkForUpdatesException += Failure("CloudRequestCheckForUpdates2");
        accountSyncException += Failure("CloudRequestAccountSync2");
        syncProfileException += Failure("CloudRequestSyncProfile3");
        getIapInfoException += Failure("CloudRequestGetIapInfo2");
        getPvpLeaderboardException += Failure("CloudRequestGetPvpLeaderboard2");
        getPvpRaceDataException += Failure("CloudRequestGetPvpRaceData2");
        startPvpRaceException += Failure("CloudRequestStartPvpRace2");
        pvpRaceRewardsException += Failure("CloudRequestGetPvpRaceRewards2");
        sharePvpProfileException += Failure("CloudRequestSharePvpProfile2");
        collectRewardsException += Failure("CloudRequestCollectRewards2");
        pregenUpgradeItemsException += Failure("CloudRequestPregenUpgradeItems2");
        premiumPurchaseException += Failure("CloudRequestPremiumPurchase3");
        saveEmailAddressException += Failure("CloudRequestSaveEmailAddress2");
        getOnlineItemsException += NumberedFailure("CloudRequestGetOnlineItems2");
        accountLoginException += NumberedFailure("CloudRequestAccountLogin2");
        consumeAddException += NumberedFailure("CloudRequestConsumeAd2");
    }

    static CloudDelegateWithE Failure(string request) => failure => Active?.CloudRequestFail(request, failure);

    static CloudDelegateWithEI NumberedFailure(string request) =>
        (failure, _) => Active?.CloudRequestFail(request, failure);

    void CloudRequestFail(string request, Exception failure)
    {
        if (canSendFailRequest == 0)
        {
            canSendFailRequest = 1;
            return;
        }
        string message = failure.Message;
        TqDebug.Log($"Exception message: **************{message}");

        // The transport's message ends with whatever the server answered.
        var answer = Json.ParseOrAbsent(message[Math.Max(0, message.IndexOf('{'))..]);
        if (answer.IsObject)
            SendEvent("cloud", "fail", $"{request}_{Code("appErrorCode")}_{Code("httpErrorCode")}");
        else
            TqDebug.Log($"Couldn't parse exception code: **************{message}");

        string Code(string key) => answer[key].TextOrNull ?? "null";
    }
}

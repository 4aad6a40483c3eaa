/*
 * Turns the cloud layer's static events into analytics events. SubscribeToCloud is called from
 * Subscribe when the component is enabled and binds events by name. Successes are sent directly,
 * while failures go through Failure or NumberedFailure to CloudRequestFail, which takes the error
 * codes out of the exception's message. The static canSendFailRequest lets other code silence one
 * failure.
 */
using Requests = Darodo.Game.CloudCustomRequests;

namespace Darodo.Game;

public sealed partial class GlobalAnalytics
{
    /// <summary>0 when the next cloud failure is a request that was never sent.</summary>
    public static int canSendFailRequest = 1;

    void SubscribeToCloud()
    {
        // The parameter type is spelled out because On takes a bare Delegate, so the compiler has
        // nothing else to infer it from.
        On<Requests>(nameof(Requests.accountLoginSuccess), (string by) => SendEvent("account", "signin", by));
        Count<Requests>(nameof(Requests.accountSyncSuccess), "account", "sync");
        On<Requests>(
            nameof(Requests.sendRequestSecceded),
            (string name) => SendEvent("cloud", "succeed", name)
        );
        Failure(nameof(Requests.playerRegisterException), "CloudRequestRegisterPlayer2");
        Failure(nameof(Requests.checkForUpdatesException), "CloudRequestCheckForUpdates2");
        Failure(nameof(Requests.accountSyncException), "CloudRequestAccountSync2");
        Failure(nameof(Requests.syncProfileException), "CloudRequestSyncProfile3");
        Failure(nameof(Requests.getIapInfoException), "CloudRequestGetIapInfo2");
        Failure(nameof(Requests.getPvpLeaderboardException), "CloudRequestGetPvpLeaderboard2");
        Failure(nameof(Requests.getPvpRaceDataException), "CloudRequestGetPvpRaceData2");
        Failure(nameof(Requests.startPvpRaceException), "CloudRequestStartPvpRace2");
        Failure(nameof(Requests.pvpRaceRewardsException), "CloudRequestGetPvpRaceRewards2");
        Failure(nameof(Requests.sharePvpProfileException), "CloudRequestSharePvpProfile2");
        Failure(nameof(Requests.collectRewardsException), "CloudRequestCollectRewards2");
        Failure(nameof(Requests.pregenUpgradeItemsException), "CloudRequestPregenUpgradeItems2");
        Failure(nameof(Requests.premiumPurchaseException), "CloudRequestPremiumPurchase3");
        Failure(nameof(Requests.saveEmailAddressException), "CloudRequestSaveEmailAddress2");
        // These events pass a number after the exception, so Failure's one-argument handler would
        // not bind and On would throw.
        NumberedFailure(nameof(Requests.getOnlineItemsException), "CloudRequestGetOnlineItems2");
        NumberedFailure(nameof(Requests.accountLoginException), "CloudRequestAccountLogin2");
        NumberedFailure(nameof(Requests.consumeAddException), "CloudRequestConsumeAd2");
    }

    void Failure(string eventName, string request) =>
        On<Requests>(eventName, (Exception failure) => CloudRequestFail(request, failure));

    void NumberedFailure(string eventName, string request) =>
        On<Requests>(eventName, (Exception failure, int _) => CloudRequestFail(request, failure));

    void CloudRequestFail(string request, Exception failure)
    {
        // Zero swallows a single failure, of whichever request comes next, and then turns
        // reporting on again.
        if (canSendFailRequest == 0)
        {
            canSendFailRequest = 1;
            return;
        }
        string message = failure.Message;
        TqDebug.Log($"Exception message: **************{message}");

        // The transport's message ends with whatever the server answered.
        var answer = Json.ParseOrAbsent(message[Math.Max(0, message.IndexOf('{'))..]);
        // With no brace in the message IndexOf gives -1, Max turns that into 0 and the whole text
        // is parsed; an answer that is not an object is only logged.
        if (answer.IsObject)
            SendEvent("cloud", "fail", $"{request}_{Code("appErrorCode")}_{Code("httpErrorCode")}");
        else
            TqDebug.Log($"Couldn't parse exception code: **************{message}");

        // A code without text becomes the word null, so the label keeps its shape: app code 7 and
        // no HTTP code give CloudRequestSyncProfile3_7_null.
        string Code(string key) => answer[key].TextOrNull ?? "null";
    }
}

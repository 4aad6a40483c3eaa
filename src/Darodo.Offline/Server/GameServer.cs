/*
 * Answers the game's HTTP requests without a network. A GET below the balance path returns a table
 * and needs no player; a POST below the API path goes to Call, which finds the player by id and
 * token, lets Serve pick the handler by endpoint name, and then saves the state. Handlers turn a
 * request down by throwing a Refusal, which Answer converts into a response with its status and
 * message.
 */
using System.Net;
using System.Text;

namespace Darodo.Offline;

/// <summary>
/// The game server that runs inside the game. It keeps no balances: the player also earns credits, experience and medals
/// without telling it, so for a purchase it reads them from the live profile and answers them less the price.
/// </summary>
public sealed class GameServer
{
    public const string StateFileName = "server.json";

    const string ApiPath = "/api/";
    const string BalancePath = "/balance/";

    /// <summary>
    /// Holds the state between requests; Accounts is created anew for each call on top of it.
    /// </summary>
    readonly StateFile file = new(StateFileName);

    public HttpResponseMessage Answer(HttpRequestMessage request)
    {
        try
        {
            string path = request.RequestUri!.AbsolutePath;
            if (request.Method == HttpMethod.Get && path.StartsWith(BalancePath))
                return Response(HttpStatusCode.OK, Updates.Table(path[BalancePath.Length..]));
            if (request.Method == HttpMethod.Post && path.StartsWith(ApiPath))
                return Response(
                    HttpStatusCode.OK,
                    Call(path[ApiPath.Length..], BodyOf(request), TokenOf(request)).ToString()
                );
            throw new Refusal("No such address.", HttpStatusCode.NotFound);
        }
        catch (Refusal refusal)
        {
            return Response(refusal.Status, refusal.Message);
        }
    }

    static HttpResponseMessage Response(HttpStatusCode status, string text) =>
        new(status) { Content = new StringContent(text, Encoding.UTF8) };

    /// <summary>
    /// Missing content is read as empty text. Handlers can rely on getting an object, since
    /// anything else is refused here.
    /// </summary>
    static Json BodyOf(HttpRequestMessage request)
    {
        using var reader = new StreamReader(request.Content?.ReadAsStream() ?? Stream.Null);
        return Json.ParseOrAbsent(reader.ReadToEnd()) is { IsObject: true } body
            ? body
            : throw new Refusal("The body is not a JSON object.");
    }

    /// <summary>
    /// Without the header the token is empty, and Accounts.Authenticate then goes by the id alone.
    /// </summary>
    static string TokenOf(HttpRequestMessage request) =>
        request.Headers.TryGetValues(CloudTransport.TokenHeader, out var tokens) ? tokens.First() : "";

    Json Call(string endpoint, Json body, string token)
    {
        // The probe is answered before the state is touched, so it needs no id and saves nothing.
        if (endpoint == ReachabilityChecker.ProbeEndpoint)
            return new();
        var accounts = new Accounts(file.State);
        string id = body["id"].TextOrNull ?? body["client_profile"]["id"].Text;
        // The arms are tried in order, so the two special cases must stay above the general
        // refusal. Registering works with or without a known player, and a check for updates from
        // an unknown one is told that the profile is missing instead of being refused.
        var answer = (endpoint, accounts.Authenticate(id, token)) switch
        {
            ("CloudRequestRegisterPlayer2", _) => accounts.Register(),
            ("CloudRequestCheckForUpdates2", null) => new() { ["missing_profile"] = 1 },
            (_, null) => throw new Refusal("The id and the token do not match.", HttpStatusCode.Unauthorized),
            (_, { } player) => Serve(endpoint, body, player, accounts),
        };
        // A Refusal thrown above skips the save, though changes already made to the state stay in
        // memory.
        file.Save();
        return answer;
    }

    /// <summary>
    /// Reached only with an authenticated player, so an unknown endpoint gives NotFound here but
    /// Unauthorized to anyone else. LogIn and Restore go through the accounts instance because they
    /// search the other players too.
    /// </summary>
    static Json Serve(string endpoint, Json body, Player player, Accounts accounts) =>
        endpoint switch
        {
            "CloudRequestCheckForUpdates2" => Updates.Check(player, body),
            "CloudRequestSyncProfile3" => Accounts.SyncProfile(player, body),
            "CloudRequestAccountLogin2" => accounts.LogIn(player, body),
            "CloudRequestAccountSync2" => accounts.Restore(player, body),
            "CloudRequestSaveEmailAddress2" => Accounts.SaveEmail(player, body),
            "CloudRequestConsumeAd2" => AdRewards.Consume(player, body),
            "CloudRequestGetOnlineItems2" => Markets.Stock(player, body),
            "CloudRequestPremiumPurchase3" => Purchases.Make(player, body),
            "CloudRequestGetIapInfo2" => PackCatalogue.List(),
            "CloudRequestGetPvpRaceData2" => OnlineRaces.Describe(player, body),
            "CloudRequestStartPvpRace2" => OnlineRaces.Start(player, body),
            "CloudRequestGetPvpRaceRewards2" => OnlineRaces.Finish(player, body),
            "CloudRequestSharePvpProfile3" => OnlineRaces.KeepRun(player, body),
            "CloudRequestCollectRewards2" => OnlineRaces.Collect(player, body),
            "CloudRequestGetPvpLeaderboard2" => Boards.Answer(player, body),
            "CloudRequestDebugUnlimitedPremium2" => DeveloperRequests.GrantCredits(player),
            "CloudRequestDebugClearConsumedEvents2" => DeveloperRequests.ClearEvents(player, body),
            "CloudRequestDebugCompletePvpWorldCupEvent2" => DeveloperRequests.CompleteEvent(player, body),
            _ => throw new Refusal("No such endpoint.", HttpStatusCode.NotFound),
        };
}

using System.Text.Json;

namespace Darodo.Career;

/// <summary>The only channel to the game server: posts requests and fetches balance tables. Nothing is retried.</summary>
public sealed class CloudTransport : Component
{
    /// <summary>A name that no network resolves; the built-in server answers it.</summary>
    public const string DefaultBaseUrl = "https://server.darodo.invalid";
    public const int RequestTimeoutSeconds = 30;
    public const string PlayerTokenKey = "vendralux_player_token";
    public const string TokenHeader = "X-Player-Token";

    static CloudTransport? runner;
    static string? playerToken;

    /// <summary>The server's origin, without a trailing slash. Chosen once, at launch.</summary>
    public static string BaseUrl { get; set; } = DefaultBaseUrl;

    /// <summary>Proves the player's id to the server. Stored enciphered; never log it.</summary>
    public static string PlayerToken
    {
        get => playerToken ??= LoadToken();
        set
        {
            playerToken = value ?? "";
            SignedSettings.Set(PlayerTokenKey, ShippedToPersistentCopy.Encrypt(playerToken));
        }
    }

    public static void Post(string endpoint, Json? body, CloudResponseCallBack callback) =>
        GetRunner().StartRoutine(PostRoutine(endpoint, body?.ToString() ?? "{}", callback));

    public static void GetBalance(string table, Action<string> onSuccess, Action<Exception> onFailure) =>
        GetRunner().StartRoutine(GetBalanceRoutine(table, onSuccess, onFailure));

    public static CloudTransport GetRunner() =>
        runner =
            runner.IfAlive()
            ?? new Node("CloudTransport") { SurvivesSceneChange = true }.Add(new CloudTransport());

    static string LoadToken()
    {
        try
        {
            return ShippedToPersistentCopy.Decrypt(SignedSettings.Text(PlayerTokenKey));
        }
        catch (InvalidDataException)
        {
            return ""; // none stored, or damaged: the server will have the player register again
        }
    }

    static IEnumerable<Wait> PostRoutine(string endpoint, string body, CloudResponseCallBack callback)
    {
        (string, string)[] headers = PlayerToken == "" ? [] : [(TokenHeader, PlayerToken)];
        using var call = Http.PostJson($"{BaseUrl}/api/{endpoint}", body, RequestTimeoutSeconds, headers);
        while (!call.Poll())
            yield return Wait.Frame;

        if (Read(call, endpoint, out var answer) is { } error)
            callback.OnException(error);
        else
            callback.OnSuccess(answer);
    }

    static Exception? Read(HttpCall call, string endpoint, out Json answer)
    {
        answer = Json.Absent;
        if (!call.Succeeded)
            return new HttpRequestException(
                $"HTTP {call.Status} from {endpoint}: {call.Error} {WithoutToken(call.Text)}"
            );
        try
        {
            if (!string.IsNullOrWhiteSpace(call.Text))
                answer = Json.Parse(call.Text);
        }
        catch (JsonException error)
        {
            return error;
        }
        return answer.Exists ? null : new InvalidDataException($"Unparsable response from {endpoint}");
    }

    // An error page may quote the request's headers, and the message goes to the log.
    static string WithoutToken(string text) => PlayerToken == "" ? text : text.Replace(PlayerToken, "(token)");

    static IEnumerable<Wait> GetBalanceRoutine(
        string table,
        Action<string> onSuccess,
        Action<Exception> onFailure
    )
    {
        using var call = Http.Get($"{BaseUrl}/balance/{table}.json", RequestTimeoutSeconds);
        while (!call.Poll())
            yield return Wait.Frame;

        if (call.Succeeded)
            onSuccess(call.Text);
        else
            onFailure(
                new HttpRequestException($"HTTP {call.Status} downloading balance table {table}: {call.Error}")
            );
    }
}

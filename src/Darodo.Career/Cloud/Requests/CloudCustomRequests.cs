namespace Darodo.Career;

/// <summary>
/// The catalogue of server requests. Each ends in exactly one of its two events: later, or inside the call when it is
/// refused because another is in flight or the server is not known to be reachable.
/// </summary>
public sealed partial class CloudCustomRequests
{
    public delegate void CloudDelegate();
    public delegate void CloudDelegateWithA(int value);
    public delegate void CloudDelegateWithE(Exception error);
    public delegate void CloudDelegateWithEI(Exception error, int value);
    public delegate void CloudDelegateWithS(string text);
    public delegate void CloudDelegateS(string text);
    public delegate void CloudDelegateWithIII(int first, int second, int third);

    /// <summary>A request is in flight, and others are refused rather than queued.</summary>
    public static bool writeRequestSemaphore;

    /// <summary>0 when the next failure is of a request that was never sent.</summary>
    public static int canSendFailRequest = 1;

    static bool initialized;

    /// <summary>Raised first by a successful answer, with the request's name.</summary>
    public static event CloudDelegateWithS? sendRequestSecceded;

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>Adds the fields that all requests carry.</summary>
    public static void SetOS(Json body)
    {
        body["mm"] = "free";
        body["os"] = "google";
        if (GlobalClass.isDevFlagOn)
            body["debug"] = "1";
        body["lang"] = ServerLanguages.NumberOf(SystemLanguage.Code);
    }

    public static void Init()
    {
        if (initialized)
            return;
        ApplyDefaultAdRewards();
        initialized = true;
    }

    /// <summary>
    /// Sends a request once no other is out, beside which it would be refused. What is sent at this very moment goes first.
    /// </summary>
    public static void InTurn(Action request) => CloudTransport.GetRunner().StartRoutine(AwaitTurn(request));

    public static void ForceReachabilityRecheck()
    {
        if (ReachabilityChecker.Current.IsVerified)
            ReachabilityChecker.Current.Recheck();
    }

    public static void SendRequestExecutionSucceded(string requestName) =>
        sendRequestSecceded?.Invoke(requestName);

    static IEnumerable<Wait> AwaitTurn(Action request)
    {
        yield return Wait.Frame;
        while (writeRequestSemaphore)
            yield return Wait.Frame;
        request();
    }

    /// <summary>Adds the common fields and the game's version after what the body already holds.</summary>
    static Json Stamped(Json body)
    {
        SetOS(body);
        body["version"] = Profile.GameRevision;
        return body;
    }

    /// <summary>The common fields, the version and then the given members.</summary>
    static Json Body(Json? own = null) => Joined(Stamped(new()), own);

    /// <summary>The common fields, the version, the player's id and then the given members.</summary>
    static Json PlayerBody(Json? own = null) => Joined(Body(new() { ["id"] = Profile.Id }), own);

    static Json Joined(Json body, Json? more)
    {
        foreach (var (key, value) in (more ?? Json.Absent).Members)
            body[key] = value;
        return body;
    }

    /// <summary>Takes over those balances that the answer states; one that it leaves out is not thereby 0.</summary>
    static void SetBalances(Json answer, string name, string category)
    {
        SetBalance(answer["prem"], UserSettings.CreditsCode, name, category);
        SetBalance(answer["xp"], UserSettings.XpCode, name, category);
        SetBalance(answer["medals"], UserSettings.MedalsCode, name, category);
    }

    static void SetBalance(Json amount, int currencyCode, string name, string category)
    {
        if (amount.IsWhole)
            Profile.SetCurrency(amount.Long, currencyCode, name, category);
    }
}

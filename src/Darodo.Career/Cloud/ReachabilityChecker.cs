namespace Darodo.Career;

/// <summary>Finds out whether the server in use answers, and keeps asking for as long as it does not.</summary>
public sealed class ReachabilityChecker : WorldSystem
{
    public const string ProbeEndpoint = "InternetCheck";

    const float ProbeTimeoutSeconds = 5;
    const float FirstPauseSeconds = 0.5f;
    const float LongestPauseSeconds = 8;

    HttpCall? probe;
    float pause = FirstPauseSeconds;
    float secondsToProbe;

    public static ReachabilityChecker Current => World.Current.Get<ReachabilityChecker>();

    public bool IsVerified { get; private set; }

    /// <summary>Counts the connection as unverified until the server has answered anew.</summary>
    public void Recheck()
    {
        Close();
        IsVerified = false;
        secondsToProbe = 0;
        pause = FirstPauseSeconds;
    }

    /// <summary>For a server that is known to be there.</summary>
    public void MarkVerified() => IsVerified = true;

    public override void BeginFrame()
    {
        if (IsVerified)
            return;
        secondsToProbe -= Clock.RealDelta;
        if (secondsToProbe <= 0)
            probe ??= Http.PostJson($"{CloudTransport.BaseUrl}/api/{ProbeEndpoint}", "{}", ProbeTimeoutSeconds);
        if (probe == null || !probe.Poll())
            return;

        // A hotel's sign-in page also answers 200, but not in JSON.
        IsVerified = probe.Succeeded && Json.ParseOrAbsent(probe.Text).IsObject;
        Close();
        secondsToProbe = pause;
        pause = Math.Min(pause * 2, LongestPauseSeconds);
    }

    public override void Close()
    {
        probe?.Dispose();
        probe = null;
    }
}

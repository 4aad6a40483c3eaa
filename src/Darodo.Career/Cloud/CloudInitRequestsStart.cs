namespace Darodo.Career;

/// <summary>Begins the start-up requests a little after its scene has loaded.</summary>
public sealed class CloudInitRequestsStart : Component
{
    public float delayToStartRequestsAtGameStart = 4;

    protected override void OnStart() => StartRoutine(StartAfterDelay());

    IEnumerable<Wait> StartAfterDelay()
    {
        yield return Wait.Seconds(delayToStartRequestsAtGameStart);
        // After a reset, one of the former player's may still be out, and the new one would not be registered.
        while (CloudCustomRequests.writeRequestSemaphore)
            yield return Wait.Frame;
        CloudInitRequests.Start();
    }
}

namespace Darodo.Game;

/// <summary>Begins the start-up requests a little after its scene has loaded.</summary>
public sealed class CloudInitRequestsStart : Component
{
    public float delayToStartRequestsAtGameStart = 4;

    protected override void OnStart() => StartRoutine(StartAfterDelay());

    IEnumerable<Wait> StartAfterDelay()
    {
        yield return Wait.Seconds(delayToStartRequestsAtGameStart);
        CloudInitRequests.Start();
    }
}

namespace Darodo.Career;

/// <summary>Begins the start-up requests a little after its scene has loaded.</summary>
public sealed class CloudInitRequestsStart : Component
{
    public float delayToStartRequestsAtGameStart = 4;

    // After a reset, a request of the former player's may still be out.
    protected override void OnStart() =>
        CallAfter(delayToStartRequestsAtGameStart, () => CloudCustomRequests.InTurn(CloudInitRequests.Start));
}

namespace Darodo.Developer;

/// <summary>A tester's button that has the server forget all online events.</summary>
public sealed class WipeOnlineEvents : Component
{
    protected override void OnClicked() => CloudCustomRequests.CloudRequestDebugClearConsumedEvents(1);
}

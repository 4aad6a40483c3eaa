namespace Darodo.Developer;

/// <summary>A tester's button that has the server offer the online races again.</summary>
public sealed class ResetPvpRaces : Component
{
    protected override void OnClicked() => CloudCustomRequests.CloudRequestDebugClearConsumedEvents(0);
}

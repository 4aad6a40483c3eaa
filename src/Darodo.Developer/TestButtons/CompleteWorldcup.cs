namespace Darodo.Developer;

/// <summary>A tester's button that has the server end the world cup.</summary>
public sealed class CompleteWorldcup : Component
{
    protected override void OnClicked() => CloudCustomRequests.CloudRequestDebugCompletePvpWorldCupEvent(0);
}

namespace Darodo.Developer;

/// <summary>A tester's button that has the server move the online series on by a race.</summary>
public sealed class NextOnlineSeriesEvent : Component
{
    protected override void OnClicked() => CloudCustomRequests.CloudRequestDebugCompletePvpWorldCupEvent(2);
}

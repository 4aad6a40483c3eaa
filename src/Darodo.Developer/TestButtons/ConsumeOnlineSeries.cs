namespace Darodo.Developer;

/// <summary>A tester's button that has the server end the online series.</summary>
public sealed class ConsumeOnlineSeries : Component
{
    protected override void OnClicked() => CloudCustomRequests.CloudRequestDebugCompletePvpWorldCupEvent(1);
}

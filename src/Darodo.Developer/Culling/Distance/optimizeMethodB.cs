namespace Darodo.Developer;

/// <summary>Pauses a car's look and hides its own renderer while it is far away or behind the camera.</summary>
public sealed class optimizeMethodB : DistanceOptimiser
{
    public float distance = 40;
    public CarVisual? _targetScript;

    protected override void OnStart() => _targetScript ??= Node.Get<CarVisual>();

    protected override void OnPhysicsStep()
    {
        if (!IsDue(3))
            return;
        if (Depth > 0)
            cameraFarOptimization(distance);
        else if (Depth < 0)
            SwitchTo(false);
    }

    protected override void Show(bool shown)
    {
        _targetScript?.isActive = shown;
        base.Show(shown);
    }
}

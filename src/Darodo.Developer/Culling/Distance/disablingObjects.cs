namespace Darodo.Developer;

/// <summary>Draws everything on and below its node only while the camera is near.</summary>
public sealed class disablingObjects : DistanceOptimiser
{
    public float distance = 100;

    List<Renderer> _childsRenderers = [];

    protected override void OnStart() => _childsRenderers = Node.GetAllBelow<Renderer>();

    protected override void OnFrame()
    {
        if (IsDue(5))
            cameraFarOptimization(distance);
    }

    protected override void Show(bool shown)
    {
        foreach (var renderer in _childsRenderers)
            renderer.IfAlive()?.Enabled = shown;
    }
}

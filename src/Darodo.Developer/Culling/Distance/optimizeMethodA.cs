namespace Darodo.Developer;

/// <summary>Draws a prop by any mix of three rules: in view, near enough, not behind the camera.</summary>
public sealed class optimizeMethodA : DistanceOptimiser
{
    public bool isCullingOptimization = true;
    public bool isCameraFarOptimization;
    public float cameraFar = 500;
    public bool isOcclusionPresent;

    protected override void OnStart() => Log.Info(Node.Name);

    protected override void OnFrame()
    {
        if (!IsDue(3))
            return;
        if (Depth > 0)
        {
            if (isCullingOptimization && IsAboutInView)
                SwitchTo(true);
            if (isCameraFarOptimization)
                cameraFarOptimization(cameraFar);
        }
        else if (Depth < 0 && isOcclusionPresent)
            SwitchTo(false);
    }
}

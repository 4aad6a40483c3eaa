namespace Darodo.Game;

/// <summary>Hides a race car and its shadow while it is far away or behind the camera.</summary>
public sealed class optimizeMethodB_v2 : DistanceOptimiser
{
    /// <summary>A car whose middle is this little behind the camera may still reach into the view.</summary>
    const float nilComparer = -5;

    /// <summary>False while the race decides whether the car is seen.</summary>
    public bool canOptimize = true;
    public float distance = 40;

    CarShadowController? carShadow => field ??= Node.Get<CarShadowController>();
    CarVisual carVisual => field ??= Node.Require<CarVisual>();

    public void ActiveObjectOnScene(bool visible) => activeObjectOnScene(visible);

    protected override void OnFrame()
    {
        if (!canOptimize || !IsDue(15))
            return;
        if (Depth > nilComparer)
            cameraFarOptimization(distance);
        else
            SwitchTo(false);
    }

    protected override void Show(bool shown)
    {
        carShadow?.IsShadowCulled = !shown;
        carVisual.ActivateRenderers(shown);
    }
}

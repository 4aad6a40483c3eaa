namespace Darodo.Racing;

/// <summary>Hides a race car and its shadow while it is far away or behind the camera.</summary>
public sealed class optimizeMethodB_v2 : DistanceOptimiser
{
    /// <summary>A car whose middle is this little behind the camera may still reach into the view.</summary>
    const float nilComparer = -5;

    /// <summary>The cosine of a turn of the view that may have brought other cars into it.</summary>
    const float SameView = 0.98f;

    /// <summary>False while the race decides whether the car is seen.</summary>
    public bool canOptimize = true;
    public float distance = 40;

    Vector3 testedView;

    CarShadowController? carShadow => field ??= Node.Get<CarShadowController>();
    CarVisual carVisual => field ??= Node.Require<CarVisual>();

    public void ActiveObjectOnScene(bool visible) => activeObjectOnScene(visible);

    protected override void OnFrame()
    {
        if (!canOptimize || !IsDue())
            return;
        var view = _camera!.Node.Forward;
        if (!IsDue(15) && Vector3.Dot(view, testedView) > SameView)
            return;
        testedView = view;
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

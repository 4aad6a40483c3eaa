namespace Darodo.Developer;

/// <summary>Draws a substitute where the camera no longer draws the node's layer.</summary>
/// <remarks>Here it is the substitute that counts as shown or hidden.</remarks>
public sealed class OptimizeMethodC : DistanceOptimiser
{
    const float UnlimitedLayerDistance = 1300;

    public Node? farFake;

    float Limit => _camera!.LayerDistances?[Node.Layer] is > 0 and var limit ? limit : UnlimitedLayerDistance;

    protected override void OnStart() => Node.Get<Renderer>()?.VisibilityChanged += OnVisibilityChanged;

    protected override void OnPhysicsStep()
    {
        if (!IsDue(5))
            return;
        if (Depth > 0 && Range != Limit)
            SwitchTo(Range > Limit);
        else if (Depth < 0)
            SwitchTo(false);
    }

    protected override void Show(bool shown)
    {
        farFake?.Get<Renderer>()?.Enabled = shown;
        base.Show(!shown);
    }

    void OnVisibilityChanged(bool visible)
    {
        if (visible)
            SwitchTo(false);
    }
}

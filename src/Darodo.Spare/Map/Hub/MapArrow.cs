namespace Darodo.Spare;

/// <summary>An arrow on the edge of a view that points at a target outside it.</summary>
public sealed class MapArrow : Component
{
    public Node? target;

    /// <summary>The moving content, of which the target is a child.</summary>
    public Node? mapView;
    public Panel viewPanel = null!;
    public Sprite sArrow = null!;

    public void SetTarget(Node newTarget) => target = newTarget;

    public void SetColor(Color color) => sArrow.Color = color;

    protected override void OnCreated() => Node.LocalScale = new(0.5f, 0.5f, 1);

    protected override void OnFrame()
    {
        if (!target.IsAlive() || !mapView.IsAlive())
            return;
        var centre = viewPanel.Node.LocalPosition + new Vector3(viewPanel.Area.Centre, 0);
        var offset = (target!.LocalPosition + mapView!.LocalPosition - centre).AsVector4().AsVector2();
        var reach = Vector2.Abs(offset) / (viewPanel.Size / 2);
        float beyond = MathF.Max(reach.X, reach.Y);
        sArrow.Enabled = beyond >= 1;
        if (!sArrow.Enabled)
            return;
        Node.LocalPosition = centre + new Vector3(offset / beyond, 0);
        Node.LocalEuler = new(0, 0, MathF.Atan2(offset.Y, offset.X) * Maths.RadiansToDegrees + 180);
    }
}

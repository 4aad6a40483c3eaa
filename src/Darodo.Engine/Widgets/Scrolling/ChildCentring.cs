namespace Darodo.Engine;

/// <summary>Brings one of its node's children to the middle of the scroll view above: after a drag, the nearest.</summary>
public sealed class ChildCentring : Component
{
    public float SpringStrength { get; set; } = 8;

    /// <summary>Off for a list that scrolls freely and is only centred by code.</summary>
    public bool SnapsAfterDrag { get; set; } = true;
    public Node? Centred { get; private set; }

    /// <summary>Run when the child has arrived.</summary>
    public Callbacks Finished { get; } = [];

    ScrollView? View => Node.GetAbove<ScrollView>();

    public void CentreOn(Node child)
    {
        Centred = child;
        View?.Bring(child.Position, View.Panel.WorldCentre, SpringStrength, Finished.Run);
    }

    /// <summary>Centres the child that the view's momentum would bring nearest to the middle.</summary>
    public void Recentre()
    {
        if (View is not { } view)
            return;
        var landing = view.Panel.WorldCentre - view.Momentum * view.CoastTenths * 0.1f;
        if (
            Node
                .Children.Where(child => child.Active)
                .MinBy(child => Vector3.DistanceSquared(child.Position, landing)) is
            { } nearest
        )
            CentreOn(nearest);
    }

    protected override void OnStart() => View?.DragFinished.Add(Snap);

    void Snap()
    {
        if (IsRunning && SnapsAfterDrag)
            Recentre();
    }
}

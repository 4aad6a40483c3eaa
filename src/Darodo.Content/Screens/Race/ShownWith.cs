namespace Darodo.Content;

/// <summary>Shows its node's widget, and all below it, only as far as another widget is switched on and opaque.</summary>
sealed class ShownWith : Component
{
    public Widget leader = null!;

    protected override void OnLateFrame() => Node.Require<Widget>().Alpha = leader.Enabled ? leader.Alpha : 0;
}

namespace Darodo.Content;

/// <summary>Shows its node's widget, and all below it, only while another widget is switched on.</summary>
sealed class ShownWith : Component
{
    public Widget leader = null!;

    protected override void OnLateFrame() => Node.Require<Widget>().Alpha = leader.Enabled ? 1 : 0;
}

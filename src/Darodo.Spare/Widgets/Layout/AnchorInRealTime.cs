/*
 * Ties each side of the node's widget, once at start, to a fraction of the nearest widget root
 * above it plus an offset, using the node's own root when there is none.
 */
namespace Darodo.Spare;

/// <summary>Anchors its widget to the root at start, for a template that cannot know its root beforehand.</summary>
public sealed class AnchorInRealTime : Component
{
    /// <summary>
    /// The order counts: OnStart halves the numeric value, so Left gives 0, Center 0.5 and Right 1.
    /// </summary>
    public enum HorizontalSides
    {
        Left,
        Center,
        Right,
    }

    public enum VerticalSides
    {
        Bottom,
        Center,
        Top,
    }

    public HorizontalSides left2Target;
    public int left;
    public HorizontalSides right2Target;
    public int right;
    public VerticalSides bottom2Target;
    public int bottom;
    public VerticalSides top2Target;
    public int top;

    protected override void OnStart()
    {
        var target = Node.GetAbove<WidgetRoot>()?.Node ?? Node.Root;
        var anchor = Node.GetOrAdd<Anchor>();
        anchor.Left = new((int)left2Target / 2f, left, target);
        anchor.Right = new((int)right2Target / 2f, right, target);
        anchor.Bottom = new((int)bottom2Target / 2f, bottom, target);
        anchor.Top = new((int)top2Target / 2f, top, target);
        anchor.Apply();
    }
}

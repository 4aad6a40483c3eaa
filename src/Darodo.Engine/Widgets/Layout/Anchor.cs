/*
 * Each side is resolved to a line in the space of the node's parent, and the lines are then turned
 * into a size and a local position, one axis at a time. The lines and the resulting size are
 * remembered, so a later pass with the same values leaves the node where it is, even if something
 * else has moved it meanwhile.
 */
namespace Darodo.Engine;

/// <summary>Ties a widget's sides to other widgets. One side of an axis moves the widget; both sides size it.</summary>
public sealed class Anchor : LayoutRule
{
    (float?, float?, float?, float?, Vector2) applied;

    public AnchorPoint? Left { get; set; }
    public AnchorPoint? Bottom { get; set; }
    public AnchorPoint? Right { get; set; }
    public AnchorPoint? Top { get; set; }

    /// <summary>Covers the target, but for a margin.</summary>
    public static Anchor Covering(Edges margin = default, Node? target = null) =>
        new()
        {
            Left = new(0, margin.Left, target),
            Bottom = new(0, margin.Bottom, target),
            Right = new(1, -margin.Right, target),
            Top = new(1, -margin.Top, target),
        };

    private protected override bool Arrange(Widget widget)
    {
        var (left, right) = (Resolve(Left, Axis.Horizontal), Resolve(Right, Axis.Horizontal));
        var (bottom, top) = (Resolve(Bottom, Axis.Vertical), Resolve(Top, Axis.Vertical));
        if (applied == (left, bottom, right, top, widget.Size))
            return false;
        Span(widget, Axis.Horizontal, left, right);
        Span(widget, Axis.Vertical, bottom, top);
        // Taken after both spans, because they may have changed the size; with the old size the
        // next pass would see a change of its own making.
        applied = (left, bottom, right, top, widget.Size);
        return true;
    }

    /// <summary>
    /// Null when the side is unset or no area is found. For an area from 0 to 400, share 1 and
    /// offset -10 give 390.
    /// </summary>
    float? Resolve(AnchorPoint? side, Axis axis) =>
        side is { } point && AreaOf(point.Target) is { } area
            ? area.At(new(point.Share))[(int)axis] + point.Offset
            : null;

    void Span(Widget widget, Axis axis, float? low, float? high)
    {
        if (high - low is { } length)
            widget.Fix(axis, length);
        if ((low ?? high) is not { } line)
            return;
        var position = Node.LocalPosition;
        // The area is relative to the node and is read after any resizing. With only a high line
        // at 300 and an area that ends at 50, the node goes to 250.
        position[(int)axis] = line - (low is null ? widget.Area.Max : widget.Area.Min)[(int)axis];
        Node.LocalPosition = position;
    }
}

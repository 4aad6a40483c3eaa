namespace Darodo.Engine;

/// <summary>Holds a point of a widget at a point of another, without sizing it.</summary>
public sealed class Pin : LayoutRule
{
    (Vector2 Point, Edges Area)? applied;

    /// <summary>Without one, the nearest widget above. Pin to the root's node for the sides of the screen.</summary>
    public Node? Target { get; set; }

    /// <summary>The point of the target.</summary>
    public Pivot Side { get; set; } = Pivot.Centre;

    /// <summary>The point of this widget; without one, the same as <see cref="Side"/>.</summary>
    public Pivot? Own { get; set; }
    public Vector2 Offset { get; set; }

    /// <summary>A further offset, as a share of the target's size.</summary>
    public Vector2 RelativeOffset { get; set; }

    private protected override bool Arrange(Widget widget)
    {
        if (AreaOf(Target) is not { } area)
            return false;
        var point = area.At(Side.Share() + RelativeOffset) + Offset;
        if (applied == (point, widget.Area))
            return false;
        applied = (point, widget.Area);
        widget.Place((Own ?? Side).Share(), point);
        return true;
    }
}

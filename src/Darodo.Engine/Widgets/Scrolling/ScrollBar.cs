namespace Darodo.Engine;

/// <summary>Shows and sets how far a <see cref="ScrollView"/> is scrolled. Its node's widget is the track, a child of it the handle.</summary>
public sealed class ScrollBar : Slider
{
    const float ShortestHandle = 0.08f;

    public Axis Axis { get; set; }
    public Widget Handle { get; set; } = null!;

    /// <summary>The share of the content that is in view. The bar vanishes when that is all of it.</summary>
    public float VisibleShare
    {
        get;
        set => field = Maths.Clamp(value, ShortestHandle, 1);
    } = 1;
    public Callbacks DragFinished { get; } = [];

    protected internal override void OnPressed(bool down)
    {
        base.OnPressed(down);
        if (!down)
            DragFinished.Run();
    }

    private protected override float ValueAt(Vector2 point)
    {
        var track = Node.Require<Widget>().Area;
        float share = ((point - track.Min) / track.Size)[(int)Axis];
        return Maths.Unlerp(
            VisibleShare / 2,
            1 - VisibleShare / 2,
            Axis == Axis.Horizontal ? share : 1 - share
        );
    }

    private protected override void Show()
    {
        if (Node?.Get<Widget>() is not { } track)
            return;
        track.Alpha = VisibleShare < 1 ? 1 : 0;
        Handle.Fix(Axis, track.Size[(int)Axis] * VisibleShare);
        Vector2 share = Axis == Axis.Horizontal ? new(Value, 0.5f) : new(0.5f, 1 - Value);
        Handle.Place(share, track.Area.At(share));
    }
}

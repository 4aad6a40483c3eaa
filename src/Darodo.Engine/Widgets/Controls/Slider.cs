namespace Darodo.Engine;

/// <summary>A horizontal bar whose value follows the pointer. It needs a <see cref="HitBox"/>.</summary>
public class Slider : FillBar
{
    protected internal override void OnPressed(bool down)
    {
        if (down)
            FollowPointer();
    }

    protected internal override void OnDragged(Vector2 distance) => FollowPointer();

    private protected virtual float ValueAt(Vector2 point)
    {
        var track = (Foreground ?? Node.Require<Widget>()).AreaIn(Node);
        return Maths.Unlerp(track.Left, track.Right, point.X);
    }

    void FollowPointer()
    {
        if (Enabled && Pointer.PositionIn(Node) is { } point)
            Value = ValueAt(point);
    }
}

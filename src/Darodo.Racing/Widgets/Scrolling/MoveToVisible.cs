namespace Darodo.Racing;

/// <summary>Springs the scroll view on its node so that a widget comes into view.</summary>
public sealed partial class MoveToVisible : Component
{
    const float Strength = 8;

    public float margin = 5;

    ScrollView? scrollView => field ??= Node.Get<ScrollView>();

    public void Move(Widget widget)
    {
        if (scrollView is null)
            return;
        var (low, high) = Band(scrollView.Panel, widget);
        var position = widget.Node.Position;
        int axis = (int)scrollView.Axis;
        if (position[axis] < low[axis] || position[axis] > high[axis])
            scrollView.Bring(position, position[axis] < low[axis] ? low : high, Strength);
    }

    /// <summary>The world positions between which the widget is wholly in view.</summary>
    (Vector3 Low, Vector3 High) Band(Panel panel, Widget widget)
    {
        var half = new Vector3(widget.Size + new Vector2(margin), 0) * Node.WorldScale / 2;
        return (panel.WorldCorner(0) + half, panel.WorldCorner(2) - half);
    }
}

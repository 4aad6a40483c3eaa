namespace Darodo.Engine;

/// <summary>
/// A layer of widgets. Its <see cref="Widget.Depth"/> outranks every widget depth: a panel of higher depth lies in front
/// with all it holds. A panel of depth 0 stays in the layer of the panel above it.
/// </summary>
public sealed class Panel : Widget
{
    /// <summary>Cuts off drawing and input outside the panel's area.</summary>
    public bool Clips { get; set; }

    /// <summary>Shifts the area against the node. Scrolling moves the node one way and this the other.</summary>
    public Vector2 Offset { get; set; }

    public override Edges Area => base.Area.Moved(Offset);

    /// <summary>Moves the content while the area stays where it is on the screen.</summary>
    public void Scroll(Vector2 distance)
    {
        Node.LocalPosition += new Vector3(distance * Node.LocalScale.AsVector2(), 0);
        Offset -= distance;
    }
}

namespace Darodo.Engine;

/// <summary>Lets the pointer reach a node, and keeps it from whatever lies behind. It works however transparent the node is.</summary>
public sealed class HitBox : Component
{
    /// <summary>A size around the node's position; without one, the area of the node's widget.</summary>
    public Vector2? Size { get; set; }

    public Edges Area =>
        Size is { } size ? Edges.Between(-size / 2, size / 2) : Node.Get<Widget>()?.Area ?? default;
}

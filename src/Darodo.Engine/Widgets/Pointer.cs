namespace Darodo.Engine;

/// <summary>What the pointer is doing to the widgets.</summary>
public static class Pointer
{
    static PointerTracker Tracker => WidgetSystem.Current.Tracker;

    public static Node? Hovered => Tracker.Hovered.IfAlive();

    /// <summary>The node that the button went down on; still set while its click is handled.</summary>
    public static Node? Pressed => Tracker.Pressed.IfAlive();

    /// <summary>How far the pointer has come since the press, in screen pixels.</summary>
    public static Vector2 TotalDrag => Tracker.Position - Tracker.PressPosition;

    /// <summary>The node that a click at this point of the screen would reach.</summary>
    public static Node? Pick(Vector2 screenPoint) => WidgetSystem.Current.Pick(screenPoint);

    /// <summary>Tells a node of a click, wherever the pointer is.</summary>
    public static void Click(Node node) => PointerTracker.TellClick(node);

    /// <summary>Where the pointer is on the plane of a node; none outside a root, or when the node is edge-on.</summary>
    public static Vector2? PositionIn(Node node) =>
        node.GetAbove<WidgetRoot>()?.FromScreen(Tracker.Position, node);
}

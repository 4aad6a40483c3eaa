namespace Darodo.Engine;

/// <summary>Keeps its node over a node of the 3D scene, as the main camera sees that. It stays active off screen.</summary>
public sealed class WorldMarker : Component
{
    static readonly Vector2 OffScreen = new(-Screen.Width, -Screen.Height);

    public Node? Target { get; set; }

    protected override void OnLateFrame()
    {
        if (!Target.IsAlive() || Camera.Main is not { } camera || Node.Parent is not { } parent)
            return;
        var seen = camera.WorldToScreen(Target.DrawPosition);
        if (
            parent.GetAbove<WidgetRoot>()?.FromScreen(seen.Z > 0 ? seen.AsVector2() : OffScreen, parent) is
            { } point
        )
            Node.LocalPosition = new(point, 0);
    }
}

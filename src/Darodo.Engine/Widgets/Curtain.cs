namespace Darodo.Engine;

/// <summary>Marks a widget as opaque. While it fills the screen unfaded, the cameras behind its root draw nothing.</summary>
public sealed class Curtain : Component
{
    internal bool Hides(Camera camera)
    {
        if (
            Node.Get<Widget>() is not { Enabled: true, FinalAlpha: >= 1 } cloth
            || Node.GetAbove<WidgetRoot>() is not { IsShown: true } root
        )
            return false;
        var covered = cloth.AreaIn(root.Node);
        return camera.Depth < root.Camera.Depth
            && covered.Contains(root.Area.Min)
            && covered.Contains(root.Area.Max);
    }

    protected override void OnEnabled() => RenderWorld.Current.Curtains.Add(this);

    protected override void OnDisabled() => RenderWorld.Current.Curtains.Remove(this);
}

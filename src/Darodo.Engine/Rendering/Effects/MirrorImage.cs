namespace Darodo.Engine;

/// <summary>A tree's image in a mirror that lies at this node, facing its up axis.</summary>
/// <remarks>Only a camera that is <see cref="Camera.UpsideDown"/> and sees the node's layer draws it, over the rest.</remarks>
public sealed class MirrorImage : Component
{
    readonly List<Renderer> renderers = [];

    /// <summary>Shown with all that is below it but <see cref="Layers.Readouts"/>.</summary>
    public Node? Subject { get; set; }

    /// <summary>False if there is nothing to draw.</summary>
    internal bool Collect(DrawList into, in CameraView direct, Rect viewport)
    {
        if (!direct.Shows(Node.Layer) || !Subject.IsAlive() || !Subject.ActiveInTree)
            return false;
        var world = RenderWorld.Current;
        var up = Node.Up;
        var view = new CameraView(direct, new Plane(up, -Vector3.Dot(up, Node.Position)));
        into.Begin(
            view,
            new FrameValues(view, world.Lighting, world.Lights),
            viewport,
            CameraClear.Nothing,
            default
        );
        renderers.Clear();
        Subject.CollectBelow(renderers);
        foreach (var renderer in renderers)
            if (renderer.IsRunning && renderer.SharedMaterial?.State.OnSurface != true) // which lies on the mirror
                renderer.SubmitIfSeen(into);
        return into.Count > 0;
    }

    protected override void OnEnabled() => RenderWorld.Current.MirrorImages.Add(this);

    protected override void OnDisabled() => RenderWorld.Current.MirrorImages.Remove(this);
}

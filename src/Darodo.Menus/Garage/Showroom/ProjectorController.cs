namespace Darodo.Menus;

/// <summary>One projector of the scanner: a camera that draws nothing, and whose view materials read.</summary>
public sealed class ProjectorController : Component
{
    /// <summary>The matrix of the receiving materials that takes this view.</summary>
    public string nameToBind = "";

    public Matrix4x4 ProjectionMatrix() => Node.Get<Camera>()?.ViewProjection ?? default;

    protected override void OnCreated()
    {
        if (Node.Get<Camera>() is { } lens)
            lens.Viewport = lens.Viewport with
            {
                Width = lens.Viewport.Width * 1.3f / (Camera.Main?.Aspect ?? 1),
            };
    }
}

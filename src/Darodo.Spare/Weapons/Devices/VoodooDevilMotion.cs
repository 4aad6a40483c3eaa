namespace Darodo.Spare;

/// <summary>A figure that hovers over its car and faces the camera.</summary>
public sealed class VoodooDevilMotion : Component
{
    const float Height = 3;

    bool isActive;

    public void Activate(bool flag) => Node.Require<Renderer>().Enabled = isActive = flag;

    protected override void OnCreated() => Activate(false);

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        Node.Position = Node.Root.Position + Direction.Up * Height;
        if (Camera.Main is { } camera)
            Node.Face(camera.Node.Position);
    }
}

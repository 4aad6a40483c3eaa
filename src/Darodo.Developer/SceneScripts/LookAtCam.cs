namespace Darodo.Developer;

/// <summary>Keeps its node facing the main camera.</summary>
public sealed class LookAtCam : Component
{
    public Vector3 v = Direction.Up;

    protected override void OnFrame()
    {
        if (Camera.Main is { } camera)
            Node.Face(camera.Node.Position, v);
    }
}

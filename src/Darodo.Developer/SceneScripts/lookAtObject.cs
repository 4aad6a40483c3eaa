namespace Darodo.Developer;

/// <summary>Turns a sprite towards a target: the main camera's rig unless another is given.</summary>
public sealed class lookAtObject : Component
{
    public Node? _target;

    /// <summary>Multiplies the target's position, so a 0 pins that coordinate to the world's origin.</summary>
    public Vector3 selectiveAxis = Vector3.One;

    protected override void OnStart() => _target ??= Camera.Main?.Node.Root;

    protected override void OnFrame()
    {
        if (Node.Get<Renderer>() is { Enabled: true } && _target.IsAlive())
            Node.Face(_target.Position * selectiveAxis);
        else if (Camera.Main is { } camera)
            Node.Face(camera.Node.Position);
    }
}

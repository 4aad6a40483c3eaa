namespace Darodo.Developer;

/// <summary>Takes any mirroring out of its node's scale.</summary>
public sealed class AbsoluteScale : Component
{
    protected override void OnStart()
    {
        Node.LocalScale = Vector3.Abs(Node.LocalScale);
        Destroy();
    }
}

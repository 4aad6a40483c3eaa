namespace Darodo.Spare;

/// <summary>Keeps a flat shadow under its target, on level ground of a fixed height.</summary>
public sealed class shadowClass : Component
{
    const float GroundHeight = 56.06185f;

    public Node? targetObject;

    protected override void OnStart() => Enabled = targetObject.IsAlive();

    protected override void OnFrame()
    {
        if (targetObject.IsAlive())
            Node.SetPose(targetObject.Position with { Y = GroundHeight }, targetObject.Rotation);
    }
}

namespace Darodo.Developer;

/// <summary>Keeps its node where another is.</summary>
public sealed class SetPosAsTarget : Component
{
    public Node target = null!;

    protected override void OnStart() => OnFrame();

    protected override void OnFrame() => Node.Position = target.Position;
}

namespace Darodo.Developer;

/// <summary>Keeps its node in the place of another.</summary>
public sealed class CamFixTo : Component
{
    public Node Pos = null!;

    protected override void OnLateFrame() => Node.SetPose(Pos.Position, Pos.Rotation);
}

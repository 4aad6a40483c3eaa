namespace Darodo.Racing;

/// <summary>"One": faces the car and sinks towards its grille.</summary>
public sealed class StartCamera1 : StartShot
{
    protected override void OnStart()
    {
        Node.SetPose(
            playerTransform.Position + playerTransform.Forward * 4 + playerTransform.Up * 1.6f,
            Rotations.Facing(-playerTransform.Forward)
        );
        Node.Turn(Direction.Right, 8);
        targetVelocity = Node.Up * -2;
    }
}

namespace Darodo.Game;

/// <summary>"One": faces the car and sinks towards its grille.</summary>
public sealed class StartCamera1 : StartShot
{
    protected override void OnStart()
    {
        Node.SetPose(Car.Position + Car.Forward * 4 + Car.Up * 1.6f, Rotations.Facing(-Car.Forward));
        Node.Turn(Direction.Right, 8);
        targetVelocity = Node.Up * -2;
    }
}

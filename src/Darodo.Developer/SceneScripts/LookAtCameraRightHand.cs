namespace Darodo.Developer;

/// <summary>Turns an upright node, whose forward axis points up, so that its right side faces the main camera.</summary>
public sealed class LookAtCameraRightHand : Component
{
    Camera? _target;

    protected override void OnFrame()
    {
        if (!_target.IsAlive())
        {
            _target = Camera.Main;
            return;
        }

        var direction = (_target.Node.Position - Node.Position).Flat();
        float angle = Vectors.Angle(direction, Node.Right);
        bool clockwise = direction.Z * Node.Right.X - direction.X * Node.Right.Z < 0;
        Node.Turn(Direction.Forward, clockwise ? angle : -angle);
    }
}

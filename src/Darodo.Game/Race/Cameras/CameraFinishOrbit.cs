namespace Darodo.Game;

/// <summary>Circles a target from wherever the camera is when it is enabled, slowly drawing away.</summary>
public sealed class CameraFinishOrbit : Component
{
    public Node? target;
    public float vY = 20; // degrees a second
    public float vDist = 1; // metres a second

    float angX;
    float angY;
    float dist;

    protected override void OnEnabled()
    {
        dist = Vector3.Distance(Node.Position, target?.DrawPosition ?? Node.Position);
        (angX, angY) = (Node.Euler.X, Node.Euler.Y);
    }

    protected override void OnLateFrame()
    {
        if (target is null)
            return;
        angY += vY * Clock.Delta;
        dist += vDist * Clock.Delta;
        var rotation = Rotations.FromEuler(angX, angY, 0);
        Node.SetPose(target.DrawPosition + rotation.Apply(Direction.Back * dist), rotation);
    }
}

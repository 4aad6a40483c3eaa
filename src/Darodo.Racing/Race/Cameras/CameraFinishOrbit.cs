namespace Darodo.Racing;

/// <summary>Circles a target from wherever the camera is when it is enabled, slowly drawing away, but not through walls.</summary>
public sealed class CameraFinishOrbit : Component
{
    const int Walls = 1 << Layers.Default;
    const float WallClearance = 1;
    const float Nearest = 4;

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
        var centre = target.DrawPosition;
        var away = rotation.Apply(Direction.Back);
        float reach = dist;
        if (Physics.CastRay(centre, away, out var wall, dist + WallClearance, Walls))
            reach = MathF.Min(dist, MathF.Max(wall.Distance - WallClearance, Nearest));
        Node.SetPose(centre + away * reach, rotation);
    }
}

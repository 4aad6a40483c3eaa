namespace Darodo.Developer;

/// <summary>Draws its node only while the camera is near. The node should lie at its parent's origin.</summary>
public sealed class enableByCamera : DistanceOptimiser
{
    public float cameraFar = 1;

    protected override void OnFrame()
    {
        if (IsDue())
            SwitchTo(RangeOf(Node.PointToWorld(Node.LocalPosition)) <= cameraFar);
    }
}

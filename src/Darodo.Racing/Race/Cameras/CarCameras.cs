namespace Darodo.Racing;

/// <summary>How the chase camera follows this car.</summary>
public sealed class CarCameras : Component
{
    /// <summary>A child of the car, which the director turns round to look back.</summary>
    public Node CameraLookAtPoint = null!;

    public float viewDistance = 10;
    public float viewHeight = 3.5f;
    public float viewDamping = 3;
}

namespace Darodo.Racing;

/// <summary>A shot of the start: frames the player's car once, then drifts.</summary>
public abstract class StartShot : Component
{
    const float Easing = 0.1f; // per second

    protected Vector3 velocity;
    protected Vector3 targetVelocity;

    protected static Node playerTransform => SceneManager.Instance!.PlayerCar;

    /// <summary>Places the camera by the car's own axes, and adds degrees to the car's own angles.</summary>
    protected void Frame(Vector3 offset, float pitch, float yaw) =>
        Node.SetPose(
            playerTransform.Position + playerTransform.Rotation.Apply(offset),
            Rotations.FromEuler(playerTransform.Euler + new Vector3(pitch, yaw, 0))
        );

    protected override void OnFrame()
    {
        velocity = Maths.Lerp(velocity, targetVelocity, Easing * Clock.Delta);
        Node.Position += velocity * Clock.Delta;
    }
}

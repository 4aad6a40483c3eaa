/*
 * Turns its node about rotateAxis in each frame at currentSpeed, which follows destinationSpeed.
 * Activate and Disactivate choose the speed to reach, and OnFrame moves toward it while isActive
 * is true.
 */
namespace Darodo.Racing;

/// <summary>Spins a cluster of barrels: up at once, and down by degrees.</summary>
public sealed class MiniGunAnimation : Component
{
    const float SlowingRate = 4;

    public float minSpeed = 100; // degrees a second
    public float maxSpeed = 1500;
    public Vector3 rotateAxis = Vector3.UnitY;
    public bool isActive = true;

    float currentSpeed;
    float destinationSpeed;

    public void Activate() => destinationSpeed = maxSpeed;

    public void Disactivate(bool immediate)
    {
        destinationSpeed = minSpeed;
        if (immediate)
            currentSpeed = minSpeed;
    }

    public void RotateBySpeed(float speed) => Node.LocalEuler += rotateAxis * Clock.Delta * speed;

    protected override void OnCreated() => Disactivate(immediate: true);

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        // Taking the larger value makes a rise from 100 to 1500 happen in one frame, while a fall
        // closes part of the gap: with a frame of 0.02 s, 8 percent, so 1500 becomes 1388.
        currentSpeed = MathF.Max(
            destinationSpeed,
            Maths.Lerp(currentSpeed, destinationSpeed, Clock.Delta * SlowingRate)
        );
        RotateBySpeed(currentSpeed);
    }
}

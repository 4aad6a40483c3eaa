namespace Darodo.Racing;

/// <summary>The shot behind the booster cards. It sways by real time, since game time stands meanwhile.</summary>
public sealed class StartCameraBoost : StartShot
{
    public float maxDelta = 0.08f; // metres

    Vector3 initialPosition;
    float startTime;

    protected override void OnStart()
    {
        Frame(new(-5, 1.3f, 1.8f), pitch: 10, yaw: 108);
        initialPosition = Node.LocalPosition;
        startTime = Clock.RealNow - 4 * Rng.Fraction();
    }

    protected override void OnFrame()
    {
        float time = Clock.RealNow - startTime;
        Node.LocalPosition =
            initialPosition + new Vector3(2 * MathF.Sin(0.1257f * time), MathF.Sin(0.32f * time), 0) * maxDelta;
    }
}

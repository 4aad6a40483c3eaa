namespace Darodo.Spare;

/// <summary>Keeps a wheel mesh on its ray wheel: sprung, steered and spinning.</summary>
public sealed class WheelAlignment_Script : Component
{
    const float SlidingFrom = 2;
    const float DegreesPerSecondPerRpm = 6;

    public RayWheel CorrespondingCollider = null!;

    /// <summary>Left on the road in every frame of a slide.</summary>
    public Template? SlipPrefab;
    public float RotationValue; // degrees

    protected override void OnStart() => OnFrame();

    protected override void OnFrame()
    {
        var wheel = CorrespondingCollider;
        var origin = wheel.Node.PointToWorld(wheel.Centre);
        var up = wheel.Node.Up;
        Node.Position = Physics.CastRay(origin, -up, out var hit, wheel.Travel + wheel.Radius)
            ? hit.Point + up * wheel.Radius
            : origin - up * wheel.Travel;
        Node.Rotation = wheel.Node.Rotation * Rotations.FromEuler(RotationValue, wheel.SteerDegrees, 0);
        RotationValue += wheel.Rpm * DegreesPerSecondPerRpm * Clock.Delta;
        if (wheel.Ground is { } ground && MathF.Abs(wheel.SidewaysSlip) > SlidingFrom)
            SlipPrefab?.Instantiate(ground.Point, Quaternion.Identity);
    }
}

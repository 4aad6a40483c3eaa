namespace Darodo.Racing;

/// <summary>Couples engine and gearbox with the impulse that evens out their speeds, as far as it can carry it.</summary>
public sealed class Clutch
{
    public float maxTorque;

    /// <summary>Engine minus gearbox at the last coupling, radians per second.</summary>
    public float speedDiff;

    /// <summary>0 open, 1 closed.</summary>
    public float clutch_position;

    public float GetClutchPosition() => clutch_position;

    public void SetClutchPosition(float value) => clutch_position = value;

    public float GetDragImpulse(
        float engineSpeed,
        float driveSpeed,
        float engineInertia,
        float driveInertia,
        float ratio,
        float wheelImpulse,
        float engineImpulse
    )
    {
        float seenFromEngine = driveInertia / (ratio * ratio);
        speedDiff = engineSpeed - driveSpeed;
        float impulse =
            (
                seenFromEngine * (engineImpulse + speedDiff * engineInertia)
                - engineInertia * wheelImpulse / ratio
            ) / (seenFromEngine + engineInertia);
        float limit = clutch_position * maxTorque * Clock.Delta;
        return Maths.Clamp(impulse, -limit, limit);
    }
}

namespace Darodo.Game;

/// <summary>A race car's nitro.</summary>
public sealed class CarNitro : Component
{
    // TODO: everything but what the car's looks need.
    public bool isNitro;
    public float MaxNitro { get; set; }

    public void SetMotorPower(float powerMult, float driveRatio) { }

    public void SetMaxSpeed(float speed) { }
}

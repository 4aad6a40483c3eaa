namespace Darodo.Career;

/// <summary>The engine settings of a car whose speed power reaches this row.</summary>
public sealed class SpeedEffectUnit
{
    public int pwrSpeed;
    public int pwrNitro;
    public float powerMultiplier = 0.9f;
    public float finalDriveRatio = 10;
    public int maxSpeed = 130; // km/h
    public float nitroDuration = 2; // seconds
}

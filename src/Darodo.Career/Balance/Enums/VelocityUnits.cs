namespace Darodo.Career;

/// <summary>The units of the speedometer. The setting "SpeedUnits" stores the member's name.</summary>
public enum VelocityUnits
{
    Kmph,
    Mph,
}

namespace Darodo.Racing;

/// <summary>A wheel's place on the car.</summary>
public enum WheelPos
{
    FRONT_LEFT,
    FRONT_RIGHT,
    REAR_LEFT,
    REAR_RIGHT,
}

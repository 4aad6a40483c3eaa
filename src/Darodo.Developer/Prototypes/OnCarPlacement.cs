namespace Darodo.Developer;

/// <summary>A side of a car.</summary>
public enum OnCarPlacement
{
    FRONT,
    RIGHT,
    BACK,
    LEFT,
}

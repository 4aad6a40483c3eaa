namespace Darodo.Game;

/// <summary>A side of a car.</summary>
public enum OnCarPlacement
{
    FRONT,
    RIGHT,
    BACK,
    LEFT,
}

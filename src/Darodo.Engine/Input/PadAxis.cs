namespace Darodo.Engine;

/// <summary>The analogue controls of a game pad.</summary>
public enum PadAxis
{
    LeftX,
    LeftY,
    RightX,
    RightY,
    LeftTrigger,
    RightTrigger,
}

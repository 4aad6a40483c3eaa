namespace Darodo.Career;

/// <summary>The parts of a car's look that can be changed.</summary>
public enum CustomParts
{
    None,
    Case,
    Window,
    Wheel,
    WheelModel,
}

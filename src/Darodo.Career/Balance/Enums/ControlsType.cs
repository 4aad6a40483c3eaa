namespace Darodo.Career;

/// <summary>The touch steering schemes.</summary>
public enum ControlsType
{
    Tilt,
    Joystick,
    Buttons,
}

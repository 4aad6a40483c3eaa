namespace Darodo.Game;

/// <summary>The touch steering schemes.</summary>
public enum ControlsType
{
    Tilt,
    Joystick,
    Buttons,
}

/*
 * Supplies the raw mouse input that the base class asks for on each frame while the car is active,
 * and then shapes and smooths.
 */
namespace Darodo.Racing;

/// <summary>Steers by the pointer's place on the screen; the mouse buttons are the pedals.</summary>
public sealed class KCMouseCarController : KCCarController
{
    public string clutchAxis = "Clutch";
    public string shiftUpButton = "ShiftUp";
    public string shiftDownButton = "ShiftDown";
    public string startEngineButton = "StartEngine";

    /// <summary>
    /// The left edge steers -1, the middle 0, three quarters across 0.5. The gear is counted afresh
    /// from the current one, so a press during a gear change is not remembered.
    /// </summary>
    protected override DriverInput GetInput() =>
        new(
            Throttle: Pedal(Key.MouseLeft),
            Brake: Pedal(Key.MouseRight),
            Steer: 2 * Mouse.Position.X / Screen.Width - 1,
            Gear: Drivetrain.gear + Presses(shiftUpButton) - Presses(shiftDownButton),
            Handbrake: Pedal(Key.MouseMiddle),
            Clutch: NamedInput.Axis(clutchAxis),
            StartEngine: NamedInput.ButtonPressed(startEngineButton)
        );

    static float Pedal(Key button) => Keyboard.Held(button) ? 1 : 0;

    static int Presses(string button) => NamedInput.ButtonPressed(button) ? 1 : 0;
}

namespace Darodo.Racing;

/// <summary>Steers by the bound keys, pad buttons or axis.</summary>
public sealed class KCAxisCarController : PlayerCarController
{
    public string throttleAxis = "Throttle";
    public string brakeAxis = "Brake";
    public string steerAxis = "Horizontal";
    public string handbrakeAxis = "Handbrake";
    public string clutchAxis = "Clutch";
    public string shiftUpButton = "ShiftUp";
    public string shiftDownButton = "ShiftDown";
    public string startEngineButton = "StartEngine";

    // For pedals that report -1..1, and for a finer first half of their travel.
    public bool normalizeThrottleInput;
    public bool exponentialThrottleInput;
    public bool normalizeBrakesInput;
    public bool exponentialBrakesInput;
    public bool normalizeClutchInput;
    public bool exponentialClutchInput;

    GameControls controls = null!;

    protected override void OnCreated() => controls = new GameControls();

    protected override void OnDestroyed() => controls.Dispose();

    protected override DriverInput GetInput()
    {
        var input = Steered(controls.Steering);
        return input with
        {
            Throttle = Pedal(input.Throttle, normalizeThrottleInput, exponentialThrottleInput),
            Brake = Pedal(input.Brake, normalizeBrakesInput, exponentialBrakesInput),
            Clutch = Pedal(ClutchPedal, normalizeClutchInput, exponentialClutchInput),
            StartEngine = NamedInput.Button(startEngineButton),
        };
    }

    // The clutch shares its key and button with things the player may fire, so an automatic one ignores them.
    float ClutchPedal => Drivetrain.automatic ? 0 : NamedInput.Axis(clutchAxis);

    static float Pedal(float value, bool normalize, bool square)
    {
        if (normalize)
            value = (value + 1) / 2;
        return square ? value * value : value;
    }
}

namespace Darodo.Racing;

/// <summary>The steering scheme and sensitivity, shared by the HUD, the touch controls and the player's controller.</summary>
public abstract class CarControlData
{
    public static ControlsType controlType = ControlsType.Tilt;

    /// <summary>Of the touch control, -1 (left) to 1.</summary>
    public static float steerValue;
    public static Rect activeZoneLeft;
    public static Rect activeZoneRight;

    public static float sensitivity = 1;
    public static float sensitivityAtSpeed = 0.55f;
    public static float steerTime = 0.01f;

    /// <summary>Where the player's wheels stood after the last physics step.</summary>
    public static float wheelsOutput;

    static float _minSensitivity = 0.8f;
    static float _maxSensitivity = 1.8f;
    static float _minSensitivityAtSpeed = 0.275f;
    static float _maxSensitivityAtSpeed = 0.825f;

    public static void Clean()
    {
        steerValue = 0;
        activeZoneLeft = activeZoneRight = default;
    }

    /// <param name="value">0..1; the middle is the car's own sensitivity.</param>
    public static void SetSensitivity(float value)
    {
        sensitivity = Maths.Lerp(_minSensitivity, _maxSensitivity, value);
        sensitivityAtSpeed = Maths.Lerp(_minSensitivityAtSpeed, _maxSensitivityAtSpeed, value);
    }

    public static void InitializeSensitivity(float sensitivityIn, float sensitivityAtSpeedIn)
    {
        sensitivity = sensitivityIn;
        sensitivityAtSpeed = sensitivityAtSpeedIn;
        (_minSensitivity, _maxSensitivity) = (0.5f * sensitivity, 1.5f * sensitivity);
        (_minSensitivityAtSpeed, _maxSensitivityAtSpeed) = (
            0.5f * sensitivityAtSpeed,
            1.5f * sensitivityAtSpeed
        );
    }
}

namespace Darodo.Engine;

/// <summary>The game pads, all read as one. Their buttons are keys, read through <see cref="Keyboard"/>.</summary>
public static class Pad
{
    public const Key South = Key.JoystickButton0;
    public const Key East = Key.JoystickButton1;
    public const Key West = Key.JoystickButton2;
    public const Key North = Key.JoystickButton3;
    public const Key LeftShoulder = Key.JoystickButton4;
    public const Key RightShoulder = Key.JoystickButton5;
    public const Key Back = Key.JoystickButton6;
    public const Key Start = Key.JoystickButton7;
    public const Key LeftStickClick = Key.JoystickButton8;
    public const Key RightStickClick = Key.JoystickButton9;
    public const Key Up = Key.JoystickButton16;
    public const Key Down = Key.JoystickButton17;
    public const Key Left = Key.JoystickButton18;
    public const Key Right = Key.JoystickButton19;

    public const float DeadZone = 0.15f;

    /// <summary>Sticks give -1..1, right and up positive; triggers 0..1. The dead zone is taken out.</summary>
    public static float Read(PadAxis axis)
    {
        float raw = InputState.Current.padAxes[(int)axis];
        return MathF.CopySign(Maths.Unlerp(DeadZone, 1, MathF.Abs(raw)), raw);
    }
}

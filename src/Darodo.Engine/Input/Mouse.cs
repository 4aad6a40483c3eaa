namespace Darodo.Engine;

/// <summary>The pointer, in screen pixels from the bottom left. Held, pressed and released are of the left button.</summary>
public static class Mouse
{
    public static Vector2 Position => InputState.Current.pointer;
    public static Vector2 Delta => InputState.Current.pointerDelta;

    /// <summary>Notches turned in this frame; positive is away from the player.</summary>
    public static float Wheel => InputState.Current.wheel;

    public static bool Held => Keyboard.Held(Key.MouseLeft);
    public static bool Pressed => Keyboard.Pressed(Key.MouseLeft);
    public static bool Released => Keyboard.Released(Key.MouseLeft);
}

/*
 * Answers for a name by asking Keyboard, Mouse and Pad afresh at each call, and keeps no state.
 * Axis calls itself for some names: Horizontal tries A and D, then JoyAxis0, which tries the arrow
 * keys and then the left stick. Names without a case of their own go through Button to the key
 * pairs of KeysOf, and give 1 or 0.
 */
namespace Darodo.Engine;

/// <summary>Axes and buttons by name, each made of keys and pad controls. An unknown name rests at 0.</summary>
public static class NamedInput
{
    const float PerPixel = 0.1f;
    const float PerNotch = 0.1f;

    /// <summary>-1..1, but for the mouse, whose axes give this frame's movement.</summary>
    public static float Axis(string name) =>
        name switch
        {
            "Arrows" => KeyPair(Key.Left, Key.Right),
            "JoyAxis0" => Either(Axis("Arrows"), Pad.Read(PadAxis.LeftX)),
            "Horizontal" => Either(KeyPair(Key.A, Key.D), Axis("JoyAxis0")),
            "Vertical" => Either(
                Either(KeyPair(Key.S, Key.W), KeyPair(Key.Down, Key.Up)),
                Pad.Read(PadAxis.LeftY)
            ),
            "Throttle" => Button(name) ? 1 : Pad.Read(PadAxis.RightTrigger),
            "Brake" => Button(name) ? 1 : Pad.Read(PadAxis.LeftTrigger),
            "Mouse X" => Mouse.Delta.X * PerPixel,
            "Mouse Y" => Mouse.Delta.Y * PerPixel,
            "Mouse ScrollWheel" => Mouse.Wheel * PerNotch,
            _ => Button(name) ? 1 : 0,
        };

    public static bool Button(string name) => Any(name, Keyboard.Held);

    public static bool ButtonPressed(string name) => Any(name, Keyboard.Pressed);

    public static bool ButtonReleased(string name) => Any(name, Keyboard.Released);

    static (Key, Key) KeysOf(string name) =>
        name switch
        {
            "Submit" => (Key.Return, Pad.South),
            "Cancel" => (Key.Escape, Pad.East),
            "Fire1" => (Key.MouseLeft, Key.LeftControl),
            "Throttle" => (Key.W, Key.Up),
            "Brake" => (Key.S, Key.Down),
            "Handbrake" => (Key.Space, Pad.West),
            "Clutch" => (Key.LeftShift, Pad.North),
            "StartEngine" => (Key.I, Pad.Back),
            "ShiftUp" => (Key.PageUp, Pad.RightShoulder),
            "ShiftDown" => (Key.PageDown, Pad.LeftShoulder),
            _ => (Key.None, Key.None),
        };

    /// <summary>
    /// The pattern always matches and only names the two keys. Either is enough, so ButtonPressed
    /// is true when one goes down while the other is already held.
    /// </summary>
    static bool Any(string name, Func<Key, bool> test) =>
        KeysOf(name) is var (first, second) && (test(first) || test(second));

    static float KeyPair(Key negative, Key positive) =>
        (Keyboard.Held(positive) ? 1 : 0) - (Keyboard.Held(negative) ? 1 : 0);

    /// <summary>
    /// The two are not added, so a key and a stick together stay within -1..1. Opposite keys cancel
    /// to 0, which lets the second source through.
    /// </summary>
    static float Either(float first, float second) => first != 0 ? first : second;
}

namespace Darodo.Engine;

/// <summary>Keys, and with them mouse and pad buttons. A press and release within one frame shows as both.</summary>
public static class Keyboard
{
    /// <summary>This frame's presses and releases, in order.</summary>
    public static IReadOnlyList<KeyEvent> Events => InputState.Current.events;

    /// <summary>The characters typed in this frame. The window sends them only while this is called in every frame.</summary>
    public static string ListenForText()
    {
        InputState.Current.wantsText = true;
        return InputState.Current.typed;
    }

    public static bool AnyHeld => InputState.Current.held.Count > 0 || AnyPressed;
    public static bool AnyPressed => InputState.Current.pressed.Count > 0;
    public static bool ShiftHeld => Held(Key.LeftShift) || Held(Key.RightShift);

    public static bool Held(Key key) => InputState.Current.held.Contains(key) || Pressed(key);

    public static bool Pressed(Key key) => InputState.Current.pressed.Contains(key);

    public static bool Released(Key key) => InputState.Current.released.Contains(key);

    /// <summary>Pressed, or repeating because it is held: for editing text.</summary>
    public static bool Struck(Key key)
    {
        foreach (var each in InputState.Current.events)
            if (each.Key == key && each.Down)
                return true;
        return false;
    }
}

namespace Darodo.Engine;

/// <summary>Keys, and with them mouse and pad buttons. A press and release within one frame shows as both.</summary>
public static class Keyboard
{
    /// <summary>The player has another keyboard layout now.</summary>
    public static event Action? LayoutChanged;

    /// <summary>This frame's presses and releases, in order.</summary>
    public static IReadOnlyList<KeyEvent> Events => InputState.Current.events;

    public static bool AnyHeld => InputState.Current.held.Count > 0 || AnyPressed;
    public static bool AnyPressed => InputState.Current.pressed.Count > 0;
    public static bool ShiftHeld => Held(Key.LeftShift) || Held(Key.RightShift);

    /// <summary>The player has turned to another window, if only for a moment since the last frame.</summary>
    public static bool IsDeserted => InputState.Current is { focused: false } or { leftWindow: true };

    /// <summary>The character that the player's layout prints on a key; none on keys that type none, or where no layout is known.</summary>
    public static string? PrintedOn(Key key) => InputState.Current.printed(key);

    public static bool Held(Key key) => InputState.Current.held.Contains(key) || Pressed(key);

    public static bool Pressed(Key key) => InputState.Current.pressed.Contains(key);

    public static bool Released(Key key) => InputState.Current.released.Contains(key);

    /// <summary>A line of text after this frame's typing. The window sends characters only while this is called in every frame.</summary>
    public static string Edit(string text, int maxLength)
    {
        InputState.Current.wantsText = true;
        if (Struck(Key.Backspace) && text.Length > 0)
            text = text[..^1];
        foreach (char typed in InputState.Current.typed)
            if (text.Length < maxLength && !char.IsControl(typed) && !char.IsSurrogate(typed))
                text += typed;
        return text;
    }

    internal static void AnnounceLayout() => LayoutChanged?.Invoke();

    /// <summary>Pressed, or repeating because it is held.</summary>
    static bool Struck(Key key)
    {
        foreach (var each in InputState.Current.events)
            if (each.Key == key && each.Down)
                return true;
        return false;
    }
}

namespace Darodo.Engine;

/// <summary>A key or button going down or up. <paramref name="Repeat"/> marks the auto-repeat of a held key.</summary>
public readonly record struct KeyEvent(Key Key, bool Down, Vector2 Pointer, bool Repeat = false)
{
    public bool IsMouse => Key is >= Key.MouseLeft and <= Key.MouseMiddle;
    public bool IsPad => Key >= Key.JoystickButton0;
}

namespace Darodo.Engine;

/// <summary>The looks of a <see cref="Button"/>.</summary>
public enum ButtonState
{
    Normal,
    Hover,
    Pressed,
    Disabled,
}

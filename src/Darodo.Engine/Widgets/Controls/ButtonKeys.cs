namespace Darodo.Engine;

/// <summary>Keys that click a button whenever the pointer could.</summary>
[Flags]
public enum ButtonKeys
{
    None = 0,

    /// <summary>Enter, and the pad's south button.</summary>
    Accept = 1,

    /// <summary>Escape, and the pad's east button.</summary>
    Cancel = 2,
}

namespace Darodo.Content;

/// <summary>The plates that a button can have.</summary>
public enum ButtonKind
{
    /// <summary>Amber.</summary>
    Primary,

    /// <summary>Steel blue.</summary>
    Secondary,

    /// <summary>Red.</summary>
    Danger,

    /// <summary>Dark and quiet; its content keeps its own colours.</summary>
    Row,
}

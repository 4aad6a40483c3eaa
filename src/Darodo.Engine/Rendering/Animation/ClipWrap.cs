namespace Darodo.Engine;

/// <summary>What a motion clip does at its end.</summary>
public enum ClipWrap
{
    /// <summary>Stops there, in its last pose.</summary>
    Once,
    Loop,
    PingPong,
}

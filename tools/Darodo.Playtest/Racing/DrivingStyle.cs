namespace Darodo.Playtest;

/// <summary>How the autopilot works the controls.</summary>
public enum DrivingStyle
{
    /// <summary>The stick, trigger and buttons of a pad, and no delay.</summary>
    Pad,

    /// <summary>Keys that are either up or down, each pressed a reaction time after the driver saw the need.</summary>
    DelayedKeys,
}

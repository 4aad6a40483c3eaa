namespace Darodo.Menus;

/// <summary>The steering choice of a race.</summary>
public sealed class RaceControlsPanel() : ControlsAnnouncer<RaceControlsPanel>("race");

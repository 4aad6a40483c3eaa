namespace Darodo.Menus;

/// <summary>The steering choice of the tutorial race.</summary>
public sealed class TutControlsPanel() : ControlsAnnouncer<TutControlsPanel>("race_tutorial");

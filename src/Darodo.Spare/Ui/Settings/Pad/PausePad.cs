namespace Darodo.Spare;

/// <summary>Marks the pause menu's <see cref="PadControls"/>.</summary>
public sealed class PausePad : Component;

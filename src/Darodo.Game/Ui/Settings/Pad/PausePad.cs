namespace Darodo.Game;

/// <summary>Marks the pause menu's <see cref="PadControls"/>.</summary>
public sealed class PausePad : Component;

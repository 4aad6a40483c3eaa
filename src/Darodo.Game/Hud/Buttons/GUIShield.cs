namespace Darodo.Game;

/// <summary>Marks the shield's display.</summary>
public sealed class GUIShield : Component;

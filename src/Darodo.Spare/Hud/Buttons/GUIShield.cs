namespace Darodo.Spare;

/// <summary>Marks the shield's display.</summary>
public sealed class GUIShield : Component;

namespace Darodo.Racing;

/// <summary>Marks a weapon's model, for the garage to find.</summary>
public sealed class WeaponVisual : Component;

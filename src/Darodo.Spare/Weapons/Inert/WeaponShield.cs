namespace Darodo.Spare;

/// <summary>Marks the model of a shield.</summary>
public sealed class WeaponShield : Component;

namespace Darodo.Spare;

/// <summary>Marks the model of a guided missile.</summary>
public sealed class Missile_smart : Component;

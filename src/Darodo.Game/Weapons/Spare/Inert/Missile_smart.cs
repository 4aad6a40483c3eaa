namespace Darodo.Game;

/// <summary>Marks the model of a guided missile.</summary>
public sealed class Missile_smart : Component;

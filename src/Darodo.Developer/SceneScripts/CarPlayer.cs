namespace Darodo.Developer;

/// <summary>Marks the player's car in a test scene. It does nothing.</summary>
public sealed class CarPlayer : Component;

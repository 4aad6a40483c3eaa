namespace Darodo.Spare;

/// <summary>Marks an object as a wing.</summary>
public sealed class KCWing : Component;

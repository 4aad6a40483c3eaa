namespace Darodo.Spare;

/// <summary>Marks a node as a wing.</summary>
public sealed class KCWing : Component;

namespace Darodo.Spare;

/// <summary>Marks a node as the sky.</summary>
public sealed class skyboxScript : Component;

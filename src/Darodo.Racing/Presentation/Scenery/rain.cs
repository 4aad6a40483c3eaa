namespace Darodo.Racing;

/// <summary>Marks a node as rain.</summary>
public sealed class @rain : Component;

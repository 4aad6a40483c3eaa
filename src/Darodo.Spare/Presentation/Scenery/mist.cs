namespace Darodo.Spare;

/// <summary>Marks a node as mist.</summary>
public sealed class @mist : Component;

namespace Darodo.Engine;

/// <summary>Marks the node under which a screen keeps its <see cref="FloatingText"/>s.</summary>
public sealed class FloatingTextRoot : Component;

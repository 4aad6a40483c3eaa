namespace Darodo.Game;

/// <summary>Marks the paint panel.</summary>
public sealed class PaintPanel : Component;

namespace Darodo.Spare;

/// <summary>Marks the paint panel.</summary>
public sealed class PaintPanel : Component;

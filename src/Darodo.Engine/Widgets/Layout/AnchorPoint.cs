namespace Darodo.Engine;

/// <summary>A line at a share of a target's width or height (0 is left or bottom), plus an offset. No target means the widget above.</summary>
public readonly record struct AnchorPoint(float Share, float Offset = 0, Node? Target = null);

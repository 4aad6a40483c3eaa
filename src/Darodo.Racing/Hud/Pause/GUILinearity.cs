namespace Darodo.Racing;

/// <summary>The steering linearity slider.</summary>
public sealed class GUILinearity() : StoredSlider("SteerLinearity", 1);

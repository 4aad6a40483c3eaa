namespace Darodo.Racing;

/// <summary>The steering sensitivity slider.</summary>
public sealed class GUISensitivity() : StoredSlider("SteerSensitivity", 2);

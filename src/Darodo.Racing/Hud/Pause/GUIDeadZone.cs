namespace Darodo.Racing;

/// <summary>The steering dead zone slider.</summary>
public sealed class GUIDeadZone() : StoredSlider("DeadZone", 1);

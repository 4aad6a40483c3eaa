namespace Darodo.Spare;

/// <summary>Marks the node that holds a scene's settings.</summary>
public sealed class SettingsMarker : Component;

namespace Darodo.Developer;

/// <summary>Marks the zone of a short cut. It does nothing.</summary>
public sealed class ShortcutZoneController : Component;

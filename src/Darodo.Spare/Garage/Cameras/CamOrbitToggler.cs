namespace Darodo.Spare;

/// <summary>Marks what switches the orbit camera.</summary>
public sealed class CamOrbitToggler : Component;

namespace Darodo.Developer;

/// <summary>Marks an object of a lighting test. It does nothing.</summary>
public sealed class testLightmaping : Component;

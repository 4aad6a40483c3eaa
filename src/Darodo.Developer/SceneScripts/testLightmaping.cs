namespace Darodo.Developer;

/// <summary>Marks a node of a lighting test. It does nothing.</summary>
public sealed class testLightmaping : Component;

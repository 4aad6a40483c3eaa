namespace Darodo.Developer;

/// <summary>Marks a nitro switch. It does nothing.</summary>
public sealed class nitroTurnONOFF : Component;

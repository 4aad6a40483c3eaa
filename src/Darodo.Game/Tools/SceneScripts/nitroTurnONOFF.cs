namespace Darodo.Game;

/// <summary>Marks a nitro switch. It does nothing.</summary>
public sealed class nitroTurnONOFF : Component;

namespace Darodo.Spare;

/// <summary>Marks an object that shows the flame sheet.</summary>
public sealed class NitroSpriteSheet : Component;

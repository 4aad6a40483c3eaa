namespace Darodo.Spare;

/// <summary>Marks a node that shows the flame sheet.</summary>
public sealed class NitroSpriteSheet : Component;

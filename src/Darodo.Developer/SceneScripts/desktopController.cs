namespace Darodo.Developer;

/// <summary>Marks a node for desktop controls. It does nothing.</summary>
public sealed class desktopController : Component;

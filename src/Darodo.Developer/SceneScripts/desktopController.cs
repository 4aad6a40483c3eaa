namespace Darodo.Developer;

/// <summary>Marks an object for desktop controls. It does nothing.</summary>
public sealed class desktopController : Component;

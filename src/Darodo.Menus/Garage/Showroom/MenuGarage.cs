namespace Darodo.Menus;

/// <summary>Marks the showroom's scenery.</summary>
public sealed class MenuGarage : Component;

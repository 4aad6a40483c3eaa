namespace Darodo.Menus;

/// <summary>Marks a page of the materials inventory.</summary>
public sealed class InventoryPage : Component;

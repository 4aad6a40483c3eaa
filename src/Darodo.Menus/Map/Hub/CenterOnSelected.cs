namespace Darodo.Menus;

/// <summary>Marks a row that keeps its selected item in the middle.</summary>
public sealed class CenterOnSelected : Component;

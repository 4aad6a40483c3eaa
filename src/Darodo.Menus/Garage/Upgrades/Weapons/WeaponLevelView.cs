namespace Darodo.Menus;

/// <summary>The car's level row, as the weapon's entry may show it.</summary>
public sealed class WeaponLevelView : CarLevelView;

namespace Darodo.Spare;

/// <summary>Marks a weapon model that is shown in a menu.</summary>
public sealed class WeaponAnimationSelector_Menu : Component;

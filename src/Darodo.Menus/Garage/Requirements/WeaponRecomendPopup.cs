namespace Darodo.Menus;

/// <summary>Advises a stronger weapon.</summary>
public sealed class WeaponRecomendPopup : MenuPanel<WeaponRecomendPopup>;

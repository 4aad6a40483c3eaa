namespace Darodo.Menus;

/// <summary>Tells that the car has no weapon.</summary>
public sealed class WeaponMissing : MenuPanel<WeaponMissing>;

namespace Darodo.Career;

/// <summary>A weapon's base damage in virtual points.</summary>
public readonly record struct WeaponUpgradeUnit(WeaponType weaponType, int points);

namespace Darodo.Spare;

/// <summary>Holds the place of a signature weapon, and never fires.</summary>
public sealed class TempSpecWeapon : WeaponClass;

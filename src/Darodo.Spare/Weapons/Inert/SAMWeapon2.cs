namespace Darodo.Spare;

/// <summary>An anti-air launcher that never fires.</summary>
public sealed class SAMWeapon2 : WeaponClass;

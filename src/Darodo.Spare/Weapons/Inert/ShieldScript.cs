namespace Darodo.Spare;

/// <summary>A shield in a weapon slot. It does nothing.</summary>
public sealed class ShieldScript : WeaponClass;

namespace Darodo.Spare;

/// <summary>A mortar that never fires; <see cref="MortarScript2"/> is the one in use.</summary>
public sealed class MortarScript : WeaponClass;

namespace Darodo.Spare;

/// <summary>An oil tank that never fires; <see cref="OilTankController"/> is the one in use.</summary>
public sealed class OilScript : WeaponClass;

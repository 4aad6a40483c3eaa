namespace Darodo.Spare;

// The signature weapons of the cars that have none: never ready, and never firing.

public sealed class SW_Beaver : WeaponClass;

public sealed class SW_Inspector : WeaponClass;

public sealed class SW_Motorheart : WeaponClass;

public sealed class SW_MountainD : WeaponClass;

public sealed class SW_Rusty : WeaponClass;

public sealed class SW_VendraVoodoo : WeaponClass;

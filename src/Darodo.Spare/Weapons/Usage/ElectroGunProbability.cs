namespace Darodo.Spare;

/// <summary>A driver's notes on the impulse gun.</summary>
public sealed class ElectroGunProbability(Node car) : TrackWeaponProbability(car);

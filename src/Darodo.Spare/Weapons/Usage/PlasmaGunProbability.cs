namespace Darodo.Spare;

/// <summary>A driver's notes on the drain gun.</summary>
public sealed class PlasmaGunProbability(Node car) : TrackWeaponProbability(car);

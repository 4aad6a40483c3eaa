namespace Darodo.Spare;

/// <summary>A driver's notes on the oil tank.</summary>
public sealed class OilProbability(Node car) : TrackWeaponProbability(car);

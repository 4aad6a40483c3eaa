namespace Darodo.Spare;

/// <summary>A driver's notes on a missile.</summary>
public sealed class MissileProbability(Node car) : TrackWeaponProbability(car);

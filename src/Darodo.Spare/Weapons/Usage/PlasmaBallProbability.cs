namespace Darodo.Spare;

/// <summary>A driver's notes on the plasma ball.</summary>
public sealed class PlasmaBallProbability(Node car) : TrackWeaponProbability(car);

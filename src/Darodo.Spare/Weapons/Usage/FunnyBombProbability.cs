namespace Darodo.Spare;

/// <summary>A driver's notes on the bombs.</summary>
public sealed class FunnyBombProbability(Node car) : TrackWeaponProbability(car);

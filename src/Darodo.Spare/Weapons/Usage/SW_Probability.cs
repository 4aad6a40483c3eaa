namespace Darodo.Spare;

/// <summary>A driver's notes on a signature weapon.</summary>
public sealed class SW_Probability(Node car) : TrackWeaponProbability(car);

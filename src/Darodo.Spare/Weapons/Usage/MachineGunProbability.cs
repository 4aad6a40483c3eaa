namespace Darodo.Spare;

/// <summary>A driver's notes on the machine gun.</summary>
public sealed class MachineGunProbability(Node car) : TrackWeaponProbability(car);

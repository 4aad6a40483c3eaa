namespace Darodo.Spare;

/// <summary>A driver's notes on the rocket launcher.</summary>
public sealed class RocketLauncherProbability(Node car) : TrackWeaponProbability(car)
{
    public int _index;
}

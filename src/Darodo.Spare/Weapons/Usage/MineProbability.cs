namespace Darodo.Spare;

/// <summary>A driver's notes on the mine layer.</summary>
public sealed class MineProbability(Node car) : TrackWeaponProbability(car)
{
    public int _index;
}

namespace Darodo.Spare;

/// <summary>A driver's notes on the mortar.</summary>
public sealed class MortarProbability(Node car) : TrackWeaponProbability(car)
{
    public int enemyCount;
}

namespace Darodo.Career;

/// <summary>The share of its health that a car of this ram power loses to a wall at 100 km/h.</summary>
public sealed class StaticRamUnit
{
    public int pwrram;
    public float dmgPercent;
}

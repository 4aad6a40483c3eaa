namespace Darodo.Game;

/// <summary>An effect that a pool's chip can have, with its cost in virtual points.</summary>
public sealed class ReferenceItemEffect
{
    public string name = "none";
    public double cost;

    public string GetName() => name;

    public void SetName(string value) => name = value;

    public double GetCost() => cost;

    public void SetCost(double value) => cost = value;
}

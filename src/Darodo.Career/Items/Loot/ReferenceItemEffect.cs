namespace Darodo.Career;

/// <summary>An effect that a pool's chip can have, with its cost in virtual points.</summary>
public sealed partial class ReferenceItemEffect
{
    public string name = "none";
    public double cost;
}

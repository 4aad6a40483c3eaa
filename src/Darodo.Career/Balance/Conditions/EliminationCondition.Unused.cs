namespace Darodo.Career;

/// <summary>The states that cars have to be in at one elimination of a race.</summary>
public sealed class EliminationCondition
{
    public int eliminationNumber;
    public List<CarStateCondition>? carStates;
}

namespace Darodo.Career;

/// <summary>The cars of a race at the moment one of them dropped out.</summary>
public sealed class Elimination
{
    public List<CarState> carStates = [];
}

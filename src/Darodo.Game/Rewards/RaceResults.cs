namespace Darodo.Game;

/// <summary>The standings at the end of a race.</summary>
public sealed class RaceResults
{
    // TODO(results): everything but what the race hub needs.
    public static List<Elimination>? eliminationList;

    public static void GatherResults() { }
}

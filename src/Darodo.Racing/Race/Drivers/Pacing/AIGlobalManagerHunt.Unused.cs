/*
 * Returns the cached manager while it lives, otherwise finds one in the scene or creates it.
 */
namespace Darodo.Racing;

public sealed partial class AIGlobalManagerHunt
{
    public static AIGlobalManagerHunt Instance =>
        instance =
            instance.IfAlive()
            ?? Find.First<AIGlobalManagerHunt>()
            ?? new Node(nameof(AIGlobalManagerHunt)).Add<AIGlobalManagerHunt>();
}

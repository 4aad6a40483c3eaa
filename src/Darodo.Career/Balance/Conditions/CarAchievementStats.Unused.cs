/*
 * Derives frag counts from the kill list, not from the separate counters.
 */
namespace Darodo.Career;

public sealed partial class CarAchievementStats
{
    public int GetNumberOfFrags() => infoAboutKills.Count;

    public int GetNumberOfRevengeFrags() => infoAboutKills.Count(kill => kill.isRevenge);
}

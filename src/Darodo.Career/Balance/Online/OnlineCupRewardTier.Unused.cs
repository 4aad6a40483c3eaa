/*
 * Reads out a tier, handing over the reward item itself, not a copy.
 */
namespace Darodo.Career;

public sealed partial class OnlineCupRewardTier
{
    public int GetRank() => rank;

    public int GetPercent() => percent;

    public Item GetReward() => reward;
}

/*
 * Reads out the cup's standing and its lists, which are the live ones, so a caller's change alters
 * the cup.
 */
namespace Darodo.Career;

public sealed partial class OnlineCup
{
    public int GetRank() => rank;

    public int GetPercent() => percent;

    public int GetRating() => rating;

    public List<OnlineCupPointsData> GetPointsData() => pointsData;

    public List<OnlineCupRewardTier> GetRewardTiers() => rewardTiers;

    public List<Item> GetCollectedRewards() => rewards;
}

/*
 * Answers two lookups over the revenge table: the group that a boss's progress falls in, capped
 * per boss once no event is left, and the rows offering a reward.
 */
namespace Darodo.Career;

public sealed partial class BossRevenge
{
    public int GetRevengeIndexForRevenge(int bossIndex, int currentRevengeProgress) =>
        GetRevengeEvent(bossIndex, currentRevengeProgress)?.eventDescRef.revengeIndex
        ?? HardcodedBalance._PRODUCTION_MAX_REVENGE_INDEX.RowAt(bossIndex);

    public List<RevengeEventDesc> GetAllEventsWithReward(string rewardName, string rewardType) =>
        [.. eventsDesc.Where(desc => SeasonController.Offers(desc.rewardsOverride, rewardName, rewardType))];
}

/*
 * Exposes the two flags that Initialize sets, without changing them.
 */
namespace Darodo.Career;

public sealed partial class OnlineSeriesRewardTier
{
    public bool IsOpened() => isOpened;

    public bool IsNextReward() => isNextReward;
}

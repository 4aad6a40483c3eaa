namespace Darodo.Game;

/// <summary>The reward of one series race, and whether the player has got that far.</summary>
public sealed class OnlineSeriesRewardTier
{
    public bool isOpened = true;
    public bool isNextReward;
    public Item reward = new();

    public void Initialize(bool isOpenedIn, bool isNextRewardIn, Item rewardIn) =>
        (isOpened, isNextReward, reward) = (isOpenedIn, isNextRewardIn, rewardIn);

    public bool IsOpened() => isOpened;

    public bool IsNextReward() => isNextReward;

    public Item GetReward() => reward;
}

namespace Darodo.Career;

/// <summary>The reward of one series race, and whether the player has got that far.</summary>
public sealed partial class OnlineSeriesRewardTier
{
    public bool isOpened = true;
    public bool isNextReward;
    public Item reward = new();

    public void Initialize(bool isOpenedIn, bool isNextRewardIn, Item rewardIn)
    {
        isOpened = isOpenedIn;
        isNextReward = isNextRewardIn;
        reward = rewardIn;
    }

    public Item GetReward() => reward;
}

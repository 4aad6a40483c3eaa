namespace Darodo.Career;

/// <summary>A cup reward, for the players down to a rank or else for a top percentage; the other figure is -1.</summary>
public sealed partial class OnlineCupRewardTier
{
    public int rank = -1;
    public int percent = -1;
    public Item reward = new();

    /// <summary>A negative <paramref name="rankIn"/> makes a tier of that rank.</summary>
    public void Initialize(int rankIn, int percentIn, Item rewardIn)
    {
        (rank, percent) = rankIn < 0 ? (-rankIn, -1) : (-1, percentIn);
        reward = rewardIn;
    }
}

/*
 * Hands out the lotteryPrefabAdded reference without letting callers replace it.
 */
namespace Darodo.Game;

public sealed partial class LotteryPanel
{
    public LotteryPrefab GetLotteryPrefab() => lotteryPrefabAdded;
}

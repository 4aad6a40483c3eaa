/*
 * Hands out the crate shop that LotteryPanel updates after timer requests.
 */
namespace Darodo.Menus;

public sealed partial class LotteryPanel
{
    public LotteryPrefab GetLotteryPrefab() => lotteryPrefabAdded;
}

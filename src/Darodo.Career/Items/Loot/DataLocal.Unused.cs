/*
 * Reports the current size of each pool list, where a piece marked as excluded still counts, and
 * gives a fixed fuel reward of 0.
 */
namespace Darodo.Career;

public sealed partial class DataLocal
{
    public int GetAvailableReferenceUpgradeItemCount() => upgradeItems.Count;

    public int GetAvailableReferenceMaterialItemCount() => materialItems.Count;

    public int GetAvailableReferenceCurrencyItemCount() => currencyItems.Count;

    public int GetAvailableReferenceCollectableItemCount() => collectableItems.Count;

    public int GetAvailableReferenceBoosterItemCount() => boosterItems.Count;

    public int GetFuelCurrencyRewardAmount() => 0;
}

/*
 * Answers with flat costs and limits that depend on no loaded table, so these members work before
 * Init has run. The methods ignore their arguments, except that ModifyPremCostGivenWearoutIndex
 * hands premCost back unchanged.
 */
namespace Darodo.Career;

public sealed partial class Economy
{
    public const int maxWearoutCount = 50;
    public const int maxWearoutUpgrade = 50;

    // These prices are flat: no table stands behind them.
    public int GetCollectionUnlockCost() => 1;

    public int GetUpgradesSell() => 1;

    public int GetPremiumForLevelUp() => 0;

    public float GetWearoutOverpayPrice() => 0;

    public int ModifyPremCostGivenWearoutIndex(int currentWearoutIndex, int premCost, int rarity) => premCost;

    public int GetUpgradesPurchasePrice(int level, int rarity, bool premium) => 1;
}

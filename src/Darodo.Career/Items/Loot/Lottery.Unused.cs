/*
 * Exposes the crate pools, null until built, and lets the count behind the first openings start
 * over.
 */
namespace Darodo.Career;

public sealed partial class Lottery
{
    public DataLocal? GetClassicCratesBalanceData() => classicData;

    public DataLocal? GetVipCratesBalanceData() => vipData;

    public int GetMaxMaterialRarity(bool classicCrates) =>
        (classicCrates ? classicData : vipData)?.GetMaxMaterialRarity() ?? 0;

    public void ResetClassicCratesOpenCount() => Profile.ClassicCratesOpened = 0;
}

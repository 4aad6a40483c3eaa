/*
 * Answers as if there were nothing to upgrade: no part qualifies, and count and price are 0.
 */
namespace Darodo.Game;

/// <summary>The car upgrade screen.</summary>
public sealed class CarUpgradePanel : MenuPanel<CarUpgradePanel>
{
    // TODO(upgrades)
    public static bool CheckIfCanUprade(CarParts part) => false;

    public int UpgradablePartsCount() => 0;

    public int GetDollarPrice() => 0;

    public void UpgradeInstalledFromTutorial() { }
}

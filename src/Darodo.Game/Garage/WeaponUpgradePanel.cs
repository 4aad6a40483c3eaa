/*
 * Lets code in the same assembly raise both weapon events through Announce, since an event can be
 * invoked only from its own class. Subscribers hear weaponsInitialized before weaponPurchased.
 */
namespace Darodo.Game;

/// <summary>The weapon upgrade screen.</summary>
public sealed class WeaponUpgradePanel : MenuPanel<WeaponUpgradePanel>
{
    // TODO(upgrades)
    public static event Action? weaponsInitialized;
    public static event Action? weaponPurchased;

    public Node? GetCollectableButton() => null;

    public Node? GetRocketLauncherButton() => null;

    public void UpgradeInstalledFromTutorial() { }

    internal static void Announce()
    {
        weaponsInitialized?.Invoke();
        weaponPurchased?.Invoke();
    }
}

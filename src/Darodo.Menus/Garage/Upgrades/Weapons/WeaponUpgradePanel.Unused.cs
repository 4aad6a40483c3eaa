/*
 * Gives other screens and the tutorial ways into the weapon panel, among them Init, which
 * publishes the instance that list entries call.
 */
namespace Darodo.Menus;

public sealed partial class WeaponUpgradePanel
{
    public Node? sellHint;
    public static event Action<string>? action;

    // Never raised: this screen has no such moments.
    public static event Action? upgradeSelected
    {
        add { }
        remove { }
    }

    public static event SoldUpgrade? soldUpgrade
    {
        add { }
        remove { }
    }

    public void Init() => instance = this;

    public bool ThereIsSomethingToUpgrade() => weapons.Any(CheckIfCanUprade);

    public WeaponType GetSelectedWeapon() => selectedWeapon;

    public void BuyOrSellClicked()
    {
        // Also returns when there is no hint node, so the setting and the event need a visible
        // hint.
        if (sellHint is not { Active: true })
            return;
        LocalSettings.Set("sell_hint_shown", 1);
        action?.Invoke("tip4_step2_completed");
    }
}

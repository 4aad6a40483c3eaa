/*
 * Gives other code ways to read the selection and the stage view, and to choose a part or confirm
 * a deal without a click. The events accept handlers and drop them, so subscribing has no effect.
 */
namespace Darodo.Menus;

public sealed partial class CarUpgradePanel
{
    public Item? boughtItem;
    public bool itemIsNewAndShouldBeSelected;

    // Never raised: this screen has no such moments.
    public static event Action? upgradeSelected
    {
        add { }
        remove { }
    }

    public static event Action? shopTipShown
    {
        add { }
        remove { }
    }

    public static event Action? shopTipCompleted
    {
        add { }
        remove { }
    }

    public static event Action<string>? action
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

    public CarParts GetSelectedCarpart() => selectedPart;

    /// <summary>
    /// Only stores the choice and draws nothing. The screen picks it up through SelectNextFrame
    /// when it is next enabled.
    /// </summary>
    public void SetSelectedPart(CarParts part, Item? item)
    {
        selectedPart = part;
        boughtItem = item;
        // A null item leaves the flag as it was; this call can set it but not clear it.
        itemIsNewAndShouldBeSelected |= item is not null;
    }

    public void WeaponLevelClicked() => CarpartSelected(CarParts.None);

    public bool MaterialsEnough() => upgradeView.matsEnough;

    public int GetNeededMaterials() => upgradeView.NeededMaterials();

    public string GetLevel() => $"{upgradeView.Stage}";

    public string GetCategory() => InstallCategory;

    public void PurchaseClicked() => ConfirmTransaction();
}

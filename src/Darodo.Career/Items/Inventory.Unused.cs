/*
 * Gives further access to the inventory's shared lists. The two plain getters return the live
 * lists, so changing them changes the inventory, while GetUpgradesFor returns a new list of the
 * same chips.
 */
namespace Darodo.Career;

public static partial class Inventory
{
    public static bool HasCollectedItems() => collectedItems.Count > 0;

    /// <summary>Removes the record it returns, as do its two siblings.</summary>
    public static CollectableItem? GetFirstCollectedItem() => TakeFirst(collectedItems, _ => true);

    public static List<Item> GetNonUpgradeItems() => nonUpgradeItems;

    public static List<Item> GetUpgradeItems() => upgradeItems;

    public static List<Item> GetUpgradesFor(WeaponType weapon) =>
        upgradeItems.FindAll(chip =>
            chip.name == EnumHandler.Get_WeaponUpgrade_ByID(weapon) && chip.type == ItemTypes.Upgrade
        );
}

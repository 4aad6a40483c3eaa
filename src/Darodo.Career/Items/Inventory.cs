/*
 * Holds the player's items in two lists, chips in upgradeItems and the rest in nonUpgradeItems,
 * and looks them up by id or by type and name. AddItem is the entry for rewards: currencies go to
 * UserSettings, chips and pieces to their own handling, materials onto an existing stack, and
 * other items are stored as clones. Init swaps in the lists of a loaded profile but leaves the
 * chips alone; ClearAllUpgradeData empties those.
 */
namespace Darodo.Career;

/// <summary>The items the player holds, and the one way by which a reward reaches them.</summary>
public static partial class Inventory
{
    // In the order of the profile's currency codes.
    static readonly string[] GrantedCurrencies =
    [
        Currencies.Cash,
        Currencies.Credits,
        Currencies.Xp,
        Currencies.Medals,
    ];

    public static List<Item> nonUpgradeItems = [];

    // Never saved: reading a profile makes the chips again from the stages of its cars and weapons.
    public static List<Item> upgradeItems = [];

    /// <summary>
    /// The given lists are adopted, not copied, so the caller shares them with the inventory from
    /// here on.
    /// </summary>
    public static void Init(List<Item> tItems, List<CollectableItem> tCollectedItems)
    {
        nonUpgradeItems = tItems;
        collectedItems = tCollectedItems;
    }

    public static void ClearAllUpgradeData() => upgradeItems.Clear();

    /// <summary>Grants a currency, or stores a copy of any other item.</summary>
    public static void AddItem(Item tItem, string whereFrom)
    {
        // Cleared before the branches, since only a piece that completes a collection may turn it
        // on again.
        newCarWeaponJustAdded = false;
        SaveProfile.Mark();
        // The index serves as both test and currency code: cash is 0 and medals 3. Fuel is not in
        // the table, so it gets -1 and goes on to the type tests.
        int currencyCode = Array.IndexOf(GrantedCurrencies, tItem.name);
        if (currencyCode >= 0)
            UserSettings.Instance.GiveCurrency(tItem.amount, currencyCode, whereFrom, "");
        else if (tItem.type == ItemTypes.Upgrade)
            upgradeItems.Add(tItem.clone());
        else if (tItem.type == ItemTypes.Piece)
            AddPiece(tItem);
        else if (tItem.type != ItemTypes.Material || IncrementMaterialAmount(tItem.name, tItem.amount) == null)
            nonUpgradeItems.Add(tItem.clone());
    }

    /// <summary>
    /// The id is sought among the other items first and then among the chips; null when neither has
    /// it.
    /// </summary>
    public static Item? GetItemById(string id) =>
        nonUpgradeItems.Concat(upgradeItems).FirstOrDefault(item => item.id == id);

    /// <summary>
    /// Chips are searched just when the first list had no such id. An unknown id changes nothing.
    /// </summary>
    public static void RemoveItem(string itemId)
    {
        if (TakeFirst(nonUpgradeItems, item => item.id == itemId) == null)
            TakeFirst(upgradeItems, item => item.id == itemId);
    }

    public static void RemoveItem(Item? item)
    {
        if (item != null)
            RemoveItem(item.id);
    }

    /// <summary>
    /// Null means that no stack of that name exists, and AddItem relies on it to store a first one.
    /// A negative amount takes away.
    /// </summary>
    public static Item? IncrementMaterialAmount(string itemName, int amount)
    {
        var material = Held(ItemTypes.Material, itemName);
        material?.IncrementAmount(amount);
        return material;
    }

    /// <summary>The stack stays in the inventory whatever its amount becomes.</summary>
    public static Item? DecrementMaterialAmount(string itemName, int amount) =>
        IncrementMaterialAmount(itemName, -amount);

    public static int GetMaterialCount(string mat_id) => Held(ItemTypes.Material, mat_id)?.amount ?? 0;

    public static List<Item> GetMaterials() => nonUpgradeItems.FindAll(item => item.type == ItemTypes.Material);

    /// <summary>
    /// Summed as long and then held to the int range: two stacks of 2,000,000,000 give
    /// 2,147,483,647 instead of an overflow.
    /// </summary>
    public static int GetTotalMaterialsCount() =>
        int.CreateSaturating(GetMaterials().Sum(material => (long)material.amount));

    /// <summary>
    /// The result follows the order of the car's ids. Ids without a chip are skipped, and a car
    /// without info gives an empty list.
    /// </summary>
    public static List<Item> GetInstalledUpgrades(CarIDs carID)
    {
        var ids = UserSettings.Instance.GetCarInfoByID(carID)?.upgradesID ?? [];
        return [.. ids.SelectMany(id => upgradeItems.Where(chip => chip.id == id))];
    }

    /// <summary>The first chip with that text in its name that is installed nowhere.</summary>
    public static Item? HasUpgradeFor(string itemName) =>
        upgradeItems.Find(chip =>
            chip.name.Contains(itemName) && chip.type == ItemTypes.Upgrade && !IsInstalled(chip)
        );

    public static bool IsInstalled(Item item) =>
        UserSettings.Instance.GetCarItemInstalledOn(item) != CarIDs.None
        || UserSettings.Instance.IsItemInstalledOnWeapon(item);

    public static bool HasBooster() => nonUpgradeItems.Exists(item => item.type.Contains(ItemTypes.Booster));

    public static bool HasBooster(BoosterType booster) => GetBoosterCount(booster) > 0;

    /// <summary>
    /// Counts list entries and ignores their amount, in step with RemoveBooster, which takes out
    /// one entry.
    /// </summary>
    public static int GetBoosterCount(BoosterType booster) =>
        nonUpgradeItems.Count(item => item.name == EnumHandler.Get_BoosterName_ByID(booster));

    public static void RemoveBooster(BoosterType booster) =>
        TakeFirst(nonUpgradeItems, item => item.name == EnumHandler.Get_BoosterName_ByID(booster));

    static Item? Held(string type, string name) =>
        nonUpgradeItems.Find(item => item.type == type && item.name == name);

    /// <summary>
    /// T must be a class so that null can mean "not found". Just the first match is removed.
    /// </summary>
    static T? TakeFirst<T>(List<T> list, Predicate<T> match)
        where T : class
    {
        var found = list.Find(match);
        if (found != null)
            list.Remove(found);
        return found;
    }
}

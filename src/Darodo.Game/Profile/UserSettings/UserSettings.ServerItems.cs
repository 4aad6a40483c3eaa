/*
 * Keeps shop stock, cloud accounts and received items in plain fields that callers fill, read and
 * clear. Stock has two sources in separate lists: FillInGeneratedItems parses the server's, and
 * GenerateOfflineItems builds a substitute. Received items, one or several, go in through a Set
 * method and come out once through Pop, which empties the field. In all these fields null means
 * that nothing is held.
 */
using static Darodo.Game.ItemGenerator;

namespace Darodo.Game;

// What the server sent, held until a screen shows it. None of it is saved.
public sealed partial class UserSettings
{
    const int OfflineRarities = 3;

    public List<Item>? listOfGeneratedItems;
    public List<Item>? listOfOfflineItems;
    public List<CloudAccount>? listOfCloudAccounts;
    public Item? recievedItem;
    public Item[]? receivedItemsList;

    public List<Item>? GetGeneratedItems() => listOfGeneratedItems;

    public List<Item>? GetOfflineItems() => listOfOfflineItems;

    public List<CloudAccount>? GetCloudAccounts() => listOfCloudAccounts;

    public void FillInGeneratedItems(Json items) => listOfGeneratedItems = Item.ReadAll(items);

    public void InvalidateStoreItems() => listOfGeneratedItems = null;

    /// <summary>
    /// False both before any stock has come (null) and when the list that came was empty.
    /// </summary>
    public bool OnlineShopItemsAvailable() => listOfGeneratedItems is { Count: > 0 };

    /// <summary>Makes the stock that stands in when the server's cannot be had.</summary>
    public void GenerateOfflineItems()
    {
        // Rarities 0, 1 and 2, so each part and each weapon type below is tried three times.
        var rarities = Enumerable.Range(0, OfflineRarities);
        // Car parts take their level from the player's car stage for that part, while the weapon
        // chips below take the player's own level.
        var upgrades = Parts.SelectMany(
            _ => rarities,
            (part, rarity) => GenerateChip(part, GetPlayerCarStageLevelForCarPart(part), rarity)
        );
        var chips = Items.UpgradableWeapons.SelectMany(
            _ => rarities,
            (type, rarity) => GenerateChip(type, PlayerLevel.Level, rarity)
        );
        // The queries above run only here. OfType also drops nulls, so a chip that could not be
        // made leaves the list shorter instead of leaving a gap.
        listOfOfflineItems = [.. upgrades.Concat(chips).OfType<Item>()];
    }

    /// <summary>Gives new ids to the stock that costs no credits; the server knows the rest by theirs.</summary>
    public void RegenerateUUIDForLocalItem()
    {
        // The offline stock is touched only when the server's list is null; an empty server list
        // still counts as the stock, and nothing is changed.
        foreach (var item in listOfGeneratedItems ?? listOfOfflineItems ?? [])
            if (Economy.Instance.GetUpgradesPurchasePrice(item.level, item.rarity, true) <= 0)
                item.id = Utils.GenerateItemUUID();
    }

    public void FillInCloudAccounts(Json? accounts)
    {
        // Starts a new list on each call, so accounts from an earlier answer do not pile up, and
        // the field is no longer null afterwards.
        listOfCloudAccounts = [];
        foreach (var element in accounts ?? Json.Absent)
        {
            var account = new CloudAccount();
            account.InitFromJSONObject(element);
            listOfCloudAccounts.Add(account);
        }
    }

    public void SetReceivedItem(Item? item) => recievedItem = item;

    /// <summary>
    /// Anything but a JSON object clears the item held before, so an answer without an item cannot
    /// leave an old one to be shown.
    /// </summary>
    public void SetReceivedItem(Json item) => recievedItem = item.IsObject ? Item.Read(item) : null;

    public bool HasReceivedItem() => recievedItem != null;

    public void ResetReceivedItem() => recievedItem = null;

    public Item? PopReceivedItem()
    {
        // Taken before the reset, which would lose it; a second call in a row returns null.
        var item = recievedItem;
        ResetReceivedItem();
        return item;
    }

    /// <summary>
    /// Copies the list into an array, so later changes to the caller's list do not show here. An
    /// empty list is stored as null, which lets a reader test for null alone.
    /// </summary>
    public void SetReceivedItemsList(List<Item>? items) =>
        receivedItemsList = items is { Count: > 0 } ? [.. items] : null;

    public void SetReceivedItemsList(Json items) => SetReceivedItemsList(Item.ReadAll(items));

    public void ResetReceivedItemsList() => receivedItemsList = null;

    public Item[]? PopReceivedItemsList()
    {
        var items = receivedItemsList;
        ResetReceivedItemsList();
        return items;
    }
}

/*
 * Passes server answers to the screens through a set, pop and reset pattern: setting replaces what
 * was waiting, popping returns it and clears it so that it is handed over once, and null means
 * that nothing waits. The generated store items work the other way round, as a list that is
 * dropped when it no longer fits, for example by CarAdded.
 */
namespace Darodo.Career;

// What the server sent, held until a screen shows it. None of it is saved.
public sealed partial class UserSettings
{
    public List<Item>? listOfGeneratedItems;
    public List<Item>? listOfOfflineItems;
    public List<CloudAccount>? listOfCloudAccounts;
    public Item? recievedItem;
    public Item[]? receivedItemsList;

    public void InvalidateStoreItems() => listOfGeneratedItems = null;

    /// <summary>
    /// Afterwards the list is never null: an answer without accounts leaves it empty, which differs
    /// from null, when none has been filled in.
    /// </summary>
    public void FillInCloudAccounts(Json? accounts)
    {
        listOfCloudAccounts = [];
        foreach (var element in accounts ?? Json.Absent)
        {
            var account = new CloudAccount();
            account.InitFromJSONObject(element);
            listOfCloudAccounts.Add(account);
        }
    }

    /// <summary>
    /// Anything but an object clears the item that was waiting.
    /// </summary>
    public void SetReceivedItem(Json item) => recievedItem = item.IsObject ? Item.Read(item) : null;

    public bool HasReceivedItem() => recievedItem != null;

    public void ResetReceivedItem() => recievedItem = null;

    public Item? PopReceivedItem()
    {
        var item = recievedItem;
        ResetReceivedItem();
        return item;
    }

    /// <summary>
    /// An empty list is stored as null, so one null check covers both cases. The array is a copy,
    /// so later changes to the caller's list do not reach it.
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

/*
 * Turns the server's stock array into offers for the derived markets, which call Restock to
 * replace the whole list. An offer that cannot be bought stays in the list, so its index still
 * matches the server's array.
 */
namespace Darodo.Career;

/// <summary>The last stock that the server sent for a market.</summary>
public abstract partial class Market<TOffer>
    where TOffer : MarketOffer, new()
{
    protected readonly List<TOffer> onlineItems = [];

    int refreshTime = -1;

    public IEnumerable<TOffer> Available => onlineItems.Where(offer => offer.available);

    /// <summary>
    /// An empty stock array looks the same as one that was never loaded.
    /// </summary>
    public bool IsInitialized() => onlineItems.Count > 0;

    public int GetItemsCount() => onlineItems.Count;

    public TOffer GetItem(int index) => onlineItems[index];

    public int GetRefreshTime() => refreshTime;

    /// <summary>Without both arrays the market is left empty.</summary>
    protected void Restock(Json? stock, Json? soldOut, int refreshTimeIn)
    {
        // Cleared before the check below, so bad data leaves no old offers behind.
        onlineItems.Clear();
        refreshTime = refreshTimeIn;
        if (stock is not { IsArray: true } || soldOut is not { IsArray: true })
            return;

        // Holds indexes into the stock: [0, 2] makes the first and third offers unavailable.
        var sold = soldOut.Select(index => index.Int).ToHashSet();
        foreach (var (index, stack) in stock.Index())
        {
            var items = Item.ReadAll(stack);
            onlineItems.Add(
                new()
                {
                    items = items,
                    available = items.Count > 0 && !sold.Contains(index) && !items.Exists(IsNeedlessPiece),
                }
            );
        }
    }

    static bool IsNeedlessPiece(Item item) =>
        item.type == ItemTypes.Piece && UserSettings.Instance.IsCollectableConsumed(item.name);
}

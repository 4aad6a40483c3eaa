namespace Darodo.Career;

/// <summary>A small stack of items that a market sells as one.</summary>
public abstract partial class MarketOffer
{
    public List<Item> items = [];
    public bool available = true;

    public bool IsSoldOut() => !available;

    public void MarkAsSold() => available = false;

    /// <summary>The first item, made to show the size of the whole stack.</summary>
    public Item GetItem()
    {
        items[0].amount = items.Count;
        return items[0];
    }
}

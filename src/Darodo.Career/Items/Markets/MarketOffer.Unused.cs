/*
 * Hands out the offer's own list, so a caller's edits change the offer.
 */
namespace Darodo.Career;

public abstract partial class MarketOffer
{
    public List<Item> GetAllItems() => items;
}

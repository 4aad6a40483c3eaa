/*
 * Hands out the offer's items as they stand, without filtering.
 */
namespace Darodo.Game;

public abstract partial class MarketOffer
{
    public List<Item> GetAllItems() => items;
}

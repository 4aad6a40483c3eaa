/*
 * Counts the offers still available, whereas GetItemsCount includes the unavailable ones.
 */
namespace Darodo.Career;

public abstract partial class Market<TOffer>
{
    public int GetStockCount() => Available.Count();
}

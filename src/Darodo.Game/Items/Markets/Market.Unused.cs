/*
 * Counts the entries in Available at the time of the call.
 */
namespace Darodo.Game;

public abstract partial class Market<TOffer>
{
    public int GetStockCount() => Available.Count();
}

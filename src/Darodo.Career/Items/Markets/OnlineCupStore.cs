/*
 * Passes the server's stock and sold-out arrays straight to Market.Restock, through a shared
 * instance that is created on first use.
 */
namespace Darodo.Career;

/// <summary>The cup store's stock, sold for medals.</summary>
public sealed class OnlineCupStore : Market<OnlineCupStore.OnlineCupItem>
{
    public sealed class OnlineCupItem : MarketOffer;

    static OnlineCupStore? instance;

    public static OnlineCupStore Instance => instance ??= new();

    public void InitializeStock(Json? stockArray, Json? soldOutArray, int refreshTimeIn) =>
        Restock(stockArray, soldOutArray, refreshTimeIn);
}

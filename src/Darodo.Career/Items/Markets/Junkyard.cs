/*
 * Fills the junkyard through Market.Restock, then sets each offer's currency from a pricing array
 * that runs parallel to the stock.
 */
namespace Darodo.Career;

/// <summary>The junkyard's stock, each offer sold for cash or for credits.</summary>
public sealed partial class Junkyard : Market<Junkyard.JunkyardItem>
{
    public sealed partial class JunkyardItem : MarketOffer
    {
        public bool isSoldForSoft;
    }

    static Junkyard? instance;

    public static Junkyard Instance => instance ??= new();

    public void InitializeStock(Json? stockArray, Json? soldOutArray, Json? pricingArray, int refreshTimeIn)
    {
        var pricing = pricingArray ?? Json.Absent;
        // Prices are matched by index, so three stacks with two prices pass null and leave the
        // junkyard empty.
        Restock(pricing.Count == stockArray?.Count ? stockArray : null, soldOutArray, refreshTimeIn);
        foreach (var (index, offer) in onlineItems.Index())
            offer.isSoldForSoft = pricing[index].IsOne;
    }
}

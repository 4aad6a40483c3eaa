/*
 * Feeds the junkyard's offers and refresh time to MarketScreen, which lays out the cards and runs
 * the purchase. An offer has its price in one currency, decided by the selected card's
 * IsSoldForSoft, and the price in the other is 0.
 */
namespace Darodo.Menus;

/// <summary>Sells the junkyard's stock, each offer for cash or for credits.</summary>
public sealed class JunkyardPanel()
    : MarketScreen(CloudCustomRequests.JunkyardType, "jkstore", "_connecting_junkyard")
{
    public static event Action? screenActivated;

    protected override IEnumerable<MarketOffer> Stock =>
        Enumerable.Range(0, Junkyard.Instance.GetItemsCount()).Select(Junkyard.Instance.GetItem);
    protected override int RefreshSeconds => Junkyard.Instance.GetRefreshTime();

    bool ForCash => selectedItem is JunkyardCard { IsSoldForSoft: true };

    public override int GetDollarPrice() => ForCash ? selectedItem!.GetPrice() : 0;

    /// <summary>
    /// Needs a selected card, unlike GetDollarPrice, which gives 0 without one.
    /// </summary>
    public override int GetCreditPrice() => ForCash ? 0 : selectedItem!.GetPrice();

    protected override void OnEnabled()
    {
        screenActivated?.Invoke();
        base.OnEnabled();
    }
}

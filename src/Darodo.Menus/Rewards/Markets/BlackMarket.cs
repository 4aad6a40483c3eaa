/*
 * Supplies MarketScreen with the offers, refresh time and prices of the online cup store. Only the
 * medal price is other than zero.
 */
namespace Darodo.Menus;

/// <summary>Sells the cup store's stock for medals.</summary>
public sealed class BlackMarket() : MarketScreen(CloudCustomRequests.CupStoreType, "ocstore", "_connecting")
{
    public static event Action? screenActivated;

    protected override IEnumerable<MarketOffer> Stock =>
        Enumerable.Range(0, OnlineCupStore.Instance.GetItemsCount()).Select(OnlineCupStore.Instance.GetItem);
    protected override int RefreshSeconds => OnlineCupStore.Instance.GetRefreshTime();

    public override int GetDollarPrice() => 0;

    public override int GetCreditPrice() => 0;

    /// <summary>
    /// Relies on an offer having been selected first.
    /// </summary>
    public override int GetMedalPrice() => selectedItem!.GetPrice();

    protected override void OnEnabled()
    {
        // Raised before the base class sets the screen up, so listeners run first.
        screenActivated?.Invoke();
        base.OnEnabled();
    }
}

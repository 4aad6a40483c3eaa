/*
 * Runs BuyButton's steps with dialogs assigned to this component instead of those of
 * MenuController. Each click prices the deal, asks about it or reports missing cash, and then
 * closes closePop.
 */
namespace Darodo.Menus;

/// <summary>The buy button of the booster shop on the grid, with the race scene's own dialogs.</summary>
public sealed class BuyInGamePlayItem : BuyButton
{
    public AreYouSure popupAreYouSureBuy = null!;
    public MoneyOfferWindow moneyOfferWindow = null!;
    public PopupConnecting popupConnecting = null!;
    public PopupConnectionProblem popupConnectionProblem = null!;
    public ClosePopUp closePop = null!;

    protected override AreYouSure Confirmation => popupAreYouSureBuy;
    protected override MoneyOfferWindow Shortage => moneyOfferWindow;
    protected override PopupConnecting Connecting => popupConnecting;
    protected override PopupConnectionProblem ConnectionProblem => popupConnectionProblem;

    public void Buy()
    {
        Price();
        Offer(ask: true);
        closePop.CloseMe();
    }

    /// <summary>
    /// Replaces the shop's own request with a single booster entry, named after the shop's current
    /// product.
    /// </summary>
    protected override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [new(activeScreen.GetProductName(), "booster", "_delivering_booster")];

    protected override void OnClicked() => Buy();
}

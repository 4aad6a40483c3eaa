/*
 * Opens and closes popups of the menu when other classes raise static events. Subscribe pairs the
 * events with nodes: Opens covers those that only need a popup activated, and named handlers deal
 * with those that bring arguments. The nodes must be assigned before the component is enabled,
 * because Opens captures the node held at that point and does not read the field again.
 */
namespace Darodo.Game;

/// <summary>Opens the menu's popup that answers a video, a store pack or an inventory card.</summary>
public sealed class PanelPopUpWindow : Listener
{
    public Node ConnectingProblem = null!;
    public Node VideoFreeFuel = null!;
    public Node VideoFreeTickets = null!;
    public Node VideoAdsNoOffer = null!;

    public Node VideoThxForWatching = null!;
    public Node VideoAdsCredits = null!;
    public Node SubscriptBought = null!;
    public Node OfferExpired = null!;

    public Node MaterialSell = null!;
    public Node ProfileFallback = null!;

    public void ShowIapAlreadyBought(IapPacks pack)
    {
        TqDebug.Log("We clicked on active subscription, delegate called");
        TqDebug.Log($"We clicked on active iapPacks is - {pack}");
        // The range relies on the numeric order of the enum's members. Offers 01 to 03 open
        // OfferExpired, 04 and 05 open SubscriptBought, and any other pack is only logged.
        if (pack is >= IapPacks.iap_cr_offer_01 and <= IapPacks.iap_cr_offer_03)
            OfferExpired.Active = true;
        else if (pack is IapPacks.iap_cr_offer_04 or IapPacks.iap_cr_offer_05)
            SubscriptBought.Active = true;
    }

    protected override void Subscribe()
    {
        Opens<AdsLogic>(nameof(AdsLogic.giveFuelForVideo), VideoFreeFuel);
        Opens<AdsLogic>(nameof(AdsLogic.giveTicketsForVideo), VideoFreeTickets);
        Opens<AdsLogic>(nameof(AdsLogic.adsNotAvailable), VideoAdsNoOffer);
        Opens<AdsLogic>(nameof(AdsLogic.showConnectingProblem), ConnectingProblem);
        Opens<CurrencyStore>(nameof(CurrencyStore.marketUnexpectedError), ConnectingProblem);
        Opens<MenuController>(nameof(MenuController.showProfileFallback), ProfileFallback);
        Opens<InventoryPrefab>(nameof(InventoryPrefab.openSellPopup), MaterialSell);
        // The written void matters: an assignment has a value, so the lambda would otherwise
        // return bool and On could not bind it to an event that returns nothing.
        On<InventoryPrefab>(nameof(InventoryPrefab.closeSellPopup), void () => MaterialSell.Active = false);
        On<AdsLogic>(nameof(AdsLogic.showConnecting), ShowConnecting);
        On<LotteryPanel>(nameof(LotteryPanel.showConnecting), ShowConnecting);
        On<AdsLogic>(nameof(AdsLogic.thxForWatching), ShowVideoThxForWatching);
        On<AdsShowVideoForCredits>(nameof(AdsShowVideoForCredits.showWindowOffer), ShowVideoAdsMenuOffer);
        On<BuyItem>(nameof(BuyItem.sendNotAvailableToBuy), ShowIapAlreadyBought);
    }

    static void ShowConnecting(bool show, string message)
    {
        if (show)
            PopupConnecting.Instance?.Show(message, withAnimation: true);
        else
            PopupConnecting.Instance?.Close();
    }

    void ShowVideoThxForWatching(bool isPremium, int amount)
    {
        // The panel is filled before it is activated, and both sprites are set each time, so the
        // icon of the previous currency does not remain.
        var thanks = VideoThxForWatching.Require<ThxForWatchingAdCurrency>();
        (thanks.creditSprite.Active, thanks.cashSprite.Active, thanks.amount) = (isPremium, !isPremium, amount);
        VideoThxForWatching.Active = true;
    }

    void ShowVideoAdsMenuOffer(bool state) => VideoAdsCredits.Active = state;

    void Opens<TOwner>(string eventName, Node popup) => On<TOwner>(eventName, void () => popup.Active = true);
}

/*
 * Connects events of the ads, store, inventory and menu code to popup nodes, which it opens by
 * making them active. The handlers are attached while the component is enabled and taken off when
 * it is disabled. Most just switch one node; the others choose between nodes, fill in the reward
 * first or pass on to the shared connecting popup.
 */
namespace Darodo.Menus;

/// <summary>Opens the menu's popup that answers a video, a store pack or an inventory card.</summary>
public sealed class PanelPopUpWindow : Component
{
    /// <summary>
    /// These nodes must be assigned before an event arrives, since the handlers use them without a
    /// null check.
    /// </summary>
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

    /// <summary>
    /// Runs when BuyItem reports a pack that cannot be bought: offers 01 to 03 open the expired
    /// notice, 04 and 05 the subscription notice, and other packs are only logged.
    /// </summary>
    public void ShowIapAlreadyBought(IapPacks pack)
    {
        TqDebug.Log("We clicked on active subscription, delegate called");
        TqDebug.Log($"We clicked on active iapPacks is - {pack}");
        // The range compares the enum's numbers, so it depends on the order of the members: a pack
        // placed between 01 and 03 would count as an expired offer too.
        if (pack is >= IapPacks.iap_cr_offer_01 and <= IapPacks.iap_cr_offer_03)
            OfferExpired.Active = true;
        else if (pack is IapPacks.iap_cr_offer_04 or IapPacks.iap_cr_offer_05)
            SubscriptBought.Active = true;
    }

    /// <summary>
    /// The events are static and outlive this component. Each line here needs its counterpart in
    /// OnDisabled, or a disabled component would go on opening popups and a second enabling would
    /// run its handlers twice.
    /// </summary>
    protected override void OnEnabled()
    {
        AdsLogic.giveFuelForVideo += ShowCollectFuelPopUp;
        AdsLogic.giveTicketsForVideo += ShowCollectTicketsPopUp;
        AdsLogic.adsNotAvailable += AdsNotAvailable;
        AdsLogic.showConnectingProblem += ShowConnectingProblem;
        AdsLogic.showConnecting += ShowConnecting;
        AdsLogic.thxForWatching += ShowVideoThxForWatching;
        AdsShowVideoForCredits.showWindowOffer += ShowVideoAdsMenuOffer;
        LotteryPanel.showConnecting += ShowConnecting;
        CurrencyStore.marketUnexpectedError += ShowConnectingProblem;
        BuyItem.sendNotAvailableToBuy += ShowIapAlreadyBought;
        InventoryPrefab.openSellPopup += ShowMatSellPopup;
        InventoryPrefab.closeSellPopup += CloseMatSellPopup;
        MenuController.showProfileFallback += ShowProfileFallback;
    }

    protected override void OnDisabled()
    {
        AdsLogic.giveFuelForVideo -= ShowCollectFuelPopUp;
        AdsLogic.giveTicketsForVideo -= ShowCollectTicketsPopUp;
        AdsLogic.adsNotAvailable -= AdsNotAvailable;
        AdsLogic.showConnectingProblem -= ShowConnectingProblem;
        AdsLogic.showConnecting -= ShowConnecting;
        AdsLogic.thxForWatching -= ShowVideoThxForWatching;
        AdsShowVideoForCredits.showWindowOffer -= ShowVideoAdsMenuOffer;
        LotteryPanel.showConnecting -= ShowConnecting;
        CurrencyStore.marketUnexpectedError -= ShowConnectingProblem;
        BuyItem.sendNotAvailableToBuy -= ShowIapAlreadyBought;
        InventoryPrefab.openSellPopup -= ShowMatSellPopup;
        InventoryPrefab.closeSellPopup -= CloseMatSellPopup;
        MenuController.showProfileFallback -= ShowProfileFallback;
    }

    /// <summary>
    /// Uses the shared popup and no node of this component, so it can be static. The message
    /// matters only when showing, and without an instance nothing happens.
    /// </summary>
    static void ShowConnecting(bool show, string message)
    {
        if (show)
            PopupConnecting.Instance?.Show(message, withAnimation: true);
        else
            PopupConnecting.Instance?.Close();
    }

    void ShowVideoThxForWatching(bool isPremium, int amount)
    {
        // The reward is filled in before the node becomes active, so the popup does not open with
        // the figures of an earlier video.
        var thanks = VideoThxForWatching.Require<ThxForWatchingAdCurrency>();
        thanks.creditSprite.Active = isPremium;
        thanks.cashSprite.Active = !isPremium;
        thanks.amount = amount;
        VideoThxForWatching.Active = true;
    }

    /// <summary>
    /// The sender decides here: the same event opens the popup with true and closes it with false.
    /// </summary>
    void ShowVideoAdsMenuOffer(bool state) => VideoAdsCredits.Active = state;

    void ShowCollectFuelPopUp() => VideoFreeFuel.Active = true;

    void ShowCollectTicketsPopUp() => VideoFreeTickets.Active = true;

    void AdsNotAvailable() => VideoAdsNoOffer.Active = true;

    void ShowConnectingProblem() => ConnectingProblem.Active = true;

    void ShowProfileFallback() => ProfileFallback.Active = true;

    void ShowMatSellPopup() => MaterialSell.Active = true;

    void CloseMatSellPopup() => MaterialSell.Active = false;
}

/*
 * Builds the offers page anew on each Init: the subscription button, and beside it the special
 * offer if one is available and not yet over. The buttons call back here when clicked, and the
 * page opens the matching pop-up or switches to the store. Which offer the pop-up shows is passed
 * through its static offerType.
 */
using static Darodo.Career.UserSettings;

namespace Darodo.Menus;

/// <summary>The map's offers page: the subscription, and the store's special offer while it lasts.</summary>
public sealed partial class OfferEventsManager : MenuPanel<OfferEventsManager>
{
    /// <summary>
    /// Scales the buttons' places with the screen: a width of 1500 would give 500, with the
    /// subscription at 350 and the offer at -350.
    /// </summary>
    const float Reach = (MapLayout.screenW - 500) / 2;

    public Template offerEventPrefab = null!;
    public Template subEventPrefab = null!;
    public CityManager cityManager = null!;
    public SwitchUIPanel switchToIap = null!;

    OfferButton? but_offer;
    SubscriptionButton? but_sub;

    public static bool IsSubscribed => SubscriptionsManager.Instance.GetRunningSubscriptionsCount() > 0;

    public static void ShowOffer(IapOfferPopUp.OfferType type)
    {
        // Set before the pop-up is activated, so that it already has its type when it opens.
        IapOfferPopUp.offerType = type;
        IapOfferPopUp.instance?.Node.Active = true;
    }

    public void Init()
    {
        // Both go first, or an expired offer would stay on the page when no new one replaces it.
        MapLayout.Discard(but_offer);
        MapLayout.Discard(but_sub);
        cityManager.ChangeCity(City.Offers, CityManager.TransitionType.Fade);
        but_sub = subEventPrefab.Place<SubscriptionButton>(Node, new(Reach - 150, -100, 0));
        but_sub.offersManager = this;
        but_sub.Init(IsSubscribed);
        if (OffersManager.Instance.GetIapOffer() is { isAvailable: true } offer)
            AddOffer(offer);
        else
            but_sub.Pulse();
    }

    public void OfferClicked() => ShowOffer(IapOfferPopUp.OfferType.Base);

    public void SubscriptionClicked(bool hasActiveSub)
    {
        if (hasActiveSub)
            switchToIap.SwitchAnyway();
        else
            ShowOffer(IapOfferPopUp.OfferType.Subscription);
    }

    void AddOffer(OffersManager.GenericOffer offer)
    {
        // The remaining time counts from the last server update, not from now: 100 seconds
        // reported 60 seconds ago leave 40.
        long end = MapTime.After(OffersManager.lastServerUpdate.Ticks, offer.remainingTime);
        if (end <= TickClock.Ticks)
            return;
        but_offer = offerEventPrefab.Place<OfferButton>(Node, new(-0.7f * Reach, 200, 0));
        but_offer.offersManager = this;
        but_offer.Init(Strings.Instance.GetCurrencyPackTitle(offer.offerName), end);
    }
}

/*
 * Feeds the offer, catalogue and subscription texts below to the game's own readers, then pictures
 * what the shop makes of them. The store and its shelf are reached by clicks, while the popups are
 * switched on and off directly through Popup and Show. The offer is read before the shop opens,
 * and the subscription only after the shelf has been pictured.
 */
namespace Darodo.Playtest;

/// <summary>Pictures the shops' popups, with an offer and a subscription that the built-in server does not make.</summary>
public sealed class OfferGallery : IGallerySet
{
    const string Offers = """[{"t":"iap","d":40,"rt":90000,"rc":33,"rp":400,"rs":25000}]""";
    const string Subscriptions = """[{"id":"iap_cr_offer_04","ft":7384,"dtotal":30,"dleft":19,"prem":50}]""";
    /// <summary>
    /// The id iap_cr_offer_04 also stands in Subscriptions, so change the two together.
    /// </summary>
    const string Catalogue = """
        {"iap_products":[
          {"pid":"iap_cr_offer_02","type":"offer","prem":400,"soft":25000,"usd":5.99,"rusd":9.99,"cbonus":33},
          {"pid":"iap_cr_offer_04","type":"subscription","prem":100,"subprem":50,"usd":4.99,"rusd":4.99}]}
        """;

    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        new Shopper(game).Enter(TestProfile.MidCampaign);
        UserSettings.OffersManager.Instance.Read(Json.Parse(Offers));
        game.Click("b_shop");
        Picture("store");
        game.Click("Offers shelf");
        // Waits for the shelf's variants before loading the catalogue and updating the store's
        // list from it.
        game.Until("OffersVariants");
        StoreInfo.instance.LoadItems(Json.Parse(Catalogue));
        var store = CurrencyStore.instance!;
        store.UpdateStoreItemList();
        Picture("shelf");

        UserSettings.SubscriptionsManager.Instance.Read(Json.Parse(Subscriptions));
        Popup<SubscriptionBought>("calendar");
        Popup<SubscriptionInfo>("subscription");
        // offerType is static, so it is set before the popup is switched on, and the next call
        // sets it again for the other kind.
        Popup<IapOfferPopUp>(
            "subscription-offer",
            _ => IapOfferPopUp.offerType = IapOfferPopUp.OfferType.Subscription
        );
        Popup<IapOfferPopUp>("car", _ => IapOfferPopUp.offerType = IapOfferPopUp.OfferType.Base);
        Popup<ConfirmPurchase>("confirmation");
        Popup<ThanksForPurchase>("thanks");
        Popup<ProCarPopup>("pro-car");
        Popup<AdsOfferWindow>("video");
        Popup<ThxForWatchingAdCurrency>("video-thanks", thanks => thanks.amount = 5);
        Popup<MoneyOfferWindow>("not-enough", window => window.SetNeededCurrency(Currency.Credits, 250));
        // Spends the whole stock of fuel and tickets, so the two popups that follow meet a player
        // who has run out.
        Fuel2.SpendFuel(Fuel2.Amount);
        CupTickets.Spend(CupTickets.Amount);
        Popup<FuelOffer>("no-fuel");
        Popup<TicketsOffer>("no-tickets");
        // The node to switch on here is panelToClose, not the component's own, so Popup does not
        // fit.
        Show(Playtester.InMenu<FirstFreeRefill>().panelToClose, "first-refill");

        void Picture(string name) => album.AddAfter(0.7f, "offer-" + name);

        // Hides the popup again after its picture, so that it does not cover the next one.
        void Show(Node popup, string name)
        {
            popup.Active = true;
            Picture(name);
            popup.Active = false;
        }

        // Runs prepare while the popup has yet to be switched on by Show.
        void Popup<T>(string name, Action<T>? prepare = null)
            where T : Component
        {
            var panel = Playtester.InMenu<T>();
            prepare?.Invoke(panel);
            Show(panel.Node, name);
        }
    }
}

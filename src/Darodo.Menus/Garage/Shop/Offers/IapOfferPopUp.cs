/*
 * Shows one of two views, the car offer or the subscription, according to the static offerType.
 * That field must be set before the popup is activated, because OnEnabled fills the view from it
 * and reports the offer's name. OnFrame then keeps the timer text current, and Close and
 * ContinueToStore report the name again with the player's choice.
 */
namespace Darodo.Menus;

/// <summary>Presents the car offer or the subscription, and leads to the store's offers.</summary>
public sealed partial class IapOfferPopUp : MenuPanel<IapOfferPopUp>
{
    public enum OfferType
    {
        Subscription,
        Pro,
        Base,
    }

    /// <summary>Set by whoever opens the popup.</summary>
    public static OfferType offerType;

    public Label offerTitle = null!;
    public Label amount = null!;
    public Label timer = null!;
    public CarOfferView carOfferDetails = null!;
    public Node subsOfferDetails = null!;

    readonly Countdown countdown = new();

    // Each gives the offer's name.
    public static new event Action<string>? screenActivated;
    public static event Action<string>? clickedClose;
    public static event Action<string>? clickedContinue;

    public static string OfferTypeToString() =>
        offerType switch
        {
            OfferType.Base => "iap_cr_offer_02",
            OfferType.Pro => "iap_cr_offer_03",
            _ => "iap_cr_offer_04",
        };

    public void Close()
    {
        clickedClose?.Invoke(OfferTypeToString());
        Node.Active = false;
    }

    public void ContinueToStore()
    {
        // Set before the event, so that a listener that opens the store finds it already told to
        // show the offers.
        CurrencyStore.instance?.SetMustOpenOffers(true);
        clickedContinue?.Invoke(OfferTypeToString());
    }

    public void UpdateOffer()
    {
        bool isSubscription = offerType == OfferType.Subscription;
        (subsOfferDetails.Active, carOfferDetails.Node.Active) = (isSubscription, !isSubscription);
        offerTitle.Key = isSubscription ? "_iap_monthly_chips" : "_iap_on_time_offer";
        amount.Text =
            $"{Economy.Instance.GetIap(EnumHandler.Get_IapType_ByNamePart(UserSettings.SubscriptionsManager.offerId)).subprem}";
        var offer = isSubscription ? null : UserSettings.OffersManager.Instance.GetIapOffer();
        carOfferDetails.Show(offer, driverName: true);
        // An offer that is missing or no longer available gives an end of 0, as does the
        // subscription, for which offer is null.
        countdown.RunUntil(offer is { isAvailable: true } ? offer.EndTicks : 0);
    }

    protected override void OnEnabled()
    {
        UpdateOffer();
        screenActivated?.Invoke(OfferTypeToString());
    }

    protected override void OnFrame()
    {
        // NewSecond gives null on frames with nothing new to show, so the text isn't rebuilt each
        // time.
        if (countdown.NewSecond() is { } left)
            timer.Text = Strings.SecondsToDHMS(left);
    }
}

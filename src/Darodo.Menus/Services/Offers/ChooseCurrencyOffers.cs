/*
 * Fills the tile from the server's offer when enabled, then counts the time down locally on each
 * frame while an offer is active.
 */
namespace Darodo.Menus;

/// <summary>The store's tile of deals: it advertises the server's car offer while there is one.</summary>
public sealed class ChooseCurrencyOffers : Component
{
    public Node carOffer = null!;
    public Node noCarOffer = null!;
    public Label title = null!;
    public Label discount = null!;
    public Label timer = null!;
    public Sprite car = null!;
    public bool isOfferActive;
    public float timeLeft; // seconds

    int shownSeconds = -1;

    public void UpdateOffer()
    {
        var offer = UserSettings.OffersManager.Instance.GetIapOffer();
        var texts = Strings.Instance;
        // Without an offer object the flag keeps its last value.
        isOfferActive = offer?.isAvailable ?? isOfferActive;
        title.Text = $"{texts.get_u("DEALS")} {texts.get_u("_and_amp")}\n{texts.get_u("OFFERS")}";
        (carOffer.Active, noCarOffer.Active) = (isOfferActive, !isOfferActive);
        if (!isOfferActive)
            return;
        discount.Text = offer is null ? "0%" : $"-{offer.discount}%";
        if (offer is null)
            return;
        // The remaining time dates from the last server update, so the time since then comes off:
        // 600 seconds received 45 seconds ago leave 555.
        timeLeft =
            offer.remainingTime
            - (long)(TickClock.UtcNow - UserSettings.OffersManager.lastServerUpdate).TotalSeconds;
        PictureNames.ShowCar(car, offer.rewardCar, car.Width);
    }

    protected override void OnEnabled() => UpdateOffer();

    protected override void OnFrame()
    {
        if (!isOfferActive)
            return;
        timeLeft = MathF.Max(0, timeLeft - Clock.Delta);
        // The text is rebuilt only when the whole second changes. The initial -1 never equals a
        // clamped time, so the first active frame writes it.
        if ((int)timeLeft != shownSeconds)
            timer.Text = Strings.SecondsToDHMS(shownSeconds = (int)timeLeft);
    }
}

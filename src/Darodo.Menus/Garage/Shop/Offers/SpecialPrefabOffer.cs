/*
 * Shows the current car offer and counts down to its end. At zero it marks the offer as
 * unavailable and blocks buying on the store item above it.
 */
namespace Darodo.Menus;

/// <summary>The store's card of the car offer, which can be bought until its time is up.</summary>
public sealed class SpecialPrefabOffer : SpecialCardFace
{
    public CarOfferView view = null!;
    public Label timer = null!;

    static UserSettings.OffersManager.GenericOffer? Offer => UserSettings.OffersManager.Instance.GetIapOffer();

    protected override void UpdateOffer()
    {
        view.Show(Offer, driverName: false);
        countdown.RunUntil(Offer is { isAvailable: true } offer ? offer.EndTicks : 0);
    }

    protected override void OnFrame()
    {
        if (countdown.NewSecond() is not { } left)
            return;
        timer.Text = $"{Strings.Instance.get_o("_ends_in")} {Strings.SecondsToDHMS(left)}";
        if (left > 0)
            return;
        // UpdateOffer reads this mark, and then gives the countdown 0 instead of EndTicks.
        Offer?.isAvailable = false;
        storeItemData.SetAvailableToBuy(false);
    }
}

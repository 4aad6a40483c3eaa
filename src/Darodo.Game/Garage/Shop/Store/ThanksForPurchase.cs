/*
 * Acts on the product that the currency store holds as Chosen, which is read afresh at each use.
 * Enabling the panel hands over an offer's car at once, before any button is pressed, while a
 * subscription's reward waits for ThanksOK.
 */
namespace Darodo.Game;

/// <summary>Thanks the player for the chosen product, and hands over the car of an offer.</summary>
public sealed class ThanksForPurchase : MenuPanel<ThanksForPurchase>
{
    public Label l_packName = null!;
    public Node returnButton = null!;
    public Node viewCarButtons = null!;

    static StoreInfo.StoreItemInfo? Product => CurrencyStore.instance?.Chosen;

    public void ThanksOK()
    {
        if (Product is { iapType: IapType.Subscription })
            CurrencyStore.ShowSubscriptionReward();
        Node.Active = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Without a store or a chosen product the panel opens with its label and buttons
        // unchanged.
        if (Product is not { } product)
            return;
        bool isOffer = product.iapType == IapType.Offer;
        (returnButton.Active, viewCarButtons.Active) = (!isOffer, isOffer);
        // An offer carries its car's id in cbonus.
        if (isOffer)
            HandOver((CarIDs)product.cbonus);
        l_packName.Text = product.title;
        MenuSounds.Play(product.currencyType == Currency.Credits ? "credits" : "cash");
    }

    static void HandOver(CarIDs car)
    {
        // The panel can be enabled again for the same offer, so an owned car is not added twice.
        if (!UserSettings.Instance.CarOwned(car))
            UserSettings.Instance.CarAdded(car);
        Inventory.RemoveCollectablesForCar(car);
        CarsPanel.instance?.SetSelectedCar(car);
        UserSettings.OffersManager.Instance.GetIapOffer()?.isAvailable = false;
    }
}

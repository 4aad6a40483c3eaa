/*
 * Fills the thanks panel from the store's Chosen product each time it is enabled, so the choice
 * must still stand when the panel opens. An offer swaps the return button for the car buttons and
 * hands over its car at that moment.
 */
namespace Darodo.Menus;

/// <summary>Thanks the player for the chosen product, and hands over the car of an offer.</summary>
public sealed class ThanksForPurchase : MenuPanel<ThanksForPurchase>
{
    public Label l_packName = null!;
    public Node returnButton = null!;
    public Node viewCarButtons = null!;
    public string dollarClip = "cash";
    public string creditClip = "credits";

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrencyStore.instance?.Chosen is not { } product)
            return;
        bool isOffer = product.iapType == IapType.Offer;
        (returnButton.Active, viewCarButtons.Active) = (!isOffer, isOffer);
        if (isOffer)
            HandOver((CarIDs)product.cbonus);
        l_packName.Text = product.title;
        UiSounds.Play(product.currencyType == Currency.Credits ? creditClip : dollarClip);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => TqDebug.Log("ThanksForPurchase detroyed");

    /// <summary>
    /// Only the adding depends on ownership. For a car already owned, its collectables are still
    /// removed, the car is selected and the offer is withdrawn.
    /// </summary>
    static void HandOver(CarIDs car)
    {
        if (!UserSettings.Instance.CarOwned(car))
            UserSettings.Instance.CarAdded(car);
        Inventory.RemoveCollectablesForCar(car);
        CarsPanel.instance?.SetSelectedCar(car);
        UserSettings.OffersManager.Instance.GetIapOffer()?.isAvailable = false;
    }
}

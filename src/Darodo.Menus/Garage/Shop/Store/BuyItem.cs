namespace Darodo.Menus;

/// <summary>Starts the purchase of a product of the catalogue.</summary>
public sealed class BuyItem : Component
{
    public int itemIndex;

    /// <summary>Off by default: the confirmation panel grants without taking a payment.</summary>
    public bool withConfirmation;
    public bool availableToBuy = true;

    public static event Action<string>? buyIapClicked;
    public static event Action<IapPacks>? sendNotAvailableToBuy;

    public void OnClick()
    {
        var store = CurrencyStore.instance!;
        store.lastPackageIndexChosen = itemIndex;
        if (store.Chosen is not { } product)
            return;
        if (!availableToBuy)
        {
            sendNotAvailableToBuy?.Invoke(product.pid);
            return;
        }
        buyIapClicked?.Invoke(product.Sku);
        if (withConfirmation)
        {
            store.ConfirmPanel.Active = true;
            MenuController.Instance!.popupAreYouSureBuy.activeScreen = store;
        }
        else
            PlatformServices.Store?.StartPurchase(product.Sku);
    }
}

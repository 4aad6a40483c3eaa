/*
 * Routes a click to selling or buying, using the dialogs of MenuController. A purchase is priced
 * and then offered through BuyButton's steps, while a sale skips pricing and, if confirmation is
 * wanted, opens the sell popup, whose yes button calls the shop's ConfirmSell.
 */
namespace Darodo.Menus;

/// <summary>The buy or sell button of every shop in the menu.</summary>
public sealed class BuyInGameItem : BuyButton
{
    public bool isBuy = true;
    public bool needsConfirmation = true;

    protected override AreYouSure Confirmation => Menu.popupAreYouSureBuy;
    protected override MoneyOfferWindow Shortage => Menu.popupMoneyOffer;
    protected override PopupConnecting Connecting => Menu.popupConnecting;
    protected override PopupConnectionProblem ConnectionProblem => Menu.popupConnectionProblem;

    static MenuController Menu => MenuController.Instance!;

    public void Clicked()
    {
        if (!isBuy)
        {
            Sell();
            return;
        }
        Price();
        // While a tutorial step is active, a car that needs the server is not offered; the curator
        // speaks instead.
        if (serverNeeded && activeScreen.aShopType == AShop.CarShop && Menu.panelTutorial.HasActiveStep())
            Menu.panelHologram.ShowCurator(Strings.Instance.GetTutorialString("tut_expensive_car"));
        else
            Offer(needsConfirmation);
    }

    public void Buy() => Clicked();

    /// <summary>
    /// The arguments overwrite the fields, so they also hold for later plain clicks.
    /// </summary>
    public void Buy(bool isBuyIn, bool needConfirmIn)
    {
        isBuy = isBuyIn;
        needsConfirmation = needConfirmIn;
        Clicked();
    }

    protected override void TakeWearout(int current, int upgrade)
    {
        if (UserSettings.Instance.getCurrentCar() is { } car)
        {
            car.wearout_current = current;
            car.wearout_upgrade = upgrade;
        }
        activeScreen.UpdateWearoutAfterTransaction();
    }

    void Sell()
    {
        // Clears what an earlier Price left, as SurePressed would otherwise go to the server.
        serverNeeded = false;
        showWindow = Menu.popupAreYouSureSell.Node;
        if (needsConfirmation)
            Menu.popupAreYouSureSell.Ask(activeScreen);
        else
            SurePressed();
    }
}

namespace Darodo.Game;

/// <summary>The store's confirmation panel, with the amount that it is set to grant.</summary>
public sealed class ConfirmPurchase : Component
{
    public string type = "cash";
    public int amount;
    public int bonus;

    public void Abort() => Node.Active = false;

    public void Confirm()
    {
        UserSettings.Instance.GiveCurrency(
            amount + bonus,
            type == "cash" ? UserSettings.CashCode : UserSettings.CreditsCode,
            ""
        );
        Node.Active = false;
        CurrencyStore.instance!.ShowBuySuccessPanel();
    }
}

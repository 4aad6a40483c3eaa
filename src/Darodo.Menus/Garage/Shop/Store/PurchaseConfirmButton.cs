namespace Darodo.Menus;

/// <summary>The yes button of the store's confirmation panel. It takes no payment, so no pack on sale leads here.</summary>
public sealed class PurchaseConfirmButton : Component
{
    protected override void OnClicked()
    {
        var deal = ConfirmPurchase.instance!;
        UserSettings.Instance.GiveCurrency(
            deal.amount + deal.bonus,
            deal.type == "cash" ? UserSettings.CashCode : UserSettings.CreditsCode,
            ""
        );
        deal.Node.Active = false;
        CurrencyStore.instance!.ShowBuySuccessPanel();
    }
}

namespace Darodo.Menus;

/// <summary>The no button of the store's confirmation panel.</summary>
public sealed class AbortPurchase : Component
{
    protected override void OnClicked() => CurrencyStore.instance!.ConfirmPanel.Active = false;
}

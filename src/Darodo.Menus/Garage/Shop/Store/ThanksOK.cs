namespace Darodo.Menus;

/// <summary>Closes the thanks panel, and has the curator announce a subscription's first payment.</summary>
public sealed class ThanksOK : Component
{
    protected override void OnClicked()
    {
        var store = CurrencyStore.instance!;
        if (store.Chosen is { iapType: IapType.Subscription })
            CurrencyStore.ShowSubscriptionReward();
        store.ThanksPanel.Active = false;
    }
}

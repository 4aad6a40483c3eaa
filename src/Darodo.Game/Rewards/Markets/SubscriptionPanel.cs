namespace Darodo.Game;

/// <summary>A view of the running subscription that was last chosen in the store.</summary>
public abstract class SubscriptionPanel<T> : MenuPanel<T>
    where T : SubscriptionPanel<T>
{
    public Label timer = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (
            CurrencyStore.instance?.Chosen is { } product
            && UserSettings.SubscriptionsManager.Instance.GetSubscription(product.Sku) is { } running
        )
            Show(running);
    }

    protected abstract void Show(UserSettings.SubscriptionsManager.GenericSubscription subscription);
}

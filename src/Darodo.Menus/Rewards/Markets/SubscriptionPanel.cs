/*
 * Looks up the subscription for the store's chosen product when the panel opens, and passes it to
 * the derived panel's UpdateSubscription.
 */
namespace Darodo.Menus;

/// <summary>A view of the running subscription that was last chosen in the store.</summary>
public abstract class SubscriptionPanel<T> : MenuPanel<T>
    where T : SubscriptionPanel<T>
{
    public Label timer = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (InitSubscription() is { } running)
            UpdateSubscription(running);
    }

    protected abstract void UpdateSubscription(
        UserSettings.SubscriptionsManager.GenericSubscription subscription
    );

    /// <summary>
    /// Null when there is no store, no chosen product or no such subscription; OnEnabled then skips
    /// the update.
    /// </summary>
    static UserSettings.SubscriptionsManager.GenericSubscription? InitSubscription() =>
        CurrencyStore.instance?.Chosen is { } product
            ? UserSettings.SubscriptionsManager.Instance.GetSubscription(product.Sku)
            : null;
}

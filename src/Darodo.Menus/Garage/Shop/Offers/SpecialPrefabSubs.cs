/*
 * Offers buying while no subscription runs, and otherwise counts down to the payment's due time.
 * When the countdown reaches zero, the collect button takes the place of the buy button.
 */
namespace Darodo.Menus;

/// <summary>The store's card of the subscription, on which a payment that is due can be collected.</summary>
public sealed class SpecialPrefabSubs : SpecialCardFace
{
    public Node buyButton = null!;
    public Node collectButton = null!;
    public Label amount = null!;

    public void Collect() => CurrencyStore.CollectSubscriptions();

    protected override void UpdateOffer()
    {
        amount.Text = $"{storeItemData.itemInfo?.subprem}";
        InitSubscription();
    }

    protected override void OnFrame()
    {
        if (countdown.NewSecond() == 0)
            ShowCollect(true);
    }

    void InitSubscription()
    {
        var running = UserSettings.SubscriptionsManager.Instance.GetSubscription(0);
        storeItemData.SetAvailableToBuy(running is null);
        // Goes back to the buy button on each update; OnFrame shows the collect button once the
        // countdown gives 0.
        ShowCollect(false);
        if (running is null)
            countdown.Stop();
        else
            countdown.RunUntil(running.DueTicks);
    }

    void ShowCollect(bool due) => (collectButton.Active, buyButton.Active) = (due, !due);
}

/*
 * Shows how much a subscription pays next and counts down to it. SubscriptionPanel calls
 * UpdateSubscription on opening if the chosen subscription is running, which starts the countdown;
 * OnFrame then renews the time and swaps the buttons.
 */
namespace Darodo.Menus;

/// <summary>A subscription's next payment, and the button that collects it when it is due.</summary>
public sealed class SubscriptionInfo : SubscriptionPanel<SubscriptionInfo>
{
    public Label description = null!;
    public Label days = null!;
    public Node collectButton = null!;
    public Node okButton = null!;

    readonly Countdown countdown = new();

    public void Collect()
    {
        CurrencyStore.CollectSubscriptions();
        Node.Active = false;
    }

    protected override void UpdateSubscription(
        UserSettings.SubscriptionsManager.GenericSubscription subscription
    )
    {
        var texts = Strings.Instance;
        description.Text =
            $"{texts.get_o("_iap_subs_your_next")} {subscription.dailyPrem} {texts.get_o("_iap_subs_chips")}";
        days.Text = $"{texts.get_u("DAYS LEFT")}: {subscription.daysLeft}";
        countdown.RunUntil(subscription.DueTicks);
    }

    protected override void OnFrame()
    {
        // NewSecond gives null when there is nothing new to show. At 0 the collect button replaces
        // the OK button.
        if (countdown.NewSecond() is not { } left)
            return;
        timer.Text = Strings.SecondsToDHMS(left);
        (collectButton.Active, okButton.Active) = (left == 0, left > 0);
    }
}

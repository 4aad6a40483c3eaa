namespace Darodo.Menus;

/// <summary>A calendar of a subscription's days.</summary>
public sealed class SubscriptionBought : SubscriptionPanel<SubscriptionBought>
{
    public const int DaysTotal = 30;
    const int dailyAmount = 50;

    public Label amount = null!;

    /// <summary>For each day, the look that it has once it has passed.</summary>
    public Node[] cells = [];

    /// <summary>The marker of the present day.</summary>
    public Node selected = null!;

    protected override void OnEnabled()
    {
        amount.Text = $"{dailyAmount}";
        base.OnEnabled();
    }

    protected override void UpdateSubscription(
        UserSettings.SubscriptionsManager.GenericSubscription subscription
    )
    {
        UpdateSubscriptionObj(subscription.daysLeft);
        timer.Text = TimeSpan
            .FromTicks(Math.Max(subscription.DueTicks - TickClock.Ticks, 0))
            .ToString(@"hh\:mm\:ss");
    }

    void UpdateSubscriptionObj(int daysLeft)
    {
        int passed = Math.Clamp(DaysTotal - daysLeft, 0, cells.Length);
        foreach (var (day, cell) in cells.Index())
            cell.Active = day < passed;
        selected.Active = passed > 0;
        if (passed > 0)
            selected.Position = cells[passed - 1].Position;
    }
}

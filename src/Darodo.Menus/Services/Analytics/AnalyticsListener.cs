namespace Darodo.Menus;

/// <summary>Turns static events into analytics hits for as long as it is enabled.</summary>
/// <remarks>
/// The rows are subscribed once for the class and pass through <see cref="Active"/>. So there is no second list to
/// unsubscribe them, and no event keeps a past scene's listener alive.
/// </remarks>
/// <param name="subscribe">Adds the rows to their events.</param>
public abstract class AnalyticsListener<TSelf>(Action subscribe) : AnalyticsReporter
    where TSelf : AnalyticsListener<TSelf>
{
    static bool isSubscribed;

    /// <summary>The enabled listener of this class; while there is none, its rows do nothing.</summary>
    protected static TSelf? Active { get; private set; }

    /// <summary>A row that sends a fixed screen view.</summary>
    protected static Action View(string screen) => () => Active?.SendScreen(screen);

    /// <summary>A row that sends a fixed event.</summary>
    protected static Action Count(string category, string action, string label = "") =>
        () => Active?.SendEvent(category, action, label);

    protected sealed override void OnEnabled()
    {
        Active = (TSelf)this;
        if (!isSubscribed)
            subscribe();
        isSubscribed = true;
    }

    protected sealed override void OnDisabled()
    {
        if (Active == this)
            Active = null;
    }
}

/*
 * Shows whether a subscription is active, and passes that state with each click to the offers
 * page, which picks the store or the offer from it.
 */
namespace Darodo.Menus;

/// <summary>Offers the subscription, or leads to the one that is running.</summary>
public sealed class SubscriptionButton : TimedButton
{
    public OfferEventsManager? offersManager;
    public Node t_circle = null!;
    public Node t_pulse = null!;

    bool hasAvtiveSub;

    public void Init(bool has_active_sub)
    {
        // A running countdown would overwrite the ACTIVE text.
        StopTimer();
        l_caption.Text = Texts.get_u("CHIPS CARD");
        l_time.Text = Texts.get_u("ACTIVE");
        hasAvtiveSub = has_active_sub;
        if (!has_active_sub)
            TimePassed();
    }

    public void Pulse() => t_pulse.Active = true;

    public void ButtonClicked() => offersManager?.SubscriptionClicked(hasAvtiveSub);

    /// <summary>
    /// Also serves as the look without a subscription, which Init applies directly.
    /// </summary>
    public override void TimePassed()
    {
        l_time.Node.Active = hasAvtiveSub = false;
        t_circle.LocalPosition = new(0, -120, 0);
    }
}

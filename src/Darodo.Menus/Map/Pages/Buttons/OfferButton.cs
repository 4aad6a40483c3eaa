namespace Darodo.Menus;

/// <summary>The store's special offer, for as long as it lasts.</summary>
public sealed class OfferButton : TimedButton
{
    public OfferEventsManager? offersManager;

    public void Init(string caption, long expTime)
    {
        Init(expTime);
        l_caption.Text = caption;
    }

    public void ButtonClicked() => offersManager?.OfferClicked();

    public override void TimePassed() => Hide();
}

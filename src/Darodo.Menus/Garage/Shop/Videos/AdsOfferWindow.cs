/*
 * Reads the reward afresh at each opening, and asks for the video by raising videoForCredits, so
 * without a subscriber nothing follows.
 */
namespace Darodo.Menus;

/// <summary>Offers credits for watching a video.</summary>
public sealed class AdsOfferWindow : MenuPanel<AdsOfferWindow>
{
    public Label amountLabel = null!;

    public static event Action? videoForCredits;

    public void ShowVideo() => videoForCredits?.Invoke();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        amountLabel.Text = $"{UserSettings.Instance.Ad0_reward}";
    }

    protected override void OnDestroyed() => TqDebug.Log("AdsOfferWindow destroyed");
}

/*
 * Writes the reward when enabled, and on videoAddButtonRefresh keeps the button only while
 * Ad0_permission is 1. A click just raises showWindowOffer with true; opening the window is up to
 * its subscribers.
 */
namespace Darodo.Menus;

/// <summary>The top bar's button that offers credits for a video.</summary>
public sealed class AdsShowVideoForCredits : Component
{
    public Label rewardAmount = null!;

    public static event Action<bool>? showWindowOffer;

    public void RefreshButtonActivity() => Node.Active = UserSettings.Instance.Ad0_permission == 1;

    protected override void OnEnabled()
    {
        rewardAmount.Text = $"+ {UserSettings.Instance.Ad0_reward}";
        AdsLogic.videoAddButtonRefresh += RefreshButtonActivity;
    }

    protected override void OnDisabled() => AdsLogic.videoAddButtonRefresh -= RefreshButtonActivity;

    protected override void OnClicked() => showWindowOffer?.Invoke(true);
}

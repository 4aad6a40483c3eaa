namespace Darodo.Menus;

/// <summary>The tile at the head of a shelf that pays for watching a video.</summary>
public sealed class StoreAdItem : Component
{
    public Label title = null!;
    public Label rewardAmount = null!;
    public Node dollarSign = null!;
    public Node creditsSign = null!;

    /// <summary>Tells whether the video is to pay credits.</summary>
    public static event Action<bool>? videoForCurrency;

    public void Init(bool premium)
    {
        title.Key = premium ? "free creds" : "free cash";
        (creditsSign.Active, dollarSign.Active) = (premium, !premium);
        RefreshData();
    }

    public void ShowVideo() => videoForCurrency?.Invoke(creditsSign.Active);

    public void RefreshData() =>
        rewardAmount.Text =
            $"{(creditsSign.Active ? UserSettings.Instance.Ad1_reward : UserSettings.Instance.Ad2_reward)}";

    protected override void OnEnabled() => AdsLogic.videoStoreItemRefresh += RefreshData;

    protected override void OnDisabled() => AdsLogic.videoStoreItemRefresh -= RefreshData;
}

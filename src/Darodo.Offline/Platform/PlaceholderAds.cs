namespace Darodo.Offline;

/// <summary>Stands in for an ad service: a rewarded video is a card that says so, and interstitials never load.</summary>
public sealed class PlaceholderAds : WorldSystem, IAdService
{
    public const string CardPath = "Ads/VideoCard";
    public const float Seconds = 3; // real ones: the video for a booster plays over a frozen race

    (Node Card, FillBar Progress, float Began, IAdListener Listener)? playing;

    public string Provider => "placeholder";

    public void SetMetadata(string category, string key, string value) { }

    public void Connect(string accountId, bool testMode, IAdListener listener) =>
        NextFrame.Run(listener.Connected);

    // An interstitial is left pending: a refusal would be retried, and logged, for as long as the game runs.
    public void Load(string placement, IAdListener listener)
    {
        if (placement == IAdService.rewardedPlacement)
            NextFrame.Run(() => listener.Loaded(placement));
    }

    public void Show(string placement, IAdListener listener)
    {
        if (
            placement != IAdService.rewardedPlacement
            || playing != null
            || Assets.Load<Template>(CardPath) is not { } template
        )
        {
            NextFrame.Run(() => listener.ShowFailed(placement, "NotReady", "There is no video to show."));
            return;
        }
        var card = template.Instantiate();
        card.SurvivesSceneChange = true;
        playing = (card, card.GetBelow<FillBar>()!, Clock.RealNow, listener);
        NextFrame.Run(() => listener.ShowBegan(placement));
    }

    public override void BeginFrame()
    {
        if (playing is not var (card, progress, began, listener))
            return;
        progress.Value = (Clock.RealNow - began) / Seconds;
        if (Clock.RealNow - began < Seconds)
            return;
        playing = null;
        card.Destroy();
        listener.ShowEnded(IAdService.rewardedPlacement, AdEnding.Watched);
    }
}

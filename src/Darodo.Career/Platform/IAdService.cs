namespace Darodo.Career;

/// <summary>A source of full-screen videos. It answers on the main thread, after the call that asked has returned.</summary>
public interface IAdService
{
    const string interstitialPlacement = "Interstitial_Android";
    const string rewardedPlacement = "Rewarded_Android";

    /// <summary>Names the service in the log and in analytics.</summary>
    string Provider { get; }

    void SetMetadata(string category, string key, string value);

    void Connect(string accountId, bool testMode, IAdListener listener);

    void Load(string placement, IAdListener listener);

    /// <summary>Must lead to <see cref="IAdListener.ShowEnded"/> or <see cref="IAdListener.ShowFailed"/>: the menus are locked until then.</summary>
    void Show(string placement, IAdListener listener);
}

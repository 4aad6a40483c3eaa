namespace Darodo.Career;

/// <summary>What the online cup and the online series share.</summary>
public abstract partial class OnlineEvent(FeatureUnlock feature)
{
    /// <summary>Seconds until the event's current phase ends.</summary>
    public int countdownTime;

    /// <summary>The player level that the server asks for; -1 when it named none.</summary>
    public int levelRequirement = -1;
    public OnlineEventStatus eventStatus = OnlineEventStatus.NetworkError;

    public bool IsUnlocked => PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(feature);

    /// <summary>It is running, and the player's level is high enough for it.</summary>
    public bool IsAlive => GetEventStatus() == OnlineEventStatus.Alive;

    public OnlineEventStatus GetEventStatus() => IsUnlocked ? eventStatus : OnlineEventStatus.Locked;
}

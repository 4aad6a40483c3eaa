namespace Darodo.Career;

/// <summary>The state of the online cup, the online series or one of their races.</summary>
public enum OnlineEventStatus
{
    Alive,
    Locked,
    Completed,
    Waiting,
    CollectRewards,
    Countdown,
    NetworkError,
    CheatingDetected,
    Fetching,
    FetchRequired,
}

/*
 * Reads and sets the event's raw fields; whatever status is set, GetEventStatus reports Locked
 * until the player's level suffices.
 */
namespace Darodo.Career;

public abstract partial class OnlineEvent
{
    public void SetEventStatus(OnlineEventStatus status) => eventStatus = status;

    public int GetCountdownTime() => countdownTime;

    public void SetCountdownTime(int newTimeInSeconds) => countdownTime = newTimeInSeconds;

    public int GetLevelRequirement() => levelRequirement;

    public void SetLevelRequirement(int level) => levelRequirement = level;
}

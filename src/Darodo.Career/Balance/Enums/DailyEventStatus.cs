namespace Darodo.Career;

/// <summary>Whether the daily races can be driven or wait for their timer.</summary>
public enum DailyEventStatus
{
    Alive,
    Waiting,
}

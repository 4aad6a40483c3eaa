namespace Darodo.Offline;

/// <summary>How an answer spells the states of online events and their races.</summary>
static class RaceStatus
{
    public const string Alive = "st_alive";
    public const string Completed = "st_completed";
    public const string Waiting = "st_waiting";
    public const string Collect = "st_collect_rewards";
    public const string Countdown = "st_countdown";
}

namespace Darodo.Game;

/// <summary>The leaderboards.</summary>
public sealed class LeaderboardPanel : MenuPanel<LeaderboardPanel>
{
    // TODO(results)
}

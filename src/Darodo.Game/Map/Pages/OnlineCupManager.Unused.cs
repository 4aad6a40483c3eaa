/*
 * Takes a click on the leaderboard and changes nothing.
 */
namespace Darodo.Game;

public sealed partial class OnlineCupManager
{
    public void LeaderboardClicked() { }
}

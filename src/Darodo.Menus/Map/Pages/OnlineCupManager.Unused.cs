/*
 * Takes a click on the leaderboard without acting on it.
 */
namespace Darodo.Menus;

public sealed partial class OnlineCupManager
{
    public void LeaderboardClicked() { }
}

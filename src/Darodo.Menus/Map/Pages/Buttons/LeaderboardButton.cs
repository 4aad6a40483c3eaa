/*
 * Writes the player's cup rank and percentile when created and whenever the cup page calls Init.
 */
namespace Darodo.Menus;

/// <summary>Shows where the player stands in the cup.</summary>
public sealed class LeaderboardButton : MapButton
{
    public Label l_position = null!;

    public void Init()
    {
        var cup = OnlineEventsManager.Instance.onlineCup;
        l_caption.Text = Texts.get_u("LEADERBOARD");
        // Rank and percent count from zero: 0 and 4 are shown as #1 and 5%.
        l_position.Text = cup.IsFirstRace()
            ? Texts.get_u("_n_a")
            : $"#{cup.rank + 1} {Texts.get_u("top")} {cup.percent + 1}%";
    }

    protected override void OnCreated() => Init();
}

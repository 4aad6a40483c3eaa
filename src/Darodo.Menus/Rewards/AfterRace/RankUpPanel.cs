/*
 * Shows the items generated for the player's current league, with the rank's number and title in
 * the heading.
 */
namespace Darodo.Menus;

/// <summary>The rewards of a new online rank.</summary>
public sealed class RankUpPanel() : LevelUpScreen<RankUpPanel>("_rank_up", Source)
{
    public const string Source = "faucet_levelup_rank";

    public Label l_new_rank = null!;

    protected override List<Item> Rewards() =>
        Economy.Instance.GenerateRankUpItems(UserSettings.Instance.League);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        int league = UserSettings.Instance.League;
        // The league counts from zero and the shown rank from one, so league 4 reads as rank 5,
        // while the title is looked up by the league itself.
        l_new_rank.Text =
            $"{Strings.Instance.get_u("rank")} {league + 1} - {Strings.Instance.get_rank_title(league)}";
    }
}

/*
 * Fills one leaderboard row from a board entry, for the rows of LeaderboardTable as well as the
 * player's entry that LeaderboardPanel pins. Init writes each widget and ends in SetSelected,
 * which lights the row when the entry is the player's own.
 */
namespace Darodo.Menus;

/// <summary>One row of a leaderboard.</summary>
public sealed class LeaderboardEntryData : Component
{
    public const string NumberSign = "[8ef6df]#[-]";

    public Label l_rank = null!;
    public Label l_name = null!;
    public Label l_wins = null!;
    public Label l_loses = null!;
    public Label l_rating = null!;
    public Label l_pvp_rank = null!;
    public Label l_top = null!;
    public Label l_ap = null!;
    public Sprite s_flag = null!;
    public Sprite s_avatar = null!;
    public Sprite s_selected = null!;
    public Sprite s_ap = null!;
    public AlphaTween ta_selection = null!;

    public void Init(Leaderboard.BoardEntry entry, bool cup_filter, float selectionDelay)
    {
        string none = Strings.Instance.get_o("_n_a");
        // Places count from 0 and a negative one means none, so 0 reads "#1" and -1 reads "#" with
        // the "_n_a" text.
        bool placed = entry.position >= 0;
        l_rank.Text = NumberSign + (placed ? $"{entry.position + 1}" : none);
        l_name.Text = RewardWidgets.Shortened(entry.name, 18, 16);
        l_wins.Text = $"{entry.wins}";
        // Shows races run, not lost: 3 wins and 2 losses read 5.
        l_loses.Text = $"{entry.wins + entry.loses}";
        l_rating.Text = $"{entry.experience}";
        l_ap.Text = Strings.Instance.get_o("_pts");
        s_flag.SpriteName = PictureNames.FlagOf(entry.country);
        s_avatar.SpriteName = PictureNames.AvatarOf(entry.avatar);
        l_top.Node.Active = cup_filter;
        s_ap.Node.Active = cup_filter;
        l_pvp_rank.Node.Active = !cup_filter;
        l_top.Text = placed ? $"{entry.rank + 1}%" : none;
        l_pvp_rank.Text = $"{entry.rank + 1}";
        SetSelected(entry.isMe == 1, selectionDelay);
    }

    public void SetSelected(bool selected, float delay)
    {
        s_selected.Node.Active = selected;
        // Without a delay the highlight simply appears, and its tween is not restarted.
        if (!selected || delay <= 0)
            return;
        ta_selection.Delay = delay;
        ta_selection.Restart();
    }
}

/*
 * Fills one row of the cup's reward table from a tier and its index. Init writes the texts, while
 * SetSelected separately shows or hides the mark on the player's current tier.
 */
namespace Darodo.Menus;

/// <summary>A row for one reward tier of the online cup.</summary>
public sealed class CupRewardView : Component
{
    public Label l_title = null!;
    public Label l_title2 = null!;
    public Label l_chips = null!;
    public Label l_top = null!;
    public Label l_selection = null!;
    public Node t_selection = null!;

    /// <summary>Its pictures are named "tier" + the tier's index.</summary>
    public Sprite? s_trophy;

    public void Init(int id, OnlineCupRewardTier tire)
    {
        var texts = Strings.Instance;
        l_title.Text = texts.get_u($"_cup_rank_{id}");
        s_trophy?.SpriteName = $"tier{id}";
        l_title2.Text = texts.get_u("rating");
        l_chips.Text = $"{tire.reward.amount}";
        // A tier is bounded by position or by percentage: rank 10 gives the position text with 10,
        // while rank 0 falls back to the percentage text with tire.percent.
        l_top.Text =
            tire.rank > 0
                ? string.Format(texts.get_u("_info_cup_top_0_pos"), tire.rank)
                : string.Format(texts.get_u("_info_cup_top_0_prc"), tire.percent);
        l_selection.Text = texts.get_u("current reward");
    }

    public void SetSelected(bool selected) => t_selection.Active = selected;
}

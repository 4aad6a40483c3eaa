namespace Darodo.Menus;

/// <summary>Counts from the player's last place in the cup to the new one.</summary>
public sealed class RankIncrementPopup : Component
{
    static readonly Color Worse = new(0.78f, 0, 0);

    public Label l_rank = null!;
    public TweenText tt_rank = null!;

    /// <summary>Points down until it is turned.</summary>
    public Sprite s_triangle = null!;
    public Color c_better = Color.Green;

    /// <param name="previousRank">From 0; negative when there was none.</param>
    public void Init(int previousRank)
    {
        var cup = OnlineEventsManager.Instance.onlineCup;
        var texts = Strings.Instance;
        int now = cup.rank + 1;
        int before = previousRank < 0 ? now : previousRank + 1;
        s_triangle.Enabled = now != before;
        s_triangle.Color = now > before ? Worse : c_better;
        s_triangle.Node.LocalEuler = new(0, 0, now < before ? 180 : 0);
        (tt_rank.from, tt_rank.to) = (before, now);
        tt_rank.prefix = texts.get_u("rank") + ": #";
        tt_rank.suffix = $" ({texts.get_u("top")} {cup.percent + 1}%)";
        l_rank.Text = $"{now}";
    }

    protected override void OnEnabled() => tt_rank.Restart();
}

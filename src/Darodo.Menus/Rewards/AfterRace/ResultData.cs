/*
 * Holds the widgets of one driver's row, which ResultsPanel fills in. The panel staggers the rows
 * through SetFadeStartTime and learns through resultWhitened how far the highlight has come.
 */
namespace Darodo.Menus;

/// <summary>One row of the results screen.</summary>
public sealed class ResultData : Component
{
    /// <summary>Each has a <see cref="TweenColorExt"/> that ends in the highlight colour.</summary>
    public Sprite[] bgs = [];
    public Sprite s_flag = null!;
    public Sprite s_avatar = null!;
    public Label l_pos = null!;
    public Label l_name = null!;
    public Label l_time = null!;
    public Label l_kills = null!;
    public Label l_prize = null!;
    public AlphaTween ta_fader = null!;
    public TweenText tt_prize = null!;

    public event Action? resultWhitened;

    public IEnumerable<TweenColorExt> Highlights => bgs.Select(bg => bg.Node.Require<TweenColorExt>());

    public void SetFadeStartTime(float t)
    {
        ta_fader.Delay = t;
        // The prize starts 0.2 seconds after the row's fade: the third row, with t at 0.42, starts
        // its prize at 0.62.
        tt_prize.Delay = t + 0.2f;
        ta_fader.Restart();
        tt_prize.PlayForward();
    }

    public void Whitened() => resultWhitened?.Invoke();
}

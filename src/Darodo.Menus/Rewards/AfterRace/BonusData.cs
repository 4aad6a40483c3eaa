/*
 * Fills one reward row and staggers its animation by its position in the table, so that rows
 * appear one after another.
 */
namespace Darodo.Menus;

/// <summary>A row of a table of rewards, which fades in and counts up.</summary>
public sealed class BonusData : Component
{
    public const float RowInterval = 0.12f;

    public Label l_name = null!;
    public Label l_bonus = null!;
    public Sprite s_bg = null!;
    public Sprite? s_dollar;
    public AlphaTween ta_fader = null!;
    public TweenText tn_amount = null!;
    public Color inactive_text;
    public Color inactive_bg;

    public void Init(int amount, int pos, bool withDollar, float textDelay)
    {
        tn_amount.to = amount;
        // Row 3 fades in at 3 * 0.12 + 0.2 = 0.56 seconds and, with a textDelay of 0, starts
        // counting at 0.76.
        SetFadeStartTime(pos * RowInterval + 0.2f, textDelay);
        s_dollar?.Node.Active = withDollar;
        // Only a cash row that pays nothing is greyed out.
        if (amount != 0 || !withDollar)
            return;
        l_bonus.Color = l_name.Color = inactive_text;
        s_dollar?.Color = inactive_text;
        s_bg.Color = inactive_bg;
        s_bg.Gradient = false;
    }

    public void SetFadeStartTime(float t, float textDelay)
    {
        ta_fader.Delay = t;
        tn_amount.Delay = textDelay > 0 ? textDelay : t + 0.2f;
        ta_fader.Restart();
        tn_amount.Restart();
    }
}

namespace Darodo.Racing;

/// <summary>Centres a price in cash or experience and one in credits. The labels pivot on the left; each icon goes with its label.</summary>
public sealed class PriceView : Component
{
    const int IconGap = 5;
    const int PriceGap = 20;

    public Sprite s_dollar = null!;
    public Label l_dollar_price = null!;
    public Sprite s_credits = null!;
    public Label l_credits_price = null!;
    public Sprite s_xp = null!;
    public Sprite? s_soft;
    public AlphaTween? ta_fader;

    public void SetPrice(int prem, int soft)
    {
        l_dollar_price.Text = $"{soft}";
        l_credits_price.Text = $"{prem}";
        ta_fader?.Restart();
        Align();
    }

    public void Align()
    {
        s_soft ??= s_dollar;
        int softWidth = Show(l_dollar_price, s_soft);
        int creditsWidth = Show(l_credits_price, s_credits);
        float half = (softWidth + creditsWidth + (softWidth > 0 && creditsWidth > 0 ? PriceGap : 0)) / 2f;
        l_dollar_price.Node.LocalPosition = l_dollar_price.Node.LocalPosition with
        {
            X = -half + s_soft.Width + IconGap,
        };
        l_credits_price.Node.LocalPosition = l_credits_price.Node.LocalPosition with
        {
            X = half - l_credits_price.Width,
        };
    }

    public void ToggleDollarsXP(bool xp)
    {
        s_soft = xp ? s_xp : s_dollar;
        (xp ? s_dollar : s_xp).Node.Active = false;
    }

    /// <summary>Shows a price above zero and returns the width it takes.</summary>
    static int Show(Label price, Sprite icon)
    {
        bool shown = int.TryParse(price.Text, out int amount) && amount > 0;
        price.Node.Active = icon.Node.Active = shown;
        return shown ? price.Width + icon.Width + IconGap : 0;
    }
}

namespace Darodo.Menus;

/// <summary>The way from the cup's page to the black market.</summary>
public sealed class MarketButton : MapButton
{
    public void Init() => l_caption.Text = Texts.get_u("BLACK MARKET");

    public void Clicked() => racesMap?.BlackMarketClicked();
}

namespace Darodo.Menus;

/// <summary>Confirms a purchase, and shows what it will cost.</summary>
public sealed class AreYouSure : DealPopup<AreYouSure>
{
    public BuyButton? bigItem;
    public AlphaTween taTween = null!;

    // The parent of each is its whole price tag.
    public Label l_cash = null!;
    public Label l_credits = null!;
    public Label l_xp = null!;
    public Label l_medals = null!;

    public void Ask(BuyButton button)
    {
        bigItem = button;
        ShowPrice(l_cash, button.dollarsAmount);
        ShowPrice(l_credits, button.creditAmount);
        ShowPrice(l_xp, button.xpAmount);
        ShowPrice(l_medals, button.medalsAmount);
        Open(button.activeScreen);
        yesButton.Keys = button.creditAmount > 0 ? ButtonKeys.None : ButtonKeys.Accept;
        taTween.Restart();
    }

    static void ShowPrice(Label label, int price)
    {
        label.Text = $"{price}";
        label.Node.Parent!.Active = price > 0;
    }
}

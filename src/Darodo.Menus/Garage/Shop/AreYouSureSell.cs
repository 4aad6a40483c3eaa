namespace Darodo.Menus;

/// <summary>Confirms a sale, and shows what it will bring.</summary>
public sealed class AreYouSureSell : DealPopup<AreYouSureSell>
{
    public Label l_cash = null!;

    public void Ask(AShop shop)
    {
        l_cash.Text = $"{shop.GetSellPrice()}";
        Open(shop);
    }
}

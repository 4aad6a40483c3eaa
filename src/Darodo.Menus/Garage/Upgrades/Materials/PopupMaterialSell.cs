/*
 * Fills itself from InventoryPrefab.matForSale each time it is enabled, and hides again if there
 * is no item or no live inventory. The sell button goes through a BuyInGameItem whose activeScreen
 * is the inventory, which holds the price and the sale itself. The card and the seller are created
 * on first use and then reused.
 */
namespace Darodo.Menus;

/// <summary>Offers to sell one unit of the material whose card was clicked.</summary>
public sealed class PopupMaterialSell : MenuPanel<PopupMaterialSell>
{
    public Label l_price = null!;
    public Label l_rarity_title = null!;
    public Label l_info = null!;
    public Node b_sell = null!;
    public Template cardPrefab = null!;
    public Node cardParent = null!;
    public string commonColor = "[839aab]";

    CardInfo tCard => field ??= cardPrefab.Instantiate(cardParent).Require<CardInfo>();

    // The inventory that it sells from is built only when it is first opened.
    BuyInGameItem Seller => field ??= b_sell.Add(new BuyInGameItem { isBuy = false });

    public void SellClicked() => Seller.Clicked();

    public void Enable()
    {
        if (InventoryPrefab.matForSale is not { } matToSell || InventoryPrefab.instance is not { } inventory)
        {
            Node.Active = false;
            return;
        }
        // Set on every opening, since the seller is kept while InventoryPrefab.instance may have
        // changed.
        Seller.activeScreen = inventory;
        tCard.CloseEverything();
        tCard.InitItem(matToSell, isPreview: false);
        tCard.HideMaterialRraity();
        tCard.SetOpen(true);
        tCard.Deactivate();
        l_price.Text = $"{inventory.GetSellPrice()}";
        l_rarity_title.Text = $"{commonColor}{Strings.Instance.get_u("material")}[-]";
        l_info.Text = Strings.Instance.GetMaterialInfo(matToSell.name);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Enable();
    }
}

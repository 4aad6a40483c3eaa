namespace Darodo.Menus;

/// <summary>One offer of a market, with its price and its button.</summary>
public abstract class MarketCard : Component
{
    public CardInfo cardInfo = null!;
    public Node b_exchange_button = null!;
    public Node t_sold_out = null!;
    public Label l_price = null!;
    public int price;

    /// <summary>The offer's place in the stock.</summary>
    public int id = -1;
    public MarketScreen? market;

    public Item sourceItemData { get; private set; } = new();

    protected MarketOffer? Offer { get; private set; }

    public void Init(MarketOffer offer)
    {
        Offer = offer;
        sourceItemData = offer.GetItem();
        cardInfo.InitItem(sourceItemData, true);
        cardInfo.SetOpen(true);
        cardInfo.HideFooter();
        cardInfo.HideOrangeHeader();
        cardInfo.Deactivate();
        cardInfo.ShowCardCount(sourceItemData is { type: ItemTypes.Piece, amount: > 1 }, sourceItemData.amount);
        SetSoldOut(offer.IsSoldOut());
        price = PriceOffer(offer.items);
        l_price.Text = $"{price}";
    }

    public Item GetSourceItemData() => sourceItemData;

    public int GetPrice() => price;

    public int GetId() => id;

    public void SetId(int slot) => id = slot;

    public void MarkAsSold()
    {
        Offer?.MarkAsSold();
        SetSoldOut(true);
    }

    public void ExchangeClicked() => market?.ExchangeClicked(this);

    protected abstract int PriceOffer(List<Item> stack);

    // On the way back from a delivery there may be one piece more, and from the settings another language.
    protected override void OnEnabled()
    {
        if (Offer is { } offer)
            Init(offer);
    }

    void SetSoldOut(bool sold)
    {
        (t_sold_out.Active, b_exchange_button.Active) = (sold, !sold);
        if (!sold)
            return;
        cardInfo.ShowCardCount(false, 1);
        cardInfo.HideUpgradeReady();
    }
}

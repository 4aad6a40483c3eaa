namespace Darodo.Menus;

/// <summary>An offer of the black market.</summary>
public sealed class BlackMarketCard : MarketCard
{
    protected override int PriceOffer(List<Item> stack) =>
        Economy.Instance.GetOnlineCupStoreItemCost(stack).medals;
}

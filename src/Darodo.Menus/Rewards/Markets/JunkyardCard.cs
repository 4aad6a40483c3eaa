/*
 * Prices a junkyard offer in one of two currencies and shows the matching icon.
 */
namespace Darodo.Menus;

/// <summary>An offer of the junkyard.</summary>
public sealed class JunkyardCard : MarketCard
{
    public Node s_soft = null!;
    public Node s_prem = null!;

    /// <summary>
    /// False for an offer of another type or for none, and PriceOffer then takes the prem price.
    /// </summary>
    public bool IsSoldForSoft => Offer is Junkyard.JunkyardItem { isSoldForSoft: true };

    protected override int PriceOffer(List<Item> stack)
    {
        (s_soft.Active, s_prem.Active) = (IsSoldForSoft, !IsSoldForSoft);
        var cost = Economy.Instance.GetJunkyardItemCost(stack, IsSoldForSoft);
        return IsSoldForSoft ? cost.soft : cost.prem;
    }
}

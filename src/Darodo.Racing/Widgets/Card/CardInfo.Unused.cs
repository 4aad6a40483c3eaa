/*
 * Reads the card's item and booster type, and sets the flags that make Clicked treat the card as
 * an offer.
 */
namespace Darodo.Racing;

public sealed partial class CardInfo
{
    public Item? GetItemFromThisCard() => itemOnTheCard;

    public BoosterType GetBoosterType() => bType;

    public void SetCardForSale(bool forSale) => isForSale = forSale;

    public void SetCardAsBooster(bool booster) => isBooster = booster;
}

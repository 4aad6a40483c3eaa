/*
 * Withdraws the chosen subscription's cards from sale on the offers shelf, matching them by pid,
 * and switches the hit boxes of shelved cards, inactive ones included.
 */
namespace Darodo.Menus;

public sealed partial class CurrencyStore
{
    public void UpdateSubScriptionPacks()
    {
        if (Chosen is not { iapType: IapType.Subscription } bought)
            return;
        foreach (var card in BuyOffersPanel.Node.GetAllBelow<StoreItemData>())
            if (card.itemInfo?.pid == bought.pid)
                card.SetAvailableToBuy(false);
    }

    public void LockScroll(bool locked)
    {
        foreach (var box in storeItems.SelectMany(item => item.GetAllBelow<HitBox>(includeInactive: true)))
            box.Enabled = !locked;
    }
}

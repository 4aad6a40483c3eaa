namespace Darodo.Offline;

/// <summary>Lists the economy's cash and credit packs and its subscription. The offers, which come with a car, are not on sale.</summary>
static class PackCatalogue
{
    public static Json List() =>
        new()
        {
            ["iap_products"] = Json.Array(
                Economy.Instance.iap.Where(pack =>
                    pack.isActive && (pack.soft == 0 || pack.prem == 0 || IsSubscription(pack))
                ),
                Describe
            ),
        };

    static bool IsSubscription(Economy.ItemPriceIap<IapPacks> pack) =>
        pack.id.ToString() == UserSettings.SubscriptionsManager.offerId;

    static Json Describe(Economy.ItemPriceIap<IapPacks> pack)
    {
        // The table's amount already includes the pack's percentage of bonus.
        int amount = pack.soft + pack.prem;
        return new()
        {
            ["pid"] = pack.id.ToString(),
            ["type"] = IsSubscription(pack) ? "subscription" : "pack",
            ["active"] = 1,
            ["oindex"] = (int)pack.id,
            ["mostpopular"] = pack.mostPopular ? 1 : 0,
            ["soft"] = pack.soft,
            ["prem"] = pack.prem,
            ["ex"] = Maths.Round(amount * pack.salePercent / (100 + pack.salePercent)),
            ["subprem"] = pack.subprem,
            ["usd"] = pack.usd,
            ["rusd"] = pack.usd,
        };
    }
}

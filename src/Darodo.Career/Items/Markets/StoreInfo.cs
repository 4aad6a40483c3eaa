/*
 * Builds the list of purchasable products from the server's JSON and prices them with the
 * platform's store where it can. LoadItems reads each product through ReadItemInfo, which also
 * updates the two best values, and then SortItemsByOindex puts the list in display order and drops
 * offers that are not running. A StoreItemInfo works out its kind, currency and prices once, in
 * its constructor, and is read-only afterwards.
 */
namespace Darodo.Career;

/// <summary>The currency store's catalogue, in the order of its shelves.</summary>
public sealed partial class StoreInfo
{
    public static readonly StoreInfo instance = new();

    public List<StoreItemInfo> items = [];
    /// <summary>
    /// The largest soft amount read so far among products that count as Dollars; it carries over
    /// from one load to the next.
    /// </summary>
    public int bestCashValue;
    public int bestCreditsValue;

    public void LoadItems(Json itemsFromCloud)
    {
        // The query runs in full here, so both best values are up to date before the sort, and
        // they include offers that the sort then drops.
        items = [.. itemsFromCloud["iap_products"].Select(ReadItemInfo)];
        SortItemsByOindex();
    }

    public StoreItemInfo ReadItemInfo(Json item)
    {
        var info = new StoreItemInfo(item);
        // A product that grants both currencies counts by its prem: soft 500 with prem 20 competes
        // for bestCreditsValue with 20.
        if (info.currencyType == Currency.Dollars)
            bestCashValue = Math.Max(bestCashValue, info.soft);
        else
            bestCreditsValue = Math.Max(bestCreditsValue, info.prem);
        return info;
    }

    /// <summary>
    /// Offers left out here are gone from items, so sorting again once an offer runs does not bring
    /// them back; that takes another load.
    /// </summary>
    public void SortItemsByOindex()
    {
        bool offerRuns = UserSettings.OffersManager.Instance.GetIapOffer() is { isAvailable: true };
        // False sorts before true, so packs that grant prem come before the Dollars packs. Within
        // each group oindex decides, and equal values keep the server's order because the sort is
        // stable.
        items =
        [
            .. items
                .Where(item => item.iapType == IapType.Pack)
                .OrderBy(pack => pack.currencyType == Currency.Dollars)
                .ThenBy(pack => pack.oindex),
            .. items.Where(item => item.iapType == IapType.Subscription),
            .. items.Where(item => item.iapType == IapType.Offer && offerRuns),
        ];
    }

    /// <summary>One product, priced by the platform's store if that knows it and else by the server.</summary>
    public sealed class StoreItemInfo
    {
        public readonly IapPacks pid;
        public readonly IapType iapType;
        public readonly Currency currencyType;
        public readonly int salesPercent; // despite its name, an amount that is added
        public readonly int mostPopular;
        public readonly int soft;
        public readonly int prem;
        public readonly int oindex;
        public readonly int cbonus; // the car that comes with an offer
        public readonly int extra; // the share of the amount that is shown as a bonus
        public readonly int subprem; // a subscription's daily credits

        public readonly int subsoft; // its daily cash
        public readonly int subdays;
        public readonly int active;
        public readonly int disc;
        public readonly float usd_cloud; // the server's price
        public readonly float usd; // in currencyCode
        public readonly float rusd; // the price before the discount, likewise
        public readonly string currencyCode;

        public StoreItemInfo(Json item)
        {
            // Sku is made from pid, so this must be set before the store lookup below.
            pid = EnumHandler.Get_IapType_ByNamePart(item["pid"].Text);
            soft = item["soft"].Int;
            prem = item["prem"].Int;
            extra = item["ex"].Int;
            salesPercent = item["salepercent"].Int;
            mostPopular = item["mostpopular"].Int;
            oindex = item["oindex"].Int;
            cbonus = item["cbonus"].Int;
            subprem = item["subprem"].Int;
            subsoft = item["subsoft"].Int;
            subdays = item["subdays"].Int;
            active = item["active"].Int;
            disc = item["disc"].Int;
            usd_cloud = item["usd"].Float;
            iapType = item["type"].Text switch
            {
                "offer" => IapType.Offer,
                "subscription" => IapType.Subscription,
                _ => IapType.Pack,
            };
            // The prem test comes first, so a product with neither amount counts as Dollars. The
            // two amounts must be read before this.
            currencyType =
                prem == 0 ? Currency.Dollars
                : soft == 0 ? Currency.Credits
                : Currency.Both;

            (usd, currencyCode) = PlatformServices.Store?.FindProduct(Sku)
                is { CurrencyCode.Length: > 0 } product
                ? ((float)product.Price, product.CurrencyCode)
                : (usd_cloud, "USD");
            // Scales the server's old price to the store's currency: with server prices of 8
            // before and 4 now, a store price of 5 gives 10. A server price of zero cannot be
            // divided by, so the old price then equals the current one.
            rusd = usd_cloud == 0 ? usd : item["rusd"].Float / usd_cloud * usd;
        }

        public string Sku => pid.ToString();
        public string title => Strings.Instance.GetCurrencyPackTitle(Sku);
        /// <summary>
        /// A product that grants both currencies reports its prem alone.
        /// </summary>
        public int Amount => currencyType == Currency.Dollars ? soft : prem;

        /// <summary>
        /// The kind is tested before the currency, so a subscription lands on the Offers shelf
        /// whatever it grants.
        /// </summary>
        public IapStoreShelf Shelf =>
            iapType != IapType.Pack ? IapStoreShelf.Offers
            : currencyType == Currency.Dollars ? IapStoreShelf.Dollars
            : IapStoreShelf.Credits;
    }
}

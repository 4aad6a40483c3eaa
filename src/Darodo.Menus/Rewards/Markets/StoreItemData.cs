/*
 * Fills a store card from a StoreItemInfo, whether it shows a pack, an offer or a subscription.
 * Init sets the labels and pictures, then SetAvailableToBuy decides between a price and the mark
 * of a running subscription. Parts that a card lacks are null and are skipped.
 */
namespace Darodo.Menus;

/// <summary>The card of one product in the store.</summary>
public sealed class StoreItemData : Component
{
    public StoreInfo.StoreItemInfo? itemInfo;
    public Label l_title = null!;
    public Label l_price = null!;
    public Label? l_real_price;

    // A pack's card has these.
    public Label? l_amount;
    public Label? l_bonus_amount;
    public Sprite[] currencyIcons = [];
    public Node? bonus;
    public Node? most_popular;
    public Node? best_value;

    /// <summary>Its sprites are named after the packs.</summary>
    public Sprite? picture;

    // The card of an offer or a subscription shows one of these.
    public Node? offerFace;
    public Node? subscriptionFace;

    public void Init(StoreInfo.StoreItemInfo info)
    {
        // Must be set before SetAvailableToBuy, which reads it for the price.
        itemInfo = info;
        bool isCash = info.currencyType == Currency.Dollars;
        l_title.Text = info.title;
        // Amount includes the extra: 1200 with an extra of 200 shows as 1000 and +200.
        l_amount?.Text = $"{info.Amount - info.extra}";
        l_bonus_amount?.Text = $"+{info.extra}";
        bonus?.Active = info.extra > 0;
        most_popular?.Active = info.mostPopular != 0;
        best_value?.Active =
            info.Amount == (isCash ? StoreInfo.instance.bestCashValue : StoreInfo.instance.bestCreditsValue);
        picture?.SpriteName = info.Sku;
        foreach (var icon in currencyIcons)
        {
            icon.SpriteName = isCash ? "cash" : "credits";
            icon.Node.Active = info.currencyType != Currency.Both;
        }
        bool isSubscription = info.iapType == IapType.Subscription;
        SetAvailableToBuy(
            !isSubscription || UserSettings.SubscriptionsManager.Instance.GetSubscription(info.Sku) is null
        );
        offerFace?.Active = !isSubscription;
        subscriptionFace?.Active = isSubscription;
    }

    /// <summary>
    /// When state is false, only a subscription's price label changes, to ACTIVE; another product
    /// keeps the text it had.
    /// </summary>
    public void SetAvailableToBuy(bool state)
    {
        Node.Get<BuyItem>()?.availableToBuy = state;
        l_real_price?.Node.Active = state;
        if (state)
            SetPrice();
        else if (itemInfo is { iapType: IapType.Subscription })
            l_price.Text = Strings.Instance.get_u("ACTIVE");
    }

    void SetPrice()
    {
        // The invariant culture keeps the decimal point whatever the device's language, so 4.99
        // never turns into 4,99.
        l_price.Text = FormattableString.Invariant($"{itemInfo?.currencyCode} {itemInfo?.usd}");
        l_real_price?.Text = FormattableString.Invariant($"{itemInfo?.rusd:n2}");
    }
}

/*
 * Builds the cards for currency packs, the rewarded video and special offers. The methods work as
 * factories: a call makes new data and action components, writes the new controls into their
 * fields and attaches them to the card, so two cards never share state. That lets the store screen
 * keep the methods themselves as templates. Pack and Special share Price, which ties a BuyItem to
 * the price label.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The cards on the store's shelves.</summary>
static class StoreCards
{
    /// <summary>
    /// The store screen adds 20 to these widths for its grid cells, giving 368 and 1120, so a
    /// change here also moves the shelves' layout.
    /// </summary>
    public const int PackWidth = 348;
    public const int SpecialWidth = 1100;
    const int Height = 900;
    const int Inner = PackWidth - 44;

    public static Node Pack()
    {
        // The array needs its two places before the card is built, because the Into calls below
        // write straight into elements 0 and 1.
        var card = new StoreItemData { currencyIcons = new Sprite[2] };
        var buy = new BuyItem();
        // The bonus column sits in a box of fixed size, so hiding the bonus leaves its 120 units
        // of height free and the price button stays in place.
        return Card(
                PackWidth,
                Height,
                Palette.Cyan,
                Name().Into(out card.l_title),
                Image(ItemArt.Packs, "", Inner + 20, 340).Into(out card.picture),
                Amount("cash").Into(out card.currencyIcons[0]).Into(out card.l_amount).Limited(220),
                Box(
                    Inner,
                    120,
                    Column(
                            Amount("cash", size: 42)
                                .Into(out card.currencyIcons[1])
                                .Into(out card.l_bonus_amount)
                                .Set<Label>(bonus => bonus.Color = Palette.Green),
                            Caption("free").Tinted(Palette.Green)
                        )
                        .Gap(0)
                        .Into(out card.bonus)
                ),
                Price(card, buy, Inner),
                Banner("most popular", Palette.Cyan).Into(out card.most_popular),
                Banner("best value", Palette.Amber).Into(out card.best_value)
            )
            .With(card, buy);
    }

    /// <summary>
    /// Repeats the row heights of Pack: 340 for the picture and an empty box of 120 where a pack
    /// has its bonus. This keeps the watch button level with the buy buttons beside it.
    /// </summary>
    public static Node Video()
    {
        var tile = new StoreAdItem();
        return Card(
                PackWidth,
                Height,
                Palette.Green,
                Name().Into(out tile.title),
                Box(Inner, 340, Emblem("video", Palette.Green)),
                Row(
                        Icon("cash", 68).Into(out tile.dollarSign),
                        Icon("credits", 68).Into(out tile.creditsSign),
                        Value().Into(out tile.rewardAmount)
                    )
                    .Gap(12),
                Box(Inner, 120),
                SecondaryButton("shop_watch", tile.ShowVideo)
                    .Named("watch ad")
                    .Padded(new Edges(20, 0))
                    .Wide(Inner)
            )
            .With(tile);
    }

    /// <summary>
    /// Holds two faces in one box, both hidden at first, so whichever is shown takes the same
    /// space. Fields such as picture, l_amount and bonus are not filled here, and Pack does not
    /// fill the faces or l_real_price; code that handles both kinds of card must allow for that.
    /// </summary>
    public static Node Special()
    {
        var card = new StoreItemData();
        var buy = new BuyItem();
        // The view is created up front because OfferPopups.Car writes into it.
        var offer = new SpecialPrefabOffer { view = new() };
        var subscription = new SpecialPrefabSubs();
        return Card(
                SpecialWidth,
                Height,
                Palette.Violet,
                Value().Limited(900).Into(out card.l_title),
                Box(
                    1000,
                    630,
                    Box(
                            1000,
                            630,
                            Column(
                                    OfferPopups.Car(offer.view, 540),
                                    Value("", TextStyle.Caption).Into(out offer.timer)
                                )
                                .Gap(4),
                            // Left of the buy button. The subscription has only one price.
                            Value()
                                .Tinted(Palette.Muted)
                                .Into(out card.l_real_price)
                                .At(Pivot.Bottom, -370, -105)
                        )
                        .With(offer)
                        .Into(out card.offerFace)
                        .Hidden(),
                    OfferPopups
                        .DailyCredits(out subscription.amount)
                        .With(subscription)
                        .Into(out card.subscriptionFace)
                        .Hidden()
                ),
                Row(
                    Price(card, buy, 500).Into(out subscription.buyButton),
                    PrimaryButton("collect", subscription.Collect).Into(out subscription.collectButton).Hidden()
                )
            )
            .With(card, buy);
    }

    /// <summary>
    /// The fixed height of 130 keeps the rows below at the same level whether a name wraps or not.
    /// </summary>
    static Node Name() => Text("", TextStyle.Heading with { Size = 42 }).Wrapped(Inner).Size(Inner, 130);

    /// <summary>
    /// Puts the label into the card and the click into buy, but attaches neither. The caller must
    /// add both to the card node, as Pack and Special do at their end.
    /// </summary>
    static Node Price(StoreItemData card, BuyItem buy, int width) =>
        ButtonOf(ButtonKind.Primary, buy.OnClick, Value().FontSize(46).Into(out card.l_price))
            .Padded(new Edges(20, 0))
            .Wide(width)
            .Named("buy");

    /// <summary>
    /// Pack's two banners share this position, so showing both would put one over the other. The
    /// text limit is 304 - 40 = 264.
    /// </summary>
    static Node Banner(string key, Color color) =>
        Ribbon(key, color).FontSize(32).Limited(Inner - 40).At(Pivot.Top, 0, 26);
}

/*
 * Builds the popups for offers, subscriptions and rewarded videos and registers them with the
 * menu. Add fetches a panel object per popup and hands it to a builder, which creates the
 * controls, writes references to them into the panel's fields, and passes popup and panel together
 * to AddPopup. The fields are therefore filled while the node tree is being built, before AddPopup
 * receives the panel. Car and DailyCredits are shared pieces that the store's special card uses
 * too. Except for the pro car popup, the finished popups go through Queued, which must come after
 * their buttons exist.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The popups of offers, subscriptions and rewarded videos.</summary>
static class OfferPopups
{
    public static void Add(MenuScene menu)
    {
        AddOffer(menu, menu.The<IapOfferPopUp>());
        AddProCar(menu, menu.The<ProCarPopup>());
        AddVideoOffer(menu, menu.The<AdsOfferWindow>());
        AddVideoThanks(menu, menu.The<ThxForWatchingAdCurrency>());
        AddCalendar(menu, menu.The<SubscriptionBought>());
        AddSubscription(menu, menu.The<SubscriptionInfo>());
    }

    /// <summary>
    /// Fills the caller's view while building, then attaches that same object to the column, so the
    /// view must exist before the call. The picture height comes from integer arithmetic at 16:9: a
    /// width of 900 gives 506, and 540 gives 303.
    /// </summary>
    public static Node Car(CarOfferView view, int width) =>
        Column(
                ShopArt.Radiant(
                    width,
                    width * 9 / 16,
                    Palette.Amber,
                    Image(Art, "", width, width * 9 / 16).Into(out view.car),
                    Ribbon("", Palette.Red)
                        .FontSize(64)
                        .Into(out view.discount)
                        .Turned(8)
                        .At(Pivot.TopRight, 140, -10)
                ),
                Value().FontSize(64).Limited(950).Into(out view.carName),
                Row(
                        Value("", TextStyle.Caption).Tinted(Palette.Cyan).Into(out view.carClass),
                        Amount("power", size: 44).Into(out view.carPower)
                    )
                    .Gap(40),
                Row(PriceTag("credits").Into(out view.rewardPrem), PriceTag("cash").Into(out view.rewardSoft))
            )
            .Gap(8)
            .With(view);

    /// <summary>
    /// The amount label comes back separately because callers keep it in different objects. It
    /// stands between two translated headings, so the word order of the sentence is fixed by this
    /// row.
    /// </summary>
    public static Node DailyCredits(out Label amount) =>
        Column(
            ShopArt.Radiant(600, 400, Palette.Amber, Image(ItemArt.Packs, "iap_prem_04", 400, 400)),
            Row(Heading("_receive"), Amount("credits", size: 84).Into(out amount), Heading("_every_day"))
        );

    static void AddOffer(MenuScene menu, IapOfferPopUp panel)
    {
        // The assignment inside the call lets the panel and the car column share one view object.
        var car = Car(panel.carOfferDetails = new(), 900);
        // Holds both kinds of offer in one window: the car with its countdown, and the daily
        // credits. Neither is hidden here. The panel keeps the whole credits column in
        // subsOfferDetails, apart from its amount label, so the column can be switched as a unit.
        var popup = Popup(
            "_iap_on_time_offer",
            car.With(Row(Caption("_ends_in"), Value().FontSize(44).Tinted(Palette.Cyan).Into(out panel.timer))),
            DailyCredits(out panel.amount).Into(out panel.subsOfferDetails),
            ButtonRow(
                SecondaryButton("close", panel.Close),
                PrimaryButton("continue", panel.ContinueToStore).Opens(menu[MenuPage.Store], primary: false)
            )
        );
        // The title label is made inside Popup, so it is reached by its node path. Renaming a node
        // along that path breaks this lookup.
        menu.AddPopup(popup.Into("Window/Header/Title", out panel.offerTitle).Queued(), panel);
    }

    /// <summary>
    /// Uses ClosedByButtons alone, so unlike the popups that go through Queued, its buttons get no
    /// PopupClosed from here.
    /// </summary>
    static void AddProCar(MenuScene menu, ProCarPopup panel) =>
        menu.AddPopup(
            Popup(
                    "shop_pro_car",
                    ShopArt.Radiant(900, 500, Palette.Amber, Image(Art, "", 900, 500).Into(out panel.car)),
                    Paragraph("shop_pro_car_text"),
                    ButtonRow(
                        SecondaryButton("not_now", panel.ClosedProCar),
                        PrimaryButton("shop_view_car", panel.ViewClicked).Opens(menu[MenuPage.Cars])
                    )
                )
                .ClosedByButtons(),
            panel
        );

    /// <summary>
    /// The "not_now" button has no action of its own; Queued gives it both the closing and the
    /// PopupClosed component. The watch button gets these as well, besides ShowVideo.
    /// </summary>
    static void AddVideoOffer(MenuScene menu, AdsOfferWindow panel) =>
        menu.AddPopup(
            Popup(
                    "free creds",
                    ShopArt.Radiant(600, 240, Palette.Amber, Emblem("video", Palette.Amber)),
                    Paragraph("shop_video_text"),
                    ShopArt.Sum("credits").Into(out panel.amountLabel),
                    ButtonRow(
                        SecondaryButton("not_now"),
                        PrimaryButton("watch ad", panel.ShowVideo, "video").Wide(600)
                    )
                )
                .Queued(),
            panel
        );

    /// <summary>
    /// Both currency icons sit in the same picture and cash starts hidden, so credits is the
    /// initial state. The plus sign is a label of its own, which leaves amount_label to hold just
    /// the figure.
    /// </summary>
    static void AddVideoThanks(MenuScene menu, ThxForWatchingAdCurrency panel) =>
        menu.AddPopup(
            Popup(
                    "shop_video_thanks",
                    ShopArt.Radiant(
                        600,
                        280,
                        Palette.Amber,
                        Icon("credits", 240).Into(out panel.creditSprite),
                        Icon("cash", 240).Into(out panel.cashSprite).Hidden()
                    ),
                    Row(Value("+").FontSize(110), Value("0").FontSize(110).Into(out panel.amount_label)).Gap(8),
                    ButtonRow(PrimaryButton("ok"))
                )
                .Queued(),
            panel
        );

    static void AddCalendar(MenuScene menu, SubscriptionBought panel)
    {
        // The collection expression runs the query once and stores the resulting nodes. The grid
        // below must use these stored nodes, since running the query again would create others
        // that the panel does not hold.
        panel.cells =
        [
            .. Enumerable
                .Range(0, SubscriptionBought.DaysTotal)
                .Select(_ => Shape("plate_white", 150, 104).Tinted(Palette.Green).Faded(0.55f)),
        ];
        // Six by five makes 30 places, set independently of DaysTotal, so change them together.
        // Day indexes start at 0 and the captions at 1. The number comes last in its group to be
        // drawn over the green plate.
        var days = Grid(
            6,
            5,
            166,
            118,
            panel.cells.Select(
                (passed, day) => Group(Shape("plate_inset", 150, 104), passed, Value($"{day + 1}").FontSize(44))
            )
        );
        menu.AddPopup(
            Popup(
                    "_iap_monthly_chips",
                    Row(
                        Heading("_receive"),
                        Amount("credits", size: 72).Into(out panel.amount),
                        Heading("_every_day")
                    ),
                    Group(days, Box(150, 104, SelectionFrame()).Into(out panel.selected)),
                    Row(Caption("shop_next_in"), Value().Tinted(Palette.Cyan).Into(out panel.timer)),
                    ButtonRow(PrimaryButton("ok"))
                )
                .Queued(),
            panel
        );
    }

    /// <summary>
    /// Collect starts hidden and "ok" visible, and the panel holds both so they can be exchanged.
    /// Queued also searches inactive nodes, which is why the hidden button still closes the popup.
    /// </summary>
    static void AddSubscription(MenuScene menu, SubscriptionInfo panel) =>
        menu.AddPopup(
            Popup(
                    "_iap_monthly_chips",
                    ShopArt.Radiant(600, 260, Palette.Amber, Icon("credits", 220)),
                    Paragraph("").Into(out panel.description),
                    Inset(Icon("clock", 56).Tinted(Palette.Cyan), Value().Into(out panel.timer)),
                    Caption("").Into(out panel.days),
                    ButtonRow(
                        PrimaryButton("ok").Into(out panel.okButton),
                        PrimaryButton("collect", panel.Collect).Into(out panel.collectButton).Hidden()
                    )
                )
                .Queued(),
            panel
        );
}

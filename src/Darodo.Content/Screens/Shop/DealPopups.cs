/*
 * Builds the dialogs for confirming a purchase, confirming a sale and reporting a lack of money.
 * Add ties them to the menu's shared panels and puts them on its root, while ForRace creates new
 * panels for a single buy button and returns the dialogs to its caller. Each dialog starts hidden
 * on the same layer, and its labels and buttons are stored in its panel's fields.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The questions and refusals that come between a buy button and its deal.</summary>
public static class DealPopups
{
    // Above the popups from which something can be bought, and above the tutorial, which presses buy buttons too.
    const int Layer = MenuLayers.Tutorial + 50;

    public static void Add(MenuScene menu)
    {
        // One instance serves three steps: the two buttons below store themselves in it, and
        // Shortage then builds its window around them.
        var shortage = menu.The<MoneyOfferWindow>();
        var store = PrimaryButton("shop_to_store", icon: "cart").Into(out shortage.bBuy);
        store.Opens(menu[MenuPage.Store], primary: false);
        var finder = PrimaryButton("shop_find", shortage.FindClicked, "search").Into(out shortage.bFinder);
        menu.Root.With(
            Purchase(menu.The<AreYouSure>()),
            Sale(menu.The<AreYouSureSell>()),
            Shortage(shortage, store, finder)
        );
    }

    /// <summary>The dialogs that a purchase on the grid needs.</summary>
    public static Node ForRace(BuyInGamePlayItem button) =>
        FullScreen(
            "Purchase dialogs",
            Purchase(button.popupAreYouSureBuy = new()),
            Shortage(button.moneyOfferWindow = new()),
            Dialogs.Connecting(button.popupConnecting = new()),
            Dialogs.ConnectionProblem(button.popupConnectionProblem = new())
        );

    /// <summary>
    /// Creates a sum for each of the four currencies and hides none, so the panel has to choose
    /// which to show.
    /// </summary>
    static Node Purchase(AreYouSure panel)
    {
        // The confirming component needs its popup to know which deal it answers. It is attached
        // to the button whose click it handles, while "no" goes straight to the panel.
        var yes = new ConfirmTransaction { popup = panel };
        return Popup(
                "shop_confirm_purchase",
                Paragraph("shop_confirm_purchase_text"),
                Row(
                    ShopArt.Sum("cash").Into(out panel.l_cash),
                    ShopArt.Sum("credits").Into(out panel.l_credits),
                    ShopArt.Sum("xp").Into(out panel.l_xp),
                    ShopArt.Sum("medal").Into(out panel.l_medals)
                ),
                ButtonRow(
                    SecondaryButton("no", panel.Decline),
                    PrimaryButton("yes", yes.Clicked).With(yes).Into(out panel.yesButton)
                )
            )
            .With(panel.taTween = new() { Duration = 0.15f }, panel)
            .OnLayer(Layer)
            .Hidden();
    }

    static Node Sale(AreYouSureSell panel)
    {
        // Works as in Purchase, with ConfirmSell in place of ConfirmTransaction. A sale has a
        // single sum, in cash.
        var yes = new ConfirmSell { popup = panel };
        return Popup(
                "shop_confirm_sale",
                Paragraph("shop_confirm_sale_text"),
                ShopArt.Sum("cash").Into(out panel.l_cash),
                ButtonRow(
                    SecondaryButton("no", panel.Decline),
                    PrimaryButton("yes", yes.Clicked).With(yes).Into(out panel.yesButton)
                )
            )
            .With(panel)
            .OnLayer(Layer)
            .Hidden();
    }

    /// <summary>
    /// The ways out stand after the close button. ForRace passes none, so its window offers only to
    /// close; the menu adds the store and the finder. The close button is given no action, so it
    /// depends on ClosedByButtons. The four currency icons share one amount label.
    /// </summary>
    static Node Shortage(MoneyOfferWindow panel, params Node[] ways) =>
        Popup(
                "shop_not_enough",
                Paragraph("shop_not_enough_text"),
                Inset(
                        Icon("cash", 120).Into(out panel.dollarIcon),
                        Icon("credits", 120).Into(out panel.creditIcon),
                        Icon("xp", 120).Into(out panel.xpIcon),
                        Icon("medal", 120).Into(out panel.medalsIcon),
                        Value("0").FontSize(96).Tinted(Palette.Red).Into(out panel.l_ammount)
                    )
                    .Padded(new Edges(56, 20)),
                ButtonRow([SecondaryButton("close"), .. ways])
            )
            .ClosedByButtons()
            .With(panel)
            .OnLayer(Layer)
            .Hidden();
}

/*
 * Builds the junkyard and black market pages, and a delivery page for each. Market lays out the
 * common page, and Offer the common card with its exchange button, its price and its sold-out
 * cover. AddReveal then links a market with its delivery: one switcher leads from the market to
 * the delivery page and another leads back. The markets differ only in the offer template, texts,
 * accent, scenery and top bar.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The junkyard and the black market, each with the page on which a purchase is revealed.</summary>
static class MarketScreens
{
    // Six offers then fit without scrolling.
    const float ShelfScale = 0.82f;

    public static void Add(MenuScene menu)
    {
        // The market's template and page are set up first and AddReveal comes last, because it
        // reads the market's Node and hangs a switcher on it.
        var junkyard = menu.The<JunkyardPanel>();
        junkyard.cardPrefab = new(JunkyardOffer);
        menu.AddScreen(
            MenuPage.Junkyard,
            Market(junkyard, "junkyard", "shop_junkyard_text", Palette.Amber, City.LastEscort),
            junkyard,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage] }
        );
        AddReveal(menu, junkyard, menu.The<JunkyardBoughtItemsPanel>(), MenuPage.JunkyardDelivery);

        var black = menu.The<BlackMarket>();
        // A lambda is enough here: the medal is the one coin and no field of the card needs it,
        // unlike the junkyard's two.
        black.cardPrefab = new(() => Offer(new BlackMarketCard(), Icon("medal")));
        menu.AddScreen(
            MenuPage.BlackMarket,
            Market(black, "black market", "shop_black_market_text", Palette.Red, City.DowntownSlums),
            black,
            new TopBarAdd { prevScreen = menu[MenuPage.Map], toggleFuelCurrency = true }
        );
        AddReveal(menu, black, menu.The<BlackMarketBoughtItemsPanel>(), MenuPage.BlackMarketDelivery);
    }

    /// <summary>
    /// The accent line, centred at 388, lies on the top edge of the plate, which is 900 / 2 - 60 =
    /// 390. The shelf is laid out 3270 wide and shown at 0.82, about 2681. The scenery is passed as
    /// a function, so the city sprite is looked up when MapArt asks for it.
    /// </summary>
    static Node Market(MarketScreen market, string titleKey, string textKey, Color accent, City place) =>
        ScreenFrame(
                "Market",
                titleKey,
                Shape("plate", ContentWidth, 900).Faded(0.85f).Offset(0, -60),
                Shape("fade_sides", ContentWidth, 6).Tinted(accent).Offset(0, 388),
                Paragraph(textKey, 1650).Outlined(3).Aligned(Pivot.Left).At(Pivot.TopLeft, 0, -30),
                Inset(
                        Icon("clock", 56).Tinted(Palette.Cyan),
                        Caption("shop_new_stock_in"),
                        Value().FontSize(50).Tinted(Palette.Cyan).Into(out market.l_time)
                    )
                    .At(Pivot.TopRight, 0, -10),
                ShopArt
                    .CardRow(3270, 940, out market.t_rewards_container, out market.scrollView)
                    .Scaled(ShelfScale)
                    .Offset(0, -65)
            )
            .OnBackdrop(MapArt.Scenery(() => CityManager.GetCitySprite(place)))
            .With(market.buy_ingame_item = new() { activeScreen = market });

    /// <summary>
    /// Both coin icons stand in the price row, and each goes to its own field so that the card can
    /// show the one that applies.
    /// </summary>
    static Node JunkyardOffer()
    {
        var card = new JunkyardCard();
        return Offer(card, Icon("cash").Into(out card.s_soft), Icon("credits").Into(out card.s_prem));
    }

    static Node Offer(MarketCard card, params Node[] coins)
    {
        // The height of the exchange button's centre. The button is 140 high and spans -415 to
        // -275, inside the box's lower edge at -430. The sold-out check mark uses the same height,
        // so it lands where the button is.
        const int Foot = -345;
        var button = ButtonOf(
            ButtonKind.Primary,
            card.ExchangeClicked,
            Column(
                    Heading("exchange").FontSize(40).Limited(380),
                    Row([.. coins, Value("0").FontSize(56).Into(out card.l_price)]).Gap(14)
                )
                .Gap(0)
        );
        // Wider than the turning beams of a blueprint, which would otherwise pull the row off centre.
        return Box(
                660,
                860,
                RewardCard.Template.Instantiate().Into(out card.cardInfo).Offset(0, 90),
                button
                    .Size(RewardCard.Width, 140)
                    .Offset(0, Foot)
                    .Named("exchange")
                    .Into(out card.b_exchange_button),
                Box(
                        0,
                        0,
                        Shape("card", RewardCard.Width + 8, RewardCard.Height + 8)
                            .Tinted(Palette.Ink)
                            .Faded(0.75f)
                            .Offset(0, 90),
                        Ribbon("sold out", Palette.Red).FontSize(60).Turned(14).Offset(0, 90),
                        Icon("check", 90).Tinted(Palette.Disabled).Offset(0, Foot)
                    )
                    .Into(out card.t_sold_out)
            )
            .With(card)
            .Named("Offer");
    }

    /// <summary>
    /// Call once for each market, with a panel and page of its own, since it sets fields on both.
    /// </summary>
    static void AddReveal(MenuScene menu, MarketScreen market, BoughtItemsPanel panel, MenuPage page)
    {
        market.boughtItemsPanel = panel;
        panel.cardPrefab = RewardCard.Prize;
        // The page is looked up here before AddScreen below fills it, so menu[page] has to answer
        // for a page that has no screen yet.
        market.switcher = new() { activateUI = menu[page], primaryPanel = false };
        panel.switcher = new() { activateUI = market.Node };
        panel.padAnyKey = new() { Enabled = false, callbacks = [panel.Tapped] };
        // The switcher gets a child node of its own under the market, while the one leading back
        // sits on the delivery screen itself.
        market.Node.With(new Node("To the delivery").With(market.switcher));
        var cards = ShopArt.CardRow(
            WidgetRoot.DesignWidth,
            860,
            out panel.t_cards_container,
            out panel.scrollView
        );
        // The row covers part of the backdrop, so it needs the handler too. Taps on either, and
        // any key once padAnyKey is enabled, end in Tapped.
        panel.scrollView.Node.OnClick(panel.Tapped);
        menu.AddScreen(
            page,
            FullScreen(
                    "Delivery",
                    Backdrop().OnClick(panel.Tapped),
                    Rays(Palette.Amber, 2000).Faded(0.3f),
                    ResultPieces.Banner(Palette.Amber, ResultPieces.Headline("shop_delivered", Palette.Amber)),
                    cards,
                    Heading("tut_tap_screen_to_collect").Offset(0, -600).Blinking().Into(out panel.l_bot)
                )
                .With(panel.switcher, panel.padAnyKey),
            panel
        );
    }
}

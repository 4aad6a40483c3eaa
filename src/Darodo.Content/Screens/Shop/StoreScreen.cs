/*
 * Assembles the currency store page and its two purchase popups, and wires them to one
 * CurrencyStore object. Add sets the card templates, builds a chooser and three shelves, registers
 * the page, and then adds the confirmation and thanks popups. A click on a chooser tile first
 * marks a shelf and then calls the store's LoadData. The shelves and notices start hidden while
 * the chooser starts visible, and the store holds references to them for switching.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The currency store: the choice of shelves, the three shelves, and the panels that end a purchase.</summary>
static class StoreScreen
{
    public static void Add(MenuScene menu)
    {
        var store = menu.The<CurrencyStore>();
        // The templates receive the methods, not finished nodes, so cards can be made later and in
        // any number.
        store.packCardTemplate = new(StoreCards.Pack);
        store.specialCardTemplate = new(StoreCards.Special);
        store.adTileTemplate = new(StoreCards.Video);

        // The shelf panels are created within the arguments, so the store and the shelf node refer
        // to the same object. The text of the first notice is picked once, during building:
        // "shop_no_ads" if CanSell is true at that moment, otherwise "shop_no_store". A later
        // change of CanSell does not alter it.
        var content = ScreenFrame(
            "Currency store",
            "shop_to_store",
            Chooser(store).With(menu.The<ChooseCurrency>()).Into(out store.ChooseCurrencyPanel),
            Shelf(
                store.BuyCashPanel = new() { iapShelf = IapStoreShelf.Dollars },
                "CDollarVariants",
                StoreCards.PackWidth
            ),
            Shelf(
                store.BuyCreditsPanel = new() { iapShelf = IapStoreShelf.Credits },
                "PDollarVariants",
                StoreCards.PackWidth
            ),
            Shelf(
                store.BuyOffersPanel = new() { iapShelf = IapStoreShelf.Offers },
                "OffersVariants",
                StoreCards.SpecialWidth
            ),
            Notice("info", Palette.Cyan, PlatformServices.Store.CanSell ? "shop_no_ads" : "shop_no_store")
                .Into(out store.noAdsInfo),
            Notice("signal", Palette.Red, "shop_store_unreachable").Into(out store.connectProblem)
        );
        menu.AddScreen(
            MenuPage.Store,
            content.OnBackdrop(),
            store,
            new TopBarAdd { deactivate = [TopBar.ButtonTypes.Shop] }
        );
        // This method sets the two panels after AddScreen has returned, so nothing that runs
        // during AddScreen can count on them.
        store.ConfirmPanel = AddConfirmation(menu, menu.The<ConfirmPurchase>());
        store.ThanksPanel = AddThanks(menu, menu.The<ThanksForPurchase>());
    }

    /// <summary>
    /// The tiles' clicks call into the store later on, so the chooser can be built before the shelf
    /// panels are assigned.
    /// </summary>
    static Node Chooser(CurrencyStore store)
    {
        var deals = new ChooseCurrencyOffers();
        // The crate and the car column are alternatives in one place. Both are built active, and
        // deals keeps a reference to each.
        var deal = Group(
            ShopArt.Crate(premium: true, 560).Into(out deals.noCarOffer),
            Column(
                    Ribbon("", Palette.Red).FontSize(64).Into(out deals.discount),
                    Image(Art, "", 640, 360).Into(out deals.car),
                    Value().Tinted(Palette.Cyan).Into(out deals.timer)
                )
                .Into(out deals.carOffer)
        );
        // The offers tile exposes its title by looking up the child "Name", which must match the
        // name given in Tile.
        return Row(
                Tile(
                    IapStoreShelf.Dollars,
                    "cash",
                    Palette.Green,
                    Image(ItemArt.Packs, "iap_soft_04", 520, 520)
                ),
                Tile(
                    IapStoreShelf.Credits,
                    "shop_credits",
                    Palette.Amber,
                    Image(ItemArt.Packs, "iap_prem_06", 520, 520)
                ),
                Tile(IapStoreShelf.Offers, "offers", Palette.Violet, deal)
                    .Into("Name", out deals.title)
                    .With(deals)
            )
            .Gap(60)
            .Offset(0, 50);

        Node Tile(IapStoreShelf shelf, string key, Color color, Node picture)
        {
            // The mark's action is added before LoadData and so runs first; reversing them would
            // load before the new choice is recorded. The text key and the node name come from the
            // enum member: Dollars gives "shop_shelf_dollars" and "Dollars shelf". Renaming a
            // member therefore changes both.
            var mark = new MarkCurrencyChosen { iapStoreShelf = shelf };
            return Card(
                    760,
                    940,
                    color,
                    Box(680, 580, Rays(color, 720).Faded(0.5f), picture),
                    Title(key).Size(680, 140).Named("Name"),
                    Paragraph($"shop_shelf_{shelf}".ToLowerInvariant(), 640).Tall(130)
                )
                .Clickable(mark.OnClick)
                .OnClick(store.LoadData)
                .With(mark)
                .Named($"{shelf} shelf");
        }
    }

    /// <summary>
    /// The 20 added to the card width is the space between neighbouring cards. The scroll view and
    /// the grid are taken from the same node. The empty note is not hidden by itself here, just
    /// together with the whole shelf.
    /// </summary>
    static Node Shelf(ChooseCurrencyPackage shelf, string name, int cardWidth) =>
        Box(
                ContentWidth,
                ContentHeight,
                ScrollGrid(Axis.Horizontal, ContentWidth, 1000, cardWidth + 20, 1000, withBar: false)
                    .Set<ScrollView>(view => view.RestingShare = 0.5f)
                    .Into(out shelf.scrollView)
                    .Into(out shelf.grid)
                    .Offset(0, 70),
                PageDots().Offset(0, -440).Into(out shelf.dotScrollbar),
                Column(
                        Emblem("tag", Palette.Steel),
                        Heading("shop_no_offers"),
                        Paragraph("shop_no_offers_text")
                    )
                    .Offset(0, 80)
                    .Into(out shelf.emptyNote)
            )
            .With(shelf)
            .Named(name)
            .Hidden();

    /// <summary>
    /// Both notices are pinned to the same bottom position, so they are meant to be shown one at a
    /// time.
    /// </summary>
    static Node Notice(string icon, Color color, string key) =>
        Inset(Icon(icon, 56).Tinted(color), Text(key, TextStyle.Body)).At(Pivot.Bottom).Hidden();

    /// <summary>
    /// The answers act through the components on the buttons. ClosedByButtons is not applied here,
    /// so do not expect a click to close the popup by that route.
    /// </summary>
    static Node AddConfirmation(MenuScene menu, ConfirmPurchase panel) =>
        menu.AddPopup(
            Popup(
                    "shop_confirm_purchase",
                    Paragraph("shop_confirm_pack"),
                    ButtonRow(
                        SecondaryButton("no").With(new AbortPurchase()),
                        PrimaryButton("yes").With(new PurchaseConfirmButton())
                    )
                )
                .ConfirmedByPointer(),
            panel
        );

    /// <summary>
    /// Builds two alternative button rows, a single "ok" and a pair that offers the car. The panel
    /// gets whole rows, so switching one takes its buttons along. The three buttons have separate
    /// ThanksOK components, and "shop_view_car" also opens the cars page.
    /// </summary>
    static Node AddThanks(MenuScene menu, ThanksForPurchase panel) =>
        menu.AddPopup(
            Popup(
                "shop_thanks",
                ShopArt.Radiant(600, 260, Palette.Amber, Emblem("gift", Palette.Amber)),
                Paragraph("shop_thanks_text"),
                Value().FontSize(68).Tinted(Palette.Amber).Limited(1200).Into(out panel.l_packName),
                ButtonRow(PrimaryButton("ok").With(new ThanksOK())).Into(out panel.returnButton),
                ButtonRow(
                        SecondaryButton("close").With(new ThanksOK()),
                        PrimaryButton("shop_view_car").Opens(menu[MenuPage.Cars]).With(new ThanksOK())
                    )
                    .Into(out panel.viewCarButtons)
            ),
            panel
        );
}

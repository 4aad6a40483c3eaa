/*
 * Builds the crate shop page and connects it to a LotteryPrefab. Add makes the two crate records,
 * then Tab, Stage and SidePanel fill their fields and those of the shop with the nodes they build.
 * The three main parts are kept in an array, so the shop can reveal them, and they start hidden.
 * Add also puts the crate opening panel on the menu's root, outside the page, and shares one
 * OpenCratePanel between the two.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The crate shop: the two kinds on the left, the chosen one on show, and its deals on the right.</summary>
static class CratesScreen
{
    const int TabWidth = 560;
    const int SideWidth = 760;

    public static void Add(MenuScene menu)
    {
        var shop = menu.The<LotteryPrefab>();
        // Both records must exist before the parts are built, because Tab, Stage and SidePanel
        // write into their fields.
        shop.classicCrate = KindOfCrate();
        shop.premiumCrate = KindOfCrate();
        shop.openCratePanel = menu.The<OpenCratePanel>();
        // The stage is centred in the space between the side columns. The right one is 200 wider,
        // so the centre moves by (560 - 760) / 2 = -100.
        shop.objectsToACtivate =
        [
            Column(
                    Tab(shop.classicCrate, false, shop.SelectClassic),
                    Tab(shop.premiumCrate, true, shop.SelectPremium)
                )
                .Gap(34)
                .At(Pivot.Left),
            Stage(shop).Offset((TabWidth - SideWidth) / 2f, 0),
            SidePanel(shop).At(Pivot.Right),
        ];
        // Turns tabs, stage, side panel into stage, tabs, side panel. This has to happen before
        // AddScreen below, which takes the drawing order from the array.
        Array.Reverse(shop.objectsToACtivate, 0, 2); // the stage's beams go behind the tabs
        var shell = menu.The<LotteryPanel>();
        shell.lotteryPrefabAdded = shop;
        menu.AddScreen(
            MenuPage.Crates,
            ScreenFrame("Crate shop", "crates", shop.objectsToACtivate.Select(part => part.Hidden()))
                .OnBackdrop()
                .With(shop, shop.buyInGameItem = new() { activeScreen = shop }),
            shell,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage], mayBeDetour = true }
        );
        // The animation is created within the call, so the shop and the opening panel hold the
        // same one.
        menu.Root.With(CrateOpening.Build(shop.openCratePanel, shop.crateAnimation = new()));
    }

    static LotteryCrate KindOfCrate() =>
        new() { freeTimerColor = Palette.Green, tickTimerColor = Palette.Pale };

    /// <summary>
    /// The key serves as both the heading's text and the node's name, so renaming one renames the
    /// other.
    /// </summary>
    static Node Tab(LotteryCrate crate, bool premium, Action select)
    {
        string key = premium ? "_lott_premium_crate" : "_lott_classic_crate";
        // One ribbon fills both fields: the shop reaches its background and its text through the
        // same node. It is limited to 400 inside a box of 500.
        var timer = Ribbon("", Palette.Pale)
            .Into(out crate.timerBackground)
            .Into(out crate.l_timer)
            .Limited(400);
        return Card(
                TabWidth,
                560,
                ShopArt.CrateColor(premium),
                Heading(key).FontSize(46).Limited(TabWidth - 60),
                ShopArt.Crate(premium, 380),
                Box(TabWidth - 60, 70, timer),
                SelectionFrame().Into(out crate.tabLight)
            )
            .Clickable(select)
            .Set<Button>(tab => tab.SpriteNames[(int)ButtonState.Disabled] = "")
            .Into(out crate.tab)
            .With(crate)
            .Named(key);
    }

    /// <summary>
    /// Both displays stand on the same spot and go to their crate's effects field, so switching
    /// crates means showing one and hiding the other.
    /// </summary>
    static Node Stage(LotteryPrefab shop)
    {
        // The fade runs from 1 to 0 in half a second and sits on the group around the sample card,
        // so it leaves the card's own tweens alone.
        var showcase = shop.showcase = new()
        {
            fade = new()
            {
                From = 1,
                To = 0,
                Duration = 0.5f,
                Enabled = false,
            },
        };
        return Box(
                1200,
                ContentHeight,
                Display(premium: false).Into(out shop.classicCrate.effects),
                Display(premium: true).Into(out shop.premiumCrate.effects),
                Caption("shop_may_hold").Offset(0, 615),
                Group(RewardCard.Template.Instantiate().Into(out showcase.cardInfo))
                    .With(showcase.fade)
                    .Scaled(0.8f)
                    .Offset(0, 255)
            )
            .With(showcase);
    }

    static Node Display(bool premium) =>
        Group(
            Rays(ShopArt.CrateColor(premium), 1500).Faded(0.45f).Offset(0, 40),
            Shape("glow", 1100, 260).Tinted(Palette.Ink).Offset(0, -500),
            ShopArt.Crate(premium, 720).Offset(0, -265).PopsIn()
        );

    /// <summary>
    /// Lays out one column for both crates. The title and text start with the classic crate's
    /// words, and their labels are stored so that the shop can change them.
    /// </summary>
    static Node SidePanel(LotteryPrefab shop)
    {
        // 760 - 88 = 672, the common width of the buttons and the text, which leaves 44 on each
        // side.
        const int Inner = SideWidth - 88;
        // Has to be allocated before the deals are built, since they write into its slots: 0 for
        // the single crate, 1 for the five.
        shop.currencyIcons = new Sprite[2];
        // Built ahead of the column so that it can be grouped with the discount ribbon, which
        // overlaps its top right corner. The whole button goes to obj_openx5.
        var several = Deal(
                "openx5",
                shop.Click_x5,
                ButtonKind.Primary,
                out shop.currencyIcons[1],
                out shop.l_price_x5
            )
            .Into(out shop.l_caption_x5)
            .Into(out shop.obj_openx5);
        return Plate(
                Heading("_lott_classic_crate").Limited(Inner).Into(out shop.l_title),
                Divider(),
                Paragraph("_lott_classic_text", Inner).FontSize(42).Into(out shop.l_text),
                Spacer(),
                Row(Content("wrench", "shop_materials"), Content("blueprint", "shop_blueprints")).Gap(12),
                Spacer(),
                SecondaryButton("reconnect", shop.Reconnect, "refresh")
                    .Wide(Inner)
                    .Into(out shop.obj_reconnect),
                Deal(
                        "openx1",
                        shop.Click_x1,
                        ButtonKind.Secondary,
                        out shop.currencyIcons[0],
                        out shop.l_price_x1
                    )
                    .Into(out shop.obj_openx1),
                Free(shop.Click_x1_free).Into(out shop.classicCrate.freeButton),
                Free(shop.Click_x1_free_premium).Into(out shop.premiumCrate.freeButton),
                Box(0, 30),
                Group(several, Ribbon("", Palette.Green).Into(out shop.l_discount).At(Pivot.TopRight, -20, 44))
            )
            .Size(SideWidth, ContentHeight);

        static Node Content(string icon, string key) =>
            Column(Icon(icon, 104).Tinted(Palette.Cyan), Text(key, TextStyle.Small).Limited(210))
                .Gap(8)
                .Wide(214);

        // Each crate has its own free button with its own action, though both stand in the same
        // column.
        static Node Free(Action open) =>
            PrimaryButton("shop_open_free", open, "gift").Size(Inner, 150).Pulsing();

        // Finds the icon and price by the names "Icon" and "Value" inside PriceButton, so those
        // names must match there. The cash icon is only the initial one, as the shop holds the
        // sprite.
        static Node Deal(string key, Action buy, ButtonKind kind, out Sprite icon, out Label price) =>
            PriceButton(key, "cash", action: buy, kind: kind)
                .Size(Inner, 150)
                .Into("Icon", out icon)
                .Into("Value", out price);
    }
}

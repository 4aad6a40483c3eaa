/*
 * Wires the CarsPanel component to the nodes of its screen and registers both with the menu. Small
 * builders make the headline, the data sheet, the strip and the car buttons, and each writes the
 * labels and sprites it creates into a view object through out parameters. Because those builders
 * run as arguments of AddScreen, the panel's references are filled before the screen is
 * registered. Stat and Bonus also append to lists on the sheet's view, so the order of their calls
 * matters.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The car shop: the strip of cars below, the chosen one's name above and its sheet on the right.</summary>
static class CarShopScreen
{
    const int StripHeight = 330;
    const int SheetWidth = 800;
    /// <summary>
    /// The sheet's width less its side padding of 44 on the left and 44 on the right: 800 - 88 =
    /// 712. Change it together with the padding in Sheet.
    /// </summary>
    const int Inner = SheetWidth - 88;

    public static void Add(MenuScene menu)
    {
        var shop = menu.The<CarsPanel>();
        shop.collectablesPanel = menu.The<CollectablePopup>();
        shop.buttonTemplate = new(CarButton);
        // Four grades, looked up by position. The fourth takes rarity 4 and skips rarity 3, so a
        // grade's index is not always its rarity's index.
        shop.gradeColors =
        [
            Palette.Rarities[0].Shaded(0.85f),
            Palette.Rarities[1].Shaded(0.65f),
            Palette.Rarities[2].Shaded(0.8f),
            Palette.Rarities[4],
        ];
        // Derived from gradeColors, so it has to follow that assignment and keeps the same order.
        // Each channel moves 15% of the way to white: 0.4 becomes 0.4 + 0.6 * 0.15 = 0.49. The
        // alpha is then set to 0.6.
        shop.gradeGlowColors =
        [
            .. shop.gradeColors.Select(color => Color.Lerp(color, Color.White, 0.15f).WithAlpha(0.6f)),
        ];
        // The first part runs from id 0 through ProOffset inclusive, hence the + 1, so there an
        // entry's index equals its car id. The cars from Car33 upwards follow in the order of
        // CarModel.All, where index and id need not agree.
        CarIDs[] voices =
        [
            .. Enumerable.Range(0, EnumHandler.ProOffset + 1).Select(id => (CarIDs)id),
            .. CarModel.All.Select(model => model.Id).Where(car => car >= CarIDs.Car33),
        ];
        // Keeps the order of voices, so a change to that list moves the sounds with it.
        shop.selectCarAudio = [.. voices.Select(CarSounds.Selection)];

        // One switcher serves the double tap on the car and is attached to a node of its own
        // further down, so it is created before the tree.
        var toObservation = new SwitchUIPanel { activateUI = menu[MenuPage.Observation], primaryPanel = false };
        // The dark plate behind the strip is 346 high and starts 1 below the screen's edge, so it
        // reaches past the strip, which fills 6 to 336. The observe button stands at 374, clear of
        // both.
        menu.AddScreen(
            MenuPage.Cars,
            FullScreen(
                "Car shop",
                HomeScreen.Shades(),
                Box(1500, 700)
                    .Offset(-450, 0)
                    .Named("Car")
                    .Blocking()
                    .With(
                        new CamActivityDomainBehavior(),
                        new DoubleTapControl { swp = toObservation, evtDelegate = shop.DoubleTapped }
                    ),
                new Node("To observation").With(toObservation),
                Headline().At(Pivot.TopLeft, Margin, -TopBarHeight - 44).Into(out shop.statsView),
                HomeScreen
                    .ObserveButton(menu, CamZoomSpeculation.ObservationParent.Cars)
                    .At(Pivot.BottomLeft, Margin, StripHeight + 44),
                Sheet(shop).At(Pivot.TopRight, -Margin, -TopBarHeight - 28),
                Shape("solid", WidgetRoot.DesignWidth + 2, StripHeight + 16)
                    .Tinted(Palette.Ink)
                    .Faded(0.92f)
                    .At(Pivot.Bottom, 0, -1),
                Strip(shop).At(Pivot.Bottom, 0, 6)
            ),
            shop,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage], mayBeDetour = true }
        );
    }

    /// <summary>
    /// The view has to be attached to the returned column, since that node is the only thing the
    /// caller gets from here.
    /// </summary>
    static Node Headline()
    {
        var view = new StatsView { c_grey = Palette.Muted };
        return Column(
                Row(
                    Grade(120, 84, out view.s_car_grade_bg, out view.l_car_grade),
                    Value("", TextStyle.Title).FontSize(92).Limited(1400).Into(out view.l_car_name)
                ),
                Row(
                    Inset(
                        Icon("power", 56).Tinted(Palette.Amber),
                        Caption("cars_power"),
                        Value().Into(out view.l_car_power)
                    ),
                    Inset(Icon("blueprint", 56).Tinted(Palette.Cyan), Value().Into(out view.l_collectables))
                        .Into(out view.t_collectable)
                )
            )
            .Aligned(Pivot.Left)
            .Gap(16)
            .With(view);
    }

    /// <summary>
    /// The letter takes three quarters of the plate's height in whole numbers: 84 gives a font size
    /// of 63 and 52 gives 39.
    /// </summary>
    static Node Grade(int width, int height, out Sprite plate, out Label letter) =>
        Shape("slant_sheen", width, height)
            .Into(out plate)
            .With(Value().FontSize(height * 3 / 4).Into(out letter));

    /// <summary>
    /// The view is created and stored on the shop before the rows are built, because Stat and Bonus
    /// add to its lists. Arguments are evaluated from left to right, so the lists follow the order
    /// of the rows on the sheet.
    /// </summary>
    static Node Sheet(CarsPanel shop)
    {
        var view = shop.carDataView = new()
        {
            c_normal = Palette.Cyan,
            c_positive = Palette.Green,
            c_negative = Palette.Red,
            c_active_star = Palette.Amber,
        };
        // The bonuses and the collectable info share one box of 196 and would overlap if both were
        // active. Four bonus rows of 42 with three gaps of 2 need 174 of it.
        return Plate(
                Stat(view, CarParts.Health, "part_health", "cars_health"),
                Stat(view, CarParts.Shield, "part_shield", "cars_shield"),
                Stat(view, CarParts.Speed, "part_speed", "cars_speed"),
                Stat(view, CarParts.None, "acceleration", "cars_acceleration"),
                Stat(view, CarParts.Ram, "part_ram", "cars_ram"),
                Stat(view, CarParts.Nitro, "part_nitro", "cars_nitro"),
                Box(
                    Inner,
                    196,
                    Column(Bonus(view), Bonus(view), Bonus(view), Bonus(view)).Gap(2).Into(out view.t_bonuses),
                    Column(
                            Value("", TextStyle.Caption).Limited(Inner).Into(out view.l_collectableInfo),
                            SecondaryButton("cars_find", view.CollectableClicked, "search").Size(Inner, 96)
                        )
                        .Gap(14)
                        .Into(out view.t_collectableInfo)
                ),
                Spacer(),
                Column(
                        Prices(54).Into(out shop.priceView),
                        PrimaryButton("purchase", icon: "cart")
                            .Wide(Inner)
                            .Into(out view.l_buyCaption)
                            .Buys(shop)
                            .Named("Buy car")
                            .Into(out shop.t_buyButton),
                        PrimaryButton("cars_select", shop.SelectCarClicked, "check")
                            .Wide(Inner)
                            .Into(out shop.l_selectCaption)
                            .Into(out shop.t_selectButton)
                    )
                    .Gap(4)
                    .Into(out view.t_shopButtons),
                PrimaryButton("cars_see_offer", shop.OfferCarPurchaseClicked, "tag")
                    .Wide(Inner)
                    .Hidden()
                    .Into(out view.t_purchaseOffer)
            )
            .Gap(6)
            .Padded(new Edges(44, 32, 44, 28))
            .Size(SheetWidth, 1004)
            .Opaque()
            .Blocking()
            .With(view);
    }

    /// <summary>
    /// Adds one row to the sheet and one matching entry to view.stats. Acceleration is not a car
    /// part, so its row is registered under CarParts.None.
    /// </summary>
    static Node Stat(CarDataView view, CarParts part, string icon, string key)
    {
        // Both bars have the same size and share one box, so the green difference bar lies over
        // the cyan one instead of taking a line of its own.
        var row = Column(
                Row(
                        Icon(icon, 46).Tinted(Palette.Cyan),
                        Caption(key).FontSize(36).Aligned(Pivot.Left).Grow(),
                        Value().FontSize(42).Into(out Label figure)
                    )
                    .Gap(14)
                    .Size(Inner, 50),
                Box(
                    Inner,
                    26,
                    Bar(Palette.Cyan, Inner, 26).Into(out FillBar bar),
                    Bar(Palette.Green, Inner, 26)
                        .Set<Sprite>(track => track.SpriteName = "")
                        .Into(out FillBar difference)
                )
            )
            .Gap(0);
        // Has to follow the row's construction, which is what assigns bar, difference and figure.
        view.stats.Add(new(part, bar, difference, figure));
        return row;
    }

    /// <summary>
    /// Each call appends one slot to view.bonusSlots, so the number of calls in Sheet sets how many
    /// bonuses the view has room for.
    /// </summary>
    static Node Bonus(CarDataView view)
    {
        // Starts disabled so that the text doesn't flash when the screen is built. Once enabled it
        // fades the text from amber to pale in 0.8 seconds.
        var flash = new ColorTween
        {
            From = Palette.Amber,
            To = Palette.Pale,
            Duration = 0.8f,
            Enabled = false,
        };
        var row = Row(
                Icon("star", 36).Into(out Sprite star),
                Value("", TextStyle.Caption)
                    .FontSize(34)
                    .Aligned(Pivot.Left)
                    .Grow()
                    .With(flash)
                    .Into(out Label text)
            )
            .Gap(18)
            .Size(Inner - 8, 42);
        view.bonusSlots.Add(new(text, flash, star));
        return row;
    }

    /// <summary>
    /// The grid starts empty and is handed to the shop as the container for its car buttons. The
    /// helper that scrolls to a car goes onto the scroller's inner child, so the lookup depends on
    /// the name "Scroll view", and the ! only silences the compiler.
    /// </summary>
    static Node Strip(CarsPanel shop)
    {
        var strip = Scroller(
            Axis.Horizontal,
            WidgetRoot.DesignWidth,
            StripHeight,
            new Node("Grid").Into(out shop.buttonsContainer),
            withBar: false
        );
        // Wide enough to show that there is another car beyond the chosen one.
        shop.moveToVisible = strip.Child("Scroll view")!.Add(new MoveToVisible { margin = 500 });
        // The strip spans the whole design width, so the margin is set inside the scroll view to
        // keep the end cards off the screen's edges.
        return strip.Set<ScrollView>(view => view.Margin = Margin);
    }

    /// <summary>
    /// Called once per car through shop.buttonTemplate, so each card has its own component. The
    /// blueprint, garage and tag icons share the top right corner and would cover one another if
    /// more than one were shown. The card itself is 286 high, within the strip's 330.
    /// </summary>
    static Node CarButton()
    {
        var button = new CarSelectionButton();
        return Shape("card", 536, 286)
            .With(
                Shape("glow", 520, 270).Offset(0, 10).Into(out button.s_glow),
                Shape("fade_sides", 480, 6)
                    .Tinted(Color.Hex(0xffe08a))
                    .At(Pivot.Bottom, 0, 8)
                    .Into(out button.s_glow2),
                Image(ItemArt.Cars, "", 400, 225).Offset(0, 26).Into(out button.s_car),
                Value().FontSize(40).Limited(480).At(Pivot.Bottom, 0, 18).Into(out button.l_caption),
                Grade(84, 52, out button.s_grade_bg, out button.l_grade).At(Pivot.TopLeft, 22, -18),
                Icon("blueprint", 52)
                    .Tinted(Palette.Cyan)
                    .At(Pivot.TopRight, -22, -18)
                    .Into(out button.t_collecting),
                Icon("garage", 52).Tinted(Palette.Green).At(Pivot.TopRight, -22, -18).Into(out button.t_owned),
                Icon("tag", 52).Tinted(Palette.Amber).At(Pivot.TopRight, -22, -18).Into(out button.t_offer),
                SelectionFrame().Hidden().Into(out button.s_selected)
            )
            .Clickable(button.Clicked)
            .With(button);
    }
}

/*
 * Builds the node tree of the menu's top bar and hands its parts to a new TopBar component. Build
 * lays out one row from left to right, with helpers for the player, car, extras, counters and
 * tanks; each writes its nodes, labels and switchers into the TopBar's fields through out
 * parameters. The component goes on the finished tree last, when those fields are filled. Some
 * buttons have a fixed page, while others get a switcher whose target is left open here.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The template of the <see cref="TopBar"/>.</summary>
static class TopBarView
{
    /// <summary>
    /// Shared by the wells and the square icon buttons, so that everything in the row is equally
    /// tall.
    /// </summary>
    const int Height = 116;
    /// <summary>
    /// The fuel and ticket tanks are both built with this many cells.
    /// </summary>
    const int MostCells = 12;

    /// <summary>
    /// Level keeps the size and swaps the colour to match its bar.
    /// </summary>
    static readonly TextStyle Small = TextStyle.Caption with { Size = 32, Color = Palette.Cyan };

    /// <summary>
    /// Each call makes a separate TopBar with its own nodes, so nothing is shared between two bars
    /// except the menu's pages and panels.
    /// </summary>
    public static Node Build(MenuScene menu)
    {
        var bar = new TopBar();
        // The spacer pushes all that follows the car well to the right. The back button is stored
        // in two fields, and both must keep pointing at the same control. Tickets and medals start
        // hidden. The medal button's switcher neither activates nor deactivates a screen, as it
        // only opens a popup. The row is 56 narrower than the design width, which leaves 28 at
        // each side when centred.
        var buttons = Row(
                IconButton("back", size: Height)
                    .Named("b_Back")
                    .With(bar.sw_back = new())
                    .Into(out bar.b_back)
                    .Into(out bar.backButton),
                IconButton("exit", menu.Controller.ExitClicked, Height).Into(out bar.b_exit),
                Player(bar),
                Car(bar),
                Spacer(),
                Extras(bar),
                Well(Image(Art, "", 314, 176).Scaled(0.5f).Into(out bar.s_cars))
                    .Named("b_cars")
                    .Detour(out bar.sw_cars)
                    .Into(out bar.b_cars),
                Tank("fuel", Palette.Amber, out bar.fuelView)
                    .Named("b_fuel")
                    .Detour(out bar.sw_fuel)
                    .Into(out bar.b_fuel),
                Tank("ticket", Palette.Cyan, out bar.cupTicketsView)
                    .Named("b_cupTickets")
                    .Detour(out bar.sw_cup_tickets)
                    .Into(out bar.b_cupTickets)
                    .Hidden(),
                Well(Counter("medal", 170, out bar.l_medals, out bar.tt_medals), Plus())
                    .Named("b_currency")
                    .With(bar.sw_currency = new() { deactivate = false, activate = false })
                    .Into(out bar.b_currency)
                    .Hidden(),
                Well(
                        Counter("cash", 200, out bar.l_cash, out bar.tt_cash),
                        Counter("credits", 130, out bar.l_credits, out bar.tt_credits),
                        Plus()
                    )
                    .Named("b_shop")
                    .Detour(out bar.sw_shop)
                    .Into(out bar.b_shop),
                Well(Icon("cart"))
                    .Named("b_shop_paid")
                    .Opens(menu[MenuPage.Store], primary: false)
                    .Into(out bar.b_shop_paid),
                IconButton("gear", size: Height)
                    .Named("b_settings")
                    .Opens(menu[MenuPage.Settings], primary: false)
            )
            .Gap(16)
            .Size(WidgetRoot.DesignWidth - 56, TopBarHeight);
        // Comes after the row, because the skill and rank labels and bars are assigned while
        // Player builds it.
        bar.ToggleSkillRank(true);
        // Needs the popup's component to be on its node already. MenuPopups does that after
        // MenuFrame has run, so calling Build directly from MenuFrame would be too early.
        bar.sw_currency.activatePopUp = [menu.The<NotEnoughMedalsPopup>().Node];
        // The band comes before the buttons so that it lies behind them. The bar starts hidden.
        return FullScreen("Top bar", Band().Into(out bar.s_gradient), buttons.At(Pivot.Top))
            .OnLayer(MenuLayers.TopBar)
            .With(bar)
            .Hidden();
    }

    /// <summary>
    /// Slightly wider than the design width, with a thin steel line along its lower edge.
    /// </summary>
    static Node Band() =>
        Shape("solid", WidgetRoot.DesignWidth + 2, TopBarHeight)
            .Tinted(Color.Hex(0x060c15, 0.94f), Color.Hex(0x0f1e31, 0.86f))
            .With(Shape("fade_sides", WidgetRoot.DesignWidth, 3).Tinted(Palette.Steel).At(Pivot.Bottom))
            .At(Pivot.Top);

    /// <summary>
    /// The clickable frame around a group of readouts. It has no click action itself; callers add
    /// one, such as a switcher from Detour.
    /// </summary>
    static Node Well(params IEnumerable<Node> content) =>
        Inset(content).Padded(new Edges(20, 0)).Tall(Height).Clickable();

    /// <summary>
    /// Differs from Opens in that no target page is set and the switcher is handed out for the
    /// TopBar to hold. With primaryPanel false, a back button without a target returns to the
    /// screen that was left.
    /// </summary>
    static Node Detour(this Node button, out SwitchUIPanel switcher) =>
        button.With(switcher = new() { primaryPanel = false });

    static Node Plus() => Icon("plus", 40).Tinted(Palette.Amber);

    static Node Player(TopBar bar)
    {
        // The name gets 330 - 58 = 272, which with the gap of 8 and the flag of 50 fills the 330
        // of the bars below.
        const int Width = 330;
        return Well(
                Image(Portraits.Avatars, "1", 96, 96).Into(out bar.s_avatar),
                Column(
                        Row(
                                Value("", TextStyle.Caption with { Color = Palette.White, Size = 36 })
                                    .Aligned(Pivot.Left)
                                    .Size(Width - 58, 42)
                                    .Verbatim()
                                    .Set<Label>(name => name.Shrinks = false)
                                    .Into(out bar.l_username),
                                Image(CountryBadges.Atlas, "XX", 50, 34).Into(out bar.s_flag)
                            )
                            .Gap(8),
                        Level(Palette.Cyan, Width, out bar.l_skill, out bar.pb_skill),
                        Level(Palette.Violet, Width, out bar.l_rank, out bar.pb_rank)
                    )
                    .Gap(0)
            )
            .Padded(new Edges(10, 0, 20, 0))
            .Named("b_player")
            .Detour(out bar.sw_player)
            .Into(out bar.b_player);
    }

    // It is as high as its children, so that it closes up when both are hidden.
    static Node Level(Color color, int width, out Label label, out FillBar progress) =>
        Column(
                Value("", Small with { Color = color }).Aligned(Pivot.Left).Size(width, 38).Into(out label),
                Bar(color, width, 18).Into(out progress)
            )
            .Gap(0);

    /// <summary>
    /// Power and upgrade count sit at the left of the same box, so they overlap if both are shown.
    /// Their rows are handed out separately from their labels, so that icon and number can be
    /// hidden together.
    /// </summary>
    static Node Car(TopBar bar)
    {
        const int Width = 230;
        return Well(
                Box(160, 100, Image(Art, "", 314, 176).Scaled(0.54f).Into(out bar.s_car)),
                Column(
                        Box(
                            Width,
                            42,
                            Row(
                                    Icon("power", 38).Tinted(Palette.Amber),
                                    Value().FontSize(40).Into(out bar.l_car_power)
                                )
                                .Gap(6)
                                .At(Pivot.Left)
                                .Into(out bar.t_carpower),
                            Row(
                                    Icon("wrench", 38).Tinted(Palette.Green),
                                    Value().FontSize(40).Tinted(Palette.Green).Into(out bar.l_upgradeable)
                                )
                                .Gap(6)
                                .At(Pivot.Left)
                                .Into(out bar.t_upgradeable)
                        ),
                        Level(Palette.Amber, Width, out bar.l_car_level, out bar.pb_carLevel)
                    )
                    .Gap(0)
            )
            .Named("b_carLevel")
            .Detour(out bar.sw_carLevel)
            .Into(out bar.b_carLevel);
    }

    /// <summary>
    /// With no gap, hidden entries leave no space behind. The video button has a row of its own, so
    /// the button and its group can be switched independently.
    /// </summary>
    static Node Extras(TopBar bar) =>
        Row(
                IconButton("globe", size: Height).With(new GoToWebPage()).Into(out bar.socialNetworks),
                IconButton("share", bar.ShareClicked, Height).Into(out bar.b_Share),
                Row(VideoButton().Named("videoAd").Into(out bar.videoAd)).Into(out bar.ads_group)
            )
            .Gap(0);

    static Node VideoButton()
    {
        // Made before the button, because the reward label is written into its field during
        // building; it joins the button at the end.
        var offer = new AdsShowVideoForCredits();
        // Icon above number in a square of 116; the number is limited to 96, which leaves 10 at
        // each side.
        return ButtonOf(
                ButtonKind.Primary,
                null,
                Icon("video", 56),
                Value().FontSize(32).Limited(96).Into(out offer.rewardAmount)
            )
            .Set<Flow>(flow => flow.Axis = Axis.Vertical)
            .Gap(0)
            .Padded(0)
            .Size(Height, Height)
            .With(offer);
    }

    /// <summary>
    /// The number has a fixed width, so a growing amount does not push its neighbours: cash takes
    /// 64 + 10 + 200 = 274. The tween starts disabled and is handed out beside its label, so
    /// whoever changes the amount can run it.
    /// </summary>
    static Node Counter(string icon, int width, out Label label, out TweenText tween) =>
        Row(
                Icon(icon, 64),
                Value("0")
                    .FontSize(46)
                    .Aligned(Pivot.Left)
                    .Size(width, 60)
                    .With(tween = new() { Duration = 0.7f, Enabled = false })
                    .Into(out label)
            )
            .Gap(10);

    /// <summary>
    /// The plus is part of the same well, so a click on it counts as a click on the whole tank.
    /// </summary>
    static Node Tank(string icon, Color color, out FuelView view) =>
        Well(Icon(icon, 68), FuelCells.Build(color, MostCells, 190, 52).Into(out view), Plus());
}

/*
 * Supplies the shared parts of the upgrade screens and the pictures of weapons. Frame assembles a
 * whole screen around an UpgradePanel and fills the panel's fields for the callout, car power,
 * stats, title and inventory button; the caller supplies the strip and the plate's contents,
 * usually with StageUp, which creates the panel's UpgradeView. The private builders each create
 * one view component, bind its nodes with Into and attach it last. Counting tweens are made
 * disabled, so numbers stay still until something enables them.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The blocks that the two upgrade screens share. A plate stands on the right, and a strip of tiles below the car.</summary>
static class UpgradePieces
{
    public const int PlateWidth = 800;
    /// <summary>
    /// The width for content, 712, after 44 of padding on either side.
    /// </summary>
    public const int PlateInside = PlateWidth - 88;
    public const int StripHeight = 270;
    public const int TileHeight = 220;

    /// <summary>
    /// The height left between top bar and strip with a gap of 36 at both ends. Frame places the
    /// plate 36 above the strip, so the two uses of 36 belong together.
    /// </summary>
    const int PlateHeight = WidgetRoot.DesignHeight - TopBarHeight - StripHeight - 2 * 36;
    /// <summary>
    /// Leaves 40 between the stats and the plate, the same gap that Frame keeps beside the
    /// inventory button.
    /// </summary>
    const int StatsWidth = ContentWidth - PlateWidth - 40;

    /// <summary>
    /// StatsView.tat_icons takes over this order, so moving an entry changes which index holds
    /// which picture.
    /// </summary>
    static readonly string[] StatIcons =
    [
        "part_shield",
        "part_health",
        "part_ram",
        "part_speed",
        "part_nitro",
        "damage",
    ];

    /// <summary>Names its pictures after the <see cref="WeaponType"/>.</summary>
    public static Atlas WeaponArt { get; } = new("Weapons by type", name => WeaponPicture(name, grey: false));

    public static Atlas GreyWeaponArt { get; } =
        new("Grey weapons by type", name => WeaponPicture(name, grey: true));

    /// <summary>The frame of an upgrade screen, with all that its base class needs but the <see cref="UpgradeView"/>.</summary>
    public static Node Frame(
        MenuScene menu,
        UpgradePanel panel,
        string titleKey,
        Node strip,
        params IEnumerable<Node> plate
    )
    {
        // Measured down from the top edge, hence negative. The inventory button adds 44 to it and
        // so hangs 36 below the top bar, level with the top of the plate.
        const int TitleRow = -TopBarHeight - 80;
        var screen = ShadedFrame(titleKey, titleKey);
        // The panel's fields are filled as these arguments are evaluated, so the panel is complete
        // for them only once Frame has returned. The strip comes last among the siblings.
        return screen.With(
            Callout().Into(out panel.lineIndicatorNB),
            Box(0, 0, CarPower().Into(out panel.carPowerView)).At(Pivot.Top, -180, TitleRow),
            SecondaryButton("materials_title", icon: "inventory")
                .Size(420, 100)
                .Opens(menu[MenuPage.Inventory], primary: false)
                .At(Pivot.TopRight, -Margin - PlateWidth - 40, TitleRow + 44)
                .Into(out panel.b_inventory),
            Stats().Into(out panel.statsView).At(Pivot.BottomLeft, Margin, StripHeight + 36),
            Plate([
                    Title("").FontSize(64).Limited(PlateInside - 140).Into(out panel.l_infoTitle),
                    Divider(),
                    .. plate,
                ])
                .Gap(16)
                .Size(PlateWidth, PlateHeight)
                .Opaque()
                .Blocking()
                .At(Pivot.BottomRight, -Margin, StripHeight + 36),
            strip.At(Pivot.Bottom)
        );
    }

    /// <summary>A <see cref="Theme.ScreenFrame"/> whose title stands clear of the workshop's signs.</summary>
    public static Node ShadedFrame(string name, string titleKey, params IEnumerable<Node> content)
    {
        // One unit wider than the design on either side, so that no bare edge shows at the rim.
        const int Width = WidgetRoot.DesignWidth + 2,
            Height = TopBarHeight + 130;
        // The fade is 120 high and its centre lies 60 below the solid part's lower edge, so the
        // two meet without gap or overlap.
        var shade = Shape("solid", Width, Height)
            .Tinted(Palette.Ink)
            .With(Shape("fade_down", Width, 120).Tinted(Palette.Ink).Offset(0, -Height / 2 - 60));
        var screen = ScreenFrame(name, titleKey, content).With(shade.Faded(0.8f).At(Pivot.Top));
        // With appends the shade after the title and content. Moving it to the front of the child
        // list makes it draw before them, and so behind.
        shade.Index = 0;
        return screen;
    }

    public static Node Band(int width) => Shape("solid", width, StripHeight).Tinted(Palette.Ink).Blocking();

    /// <summary>Backs a translucent plate, so that the workshop does not show through its text.</summary>
    public static Node Opaque(this Node plate)
    {
        // As a child the backing would draw over the plate, so its depth of -1 puts it behind. The
        // cover of 2 keeps it slightly inside the plate's edge.
        var backing = Shape("plate_white", 0, 0).Tinted(Palette.Ink).Cover(new(2));
        backing.Require<Sprite>().Depth = -1;
        return plate.With(backing).Settled();
    }

    /// <summary>A button of the strip, with the hidden child "Selection".</summary>
    public static Node Tile(int width, Node picture, Node caption) =>
        ButtonOf(
                ButtonKind.Row,
                null,
                picture,
                caption.FontSize(width / 10).Limited(width - 32),
                SelectionFrame().Hidden()
            )
            .Set<Flow>(flow => flow.Axis = Axis.Vertical)
            .Gap(6)
            .Padded(16)
            .Size(width, TileHeight);

    /// <summary>
    /// Starts hidden; the caller binds the node and decides when it shows.
    /// </summary>
    public static Node ReadyMark() =>
        Group(Shape("disc", 66, 66).Tinted(Palette.Green), Icon("upgrade", 46).Tinted(Palette.Ink))
            .Pulsing()
            .At(Pivot.TopRight, -14, -14)
            .Hidden();

    /// <summary>An <see cref="UpgradeView"/> that takes the rest of the plate.</summary>
    public static Node StageUp(UpgradePanel panel)
    {
        // Creates the view and stores it in the panel, so a second call for the same panel would
        // replace the first view.
        var view = panel.upgradeView = new() { owner = panel, itemTemplate = new(Material) };
        // The order of these five children matters to callers: WeaponsScreen inserts a line by
        // index just before the last one, the shop buttons. In the bottom row the find button
        // takes 300 and the gap 20, which leaves the buy button 392 of 712. That button is bound
        // twice, once as the button and once for its caption.
        return Column(
                Row(
                        Value().FontSize(44).Limited(320).Tinted(Palette.Cyan).Into(out view.l_level),
                        Spacer(),
                        Value().FontSize(44).Limited(360).Tinted(Palette.Green).Into(out view.l_delta)
                    )
                    .Size(PlateInside, 56),
                Bar(Palette.Cyan, PlateInside, 26).Into(out view.stageBar),
                Box(
                        PlateInside,
                        300,
                        Box(0, 0).Offset(0, -80).Into(out view.itemsContainer),
                        Image(PartArt, "", 0, 0)
                            .Scaled(1.6f)
                            .Tinted(Palette.Amber)
                            .Offset(0, 30)
                            .Into(out view.s_maxed),
                        Heading("upgrade_maxed")
                            .Limited(PlateInside)
                            .Tinted(Palette.Amber)
                            .Offset(0, -130)
                            .Into(out view.l_maxed)
                    )
                    .Grow(),
                Paragraph("", PlateInside).Tinted(Palette.Red).Into(out view.l_lvl_required),
                Column(
                        Prices(56).Into(out view.priceView),
                        Row(
                                SecondaryButton("upgrade_find", view.FindClicked, "search")
                                    .Wide(300)
                                    .Into(out view.b_find),
                                PrimaryButton("stage up")
                                    .Grow()
                                    .Named("Stage up")
                                    .Buys(panel, confirm: true)
                                    .Into(out view.b_buy)
                                    .Into(out view.l_buy_but)
                            )
                            .Gap(20)
                            .Size(PlateInside, ButtonHeight)
                    )
                    .Gap(12)
                    .Into(out view.shopButtons)
            )
            .Gap(10)
            .Grow()
            .With(view);
    }

    /// <summary>
    /// Looks parts up without their prefix: "nitro" finds "part_nitro".
    /// </summary>
    static Atlas PartArt { get; } = new("Maxed parts", part => Art.Find("part_" + part));

    public static Node CarPower()
    {
        // The number's node is bound both as label and as tween, so the Counter has to be added
        // before the second Into can find it. The box has no size, and its children are placed
        // around its centre.
        var view = new CarPowerView();
        return Box(
                0,
                0,
                Icon("power", 72).Tinted(Palette.Amber).Offset(-50, 0),
                Value("0")
                    .FontSize(80)
                    .Outlined()
                    .Aligned(Pivot.Left)
                    .With(Counter())
                    .Into(out view.l_power)
                    .Into(out view.tt_tween),
                Value("0")
                    .Outlined()
                    .Aligned(Pivot.Left)
                    .With(Icon("upgrade", 48).Into(out view.s_delta_triangle).With(ToTheLeft()))
                    .Into(out view.l_delta)
            )
            .With(view)
            .Named("Car power");
    }

    static Node Stats()
    {
        // A third of the width less 30 for spacing. The texts get 110 less again, which covers the
        // icon of 76 and the gap beside it.
        const int Third = StatsWidth / 3 - 30;
        var view = new StatsView { c_grey = Palette.Muted };
        // Filled before the layout below, which puts all of these icons into one group at the same
        // spot. They start hidden, so that they do not show on top of each other.
        view.tat_icons = [.. StatIcons.Select(icon => Icon(icon, 76).Tinted(Palette.Cyan).Hidden())];
        return Inset(
                Figure(
                    Icon("wrench", 76).Tinted(Palette.Cyan),
                    Caption("stage"),
                    Row(
                            Value().Into(out view.l_stage),
                            Icon("arrow_right", 40).Into(out view.s_triangle),
                            Value().Into(out view.l_stage_next)
                        )
                        .Gap(10)
                ),
                Figure(
                    Group(view.tat_icons),
                    Caption("").Into(out view.l_stat_caption),
                    Value()
                        .Limited(Third - 110)
                        .With(Counter(shorten: true))
                        .Into(out view.l_stat)
                        .Into(out view.tt_stat)
                ),
                Figure(
                    Icon("power", 76).Tinted(Palette.Amber),
                    Caption("upgrade_power"),
                    Value().With(Counter()).Into(out view.l_car_power).Into(out view.tt_car_power)
                )
            )
            .Size(StatsWidth, 150)
            .Opaque()
            .With(view);

        static Node Figure(Node icon, Node caption, Node value) =>
            Row(icon, Column(caption.FontSize(32).Limited(Third - 110), value).Gap(0).Aligned(Pivot.Left))
                .Wide(Third);
    }

    static Node Callout()
    {
        // The ammunition label sits at (184, -90) from the centre of the main label. Its plate,
        // 170 wide and shifted by -29, ends 56 to the right of that, at 240, flush with the main
        // plate's right edge; its top is at -56, which leaves 8 below the main plate.
        const int Width = 480,
            Height = 96;
        var callout = new LineIndicatorNB();

        // The label is the plate's parent and so drawn first; the plate's depth puts it behind.
        var text = Value()
            .FontSize(48)
            .Size(Width - 50, Height)
            .Offset(170, 360)
            .With(Counter(shorten: true))
            .Into(out callout.l_points)
            .With(
                Shape("plate_white", Width, Height)
                    .Tinted(Palette.Ink)
                    .With(Shape("frame_thin", Width, Height).Tinted(Palette.Cyan))
                    .Set<Sprite>(plate => plate.Depth = -1)
                    .Into(out callout.s_text_bg),
                Value()
                    .FontSize(42)
                    .Size(80, 60)
                    .Offset(Width / 2 - 56, -Height / 2 - 42)
                    .Into(out callout.l_bullets)
                    .With(
                        Shape("plate_white", 170, 68)
                            .Tinted(Palette.Ink)
                            .Offset(-29, 0)
                            .Set<Sprite>(plate => plate.Depth = -1),
                        Icon("ammunition", 48).Tinted(Palette.Cyan).Offset(-70, 0)
                    )
            );
        // Plate and ammunition label are children of the text, so they are not listed and get no
        // tween of their own.
        Node[] parts =
        [
            Line().Into(out callout.line1),
            Line().Into(out callout.line2),
            Group(Shape("ring_thin", 56, 56).Tinted(Palette.Cyan).Pulsing(), Shape("dot", 24, 24))
                .Into(out callout.dot),
            text,
        ];
        // A new tween for each part, all with the same timing, so the callout stays unseen for 0.2
        // s and is complete at 0.6 s.
        foreach (var part in parts)
            part.Add(new AlphaTween { Delay = 0.2f, Duration = 0.4f });
        return FullScreen("Callout", parts).With(callout);

        // With its pivot at the left end, a line can be stretched or turned while its start stays
        // in place.
        static Node Line() => Shape("solid", 10, 6).Tinted(Palette.Cyan).Pivoted(Pivot.Left);
    }

    static Node Material()
    {
        const int Side = 230;
        // The spread gives each view its own list of the rarity colours.
        var view = new ItemView { color = [.. Palette.Rarities] };
        // Half as wide again as the tile, 345 against 230, and placed first in the box, so it
        // shows only around the tile.
        var glow = Glow(Palette.White, Side * 3 / 2).Hidden().Into(out view.s_glow);
        // This tween and the scale tween below share duration and style, so when started together
        // the glow is brightest at its largest. Change both durations or the two drift apart.
        view.ta_glow = glow.Add(
            new AlphaTween
            {
                From = 0.25f,
                To = 0.7f,
                Duration = 0.8f,
                Style = TweenStyle.PingPong,
            }
        );
        view.ts_glow = glow.Add(
            new ScaleTween
            {
                From = new(0.9f),
                To = new(1.1f),
                Duration = 0.8f,
                Style = TweenStyle.PingPong,
            }
        );
        // Later children draw over earlier ones: the empty look and the border cover the
        // background, and the icon lies above them. The inner card is 10 smaller than s_bg, which
        // leaves a rim of 5 in that sprite's colour. The amount stands below the tile, outside its
        // 230 by 230.
        return Box(
                Side,
                Side,
                glow,
                Shape("plate_white", Side, Side)
                    .Into(out view.s_bg)
                    .With(Shape("card", Side - 10, Side - 10).Faded(0.8f)),
                Shape("plate_inset", Side, Side).Hidden().Into(out view.s_bg_no_items),
                Shape("frame_thin", Side, Side).Hidden().Into(out view.s_border),
                Image(ItemArt.Materials, "", Side, Side).Into(out view.s_icon),
                Value().FontSize(48).Outlined().Offset(0, -Side / 2 - 34).Into(out view.l_amount)
            )
            .Clickable()
            .Into(out view.bc_collider)
            .With(view)
            .Named("Material");
    }

    /// <summary>
    /// Disabled at first, so adding it to a label does not start a count.
    /// </summary>
    static TweenText Counter(bool shorten = false) =>
        new()
        {
            Duration = 1,
            Enabled = false,
            shorten = shorten,
        };

    /// <summary>
    /// Joins the node's right edge to the left edge of its host with a gap of 4, so the icon keeps
    /// to the left of the number.
    /// </summary>
    static Pin ToTheLeft() =>
        new()
        {
            Side = Pivot.Left,
            Own = Pivot.Right,
            Offset = new(-4, 0),
        };

    /// <summary>
    /// Gives null for a name that is no WeaponType and for a type that WeaponHolder has no index
    /// for. The second test matters as well because Enum.TryParse also accepts numbers as text. The
    /// picture itself is painted by the function passed on, at the size that function is given.
    /// </summary>
    static Picture? WeaponPicture(string name, bool grey) =>
        Enum.TryParse(name, out WeaponType weapon) && WeaponHolder.GetWeaponIndex(weapon) >= 0
            ? new TexturePicture(
                512,
                256,
                (width, height) =>
                    grey
                        ? Greyed(WeaponPictures.Of(weapon, width, height))
                        : WeaponPictures.Of(weapon, width, height)
            )
            : null;

    static Texture Greyed(Texture picture) =>
        Texture.Paint(
            picture.Width,
            picture.Height,
            (u, v) =>
            {
                // The mean of the three channels plus a half: black becomes 0.5, and a mean of 0.5
                // already gives 1. The result is a pale grey picture, while alpha is kept, so the
                // outline does not change.
                var color = picture.Sample(u, v);
                float light = 0.5f + (color.R + color.G + color.B) / 3;
                return new(light, light, light, color.A);
            }
        );
}

/*
 * Builds two views of the same booster kinds: the garage's shop page, with a card for each kind
 * beside a plate of details, and the popup before a race, with a switch and a caption for each
 * kind. Kinds sets the order in both, and the panels receive their buttons in that order. The
 * nodes are written into the fields of BoostersPanel and TunersPanel as they are made, and those
 * panels handle the clicks for buying, installing and confirming.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The garage's booster shop, and the popup that picks boosters before a race.</summary>
static class BoosterScreens
{
    /// <summary>
    /// The position in this list sets a booster's place on screen. Both layouts are measured for
    /// four entries, so a fifth would need new offsets in ShopEntry and AddTuners.
    /// </summary>
    static readonly BoosterType[] Kinds =
    [
        BoosterType.Nitro,
        BoosterType.Health,
        BoosterType.Shield,
        BoosterType.Damage,
    ];

    public static void Add(MenuScene menu)
    {
        AddShop(menu);
        AddTuners(menu);
    }

    /// <summary>
    /// The enum's name lookup supplies the picture's name, so a new kind needs an icon under that
    /// name in ItemArt.Icons.
    /// </summary>
    static Node Picture(BoosterType booster, int size) =>
        Image(ItemArt.Icons, EnumHandler.Get_BoosterName_ByID(booster), size, size);

    static void AddShop(MenuScene menu)
    {
        const int Inside = UpgradePieces.PlateInside;
        var panel = menu.The<BoostersPanel>();
        panel.c_installed = Palette.Green;
        panel.c_normal = Palette.Steel;
        // Collected into an array so that ShopEntry runs once for each kind. The buttons found on
        // the next line then belong to the very nodes that are put into the shop's box; a lazy
        // query would build a second set.
        Node[] entries = [.. Kinds.Select(ShopEntry)];
        panel.boosters = [.. entries.Select(entry => entry.Require<BoosterButton>())];
        var mechanic = MechanicScreen
            .Figure(Paragraph("boosters_welcome", Inside), out panel.mechanicTweens)
            .Into(out panel.s_mechanic);
        // Purchase, install and uninstall all lie on the plate from the start and none is hidden
        // here; the panel holds each one in a field.
        menu.AddScreen(
            MenuPage.Boosters,
            UpgradePieces.ShadedFrame(
                "Booster shop",
                "boosters_title",
                Box(1700, 360, entries).At(Pivot.BottomLeft),
                Plate(
                        mechanic,
                        Title("").FontSize(64).Limited(Inside).Into(out panel.l_title),
                        Paragraph("", Inside).Into(out panel.l_desc),
                        Prices(56).Into(out panel.price_holder),
                        PrimaryButton("purchase").Wide(Inside).Buys(panel).Into(out panel.b_buy),
                        PrimaryButton("booster_install", panel.InstallClicked)
                            .Wide(Inside)
                            .Into(out panel.b_install),
                        SecondaryButton("booster_uninstall", panel.UninstallClicked)
                            .Wide(Inside)
                            .Into(out panel.b_uninstall)
                    )
                    .Wide(UpgradePieces.PlateWidth)
                    .Opaque()
                    .At(Pivot.BottomRight)
            ),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage] }
        );
    }

    static Node ShopEntry(BoosterType booster, int index)
    {
        var button = new BoosterButton { booster = booster };
        // The four centres fall at -665, -265, 135 and 535. With cards 370 wide this leaves gaps
        // of 30, and the first card's left edge lies at -850, the edge of the 1700 wide box.
        Vector3 place = new(-665 + 400 * index, 0, 0);
        // Each card fades in while it rises 300 units, starting 0.08 seconds after the one before
        // it. The last starts at 0.24 seconds and rests at 0.54. The two tweens need equal
        // durations and delays to stay together.
        return Card(
                370,
                360,
                Palette.Steel,
                Picture(booster, 260),
                Value().Outlined().At(Pivot.BottomRight, -28, 20).Into(out button.l_amount)
            )
            .Into("Frame", out button.s_bg)
            .Clickable()
            .With(
                button,
                new AlphaTween { Duration = 0.3f, Delay = 0.08f * index },
                new PositionTween
                {
                    From = place + Direction.Down * 300,
                    To = place,
                    Duration = 0.3f,
                    Delay = 0.08f * index,
                    Curve = Curve.EaseOut,
                }
            )
            .Named($"Booster {booster}");
    }

    static void AddTuners(MenuScene menu)
    {
        const int Step = 390;
        var panel = menu.The<TunersPanel>();
        // The components are made first and get their nodes in the loop below, so the panel's
        // array and the picker hold the same objects.
        panel.addButtons =
        [
            .. Kinds.Select(booster => new AddBoosterButton
            {
                booster = booster,
                c_normal = Palette.Green,
                c_installed = Palette.Steel,
            }),
        ];
        // Must exist before the popup is built, because the confirm button carries it.
        panel.buyItem = new() { activeScreen = panel };
        var picker = Box(
            4 * Step,
            520,
            Icon("arrow_down", 56).Tinted(Palette.Amber).Offset(0, -250).Into(out panel.s_arrow)
        );
        // Subtracting 1.5 centres four columns: the offsets are -585, -195, 195 and 585. A switch
        // reaches down to -90 and its caption starts at -115, so the two click areas do not
        // overlap.
        foreach (var (index, button) in panel.addButtons.Index())
            picker.With(
                Switch(button).Offset((index - 1.5f) * Step, 80),
                Caption(button).Offset((index - 1.5f) * Step, -160)
            );
        menu.AddPopup(
            Popup(
                    "boosters_title",
                    1760,
                    picker,
                    Paragraph("").Into(out panel.l_desc),
                    Row(
                        Inset(Icon("power", 64).Tinted(Palette.Amber), Value().Into(out panel.l_power)),
                        Prices(56).Into(out panel.price_align)
                    ),
                    ButtonRow(
                        SecondaryButton("cancel", panel.CancelClicked),
                        PrimaryButton("boosters_confirm", panel.ConfirmClicked).With(panel.buyItem)
                    )
                )
                .ConfirmedByPointer(),
            panel
        );
        // Looked up later and among inactive nodes too, since the event panel may be hidden at
        // that moment and would otherwise not be found.
        menu.Later(() => panel.eventInfoPanel = menu.Root.GetBelow<EventInfoPanel>(includeInactive: true));
    }

    /// <summary>
    /// The background is the card's Glow child, where a shop entry takes the Frame. The selection
    /// frame, plus sign and ribbon are all built in and kept in the button's fields.
    /// </summary>
    static Node Switch(AddBoosterButton button) =>
        Card(
                350,
                340,
                Palette.Steel,
                Picture(button.booster, 250),
                SelectionFrame(Palette.Green).Into(out button.s_glow),
                Icon("plus", 64).Tinted(Palette.Amber).At(Pivot.TopRight, -18, -18).Into(out button.s_plus),
                Ribbon("booster_held", Palette.Green).At(Pivot.Bottom, 0, 16).Into(out button.t_free)
            )
            .Into("Glow", out button.s_bg)
            .Clickable()
            .With(button)
            .Named($"Add {button.booster}");

    /// <summary>
    /// Makes a second clickable component for the same booster and stores it in the switch's
    /// boosterButton, so a click on the caption is handled apart from one on the picture.
    /// </summary>
    static Node Caption(AddBoosterButton owner)
    {
        var button = owner.boosterButton = new()
        {
            booster = owner.booster,
            c_normal = Palette.Steel,
            c_selected = Palette.Amber,
        };
        return Group(
                Shape("frame_thin", 380, 90).Into(out button.s_contour),
                Value().FontSize(30).Limited(352).Into(out button.l_caption)
            )
            .Clickable()
            .With(button)
            .Named($"About {owner.booster}");
    }
}

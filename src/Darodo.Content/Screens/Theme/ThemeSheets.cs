/*
 * Builds sample screens out of the theme's pieces and offers them as named builders in one list. A
 * caller picks a pair from the list and runs its function, which returns a finished node tree.
 * Control samples pass through a helper that repeats a piece once per button state, while other
 * sheets set states by hand or leave them as built. The card sheet is also used as the background
 * of the popup sheet, so a change to it shows in both. Texts, prices and ranks are fixed samples
 * or worked out from an index.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Full-screen sheets that show every piece of the theme in every state, for the gallery.</summary>
public static class ThemeSheets
{
    /// <summary>
    /// The entries hold the methods themselves, not their results, so creating this list builds no
    /// nodes. Each call of a Build function makes a new tree.
    /// </summary>
    public static IReadOnlyList<(string Name, Func<Node> Build)> All { get; } =
    [
        ("theme-controls", Controls),
        ("theme-cards", Cards),
        ("theme-pages", Paging),
        ("theme-icons", Icons),
        ("theme-popup", Question),
        ("theme-title", Celebration),
    ];

    /// <summary>
    /// The bottom row is given a set size, which leaves spare width for the first plate's Grow to
    /// take; the second plate and the last column keep their own widths. The slider's knob is put
    /// in its hover state by hand because it is not passed through InEveryState.
    /// </summary>
    static Node Controls() =>
        ScreenFrame(
                "Controls",
                "sheet_controls",
                Column(
                        InEveryState(() => PrimaryButton("continue", icon: "play")),
                        InEveryState(() => SecondaryButton("cancel")),
                        InEveryState(() => Row(DangerButton("close").Wide(352), IconButton("gear"))),
                        InEveryState(() => Tab("ballanced", icon: "car").Wide(500))
                    )
                    .Gap(20)
                    .At(Pivot.TopLeft),
                Column(
                        TileButton("sheet_cards", "garage"),
                        PriceButton("", "credits", "250", kind: ButtonKind.Secondary),
                        PriceTag("cash", "12 500").Wide(360)
                    )
                    .Gap(48)
                    .At(Pivot.TopRight),
                Row(
                        Plate(
                                SectionHeading("sheet_controls"),
                                SettingRow(
                                    "nitro",
                                    SliderBar(520, 0.7f)
                                        .Set<Button>(knob => knob.SetState(ButtonState.Hover, instant: true))
                                ),
                                SettingRow("look behind", Row(Switch(), Switch(on: true))),
                                Row(CheckBox("yes", on: true), CheckBox("no"), TextBox("sheet_hint", 480))
                                    .Gap(40)
                            )
                            .Grow()
                            .Stretch(),
                        Plate(
                                StatBar("part_speed", "fast", value: 0.8f, number: "212"),
                                StatBar("part_health", "heavy", value: 0.45f, number: "1480"),
                                StatBar("part_nitro", "nitro", value: 0.15f, number: "2.4")
                            )
                            .Gap(40)
                            .Stretch(),
                        Column(
                                PriceButton("continue", "cash", "4 800"),
                                Stars(3),
                                Row(Ribbon("pro", Palette.Amber), Badge("3"), Spinner(90))
                            )
                            .Gap(48)
                    )
                    .Gap(40)
                    .Size(ContentWidth, 540)
                    .At(Pivot.Bottom)
            )
            .OnBackdrop();

    static Node Cards()
    {
        // Read by the same index as the prizes below and Palette.Rarities, so the three must stay
        // in step and cover indices 0 to 4.
        string[] rarities = ["copper", "silver", "gold", "amethyst", "ruby"];
        string[] prizes = ["crate", "medal", "credits", "ticket", "fuel"];
        // Eight cards in cells 470 wide take 3760 units, more than the 2731 of the screen, so the
        // strip has something to scroll. The index wraps at five: card 5 is copper again, and only
        // card 1 shows the selection frame.
        return ScreenFrame(
                "Cards",
                "sheet_cards",
                Tabs(Tab("easy", icon: "icon_race"), Tab("medium", icon: "trophy"), Tab("hard", icon: "skull"))
                    .At(Pivot.TopRight, 0, 134),
                ScrollGrid(
                        Axis.Horizontal,
                        ContentWidth,
                        600,
                        470,
                        600,
                        cells: Enumerable.Range(0, 8).Select(i => Prize(i % 5, i == 1))
                    )
                    .At(Pivot.Top),
                Scroller(Axis.Vertical, 1500, 460, Column(Enumerable.Range(0, 9).Select(Standing)).Gap(12))
                    .At(Pivot.BottomLeft),
                Plate(Heading("sheet_cards"), Divider(), Paragraph("sheet_text"), Note("sheet_hint"))
                    .Size(1000, 460)
                    .At(Pivot.BottomRight)
            )
            .OnBackdrop();

        // The price follows from the rarity: index 0 gives 750 and index 4 gives 3750. Cards are
        // 420 by 540 in cells of 470 by 600, which leaves 50 units between neighbours. The icon
        // grows to take the height that the heading and price leave.
        Node Prize(int rarity, bool chosen) =>
            Card(
                    420,
                    540,
                    Palette.Rarities[rarity],
                    Heading(rarities[rarity]),
                    Icon(prizes[rarity], 250).Grow(),
                    PriceTag("cash", $"{(rarity + 1) * 750}").Stretch(),
                    SelectionFrame().Hidden(!chosen)
                )
                .Clickable();
    }

    /// <summary>
    /// A page holds 4 by 2 cells, so 21 offers spill onto a third page that is not full, which
    /// shows the dots and the paging with an incomplete last page.
    /// </summary>
    static Node Paging()
    {
        var sheet = ScreenFrame(
            "Pages",
            "sheet_cards",
            Column(
                    Pages(4, 2, 600, 380, Enumerable.Range(0, 21).Select(Offer)).Into(out CellGrid grid),
                    PageDots().Into(out DotScrollBar dots),
                    Row(
                            RunningArrows(),
                            Inset(Prices().Set<PriceView>(view => view.SetPrice(15, 2500))),
                            Value().Wide(300).With(new TweenText { to = 1_500_000, shorten = true })
                        )
                        .Gap(80)
                )
                .Gap(48)
        );
        // Has to come after the grid has its cells, since the dots are made from the filled list.
        // Both components were picked out of the tree by the Into calls above.
        dots.UpdateDotList(grid);
        return sheet.OnBackdrop();

        static Node Offer(int index)
        {
            // The rank key repeats after ten offers and the state after four: offer 13 gets rank 3
            // and state 1. The button is 40 units smaller than its cell each way, which forms the
            // gaps.
            var offer = TileButton($"_pvp_rank_{index % 10}", "crate", kind: ButtonKind.Row).Size(560, 340);
            return offer.Set<Button>(button => button.SetState((ButtonState)(index % 4), instant: true));
        }
    }

    /// <summary>
    /// Place counts from zero. Place 0 shows "1", rank 9 and 900 medals; place 8 shows "9", rank 1
    /// and 220. Past place 9 the rank key would turn negative. The spacer pushes the medals to the
    /// far end of the row.
    /// </summary>
    static Node Standing(int place) =>
        ListRow(
            1500,
            null,
            Value($"{place + 1}").Wide(60).Tinted(Palette.Cyan),
            Icon("profile", 56),
            Caption($"_pvp_rank_{9 - place}"),
            Spacer(),
            Amount("medal", $"{900 - 85 * place}", 46)
        );

    /// <summary>
    /// Icons are found by path, so a new file in an Icons folder appears without a change here. The
    /// block has room for 14 by 7, or 98, and the sort keeps the order steady. The file name
    /// without its extension is the sprite name.
    /// </summary>
    static Node Icons() =>
        ScreenFrame(
                "Icons",
                "sheet_icons",
                Grid(
                    14,
                    7,
                    184,
                    168,
                    ContentFiles
                        .All.Paths.Where(path => path.Contains("Icons"))
                        .Order()
                        .Select(path => Icon(Path.GetFileNameWithoutExtension(path), 120))
                )
            )
            .OnBackdrop();

    /// <summary>
    /// Cards already puts itself on the backdrop, so none is added here.
    /// </summary>
    static Node Question() =>
        Group(
            Cards(),
            Popup(
                    "sheet_cards",
                    Amount("trophy_gold", "1 250", 96),
                    Paragraph("sheet_text"),
                    ButtonRow(SecondaryButton("no"), PrimaryButton("yes"))
                )
                .Closable()
        );

    /// <summary>
    /// The animation is started while the tree is being built, so the sheet needs no other trigger.
    /// The time goes through Value because it is shown as it is, while the rank is a key to
    /// translate.
    /// </summary>
    static Node Celebration() =>
        FullScreen(
                "Celebration",
                TitleBurst().Set<TitleAnimation>(animation => animation.Play("Fadein")),
                Column(
                        Text("_pvp_rank_8", TextStyle.Banner).Tinted(Palette.White, Palette.Amber),
                        Value("01:24:56", TextStyle.Digits)
                    )
                    .Gap(0)
            )
            .OnBackdrop();

    /// <summary>
    /// Calls make once for each value of ButtonState, so a state added to the enum adds a copy to
    /// every such row. The function must return a new node each time: a shared one would end up
    /// with the last state only.
    /// </summary>
    static Node InEveryState(Func<Node> make) =>
        Row(
                Enum.GetValues<ButtonState>()
                    .Select(state =>
                    {
                        var node = make();
                        // Reaches all the buttons in the piece, because a sample may be a row that
                        // holds several, such as the danger button beside the gear.
                        node.GetAllBelow<Button>().ForEach(button => button.SetState(state, instant: true));
                        return node;
                    })
            )
            .Gap(40);
}

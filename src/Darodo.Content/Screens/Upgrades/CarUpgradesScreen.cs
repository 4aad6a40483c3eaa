/*
 * Builds the CarUpgrades page inside the shared Frame: a strip of tiles, an info text with its
 * toggle, and the stage-up and car level views. Strip gives CarUpgradePanel its part tiles, and
 * two more tiles call its CarLevelClicked and open the mechanic's page. The level view starts
 * hidden. Both the panel's fields and those of the smaller views are filled while the nodes are
 * built, so the order of building matters.
 */
using static Darodo.Content.Theme;
using static Darodo.Content.UpgradePieces;

namespace Darodo.Content;

/// <summary>The car upgrade screen.</summary>
static class CarUpgradesScreen
{
    const int TileWidth = 348;

    /// <summary>
    /// The order here becomes the order of the panel's carparts. The tutorial finds the health tile
    /// with (int)CarParts.Health as the index, so that entry must stay at the place that equals its
    /// enum value. The last entry, with CarParts.None, is the tile for weapon upgrades.
    /// </summary>
    static readonly (CarParts Part, string Key, string Icon)[] Parts =
    [
        (CarParts.Nitro, "e_nitro", "part_nitro"),
        (CarParts.Speed, "e_speed", "part_speed"),
        (CarParts.Ram, "e_ram_dmg", "part_ram"),
        (CarParts.Health, "e_health", "part_health"),
        (CarParts.Shield, "e_shield", "part_shield"),
        (CarParts.None, "upgrade_weapons", "missile"),
    ];

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<CarUpgradePanel>();
        // Arguments run from first to last: the paragraph sets l_infoDescription before the info
        // button reads its Node. Moving the button above the paragraph would read the field too
        // early.
        menu.AddScreen(
            MenuPage.CarUpgrades,
            Frame(
                menu,
                panel,
                "upgrades_title",
                Strip(menu, panel),
                Paragraph("", PlateInside)
                    .FontSize(38)
                    .Size(PlateInside, 140)
                    .Into(out panel.l_infoDescription),
                IconButton("info", size: 72)
                    .With(new CarInfoToggle { panel = panel.l_infoDescription.Node })
                    .At(Pivot.TopRight, -28, -36),
                StageUp(panel),
                Level(panel).Hidden()
            ),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage], mayBeDetour = true }
        );
    }

    static Node Strip(MenuScene menu, CarUpgradePanel panel)
    {
        // An array rather than a lazy query, so that the selections collected next sit on the same
        // tiles that go into the row.
        Node[] tiles = [.. Parts.Select(PartTile)];
        panel.carparts = [.. tiles.Select(tile => tile.Require<CarpartSelection>())];
        // Not a CarpartSelection, so it is missing from carparts; the panel marks it through
        // carLevelFrame instead.
        var level = Tile(TileWidth, Icon("xp", 120), Heading("car_level"))
            .OnClick(panel.CarLevelClicked)
            .Into("Selection", out panel.carLevelFrame)
            .Named("Car level");
        var mechanic = Tile(TileWidth, Icon("wrench", 120).Tinted(Palette.Cyan), Heading("mechanic_title"))
            .Opens(menu[MenuPage.Mechanic], primary: false)
            .Into(out panel.b_mechanic)
            .Named("Mechanic");

        // The seven tiles of the game as it is; the mechanic's makes the others narrower.
        const int Tiles = 7 * (TileWidth + Spacing) - Spacing;

        // The band is wider than the screen and slides in from the left.
        var band = Band(WidgetRoot.DesignWidth).Pivoted(Pivot.Left).Into(out panel.s_parts_container);
        // The band's origin is its left edge, so half the design width moves the row to its
        // middle. Grow lets eight tiles share the width of seven.
        band.With(
            Row([.. tiles.Append(level).Append(mechanic).Select(Modifiers.Grow)])
                .Wide(Tiles)
                .Offset(WidgetRoot.DesignWidth / 2, 0)
        );
        // Starts disabled and without end points, so the band stays where it is until the tween is
        // set up and enabled through tp_scroller.
        panel.tp_scroller = band.Add(
            new PositionTween
            {
                Duration = 0.45f,
                Curve = Curve.EaseOut,
                Enabled = false,
            }
        );
        return Box(WidgetRoot.DesignWidth, StripHeight, band);
    }

    /// <summary>
    /// The selection component keeps the ready mark and the selection frame of its own tile. Strip
    /// finds it again with Require, so each tile must carry one.
    /// </summary>
    static Node PartTile((CarParts Part, string Key, string Icon) entry)
    {
        var selection = new CarpartSelection { partType = entry.Part };
        return Tile(TileWidth, Icon(entry.Icon, 120).Tinted(Palette.Cyan), Heading(entry.Key))
            .With(ReadyMark().Into(out selection.s_upgradeable))
            .Into("Selection", out selection.t_selection)
            .With(selection)
            .Named($"Part {entry.Part}");
    }

    /// <summary>
    /// The buy button is stored twice, in the view as buyButton and in the panel as l_buy_caption,
    /// and its purchase goes through the panel. The price and the maxed heading are both built,
    /// each with a field in the view.
    /// </summary>
    static Node Level(CarUpgradePanel panel)
    {
        var view = panel.carLevelView = new();
        return Column(
                Box(
                        PlateInside,
                        280,
                        Glow(Palette.Cyan, 420).Into(out view.s_glow),
                        Image(ItemArt.Cars, "", 512, 288).Into(out view.s_car)
                    )
                    .Grow(),
                Value().FontSize(44).Tinted(Palette.Cyan).Into(out view.l_level),
                Bar(Palette.Amber, PlateInside, 30).Into(out view.progressBar),
                Prices(56).Into(out view.priceView).With(MoreExperience()),
                Heading("upgrade_maxed").Limited(PlateInside).Tinted(Palette.Amber).Into(out view.t_maxLevel),
                PrimaryButton("level up")
                    .Wide(PlateInside)
                    .Buys(panel)
                    .Into(out view.buyButton)
                    .Into(out panel.l_buy_caption)
            )
            .Gap(12)
            .Grow()
            .With(view);
    }

    /// <summary>
    /// The popup is looked up on the click, so it need not exist while this screen is built, but a
    /// click without an instance throws. The offset puts the right edge of the 64 wide button 8
    /// units inside the plate's inner edge.
    /// </summary>
    static Node MoreExperience() =>
        IconButton("plus", () => NotEnoughXpPopup.instance!.Node.Active = true, 64)
            .Named("More experience")
            .Offset(PlateInside / 2 - 40, 0);
}

/*
 * Builds the weapon shop on the frame from UpgradePieces: a scrolling strip of weapon tiles below
 * and a plate on the right. The plate gets two bodies, StageUp for upgrading and Offer for buying,
 * both hidden at first and each tied to its own view on the WeaponUpgradePanel. The panel receives
 * WeaponTile as a template rather than finished tiles. Its fields are filled step by step in Add
 * before it is registered with the page.
 */
using static Darodo.Content.Theme;
using static Darodo.Content.UpgradePieces;

namespace Darodo.Content;

/// <summary>The weapon shop and upgrade screen.</summary>
static class WeaponsScreen
{
    const int TileWidth = 274;

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<WeaponUpgradePanel>();
        panel.aShopType = AShop.WeaponShop;
        panel.buttonTemplate = new(WeaponTile);
        panel.collectablesPanel = menu.The<CollectablePopup>();

        // The cell is wider than the tile by Spacing, which makes the gap between tiles.
        var list = ScrollGrid(
                Axis.Horizontal,
                WidgetRoot.DesignWidth - 48,
                StripHeight,
                TileWidth + Spacing,
                StripHeight,
                withBar: false
            )
            .Set<ScrollView>(view =>
            {
                view.RestingShare = 0.5f;
                view.Margin = -SelectionGlow; // which alone may reach past the ends
            })
            .Into(out panel.weaponGrid);
        // Needs weaponGrid, which the Into above has just set. With snapping off, the strip stays
        // where a drag leaves it.
        panel.weaponCenterOnChild = panel.weaponGrid.Node.Add(new ChildCentring { SnapsAfterDrag = false });
        // StageUp returns five children and With appends a sixth. Count is then 6, so the new line
        // moves to index 4 and the shop buttons to 5. Adding or moving children at the end of
        // StageUp shifts this place.
        var stageUp = StageUp(panel);
        // Between the materials and the price.
        stageUp.With(InRace().Into(out panel.l_inRace)).Children[^1].Index = stageUp.Children.Count - 2;
        // Going back from here leads to the garage, whichever page opened this one, unlike the
        // pages that use returnsToOpener.
        menu.AddScreen(
            MenuPage.Weapons,
            Frame(
                menu,
                panel,
                "upgrade_weapons",
                Group(Band(WidgetRoot.DesignWidth + 2), list),
                stageUp.Hidden(),
                Offer(panel).Hidden()
            ),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Garage] }
        );
    }

    /// <summary>Says what a weapon of the garage is worth on the track.</summary>
    static Node InRace() =>
        Paragraph("weapons_share_stage", PlateInside).FontSize(38).Tinted(Palette.Amber).Size(PlateInside, 104);

    static Node WeaponTile()
    {
        // Both atlases take the same weapon names, so one name serves for the coloured and the
        // grey picture.
        var button = new WeaponSelectionButton { atlas = WeaponArt, bw_atlas = GreyWeaponArt };
        return Tile(
                TileWidth,
                Image(WeaponArt, "", 250, 140).Into(out button.s_icon),
                Value().Into(out button.l_caption)
            )
            .With(
                ReadyMark().Into(out button.s_can_upgrade),
                Icon("blueprint", 60)
                    .Tinted(Palette.Cyan)
                    .At(Pivot.TopLeft, 18, -16)
                    .Into(out button.t_collecting),
                // Whichever tile is chosen, the strip is as long as with a glow at each end.
                Box(0, 0).Cover(new(-SelectionGlow))
            )
            .Into("Selection", out button.t_selection)
            .With(button);
    }

    static Node Offer(WeaponUpgradePanel panel)
    {
        // Created here and stored in the panel, as StageUp does with its view, so Offer is meant
        // to run once per panel.
        var view = panel.weaponInfoView = new() { owner = panel };
        // The number of detail rows follows the length of the view's own l_details array. Select
        // is lazy, so the rows are made, and the array's slots filled, only when Column goes
        // through them. The in-race line here is fixed text, whereas the one in the upgrade body
        // is bound to l_inRace.
        return Column(
                Paragraph("", PlateInside).FontSize(38).Size(PlateInside, 110).Into(out view.l_description),
                Column(Enumerable.Range(0, view.l_details.Length).Select(Detail)).Gap(0).Grow(),
                InRace(),
                Column(
                        Row(
                            Icon("blueprint", 64).Tinted(Palette.Cyan),
                            Value().FontSize(44).Limited(PlateInside - 100).Into(out view.l_blueprints)
                        ),
                        SecondaryButton("upgrade_find", view.CollectableClicked, "search").Wide(PlateInside)
                    )
                    .Into(out view.blueprintInfo),
                Column(
                        Prices(56).Into(out view.priceView),
                        PrimaryButton("purchase")
                            .Wide(PlateInside)
                            .Buys(panel)
                            .Into(out view.b_buy)
                            .Into(out view.l_buy_caption)
                    )
                    .Gap(12)
                    .Into(out view.shopButtons)
            )
            .Gap(12)
            .Grow()
            .With(view);

        // Fills slot index of l_details as a side effect of building the row.
        Node Detail(int index) =>
            Row(
                    Shape("slant", 16, 30).Tinted(Palette.Cyan),
                    Value("", TextStyle.Body)
                        .FontSize(34)
                        .Limited(PlateInside - 50)
                        .Into(out view.l_details[index])
                )
                .Gap(16)
                .Aligned(Pivot.Left)
                .Size(PlateInside, 50);
    }
}

/*
 * Builds the materials page and its sell popup and registers both with the menu. Add puts an
 * InventoryPanel on the page and gives it Shelves as a template, which builds the paged grid, the
 * page dots and the side plate around a new InventoryPrefab. Into writes nodes into the fields of
 * such components while the tree is being built, so the fields are filled before the component
 * itself is attached or handed to the menu.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The materials inventory and its sell popup.</summary>
static class InventoryScreen
{
    const int PageWidth = 1790;
    const int PageHeight = 1140;
    const int PageGap = 40; // keeps the glow of the next page's cards out of sight

    public static void Add(MenuScene menu)
    {
        // The host is one PageGap wider than the shelves and starts half a gap, 20, further left,
        // which leaves 20 spare on both sides for the wider grid cells.
        var host = Box(PageWidth + InventoryPrefab.PageMargin + PageGap, ContentHeight)
            .With(new InventoryPanel { inventoryTemplate = new(Shelves) });
        menu.AddScreen(
            MenuPage.Inventory,
            ScreenFrame("Materials", "materials_title", host.At(Pivot.Left, -PageGap / 2)).OnBackdrop(),
            new TopBarAdd { returnsToOpener = true }
        );
        AddSellPopup(menu);
    }

    static Node Shelves()
    {
        // What the content width has left beside the page and its margin. The plate is as wide as
        // this and is also shifted right by it, so it stands just outside the box's right edge.
        const int SideWidth = ContentWidth - PageWidth - InventoryPrefab.PageMargin;
        var screen = new InventoryPrefab
        {
            cardPrefab = RewardCard.Template,
            emptyCellTemplate = new(() =>
                Shape("plate_inset", RewardCard.Width, RewardCard.Height).Faded(0.6f).Named("Empty cell")
            ),
            pageTemplate = new(() => Box(PageWidth, PageHeight).With(new InventoryPage()).Named("Page")),
        };
        // A grid cell is 1830 wide for a page of 1790. The view's margin and the shift to the left
        // are both half of the 40 between, so change them together with PageGap.
        return Box(
                PageWidth + InventoryPrefab.PageMargin,
                ContentHeight,
                Pages(1, 1, PageWidth + PageGap, PageHeight)
                    .Set<ScrollView>(view => view.Margin = PageGap / 2)
                    .Into(out screen.scroll_grid)
                    .At(Pivot.TopLeft, -PageGap / 2),
                PageDots().Into(out screen.dotScrollbar).Offset(-60, -ContentHeight / 2 - 16),
                Plate(
                        Emblem("inventory", Palette.Cyan),
                        Caption("materials_held"),
                        Value("0", TextStyle.Digits).Into(out screen.l_storageLimit),
                        Divider(),
                        Paragraph("", SideWidth - 100).Into(out screen.l_bottomText)
                    )
                    .Wide(SideWidth)
                    .At(Pivot.TopRight, SideWidth)
            )
            .With(screen);
    }

    static void AddSellPopup(MenuScene menu)
    {
        // Fetched before the tree is built, because the button binds SellClicked on this instance
        // and the Into calls fill its fields.
        var popup = menu.The<PopupMaterialSell>();
        popup.cardPrefab = RewardCard.Template;

        menu.The<PanelPopUpWindow>().MaterialSell = menu.AddPopup(
            Popup(
                    "materials_sell_title",
                    Row(
                            Box(RewardCard.Width, RewardCard.Height).Into(out popup.cardParent),
                            Column(
                                    Value().Into(out popup.l_rarity_title),
                                    Paragraph("", 700).Into(out popup.l_info),
                                    PriceButton("sell", "cash", action: popup.SellClicked)
                                        .Into(out popup.b_sell)
                                        .Into("Value", out popup.l_price)
                                        .Named("Sell material")
                                        .PressedBy(ButtonKeys.Accept)
                                )
                                .Gap(48)
                                .Wide(720)
                        )
                        .Gap(56)
                )
                .Closable(),
            popup
        );
    }
}

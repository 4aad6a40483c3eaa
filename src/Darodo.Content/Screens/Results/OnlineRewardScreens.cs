/*
 * Builds four menu pages: the cup's tiers, the cup's results, the series' rewards and the series'
 * results. Add takes each page's panel from the menu, and the page's method fills its fields and
 * registers the screen with it. The two preview pages show a Strip inside a ScreenFrame; the two
 * result pages use Ceremony, where a tap anywhere on the background reaches the panel. The switch
 * of the series' rewards leads to the series' results, and those of both result pages lead to the
 * map.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The menu's pages of what the cup and the series pay.</summary>
static class OnlineRewardScreens
{
    /// <summary>
    /// The size before the strip's scale: at 0.75 a tile of 620 by 900 shows as 465 by 675.
    /// </summary>
    const int TierWidth = 620;
    const int TierHeight = 900;

    public static void Add(MenuScene menu)
    {
        CupTiers(menu, menu.The<OnlineCupRewardsPreview>());
        CupResults(menu, menu.The<WorldCupResultsPanel>());
        SeriesRewards(menu, menu.The<OnlineSeriesRewardsPreview>());
        SeriesResults(menu, menu.The<OnlineSeriesResultsPanel>());
    }

    static void CupTiers(MenuScene menu, OnlineCupRewardsPreview panel)
    {
        panel.tierTemplate = new(Tier);
        // Passed to Strip as a marker, so it becomes a child of the item container. It then
        // scrolls and scales with the tiles, and its position is in their units.
        var marker = Group(
            Icon("arrow_up", 60).Tinted(Palette.Amber).Offset(0, 62),
            Inset(
                    Image(Portraits.Avatars, "1", 90, 90).Into(out panel.s_avatar),
                    Value().Limited(380).Into(out panel.l_top)
                )
                .Offset(0, -20)
        );
        var list = Strip(
            out panel.t_rewards_container,
            out panel.scroller,
            0.75f,
            marker.Into(out panel.t_playerPos)
        );
        menu.AddScreen(
            MenuPage.CupTiers,
            ScreenFrame(
                    "Cup tiers",
                    "_title_cup_rewards",
                    list.Offset(0, 50),
                    Paragraph("cup_tiers_note", ContentWidth).At(Pivot.Bottom, 0, -10)
                )
                .OnBackdrop(),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Map] }
        );
    }

    /// <summary>
    /// Builds one tile for the tier template. Its box is raised by 100, so its 900 of height run
    /// from -350 to 550 around the origin. The selection frame and ribbon share one box,
    /// t_selection, so they can be shown or hidden together; the ribbon is centred 46 above the
    /// tile's top edge.
    /// </summary>
    static Node Tier()
    {
        var view = new CupRewardView();
        // The marker's place is fixed, so the tile stands on it rather than round the origin.
        return Group(
                Box(
                        TierWidth,
                        TierHeight,
                        Card(
                            TierWidth,
                            TierHeight,
                            Palette.Steel,
                            Value().FontSize(60).Limited(TierWidth - 60).Into(out view.l_title),
                            Group(
                                Rays(Palette.Pale, 460).Faded(0.3f),
                                Image(ItemArt.Card, "tier0", 330, 330).Into(out view.s_trophy)
                            ),
                            Value("", TextStyle.Small).FontSize(44).Into(out view.l_title2),
                            Value()
                                .FontSize(58)
                                .Tinted(Palette.Cyan)
                                .Limited(TierWidth - 60)
                                .Into(out view.l_top),
                            Amount("credits", size: 80).Into(out view.l_chips)
                        ),
                        Box(
                                TierWidth,
                                TierHeight,
                                SelectionFrame(),
                                Ribbon("", Palette.Amber)
                                    .Scaled(1.25f)
                                    .Offset(0, TierHeight / 2 + 46)
                                    .Into(out view.l_selection)
                            )
                            .Into(out view.t_selection)
                    )
                    .Offset(0, 100)
            )
            .With(view);
    }

    static void CupResults(MenuScene menu, WorldCupResultsPanel panel)
    {
        panel.card_prefab = RewardCard.Template;
        // One object in two roles: the panel keeps it in a field, and AddScreen below puts it on
        // the screen. Making a second switch for either place would break the link between them.
        panel.swithcer = new() { activateUI = menu[MenuPage.Map] };
        // Arguments are evaluated from left to right, so Ceremony has filled the panel's labels
        // before AddScreen receives the panel.
        menu.AddScreen(
            MenuPage.CupResults,
            Ceremony(
                "Cup results",
                "trophy_gold",
                panel.Tapped,
                out panel.l_header,
                out panel.l_rank,
                out panel.l_tap
            ),
            panel,
            panel.swithcer
        );
    }

    static void SeriesRewards(MenuScene menu, OnlineSeriesRewardsPreview panel)
    {
        panel.card_prefab = RewardCard.Template;
        // The same panel type that Add passes to SeriesResults, which gives this page its link to
        // the page its switch opens.
        panel.resultsPanel = menu.The<OnlineSeriesResultsPanel>();
        panel.swithcer = new() { activateUI = menu[MenuPage.SeriesResults] };
        // Both markers live among the cards and take their scale of 0.82. The ribbon, 56 high and
        // centred 40 above the card's edge, leaves a gap of 12. The cash-out button hangs 64 below
        // a box without size, so moving b_cash_out moves the button and keeps that distance.
        var list = Strip(
            out panel.t_rewards_container,
            out panel.scroller,
            0.82f,
            Box(
                    RewardCard.Width,
                    RewardCard.Height,
                    SelectionFrame(),
                    Ribbon("series_next", Palette.Amber)
                        .Size(RewardCard.Width, 56)
                        .Offset(0, RewardCard.Height / 2 + 40)
                )
                .Into(out panel.t_selection),
            Box(0, 0, PrimaryButton("series_cash_out", panel.CashOut).Wide(RewardCard.Width).Offset(0, -64))
                .Into(out panel.b_cash_out)
        );
        menu.AddScreen(
            MenuPage.SeriesRewards,
            ScreenFrame(
                    "Series rewards",
                    "_title_online_series_rewards",
                    list.Offset(0, 70),
                    Paragraph("", ContentWidth).At(Pivot.Bottom, 0, 10).Into(out panel.l_bot)
                )
                .OnBackdrop(),
            panel,
            panel.swithcer,
            new TopBarAdd { prevScreen = menu[MenuPage.Map] }
        );
    }

    static void SeriesResults(MenuScene menu, OnlineSeriesResultsPanel panel)
    {
        panel.card_prefab = RewardCard.Template;
        panel.switcher = new() { activateUI = menu[MenuPage.Map] };
        var list = Strip(out panel.t_card_container, out panel.scroller, 0.82f);
        // The list is added after the tap area and lies over it, so the scroller gets the same
        // handler to make a tap on the cards count like one beside them.
        panel.scroller.Node.OnClick(panel.Tapped);
        // Taken by position and not by name: the last child that Scroller gives its node. Changing
        // the order of children there would hand the panel another node without an error.
        panel.t_scroller = list.Children[^1];
        menu.AddScreen(
            MenuPage.SeriesResults,
            Ceremony(
                    "Series results",
                    "globe",
                    panel.Tapped,
                    out panel.l_title_2,
                    out panel.l_place,
                    out panel.l_bot
                )
                .With(list),
            panel,
            panel.switcher
        );
    }

    /// <summary>A sideways list whose items the game's code places, scaled so that the usual number fit.</summary>
    static Node Strip(out Node container, out ScrollView view, float scale, params Node[] markers)
    {
        // The scale is on the container and not on the items, so the code that places items and
        // markers works in unscaled units: at 0.82, a step of 100 shows as 82. Markers are its
        // children from the start, so code that goes through its children meets them before any
        // item.
        container = new Node("Items") { LocalScale = new(scale) }
            .With(new ChildCentring { SnapsAfterDrag = false })
            .With(markers);
        // The view's height of 1000 is not scaled. A tier's ribbon, centred at 596 above the
        // item's origin, comes to 447 at 0.75, which is under the view's upper edge at 500.
        return Scroller(Axis.Horizontal, ContentWidth, 1000, container)
            .Set<ScrollView>(scroll => scroll.Margin = 30)
            .Into(out view);
    }

    /// <summary>
    /// The tap area comes right after the backdrop, so whatever is added later lies over it. The
    /// title and outcome start empty, and all three labels go back to the caller, whose panel keeps
    /// them.
    /// </summary>
    static Node Ceremony(
        string name,
        string icon,
        Action tap,
        out Label title,
        out Label outcome,
        out Label hint
    ) =>
        FullScreen(
            name,
            Backdrop(),
            ResultPieces.TapArea(tap),
            Rays(Palette.Amber, 1700).Faded(0.3f),
            ResultPieces.Banner(
                Palette.Amber,
                Icon(icon, 130),
                ResultPieces.Headline("", Palette.Amber).Into(out title)
            ),
            Value("", TextStyle.Body)
                .FontSize(58)
                .Tinted(Palette.White)
                .Limited(2400)
                .Offset(0, -540)
                .Into(out outcome),
            ResultPieces.HintLine().Offset(0, ResultPieces.HintY).Into(out hint)
        );
}

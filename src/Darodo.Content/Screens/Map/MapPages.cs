/*
 * Builds the pages of the races map as hidden full-screen nodes and wires each to the manager
 * component that runs it. All is the way in: it creates the managers, stores them on the map and
 * calls one private builder per page. The builders copy map.cityManager and the revenge objects
 * into their managers at once, so those must be set on the map before a builder runs. Builders
 * hand over factories from MapPins, not finished pins, and fill the managers' fields through Into
 * while the tree is being put together. Strip, Page and PageTitle hold the layout that the pages
 * share.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The pages of the races map, each hidden until its tab is chosen.</summary>
public static class MapPages
{
    const int StripHeight = 170;
    /// <summary>
    /// Height of the strips above the bottom edge. The buttons between them and the plate of offers
    /// are placed from it too, so a change moves them together.
    /// </summary>
    const int StripBottom = 160;

    public static Node[] All(MenuScene menu, RacesMap map)
    {
        // One line object serves two owners: GroupedLine makes it the component of its page, and
        // the revenge manager holds it as eventsManager.
        var line = new EventsManagerGrouped();
        // The carousel reads map.revengeManager and the revenge page reads map.revengeSelection.
        // Both must therefore exist before the list below is evaluated; the other managers can be
        // created inside it, as no other page here needs them.
        map.revengeSelection = new();
        map.revengeManager = new() { eventsManager = line };
        return
        [
            Campaign(map, map.campaignManager = new()),
            GroupedLine(map, line),
            Carousel(map, map.revengeSelection),
            Revenge(map, map.revengeManager),
            Cup(menu, map, map.cupManager = new()),
            Series(menu, map, map.onlineSeriesManager = new()),
            Offers(menu, map, map.offersManager = new()),
        ];
    }

    /// <summary>The moving part of any line of events.</summary>
    public static Node Line(RacesMap map, EventLine line)
    {
        // Both references are copied here, so the map must already have its city manager; setting
        // another one on the map later would not reach the line.
        line.racesMap = map;
        line.cityManager = map.cityManager;
        line.prefabCircle = new(MapPieces.EventStop);
        // The tween starts disabled and calls TweenComplete at its end. It sits on the inner box,
        // which is also line_container, while the fixed offset sits on the outer one, so moving
        // the line does not disturb the offset.
        line.tp_line = new()
        {
            Duration = 0.5f,
            Curve = Curve.EaseInOut,
            Enabled = false,
            Finished = { line.TweenComplete },
        };
        // A little low, as the buttons stand on the stops and must clear the top bar.
        return Box(0, 0, Box(0, 0).With(line.tp_line).Into(out line.line_container)).Offset(0, -30);
    }

    /// <summary>
    /// The texts and the portrait start empty; building the strip only hands their nodes to the
    /// info. Give each strip its own BossInfo, because a second strip built on the same one would
    /// overwrite these references.
    /// </summary>
    public static Node BossStrip(BossInfo info) =>
        Strip(
                info,
                fromRight: false,
                Image(Portraits.Avatars, "", 140, 140).Into(out info.s_boss_icon),
                Column(
                        Value("", TextStyle.Caption).Tinted(Palette.Cyan).Into(out info.l_event),
                        Value().Limited(520).Into(out info.l_name)
                    )
                    .Gap(0)
                    .Aligned(Pivot.Left)
            )
            .At(Pivot.BottomLeft, Margin, StripBottom);

    /// <summary>
    /// The mirror of BossStrip at the right edge. The prize container has no size of its own, so it
    /// stands in a 210 by 140 box that keeps its room in the row beside the words.
    /// </summary>
    public static Node PrizeStrip(PrizeInfo info)
    {
        // A function is handed over, not a card, so that each prize can get a card of its own.
        info.prefab_prize_view = new(() => RewardViews.Card(withTitle: false));
        return Strip(
                info,
                fromRight: true,
                Column(
                        Caption("map_boss_prize").Tinted(Palette.Amber),
                        Value().FontSize(46).Limited(600).Into(out info.l_title)
                    )
                    .Gap(0)
                    .Aligned(Pivot.Right),
                Box(210, 140, Box(0, 0).Offset(0, 36).Into(out info.prize_container))
            )
            .At(Pivot.BottomRight, -Margin, StripBottom);
    }

    /// <summary>Words on a shade from the screen's edge: a plate would look like a button.</summary>
    static Node Strip(FadingInfo info, bool fromRight, params Node[] content)
    {
        // Each strip gets its own quick fade to nothing, which reports its end to the info. The
        // tween and the info both go on the row, so that the fade covers shade and words together.
        info.ta_info = MapScreen.FadeAway(0.15f);
        info.ta_info.Finished.Add(info.FadeFinished);
        // FadeRoom is how far the shade runs past the words towards the middle of the screen.
        // TabGap fills the space down to the tabs: the strip stands at 160 and the bar behind the
        // tabs is 140 tall, which leaves 20.
        const int FadeRoom = 160,
            TabGap = 20;
        // One picture serves both edges: for the right one it is turned by 180 degrees and the two
        // side margins change places.
        var shade = Shape("shade", 0, 0) // fades beyond the words
            .Tinted(Palette.Ink)
            .Faded(0.85f)
            .Turned(fromRight ? 180 : 0)
            .Cover(fromRight ? new(-FadeRoom, -TabGap, -Margin, 0) : new(-Margin, -TabGap, -FadeRoom, 0));
        // The shade goes first in the row so that it lies behind the words.
        return Row([shade, .. content]).Tall(StripHeight).With(info.ta_info, info);
    }

    static Node Page(string name, Component page, params Node[] content) =>
        FullScreen(name, content).With(page).Hidden();

    /// <summary>
    /// The height matches that of the city's name at the top left, set in MapScreen, so change both
    /// together. Extra nodes follow the title in the same row, as the cup's clock does.
    /// </summary>
    static Node PageTitle(string key, string icon, params Node[] more) =>
        Row([Icon(icon, 84).Tinted(Palette.Amber), Title(key).Outlined(), .. more])
            .At(Pivot.TopRight, -Margin, -TopBarHeight - 30);

    /// <summary>
    /// Only the two strips are built here; the pins come from the three factories. The strips share
    /// one "Chapter" node, so bottomInfo can show or hide them as one.
    /// </summary>
    static Node Campaign(RacesMap map, CampaignManagerStatic page)
    {
        page.racesMap = map;
        page.cityManager = map.cityManager;
        page.prefabRace = new(MapPins.Championship);
        page.prefabDaily = new(MapPins.Daily);
        page.prefabCash = new(MapPins.Cash);
        return Page(
            "Campaign page",
            page,
            FullScreen("Chapter", BossStrip(page.bossInfo = new()), PrizeStrip(page.rewardInfo = new()))
                .Into(out page.bottomInfo)
        );
    }

    /// <summary>
    /// The line is at once the page's component and the owner of the moving part. Both arrows
    /// report through the same kind of component, told apart by its left flag, and share t_arrows
    /// so that they can be switched together.
    /// </summary>
    static Node GroupedLine(RacesMap map, EventsManagerGrouped line) =>
        Page(
                "Events line",
                line,
                Line(map, line),
                FullScreen(
                        "Arrows",
                        IconButton("arrow_left").At(Pivot.Left, 32).With(line.b_left = new() { left = true }),
                        IconButton("arrow_right").At(Pivot.Right, -32).With(line.b_right = new())
                    )
                    .Into(out line.t_arrows)
            )
            .With(new EventsSwiper { eventsManager = line });

    /// <summary>
    /// The container starts empty and is filled from boss_but_prefab. It carries both the scroll
    /// and CenterOnSelected, so cards must be added to that very node.
    /// </summary>
    static Node Carousel(RacesMap map, RevengeSelection page)
    {
        page.revengeManager = map.revengeManager;
        page.boss_but_prefab = new(BossCard);
        page.playSound = UiSounds.Clip("tick");
        return Page(
            "Boss carousel",
            page,
            Shape("fade_sides", WidgetRoot.DesignWidth * 3 / 2, 500)
                .Tinted(Palette.Ink)
                .Faded(0.7f)
                .Offset(0, 60),
            Box(0, 0)
                .Offset(0, 60)
                .Into(out page.container)
                .With(page.sparnScroll = new(), new CenterOnSelected()),
            BossStrip(page.bossInfo = new()),
            PrizeStrip(page.rewardInfo = new()),
            PrimaryButton("map_challenge", page.SelectClicked, "icon_duel")
                .At(Pivot.Bottom, 0, StripBottom + 22)
                .Into(out page.but_select)
        );
    }

    /// <summary>
    /// Makes a new BossButton per call, since the button keeps references to the parts of its own
    /// card. The lock's dark square has the portrait's size of 270 and comes after it, so it dims
    /// the portrait beneath the lock.
    /// </summary>
    static Node BossCard()
    {
        var card = new BossButton();
        return Card(
                360,
                420,
                Palette.Steel,
                SelectionFrame().Into(out card.s_selection).Hidden(),
                Group(
                    Image(Portraits.Avatars, "", 270, 270).Into(out card.s_boss),
                    Group(Shape("solid", 270, 270).Tinted(Palette.Ink).Faded(0.75f), Icon("lock", 110))
                        .Into(out card.s_lock),
                    Icon("check", 90).Tinted(Palette.Green).At(Pivot.BottomRight).Into(out card.s_check)
                ),
                Value().FontSize(36).Into(out card.l_name),
                Value("", TextStyle.Small).FontSize(30).Into(out card.l_races_until_duel)
            )
            .Gap(6)
            .OnClick(card.Clicked)
            .Named("Boss")
            .With(card);
    }

    static Node Revenge(RacesMap map, RevengeManagerGrouped page)
    {
        page.revengeSelection = map.revengeSelection;
        // The lambda makes a new RevengeButton for each pin; one shared button would end up
        // pointing at the parts of the last pin.
        page.prefabRace = new(() => MapPins.EventOnLine(new RevengeButton()));
        return Page(
            "Revenge page",
            page,
            BossStrip(page.bossInfo = new()),
            PrizeStrip(page.rewardInfo = new()),
            SecondaryButton("map_bosses", page.BossClicked, "group").At(Pivot.Bottom, 0, StripBottom)
        );
    }

    /// <summary>
    /// MapPins gives the standing and rewards pins no click of their own, so what they open is
    /// attached here.
    /// </summary>
    static Node Cup(MenuScene menu, RacesMap map, OnlineCupManager page)
    {
        page.racesMap = map;
        page.cityManager = map.cityManager;
        page.prefabRace = new(MapPins.Cup);
        page.prefabMarket = new(MapPins.Market);
        return Page(
            "Cup page",
            page,
            PageTitle(
                "online cup",
                "trophy",
                Inset(Icon("clock", 52), Value("", TextStyle.Caption).Into(out page.l_time))
            ),
            MapPins.Standing(page.butLeaderboard = new()).Offset(270, 150).OpensLeaderboard(menu, toCup: true),
            MapPins
                .Rewards(page.butRewards = new())
                .Offset(920, -220)
                .Opens(menu[MenuPage.CupTiers], primary: false)
        );
    }

    static Node Series(MenuScene menu, RacesMap map, OnlineSeriesManager2 page)
    {
        page.racesMap = map;
        page.cityManager = map.cityManager;
        page.prefabRace = new(MapPins.Series);
        return Page(
            "Series page",
            page,
            PageTitle("online series", "globe"),
            Plate(
                    Paragraph("_info_first_click_os", 1000),
                    SecondaryButton("rewards", icon: "gift").Opens(menu[MenuPage.SeriesRewards], primary: false)
                )
                .At(Pivot.Left, 240, 100)
        );
    }

    static Node Offers(MenuScene menu, RacesMap map, OfferEventsManager page)
    {
        page.cityManager = map.cityManager;
        // WayTo hangs its node under menu[MenuPage.Map] while that screen is still being
        // assembled, so the menu must already answer for that page.
        page.switchToIap = menu.WayTo(MenuPage.Store, primary: false);
        page.offerEventPrefab = new(MapPins.Offer);
        page.subEventPrefab = new(MapPins.Subscription);
        // Which text is shown depends on CanSell at the moment of building; it does not follow a
        // later change.
        return Page(
            "Offers page",
            page,
            PageTitle("map_offers", "tag"),
            Plate(Paragraph(PlatformServices.Store.CanSell ? "map_offers_text" : "map_offers_no_store", 2000))
                .At(Pivot.Bottom, 0, StripBottom)
        );
    }
}

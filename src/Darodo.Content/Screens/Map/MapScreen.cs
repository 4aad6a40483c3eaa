/*
 * Assembles the races map screen. Add first gives the map its city manager and event panel,
 * because the pages and popups read them while being built; it then registers the screen, adds the
 * popups and story screens, and links the map to other screens. CityBackdrop and TabBar build the
 * parts behind and below the pages and fill the fields of the city manager, the map and the mode
 * buttons. WayTo and FadeAway are helpers that the page builders use as well.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The races map: its backdrop and its tabs, round the pages and the event panel.</summary>
static class MapScreen
{
    const int ScreenWidth = WidgetRoot.DesignWidth;
    const int ScreenHeight = WidgetRoot.DesignHeight;

    public static void Add(MenuScene menu)
    {
        var map = menu.The<RacesMap>();
        map.topBarAdd = new TopBarAdd { prevScreen = menu[MenuPage.Garage] };
        map.cityManager = new();
        map.eventInfoPanel = menu.The<EventInfoPanel>();
        // The city's name comes back separately because it is placed among the pages: it fades
        // with them through ta_events, while the backdrop stays.
        var backdrop = CityBackdrop(map.cityManager, out var cityName);
        // Layers run from back to front. Pages and tabs have separate fades, so the event screen
        // can remain while either goes. The arguments are built before AddScreen runs, so the
        // pages exist before the screen is registered.
        menu.AddScreen(
            MenuPage.Map,
            FullScreen(
                "Races map",
                backdrop,
                FullScreen("Pages", [cityName, .. MapPages.All(menu, map)]).With(map.ta_events = FadeAway()),
                TabBar(map).With(map.ta_buttons = FadeAway()),
                EventScreen.Build(menu, map)
            ),
            map,
            map.topBarAdd
        );
        MapPopups.Add(menu, map);
        StoryScreens.Add(menu);
        Link(menu, map);
    }

    /// <summary>A way to another screen that code takes, not a click.</summary>
    public static SwitchUIPanel WayTo(this MenuScene menu, MenuPage page, bool primary = true) =>
        menu[MenuPage.Map]
            .AddChild("To " + page)
            .Add(new SwitchUIPanel { activateUI = menu[page], primaryPanel = primary });

    /// <summary>
    /// Makes a new tween at each call, as each belongs to one node. It starts disabled, so the node
    /// stays visible until its owner enables the tween.
    /// </summary>
    public static AlphaTween FadeAway(float seconds = 0.2f) =>
        new()
        {
            From = 1,
            To = 0,
            Duration = seconds,
            Enabled = false,
        };

    static void Link(MenuScene menu, RacesMap map)
    {
        map.worldcupResults = menu.The<WorldCupResultsPanel>();
        map.onlineseriesResults = menu.The<OnlineSeriesResultsPanel>();
        map.blackMarket = menu.The<BlackMarket>();
        map.cupSwitcher = menu.WayTo(MenuPage.CupResults, primary: false);
        map.seriesSwitcher = menu.WayTo(MenuPage.SeriesResults, primary: false);
        map.blackmarketSwitcher = menu.WayTo(MenuPage.BlackMarket, primary: false);
        // The popup's node can be searched only once the component sits on one, so this lookup is
        // put off.
        menu.Later(() =>
            map.cashDifficultyPanel = menu.The<CashDIfficultySelectionPopup>().Node.Require<PopupAction>()
        );
    }

    static Node CityBackdrop(CityManager city, out Node name)
    {
        // The two views slide for the same half second, but only the first reports its end, so a
        // joint slide calls TweenEnded once. The black wall below reports to the same method.
        city.tp_city_1 = new()
        {
            Duration = 0.5f,
            Curve = Curve.EaseInOut,
            Enabled = false,
            Finished = { city.TweenEnded },
        };
        city.tp_city_2 = new()
        {
            Duration = 0.5f,
            Curve = Curve.EaseInOut,
            Enabled = false,
        };
        city.ta_blackwall = new()
        {
            Duration = 0.25f,
            Enabled = false,
            Finished = { city.TweenEnded },
        };
        // Six marks, indexed 0 to 5. Even places stand at 800 and odd ones at 600, and the tilt
        // grows by 5 degrees from -12 at place 0 to 13 at place 5, so neighbours differ.
        city.fists = [.. Enumerable.Range(0, 6).Select(Fist)];
        name = Row(
                Icon("pin", 76).Tinted(Palette.Amber),
                Value("", TextStyle.Title).Outlined().Into(out city.l_name)
            )
            .Gap(16)
            .At(Pivot.TopLeft, Margin, -TopBarHeight - 30)
            .Faded(0)
            .With(city.ta_cityName = new() { Duration = 0.25f, Enabled = false });
        // Listed from back to front: the second view lies over the first and starts hidden, and
        // the black wall comes last, fully clear, so that it can cover everything before it.
        return FullScreen(
                "City",
                [
                    Backdrop(),
                    View().Into(out city.s_city).With(city.tp_city_1),
                    View().Into(out city.s_city2).With(city.tp_city_2).Hidden(),
                    .. city.fists,
                    Shape("vignette", ScreenWidth, ScreenHeight).Tinted(Palette.Ink).Faded(0.75f),
                    Shape("fade_down", ScreenWidth, 520).Tinted(Palette.Ink).Faded(0.5f).At(Pivot.Top),
                    Shape("solid", ScreenWidth + 2, ScreenHeight + 2)
                        .Tinted(Palette.Ink)
                        .Faded(0)
                        .With(city.ta_blackwall),
                ]
            )
            .With(city);

        // Two units larger than the screen each way, so the picture reaches one unit past each
        // edge.
        static Node View() =>
            Image(MapArt.Cities, "", ScreenWidth + 2, ScreenHeight + 2).Filled(SpriteMode.Stretched);

        // The boss's hold on the city: a red sky and his mark.
        static Node Fist(int place) =>
            FullScreen(
                    "Boss's mark",
                    Shape("fade_down", ScreenWidth, ScreenHeight).Tinted(Color.Hex(0x9c1410, 0.55f)),
                    Icon("skull", 900)
                        .Tinted(Palette.Ink)
                        .Faded(0.3f)
                        .Offset(place % 2 == 0 ? 800 : 600, 120)
                        .Turned(place * 5 - 12)
                )
                .FadesIn(0.4f)
                .Hidden();
    }

    static Node TabBar(RacesMap map)
    {
        // These two buttons need the map itself, so they are made before the tabs that carry them.
        map.cupButton = new() { racesMap = map };
        map.onlineButton = new() { racesMap = map };
        // The order here is the order of the tabs from left to right, as the row below takes this
        // same array.
        map.botButtons =
        [
            ModeTab(new(), "map_campaign", "map", map.CampaignClicked),
            ModeTab(map.revengeButton = new(), "revenge", "skull", map.RevengeClicked),
            ModeTab(map.cupButton, "online cup", "trophy", map.CupClicked),
            ModeTab(map.onlineButton, "online series", "globe", map.OnlineClicked),
            ModeTab(map.offersButton = new(), "map_offers", "tag", map.DealsClicked),
        ];
        return FullScreen(
            "Tabs",
            Shape("solid", ScreenWidth, 140)
                .Tinted(Palette.Ink)
                .Faded(0.92f)
                .Pivoted(Pivot.TopLeft)
                .Into(out map.s_parts_container),
            Shape("fade_sides", ScreenWidth, 4).Tinted(Palette.Steel).Offset(0, -629),
            Row(map.botButtons).Gap(-16).At(Pivot.Bottom, 0, 14),
            Ribbon("map_new", Palette.Amber).At(Pivot.Top, 0, 44).Into(out map.t_new_mode).Hidden()
        );
    }

    /// <summary>
    /// Dresses a common tab for one mode. It relies on the children "Icon", "Caption" and
    /// "Selected" that Tab builds, so renaming one there breaks the lookups here.
    /// </summary>
    static Node ModeTab(ModeButton button, string key, string icon, Action click)
    {
        var tab = Tab(key, click, icon)
            .Wide(540)
            .Into("Icon", out button.s_icon)
            .Into("Caption", out button.l_caption);
        tab.Child("Selected")!.Named("s_selected");
        tab.Require<Button>().Captions.Clear(); // the chosen tab is the disabled one, and must not turn grey
        button.lockedColor = Palette.Disabled;
        button.l_caption.MaxWidth = 370;
        Node[] standIns =
        [
            Icon("lock", 55).Tinted(Palette.Disabled).Into(out button.s_lock),
            Spinner(55).Into(out button.s_loading),
        ];
        // A node is added at the end of the tab, so each is then moved to index 1, near the front
        // and not after the caption. Index is a place among siblings and must be set after adding.
        foreach (var standIn in standIns)
        {
            tab.With(standIn.Hidden());
            standIn.Index = 1;
        }
        // Only a countdown button has a field for the time. The text gets the caption's limit of
        // 370.
        if (button is CountdownModeButton timed)
            tab.With(Value().FontSize(44).Limited(370).Into(out timed.l_time).Hidden());
        return tab.With(
                Corner(Badge().Into(out button.l_events)).Into(out button.t_events),
                Corner(Icon("signal", 56).Tinted(Palette.Red)).Into(out button.t_no_connection),
                Corner(Icon("warning", 56).Tinted(Palette.Red)).Into(out button.t_cheater)
            )
            .With(button);

        // The three marks share one corner and start hidden, so showing two at once would lay them
        // over each other.
        static Node Corner(Node mark) => mark.At(Pivot.TopRight, -24, 26).Hidden();
    }
}

/*
 * Builds the event panel as two columns: the event's head, the line-up and a foot bar on the left;
 * rewards, terms and the start button on the right. Build takes the EventInfoPanel from the map,
 * and the helpers write the labels, sprites and tweens they make into it, into the map or into a
 * component of their own. Components are attached after their fields are filled. What lives
 * elsewhere in the menu and may not be ready yet is fetched through menu.Later.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The panel that tells about the chosen event, with the button that starts it.</summary>
static class EventScreen
{
    const int MainWidth = 1900;
    /// <summary>
    /// The side column gets what the main one and one spacing leave of the content width.
    /// </summary>
    const int SideWidth = ContentWidth - MainWidth - Spacing;
    /// <summary>
    /// The three heights are shared across the columns: the head stands beside the rewards, the
    /// ranking beside the terms and the foot beside the start button. Changing one here keeps both
    /// sides level.
    /// </summary>
    const int HeadHeight = 474;
    const int RankingHeight = 590;
    const int FootHeight = MapPieces.StripHeight;
    /// <summary>
    /// Leaves 22 free on either side of a line within the 1900 wide frame.
    /// </summary>
    const int RowWidth = 1856;
    /// <summary>
    /// The 72 is the left and right padding of the terms' plate, 36 each.
    /// </summary>
    const int TermWidth = SideWidth - 72;

    public static Node Build(MenuScene menu, RacesMap map)
    {
        var panel = map.eventInfoPanel;
        panel.racesMap = map;
        panel.c_easy = Palette.Green;
        panel.c_medium = Palette.Amber;
        panel.c_hard = Color.Hex(0xff7a2e);
        panel.c_extreme = Palette.Red;
        panel.switchToCars = menu.WayTo(MenuPage.Cars);
        panel.switchToWeapons = menu.WayTo(MenuPage.Weapons);
        // Reading Node waits until the deferred action runs, because the tuners' panel need not be
        // attached to a node while this screen is being built.
        menu.Later(() => panel.boosters = menu.The<TunersPanel>().Node);
        panel.carpowerPopup = menu.The<NotEnoughCarpowerPopup>();
        var main = Column(Head(panel), Ranking(panel), Foot(map, panel));
        var side = Column(Rewards(panel), Terms(menu, panel), GoButton(menu, panel));
        // The columns move down by half the top bar's height, which centres them in the space
        // below it. The panel is attached here, when the calls above have filled its fields, and
        // the screen starts hidden.
        return FullScreen("Event panel", Dimmer(0.55f), Row(main, side).Offset(0, -TopBarHeight / 2))
            .With(
                panel.ta_tween = new() { Duration = 0.2f },
                panel,
                new BackFunctionChanger { topBarAdd = map.topBarAdd }
            )
            .Set<Widget>(box => box.Depth = 2) // in front of the stops on a page, which are faded but still there
            .Hidden();
    }

    /// <summary>
    /// The plate comes first among the children so that it lies behind the content.
    /// </summary>
    static Node Frame(int width, int height, params Node[] content) =>
        Box(width, height, [Shape("plate", width, height), .. content]);

    static Node Head(EventInfoPanel panel)
    {
        const int TextWidth = 1150;
        const int CourseX = 700;
        // Created ahead of the layout, which fills its sprite and two labels, and attached to the
        // finished box at the end. Its frame update writes to all three without a null check, so
        // none may be left out.
        var emblem = new EventEmblem(panel);
        // The ribbon is stored twice, once as the background and once as the label on it, so both
        // fields lead to the same piece.
        var words = Column(
            Row(
                    Icon("steering", 56).Tinted(Palette.Amber).Into(out panel.s_icon_pve),
                    Icon("globe", 56).Tinted(Palette.Amber).Into(out panel.s_icon_pvp),
                    Value().Tinted(Palette.Amber).Limited(560).Into(out panel.l_raceMode),
                    Ribbon("", Palette.Green).Into(out panel.s_bg_title_pve).Into(out panel.l_difficulty)
                )
                .Gap(18),
            Value("", TextStyle.Banner).FontSize(112).Limited(TextWidth).Into(out panel.l_eventName),
            Paragraph("", TextWidth)
                .Tinted(Palette.White)
                .Outlined(3)
                .Aligned(Pivot.Left)
                .Into(out panel.l_raceModeDescription),
            Value("", TextStyle.Caption).Tinted(Palette.Cyan).Outlined(3).Into(out panel.l_place)
        );
        // The order matters in two ways. Later children lie over earlier ones: the picture, then
        // the shades that keep the words readable, then the frame. Arguments are also evaluated in
        // order, so s_eventImage must be filled before SameSprite reads it for the course; with
        // the course placed above the picture, it would be given whatever the field held before.
        return Box(
                MainWidth,
                HeadHeight,
                Shape("plate_white", MainWidth, HeadHeight).Tinted(Palette.Ink),
                Inside(Image(MapArt.Events, "", 0, 0).Filled(SpriteMode.Stretched))
                    .Into(out panel.s_eventImage),
                Inside(Shape("fade_right", 0, 0)).Tinted(Palette.Ink),
                Shape("fade_right", 760, HeadHeight - 16)
                    .Tinted(Palette.Ink)
                    .Set<Sprite>(shade => shade.FlipsX = true)
                    .At(Pivot.Right, -8),
                Shape("frame_thin", MainWidth, HeadHeight).Tinted(Palette.Steel),
                Image(MapArt.Courses, "", 310, 310)
                    .Offset(CourseX, 60)
                    .With(new SameSprite(panel.s_eventImage)),
                Value().FontSize(44).Outlined().Limited(440).Offset(CourseX, -138).Into(out emblem.track),
                Value()
                    .FontSize(34)
                    .Outlined(3)
                    .Tinted(Palette.Amber)
                    .Offset(CourseX, -190)
                    .Into(out emblem.direction),
                Medallion(Palette.Amber, 230, Icon("", 120).Into(out emblem.mode)).At(Pivot.Left, 30),
                words.Gap(12).Aligned(Pivot.Left).At(Pivot.Left, 290),
                Ribbon("map_new", Palette.Amber).At(Pivot.TopLeft, 36, -28).Into(out panel.s_new)
            )
            .With(emblem);

        // Stretches a layer to 8 units inside the box's edges, which is why the layers passed in
        // can be given a size of 0.
        static Node Inside(Node layer) => layer.Cover(new(8));
    }

    static Node Ranking(EventInfoPanel panel)
    {
        // Hands over the method, so that each line made from it has its own PvpPlayerData.
        panel.pvp_player_prefab = new(Participant);
        // The container is a point without size, 590 / 2 - 22 = 273 above the frame's centre, from
        // which the lines are placed.
        return Frame(
            MainWidth,
            RankingHeight,
            Caption("map_grid").Tinted(Palette.Cyan).At(Pivot.TopLeft, 44, -14),
            Caption("map_power").Tinted(Palette.Cyan).At(Pivot.TopRight, -52, -14),
            Box(0, 0).Offset(0, RankingHeight / 2 - 22).Into(out panel.players_container)
        );
    }

    // The game moves the avatar, the name and the advice to places of its own along the line.
    static Node Participant()
    {
        // Holds the line's parts; the layout below fills it and it is attached to the line last.
        var line = new PvpPlayerData();
        // Offsets count from the line's centre, so its edges are at -928 and 928. The tweens are
        // both attached to their node and kept in the component; those with Enabled = false stand
        // still until something turns them on. The two advice buttons share one spot and start
        // hidden, as do the warning, its text and the time trial label, so whatever shows one has
        // to mind the others.
        return Box(
                RowWidth,
                78,
                Shape("solid", RowWidth, 78)
                    .Tinted(Color.Hex(0x7fb6ee, 0.14f))
                    .Into(out line.s_bg)
                    .With(
                        line.tc_bg = new()
                        {
                            From = Color.Hex(0x7fb6ee, 0.32f),
                            To = Palette.Own with { A = 0.32f },
                            Duration = 0.5f,
                            Enabled = false,
                        }
                    ),
                Shape("solid", RowWidth, 78)
                    .Tinted(Palette.Own, Palette.OwnShade)
                    .Into(out line.s_blink)
                    .With(
                        line.ta_blink = new()
                        {
                            From = 0.5f,
                            To = 1,
                            Delay = 0.6f,
                            Duration = 0.5f,
                            Enabled = false,
                        }
                    )
                    .Hidden(),
                Words(-915).FontSize(38).Into(out line.l_id),
                Image(CountryBadges.Atlas, "XX", 72, 48).Offset(-790, 0).Into(out line.s_flag),
                Image(Portraits.Avatars, "", 72, 72).Offset(-700, 0).Into(out line.s_avatar),
                Words(-640).Limited(560).Verbatim().Into(out line.l_name),
                Icon("warning", 52).Offset(-80, 0).Into(out line.t_recommendation).Hidden(),
                Value("", TextStyle.Small)
                    .Tinted(Palette.White)
                    .Aligned(Pivot.Left)
                    .Limited(540)
                    .Offset(-40, 0)
                    .Into(out line.l_recommendation)
                    .Hidden(),
                Gain("car", line.RecommendationClicked)
                    .Into(out line.t_recommendation_car)
                    .Into(out line.l_recommendation_car),
                Gain("mine", line.RecommendationClicked)
                    .Into(out line.t_recommendation_weapon)
                    .Into(out line.l_recommendation_weapon),
                Words(380).Tinted(Palette.Cyan).Into(out line.l_timetrial).Hidden(),
                Icon("arrow_up", 48)
                    .Offset(660, 0)
                    .Into(out line.s_power_triangle)
                    .With(
                        line.ta_power_triangle = new()
                        {
                            From = 1,
                            To = 0,
                            Delay = 2,
                            Enabled = false,
                        }
                    )
                    .Hidden(),
                Icon("power", 52).Tinted(Palette.White, Palette.Amber).Offset(725, 0).Into(out line.s_power),
                Words(900)
                    .Aligned(Pivot.Right)
                    .Offset(900, 0)
                    .Into(out line.l_power)
                    .With(
                        line.tt_power = new()
                        {
                            Delay = 0.3f,
                            Duration = 0.6f,
                            Enabled = false,
                        }
                    )
            )
            .Named("Participant")
            .With(
                line.ta_tween = new() { Duration = 0.2f },
                line.tp_tween = new()
                {
                    Duration = 0.25f,
                    Curve = Curve.EaseOut,
                    Enabled = false,
                },
                line
            );

        // Text starts at x and grows to the right, so columns stay aligned whatever the length of
        // their values.
        static Node Words(float x) => Value().FontSize(44).Aligned(Pivot.Left).Offset(x, 0);

        // The number is left empty and reached through the label stored by the caller, who stores
        // the same button both as a node and as a label.
        static Node Gain(string icon, Action click) =>
            ButtonOf(ButtonKind.Primary, click, Icon(icon, 48), Value().FontSize(36))
                .Gap(8)
                .Padded(8)
                .Size(220, 70)
                .Offset(-30, 0)
                .Named("Advice")
                .Hidden();
    }

    // A demand of the race, or the count of daily races, covers the line about the kind of event.
    static Node Foot(RacesMap map, EventInfoPanel panel)
    {
        var status = MapPieces.StatusStrip(panel.eventInfoStatusView = new());
        // The plate is added last and then moved to index 0, behind the strip's own content: icon,
        // text, plate becomes plate, icon, text. Left at the end, it would cover the words it is
        // meant to back.
        foreach (var strip in status.Children)
            strip.With(Shape("plate_popup", MainWidth, FootHeight)).Children[^1].Index = 0;
        // The four bars lie on the same spot and start fully transparent with their fades
        // disabled, so none is seen until the map runs one of the tweens stored in it. The status
        // comes last in order to cover them.
        return Frame(
            MainWidth,
            FootHeight,
            InfoBar("map_bar_campaign", "trophy", out map.ta_infobar_campaign),
            InfoBar("map_bar_revenge", "calendar", out map.ta_infobar_revenge),
            InfoBar("map_bar_cup", "medal", out map.ta_infobar_cup),
            InfoBar("map_bar_series", "globe", out map.ta_infobar_os),
            status
        );

        static Node InfoBar(string key, string icon, out AlphaTween fade) =>
            Row(Icon(icon).Tinted(icon == "medal" ? Palette.White : Palette.Cyan), Paragraph(key, 1650))
                .Faded(0)
                .With(fade = new() { Duration = 0.3f, Enabled = false });
    }

    // The game lays the cards out leftwards from (895, 145); the row keeps them centred however many there are.
    static Node Rewards(EventInfoPanel panel)
    {
        panel.prize_prefab = new(() => RewardViews.Card(withTitle: true));
        var mystery = Column(Emblem("gift", Palette.Amber), Note("map_mystery", SideWidth - 80))
            .Offset(0, -32)
            .Into(out panel.t_unknownReward);
        // CardFitter overwrites the position and scale of its own node, so the shift of -32 has to
        // sit on an outer box or it would be lost. It takes the smaller ratio and may also
        // enlarge: in a room of 600 by 360, cards spanning 900 by 240 get min(0.67, 1.5) = 0.67,
        // and a centre at x = -450 moves the node by 300. With no active card it leaves the node
        // as it was.
        return Frame(
            SideWidth,
            HeadHeight,
            mystery,
            Caption("")
                .Tinted(Palette.Cyan)
                .Limited(SideWidth - 60)
                .At(Pivot.Top, 0, -28)
                .Into(out panel.l_potential_reward),
            Box(
                    0,
                    0,
                    Box(0, 0)
                        .Into(out panel.prize_container)
                        .With(new CardFitter { Room = new(SideWidth - 50, 360) })
                )
                .Offset(0, -32)
        );
    }

    /// <summary>
    /// Fuel and ticket icons share one amount label, so the icon shown tells what the number
    /// counts. Each hint is as wide as the whole row, which leaves room for one of them at a time.
    /// </summary>
    static Node Terms(MenuScene menu, EventInfoPanel panel) =>
        Plate(
                Term("map_first_place", Amount("cash", size: 68).Into(out panel.l_dollarAmount)),
                Divider(),
                Term(
                    "map_entry",
                    Row(
                            Icon("fuel", 85).Into(out panel.s_fuel),
                            Icon("ticket", 85).Into(out panel.s_ticket),
                            Value().FontSize(68).Into(out panel.l_gas)
                        )
                        .Gap(12)
                ),
                SecondaryButton("map_upgrade", icon: "wrench")
                    .Opens(menu[MenuPage.CarUpgrades], primary: false)
                    .Size(TermWidth, 108),
                Row(
                    Hint("map_boosters", panel.BoostersClicked).Into(out panel.t_boosterNeeded),
                    Hint("map_tuners", panel.UpgradeHintClicked).Into(out panel.t_upgradeNeeded)
                )
            )
            .Gap(16)
            .Padded(new Edges(36, 20, 36, 36))
            .Size(SideWidth, RankingHeight);

    /// <summary>
    /// The spacer takes up the slack between caption and amount, which pushes the amount to the
    /// right edge whatever its width.
    /// </summary>
    static Node Term(string key, Node amount) =>
        Row(Caption(key).Tinted(Palette.Cyan).Wrapped(240).Aligned(Pivot.Left), Spacer(), amount)
            .Gap(0)
            .Size(TermWidth, 110)
            .Grow();

    static Node Hint(string key, Action click) =>
        SecondaryButton(key, click, "upgrade").Size(TermWidth, 108).With(Badge().At(Pivot.TopRight, 16, 16));

    static Node GoButton(MenuScene menu, EventInfoPanel panel)
    {
        // Created first because the covers and the button below need its fields and its click
        // handler; it ends up on the button's node.
        var go = new selectedRace { uiPlaySound = UiSounds.Clip("confirm") };
        Color black = Color.Hex(0x000000);
        // Both ends are black and differ in alpha alone, so the screen darkens without passing
        // through another colour.
        go.tcBlackWall = new()
        {
            From = black with { A = 0 },
            To = black,
            Duration = 0.4f,
            Enabled = false,
        };
        // Deferred for the same reason as the boosters: panelToClose is read when the menu's later
        // actions run, not during building.
        menu.Later(() => go.panelFirstFreeRefill = menu.The<FirstFreeRefill>().panelToClose);
        // Both covers hang on the menu's root and not on this panel, so that they can lie over the
        // whole menu. The first is invisible and blocks clicks; its hit box starts disabled, or it
        // would swallow them from the beginning. The second carries the black fade on a higher
        // layer and starts hidden.
        menu.Root.With(
            FullScreen("Race paid for")
                .Blocking()
                .Into(out go.block)
                .Set<HitBox>(box => box.Enabled = false)
                .OnLayer(MenuLayers.Story - 10),
            FullScreen("Race launch", Dimmer(0).With(go.tcBlackWall))
                .OnLayer(MenuLayers.Fade + 10)
                .Into(out go.t_screenBlock)
                .Hidden()
        );
        var button = PrimaryButton("GO RACE", go.Clicked, "icon_race")
            .Size(SideWidth, FootHeight)
            .PressedBy(ButtonKeys.Accept)
            .Into(out panel.b_race);
        // The grey plate and the lock lie under a start button of the same size. While the button
        // is shown it covers them and takes the click; with it hidden they come into view, and a
        // click goes to LockClicked instead.
        return Box(
            SideWidth,
            FootHeight,
            Shape("button_disabled", SideWidth, FootHeight).Named("Race locked").OnClick(panel.LockClicked),
            Icon("lock", 80).Tinted(Palette.Disabled),
            button.Set<Label>(caption => caption.FontSize = 68).With(go, new SwitchUIElements())
        );
    }
}

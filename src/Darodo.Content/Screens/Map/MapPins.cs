/*
 * Builds the pins that stand on the map's pages. A public method creates or receives a button
 * component, lists the visible parts from back to front, fills the button's fields through Into
 * and passes it all to Pin, which adds size, glow, tweens and click. OnLine then reseats a pin
 * that belongs to a line of events. Parts are placed in unscaled units from the pin's centre, and
 * Pin applies the scale once to the whole face. Parts for different states share a place and are
 * switched by the button, so several start hidden.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The buttons on the map's pages: a six-sided badge over a name plate.</summary>
public static class MapPins
{
    /// <summary>
    /// Size before scaling; Pin multiplies both by its scale to get the area that takes clicks.
    /// </summary>
    const int Width = 560;
    const int Height = 470;
    const int BadgeSize = 344;
    /// <summary>
    /// Centre of the badge above the pin's centre. ModeIcon has to reach it with an icon kept at
    /// 140 in its parent, so it moves the parent by 68 - 140 = -72, and -72 + 140 gives 68 again.
    /// </summary>
    const float BadgeY = 68;
    /// <summary>
    /// Centre of the name plate. The plate is 150 tall, so it reaches from -235 to -85, and -235 is
    /// the lower edge of a pin 470 tall.
    /// </summary>
    const float PlateY = -160;

    /// <summary>The game moves icons to this height above their parent.</summary>
    const float IconY = 140;

    /// <summary>On a line of events, where several stand side by side.</summary>
    const float LineScale = 0.66f;

    /// <summary>
    /// Three sets of parts take turns on one badge: the ordinary race, the boss and the finished
    /// chapter. Only the first starts visible, and each has its own holder so that the button can
    /// switch it as a whole.
    /// </summary>
    public static Node Championship()
    {
        var button = new CampaignButtonStatic();
        return Pin(
                "Championship",
                button,
                button.EventClicked,
                Palette.Amber,
                [
                    Halo(Palette.Amber).Into(out button.t_circle),
                    Badge(Palette.Amber),
                    NamePlate(Palette.Amber, Line(31).Into(out button.l_caption)),
                    Part(ModeIcon(button), OnPlate(Detail().Into(out button.l_race)))
                        .Into(out button.t_nonBoss_parts),
                    BossParts(button, 31),
                    Part(Sign("trophy_gold"), OnPlate(Detail("map_complete")))
                        .Into(out button.t_complete)
                        .Hidden(),
                ],
                scale: 1.25f
            )
            .PressedBy(ButtonKeys.Accept);
    }

    /// <summary>
    /// ModeIcon sets s_icon itself, while its holder becomes t_icon. The padlock starts hidden at
    /// the same spot, so the two can be exchanged. The bar is handed over twice, as t_progress and
    /// as progress, and shares the height of -31 with the time.
    /// </summary>
    public static Node Daily()
    {
        var button = new DailyButton();
        return Pin(
            "Daily race",
            button,
            button.EventClicked,
            Palette.Cyan,
            [
                Badge(Palette.Cyan),
                ModeIcon(button).Into(out button.t_icon),
                Padlock().Into(out button.t_locked),
                Mark("calendar", Palette.Cyan),
                NamePlate(
                    Palette.Cyan,
                    Line(31).Into(out button.l_caption),
                    Detail().Into(out button.l_time),
                    Bar(Palette.Cyan, 400).Offset(0, -31).Into(out button.t_progress).Into(out button.progress)
                ),
            ]
        );
    }

    /// <summary>
    /// Has the same exchange of icon and padlock as the daily pin, but a single caption, so its
    /// line stands at 0, the middle of the plate.
    /// </summary>
    public static Node Cash()
    {
        var button = new CashButton();
        return Pin(
            "Cash race",
            button,
            button.EventClicked,
            Palette.Green,
            [
                Badge(Palette.Green),
                ModeIcon(button).Into(out button.t_icon),
                Padlock().Into(out button.t_locked),
                Mark("cash", Palette.White),
                NamePlate(Palette.Green, Line(0).Into(out button.l_caption)),
            ]
        );
    }

    public static Node Cup()
    {
        var button = new CupButton();
        return Pin(
            "Cup race",
            button,
            button.EventClicked,
            Palette.Amber,
            [
                Halo(Palette.Amber),
                Badge(Palette.Amber),
                ModeIcon(button),
                Mark("ticket", Palette.White),
                NamePlate(Palette.Amber, Line(31).Into(out button.l_caption), Detail().Into(out button.l_time)),
            ]
        );
    }

    /// <summary>
    /// The large form of the series pin; SeriesOnLine builds the same parts at the smaller scale
    /// and seats them on a stop.
    /// </summary>
    public static Node Series()
    {
        var button = new PvpButton();
        return Pin(
            "Series race",
            button,
            button.EventClicked,
            Palette.Amber,
            SeriesParts(button),
            scale: 1.25f
        );
    }

    public static Node SeriesOnLine()
    {
        var button = new PvpButton();
        return OnLine(
            Pin("Series race", button, button.EventClicked, Palette.Amber, SeriesParts(button), LineScale)
        );
    }

    /// <summary>
    /// The button comes from the caller, so a derived one can be used, as the revenge page does
    /// with RevengeButton. Pass a new one for each pin, because the parts are written into its
    /// fields.
    /// </summary>
    public static Node EventOnLine(ChapterEventButton button) =>
        OnLine(
            Pin(
                "Event",
                button,
                button.EventClicked,
                Palette.Amber,
                [
                    Badge(Palette.Amber),
                    NamePlate(Palette.Amber, Line(0).FontSize(56).Into(out button.l_caption)),
                    Part(ModeIcon(button)).Into(out button.t_nonBoss_parts),
                    BossParts(button, -31),
                ],
                LineScale
            )
        );

    public static Node Market()
    {
        var button = new MarketButton();
        return Pin(
            "Black market",
            button,
            button.Clicked,
            Palette.Violet,
            Plain(button, "cart", Palette.Violet),
            scale: 0.8f
        );
    }

    /// <summary>
    /// Passes no click, so the caller must attach what the pin opens. The same holds for Standing.
    /// </summary>
    public static Node Rewards(RewardButton button) =>
        Pin("Cup rewards", button, null, Palette.Green, Plain(button, "gift", Palette.Green));

    public static Node Standing(LeaderboardButton button) =>
        Pin(
            "Cup standing",
            button,
            null,
            Palette.Cyan,
            [
                Badge(Palette.Cyan),
                Sign("leaderboard").Into(out button.s_icon),
                NamePlate(
                    Palette.Cyan,
                    Line(31).Into(out button.l_caption),
                    Detail().Into(out button.l_position)
                ),
            ]
        );

    public static Node Offer()
    {
        var button = new OfferButton();
        return Pin(
            "Special offer",
            button,
            button.ButtonClicked,
            Palette.Amber,
            [
                Halo(Palette.Amber),
                Badge(Palette.Amber),
                Sign("tag").Into(out button.s_icon),
                NamePlate(Palette.Amber, Line(31).Into(out button.l_caption), Detail().Into(out button.l_time)),
            ],
            scale: 1.25f
        );
    }

    /// <summary>
    /// The caption hangs in two holders whose offsets add up. At first that is 120 - 89 = 31, the
    /// upper of two lines; with the inner holder, t_circle, at -120 it is 120 - 120 = 0, the middle
    /// of the plate. The outer 120 must stay for both sums to hold.
    /// </summary>
    public static Node Subscription()
    {
        var button = new SubscriptionButton();
        // Without the second line the game lowers the caption's holder to -120, which is to centre it on the plate.
        var caption = Box(
                0,
                0,
                Box(0, 0, Line(0).Into(out button.l_caption)).Offset(0, -89).Into(out button.t_circle)
            )
            .Offset(0, 120);
        return Pin(
            "Subscription",
            button,
            button.ButtonClicked,
            Palette.Violet,
            [
                Halo(Palette.Violet).Into(out button.t_pulse).Hidden(),
                Badge(Palette.Violet),
                Sign("credits").Into(out button.s_icon),
                NamePlate(Palette.Violet, caption, Detail().Into(out button.l_time)),
            ],
            scale: 1.05f
        );
    }

    /// <summary>
    /// Creates its button but gives it no click, so a caller that wants one adds it to the returned
    /// node.
    /// </summary>
    public static Node CratesSale()
    {
        var button = new CratesEventButton();
        return Pin(
            "Crates sale",
            button,
            null,
            Palette.Amber,
            [
                Badge(Palette.Amber),
                Sign("crate").Into(out button.s_icon),
                NamePlate(
                    Palette.Amber,
                    Line(31, "crates").Into(out button.l_caption),
                    Detail().Into(out button.l_sale)
                ),
            ]
        );
    }

    // The child "s_bg_color" is the area that the tutorial lights up.
    static Node Pin(string name, MapButton button, Action? click, Color accent, Node[] parts, float scale = 1)
    {
        // The area is scaled by hand and cut to whole units: at 0.66 a pin is 369 by 310. The face
        // below keeps its full size and is scaled as a node, so the offsets of the parts need no
        // change.
        var (width, height) = ((int)(Width * scale), (int)(Height * scale));
        var glow = Glow(accent, 760).Offset(0, BadgeY);
        // Fades the whole pin and calls the button's Hidden at its end.
        button.ta_view = new() { Duration = 0.25f, Finished = { button.Hidden } };
        // Grows the face from four fifths of its size to the full one, for example from 1 to 1.25.
        // The target must equal the scale given to the face, or the pin would change size after
        // appearing.
        button.ts_view = new()
        {
            From = new(0.8f * scale),
            To = new(scale),
            Duration = 0.25f,
            Curve = Curve.EaseOut,
        };
        button.soundAppear = UiSounds.Clip("popup");
        // The glow comes first so that it lies behind the parts. The growth tween sits on the face
        // alone, which leaves the click area steady.
        var face = Box(Width, Height, [glow, .. parts])
            .Scaled(scale)
            .Named("t_icon_stuff")
            .With(button.ts_view);
        var pin = Box(width, height, Box(width, height).Named("s_bg_color"), face).Named(name).Blocking();
        // The button tints the glow, not the badge: hovering raises its opacity from 0.2 to 0.85
        // and pressing turns it white.
        var look = pin.Add(
            new Button
            {
                Sound = ClickSound,
                TintTarget = glow.Require<Sprite>(),
                NormalColor = accent with { A = 0.2f },
                HoverColor = accent with { A = 0.85f },
                PressedColor = Palette.White,
            }
        );
        // Sets the resting tint without a transition, so a new pin does not start with a bright
        // glow.
        look.SetState(ButtonState.Normal, instant: true);
        if (click is not null)
            look.Clicks.Add(click);
        return pin.With(button.ta_view, button);
    }

    /// <summary>Stands the pin on its stop, and leaves it to the line to make it appear.</summary>
    static Node OnLine(Node pin)
    {
        // Room between the stop and the pin's area. At line scale the area is 310 tall, so its
        // children rise by 155 + 56 = 211 and the pin becomes 366 tall; with the pivot at the
        // bottom, the area then starts 56 above the stop.
        const float Gap = 56;
        var button = pin.Require<MapButton>();
        var area = pin.Require<Widget>();
        // Pin has just created these tweens, so they can be switched off here before they run.
        button.ta_view.Enabled = button.ts_view.Enabled = false;
        foreach (var child in pin.Children)
            child.Offset(0, area.Height / 2f + Gap);
        return pin.Pivoted(Pivot.Bottom).Tall(area.Height + (int)Gap);
    }

    static Node[] SeriesParts(PvpButton button) =>
        [Badge(Palette.Amber), ModeIcon(button), NamePlate(Palette.Amber, Line(0).Into(out button.l_caption))];

    /// <summary>
    /// Parts of a pin with one fixed icon and a single caption; icon and caption are stored in the
    /// button's base fields, so it suits different kinds of button.
    /// </summary>
    static Node[] Plain(MapButton button, string icon, Color accent) =>
        [
            Badge(accent),
            Sign(icon).Into(out button.s_icon),
            NamePlate(accent, Line(0).Into(out button.l_caption)),
        ];

    /// <summary>
    /// A holder without size: it only gives its content a common origin and one node to move or
    /// hide.
    /// </summary>
    static Node Part(params Node[] content) => Box(0, 0, content);

    static Node Halo(Color color) => Rays(color, 760).Faded(0.6f).Offset(0, BadgeY);

    static Node Badge(Color accent) => Medallion(accent, BadgeSize).Offset(0, BadgeY);

    static Node Sign(string icon) => Icon(icon, 160).Offset(0, BadgeY);

    static Node Padlock() => Sign("lock").Tinted(Palette.Muted).Hidden();

    static Node Mark(string icon, Color color) =>
        Group(Shape("disc", 116, 116).Tinted(Palette.Ink), Icon(icon, 76).Tinted(color))
            .Offset(140, BadgeY + 105);

    // The game sizes the icon to its picture, so it is enlarged by scale.
    static Node ModeIcon(MapButton button) =>
        Part(Icon("icon_race", 96).Scaled(1.25f).Offset(0, IconY).Into(out button.s_icon))
            .Offset(0, BadgeY - IconY);

    /// <summary>
    /// The picture stands on the plate: the plate's top is at -160 + 75 = -85, and half the
    /// picture's 330 more puts its centre at 80. captionY counts from the middle of the plate, as
    /// in Line.
    /// </summary>
    static Node BossParts(ChapterEventButton button, float captionY) =>
        Part(
                Image(MapArt.Bosses, "1", 330, 330).Offset(0, PlateY + 75 + 165).Into(out button.s_boss_icon),
                OnPlate(Line(captionY).Tinted(Palette.Red).Into(out button.l_final_battle))
            )
            .Into(out button.t_boss_parts)
            .Hidden();

    /// <summary>
    /// The plate is 600 wide and its lines are limited to 500, which leaves 50 free at each side.
    /// The shape goes first to lie behind them.
    /// </summary>
    static Node NamePlate(Color accent, params Node[] lines) =>
        OnPlate([Shape("name_plate", Width + 40, 150).Tinted(accent), .. lines]);

    static Node OnPlate(params Node[] lines) => Part(lines).Offset(0, PlateY);

    /// <summary>
    /// y counts from the middle of the plate: 0 for a caption alone, 31 when a Detail, fixed at
    /// -31, stands below it.
    /// </summary>
    static Node Line(float y, string key = "") => Heading(key).FontSize(50).Limited(Width - 60).Offset(0, y);

    static Node Detail(string key = "") => Caption(key).Limited(Width - 60).Offset(0, -31);
}

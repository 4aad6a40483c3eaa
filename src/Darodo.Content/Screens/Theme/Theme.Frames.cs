namespace Darodo.Content;

public static partial class Theme
{
    /// <summary>The room that <see cref="ScreenFrame"/> gives its content.</summary>
    public const int ContentWidth = WidgetRoot.DesignWidth - 2 * Margin;
    public const int ContentHeight = WidgetRoot.DesignHeight - TopBarHeight - TitleHeight - Margin;

    const int TitleHeight = 160;

    /// <summary>
    /// A menu screen: room for the top bar, the title, and the child "Content" in which the rest is centred or pinned. The
    /// garage shows through unless <see cref="OnBackdrop"/> is added.
    /// </summary>
    public static Node ScreenFrame(string name, string titleKey, params IEnumerable<Node> content) =>
        FullScreen(
            name,
            Shape("fade_down", WidgetRoot.DesignWidth, 520).Tinted(Palette.Ink).Faded(0.75f).At(Pivot.Top),
            Row(Shape("slant", 34, 68).Tinted(Palette.Amber), Title(titleKey).Limited(1400).Named("Title"))
                .Gap(20)
                .Tall(TitleHeight)
                .At(Pivot.TopLeft, Margin, -TopBarHeight)
                .Named("Header")
                .Hidden(titleKey.Length == 0),
            Box(ContentWidth, ContentHeight, content).At(Pivot.Bottom, 0, Margin).Named("Content")
        );

    /// <summary>Puts the steel-blue backdrop, or another, behind a screen in place of the garage.</summary>
    public static Node OnBackdrop(this Node screen, Node? backdrop = null)
    {
        screen.With(backdrop ?? Backdrop()).Children[^1].Index = 0;
        return screen;
    }

    public static Node Backdrop() =>
        Shape("backdrop", WidgetRoot.DesignWidth + 2, WidgetRoot.DesignHeight + 2).With(new Curtain());

    /// <summary>Darkens the whole screen and keeps the pointer from what lies behind.</summary>
    public static Node Dimmer(float alpha = 0.78f) =>
        Shape("solid", WidgetRoot.DesignWidth + 2, WidgetRoot.DesignHeight + 2)
            .Tinted(Color.Hex(0x03070d, alpha))
            .Blocking()
            .Named("Dimmer");

    public static Node Popup(string titleKey, params IEnumerable<Node> content) =>
        Popup(titleKey, 1400, content);

    /// <summary>
    /// A column of content in a window over a dimmed screen. The title is the child "Window/Header/Title". Keys press the
    /// buttons of its <see cref="ButtonRow"/>: Enter the main one, and Escape the one that only closes.
    /// </summary>
    public static Node Popup(string titleKey, int width, params IEnumerable<Node> content)
    {
        var header = Box(
                width,
                112,
                Title(titleKey).FontSize(68).Cover(new(90, 24, 90, 0)).Named("Title"),
                Shape("fade_sides", 0, 4)
                    .Tinted(Palette.Amber)
                    .With(
                        new Anchor
                        {
                            Left = new(0),
                            Right = new(1),
                            Bottom = new(0),
                        }
                    )
            )
            .Stretch()
            .Named("Header");
        var window = Line(
                "Window",
                Sliced("plate_popup"),
                Axis.Vertical,
                new(72, 60, 72, 36),
                [header, .. content]
            )
            .Gap(40)
            .Wide(width);
        foreach (var row in window.Children.Where(piece => piece.Name == ButtonRowName))
            GiveKeys(row.GetAllBelow<Button>(includeInactive: true));
        return FullScreen(titleKey.Length > 0 ? titleKey : "Popup", Dimmer(), window.Blocking().PopsIn())
            .OnLayer(PopupDepth);
    }

    /// <summary>Gives a popup a cross in its corner, which by default deactivates it.</summary>
    public static Node Closable(this Node popup, Action? close = null)
    {
        var cross = IconButton("close", close, 92).At(Pivot.TopRight, -28, -28).PressedBy(ButtonKeys.Cancel);
        popup.Child("Window")!.With(close is null ? cross.Hides(popup) : cross).Settled();
        cross.Index = 0; // Escape takes the first way out that it finds
        return popup;
    }

    /// <summary>A column on a card that glows in an accent colour. The children "Glow" and "Frame" carry that colour.</summary>
    public static Node Card(int width, int height, Color accent, params IEnumerable<Node> content) =>
        Line(
                "Card",
                Sliced("card"),
                Axis.Vertical,
                new(24),
                [
                    Glow(accent, Math.Min(width, height))
                        .Faded(0.4f)
                        .At(Pivot.Centre, 0, height / 20f)
                        .Named("Glow"),
                    Shape("frame_thin", 0, 0).Tinted(accent).Cover().Named("Frame"),
                    .. content,
                ]
            )
            .Gap(12)
            .Size(width, height);

    /// <summary>How far a <see cref="SelectionFrame"/> reaches beyond its parent.</summary>
    public const int SelectionGlow = 32;

    /// <summary>A glowing frame round its parent, to mark a choice.</summary>
    public static Node SelectionFrame(Color? color = null) =>
        Shape("frame_glow", 0, 0).Tinted(color ?? Palette.Amber).Cover(new(-SelectionGlow)).Named("Selection");

    // Where none of the buttons declines, any of them closes the popup.
    static void GiveKeys(List<Button> buttons)
    {
        var decline = buttons.Find(button => button.SpriteNames is [SecondaryPlate, ..]);
        foreach (var button in buttons)
            button.Keys =
                button == decline ? ButtonKeys.Cancel
                : decline is null ? ButtonKeys.Accept | ButtonKeys.Cancel
                : button.SpriteNames is [SecondaryPlate, ..] ? ButtonKeys.None
                : ButtonKeys.Accept;
    }

    /// <summary>A <see cref="TitleAnimation"/> with the clips "Fadein" and "Fadeout": a burst and a band to put a title on.</summary>
    public static Node TitleBurst()
    {
        const int Reach = WidgetRoot.DesignWidth;
        var animation = new TitleAnimation();
        var burst = Rays(Palette.White, 1500).Faded(0.7f);
        var band = Shape("fade_sides", Reach, 420)
            .Tinted(Palette.Ink)
            .Faded(0.85f)
            .With(Shape("chequers", Reach, 196).Faded(0.2f));
        Node[] rails = [Shape("fade_sides", Reach, 14), Shape("fade_sides", Reach, 14)];
        var node = FullScreen("Title animation", [burst, band, .. rails]).With(animation);
        animation.Tinted.AddRange([
            .. burst.GetAllBelow<Sprite>(),
            .. rails.Select(rail => rail.Require<Sprite>()),
        ]);
        animation.Color = Palette.Amber;
        animation.AddClip(
            "Fadein",
            node.Add(new AlphaTween { Duration = 0.15f }),
            band.Add(
                new ScaleTween
                {
                    From = new(1, 0, 1),
                    Duration = 0.35f,
                    Curve = Curve.EaseOut,
                }
            ),
            rails[0]
                .Add(
                    new PositionTween
                    {
                        From = new(-Reach, 210, 0),
                        To = new(0, 210, 0),
                        Delay = 0.1f,
                        Duration = 0.45f,
                        Curve = Curve.EaseOut,
                    }
                ),
            rails[1]
                .Add(
                    new PositionTween
                    {
                        From = new(Reach, -210, 0),
                        To = new(0, -210, 0),
                        Delay = 0.1f,
                        Duration = 0.45f,
                        Curve = Curve.EaseOut,
                    }
                ),
            burst.Add(
                new ScaleTween
                {
                    From = Vector3.Zero,
                    Delay = 0.3f,
                    Duration = 1.1f,
                    Curve = Curve.Smooth((0, 0), (0.25f, 1.06f), (0.5f, 1), (1, 1)),
                }
            )
        );
        animation.AddClip(
            "Fadeout",
            node.Add(
                new AlphaTween
                {
                    From = 1,
                    To = 0,
                    Duration = 0.5f,
                }
            )
        );
        return node.Faded(0);
    }
}

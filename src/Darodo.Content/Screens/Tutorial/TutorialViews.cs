using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The kinds of view that the tutorial's steps are made of.</summary>
static class TutorialViews
{
    /// <summary>Above the top bar, but below the popups that the real button may open.</summary>
    const int BelowPopups = PopupDepth - 10;

    /// <summary>The curator speaks, and her dialog's button goes on.</summary>
    public static Node Speech(string key, float delay = 0)
    {
        var speech = new TutorialHologramPanel { s_text_key = key, delay = delay };
        return FullScreen(key)
            .Blocking()
            .FadesIn(0.2f)
            .Set<AlphaTween>(fade => fade.Finished.Add(speech.Unfaded))
            .With(speech);
    }

    /// <summary>Lights a button up and lets the pointer through to it alone. Something that its screen announces must go on.</summary>
    public static Node Spotlight(string key, Func<Node?>? locate = null)
    {
        var pointer = new TutorialPointer { locate = locate };
        var hole = Box(520, 140, SelectionFrame().Blinking()).Named("Tutorial target").With(pointer);
        var arrow = Group(
            Icon("arrow_down", 120)
                .Tinted(Palette.Amber)
                .With(
                    new PositionTween
                    {
                        From = new(0, 18, 0),
                        To = new(0, -12, 0),
                        Duration = 0.45f,
                        Style = TweenStyle.PingPong,
                        Curve = Curve.EaseInOut,
                    }
                )
        );
        var caption = Plate(
                Row(
                        Image(Portraits.Avatars, HologramPanel.CuratorSprite, 170, 170),
                        Paragraph(key, 860).Aligned(Pivot.Left)
                    )
                    .Gap(36)
            )
            .Padded(new Edges(28, 28, 48, 28))
            .Opaque()
            .Set<Widget>(plate => plate.Depth = 2);
        return FullScreen(
                key,
                ShadeRound(hole).Into(out pointer.shade),
                hole,
                arrow.Into(out pointer.arrow),
                caption.Into(out pointer.caption)
            )
            .OnLayer(BelowPopups)
            .FadesIn();
    }

    public static Node FromLeft(this Node spotlight)
    {
        spotlight.Pointer().pointsFromLeft = true;
        return spotlight;
    }

    /// <summary>The click is the tutorial's own, and the real button gets none.</summary>
    public static Node Clicked(this Node spotlight, Action action)
    {
        spotlight.Pointer().Node.OnClick(action);
        return spotlight.OnLayer(MenuLayers.Tutorial);
    }

    /// <summary>A click goes on to the next step, and does nothing else.</summary>
    public static Node GoesOn(this Node spotlight) =>
        spotlight.Clicked(spotlight.Pointer().Node.Add<TutorialNextStep>().Clicked);

    /// <summary>A click goes on, and is passed to the real button.</summary>
    public static Node Presses(this Node spotlight) =>
        spotlight.GoesOn().Clicked(spotlight.Pointer().PressTarget);

    /// <summary>A click fades to another screen, and goes on behind the fade.</summary>
    public static Node LeadsTo(this Node spotlight, Node screen)
    {
        spotlight.Pointer().Node.Opens(screen);
        return spotlight.GoesOn();
    }

    /// <summary>For a lesson that asks for a button which has keys of its own.</summary>
    public static Node AnswersTo(this Node spotlight, ButtonKeys keys)
    {
        spotlight.Pointer().Node.PressedBy(keys);
        return spotlight;
    }

    public static TutorialPointer Pointer(this Node spotlight) =>
        spotlight.GetBelow<TutorialPointer>(includeInactive: true)!;

    static Node ShadeRound(Node hole)
    {
        AnchorPoint near = new(0, -1),
            far = new(1, 1),
            holeNear = new(0, 0, hole),
            holeFar = new(1, 0, hole);
        return FullScreen(
            "Shade",
            Side(near, near, holeNear, far),
            Side(holeFar, near, far, far),
            Side(holeNear, near, holeFar, holeNear),
            Side(holeNear, holeFar, holeFar, far)
        );

        static Node Side(AnchorPoint left, AnchorPoint bottom, AnchorPoint right, AnchorPoint top) =>
            Dimmer(0.5f)
                .With(
                    new Anchor
                    {
                        Left = left,
                        Bottom = bottom,
                        Right = right,
                        Top = top,
                    }
                );
    }
}

/*
 * Builds dialogs around panels that the caller creates, so that several scenes can use the same
 * layout with their own panel. Each method fills the panel's fields while it builds the tree, and
 * AsDialog then attaches the panel, sets the layer and hides the whole. The message boxes share
 * one generic builder. The curator's window is put together from a speaker and a speech, with
 * tweens that stay disabled until the panel runs them.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The dialogs that the menu and the race scenes share. Each is hidden until it is shown.</summary>
public static class Dialogs
{
    /// <summary>
    /// The speaker and the speech are placed by fixed offsets within this window, so a new width
    /// means checking both.
    /// </summary>
    const int CuratorWidth = 2200;
    const int CuratorHeight = 560;

    /// <summary>The sheet that <see cref="SwitchUIPanel"/> fades through; put it on a layer above all else.</summary>
    public static Node FadeScreen()
    {
        // The sheet covers the screen even while it is clear, and its hit box would then swallow
        // clicks, so it starts disabled. The shared name lets the sheet be found without a
        // reference.
        var sheet = Dimmer(0).Named(PanelFadeScreen.SharedName).Set<HitBox>(box => box.Enabled = false);
        // Taken from the finished sheet, so the fade keeps the dimmer's own colour and changes
        // only the alpha.
        var clear = sheet.Require<Sprite>().Color;
        return sheet.With(
            new ColorTween
            {
                From = clear,
                To = clear with { A = 1 },
                Duration = 0.25f,
                Enabled = false,
            },
            new PanelFadeScreen()
        );
    }

    /// <summary>Call the panel's <c>Init</c>, or set <c>instance</c>, to make it the one in use.</summary>
    public static Node Connecting(PopupConnecting panel) =>
        FullScreen(
                "Connecting",
                Dimmer(),
                Plate(Spinner(), Paragraph("_connecting", 900).Into(out panel.l_info))
                    .Padded(64)
                    .Gap(40)
                    .Wide(1040)
            )
            .With(panel.ta_fader = new() { Duration = 0.2f })
            .AsDialog(panel, MenuLayers.Connection);

    /// <inheritdoc cref="Connecting"/>
    public static Node ConnectionProblem(PopupConnectionProblem panel) =>
        Message(panel, "connection_problem", "signal", "_connection_error_msg");

    /// <summary>
    /// The text key is empty because the news differs from case to case; the panel sets it through
    /// l_info. As with the others, the panel must be made the one in use first.
    /// </summary>
    public static Node SaveNews(PopupSaveNews panel) => Message(panel, "saves_title", "warning", "");

    /// <inheritdoc cref="Connecting"/>
    public static Node Curator(HologramPanel panel)
    {
        panel.atlasMixed = Portraits.Characters;
        // The frame unfolds in 0.25 seconds. The content waits 0.15 and then fades in for 0.25, so
        // it is complete at 0.4, after the frame has opened fully.
        var window = Box(
            CuratorWidth,
            CuratorHeight,
            Shape("plate_popup", CuratorWidth, CuratorHeight)
                .With(panel.ts_border = Unfolding(CuratorWidth, CuratorHeight)),
            Box(CuratorWidth, CuratorHeight, Speaker(panel), Speech(panel))
                .With(
                    panel.ta_content = new()
                    {
                        Duration = 0.25f,
                        Delay = 0.15f,
                        Enabled = false,
                    }
                )
        );
        // Three fades are kept apart: the dark wall, the window as a whole and the content within
        // it. The dimmer sits in a group of its own so that its tween does not touch the window.
        return FullScreen(
                "Curator",
                Group(Dimmer(0.68f)).With(panel.ta_blackwall = new() { Duration = 0.25f, Enabled = false }),
                window
                    .At(Pivot.Bottom, 0, 48)
                    .With(panel.ta_effects = new() { Duration = 0.12f, Enabled = false })
            )
            .With(new ClosePopUp())
            .AsDialog(panel, MenuLayers.Curator);
    }

    /// <summary>
    /// The type parameter is the panel's own class, as MessageDialog requires, and is inferred from
    /// the argument. The layer is 10 above that of Connecting, so a message is not hidden behind
    /// the spinner.
    /// </summary>
    static Node Message<T>(MessageDialog<T> panel, string titleKey, string icon, string textKey)
        where T : MessageDialog<T> =>
        Popup(
                titleKey,
                Emblem(icon, Palette.Red),
                Paragraph(textKey).Into(out panel.l_info),
                ButtonRow(PrimaryButton("ok", panel.Close))
            )
            .With(panel.ta_fader = new() { Duration = 0.2f })
            .AsDialog(panel, MenuLayers.Connection + 10);

    /// <summary>
    /// Call this last. It hides the root, and showing the dialog later has to start from there.
    /// </summary>
    static Node AsDialog(this Node node, Component panel, int layer) =>
        node.OnLayer(layer).With(panel).Hidden();

    /// <summary>
    /// Grows from a strip 60 high to the full height at a constant width. The frame and the scan
    /// lines both use it, so they open in the same time.
    /// </summary>
    static TweenSize Unfolding(int width, int height) =>
        new()
        {
            from = new(width, 60),
            to = new(width, height),
            Duration = 0.25f,
            Curve = Curve.EaseOut,
            Enabled = false,
        };

    // The bust stands on the window's lower edge and rises above its upper one.
    static Node Speaker(HologramPanel panel)
    {
        // The bust is 720 high and stands 8 above the lower edge, so its top is at 728, or 168
        // above the window's 560.
        const int Side = 720;
        // Two portraits share the place: the curator, and a second one, hidden and without a
        // sprite, for another character. The scan lines come last, to run over whichever is shown.
        return Box(
                Side,
                Side,
                Glow(Palette.Cyan, Side).Faded(0.4f),
                Image(Portraits.Characters, HologramPanel.CuratorSprite, Side, Side).Into(out panel.s_avatar),
                Image(Portraits.Characters, "", Side, Side).Into(out panel.s_avatar_char).Hidden(),
                Shape("scan_lines", Side, Side)
                    .Tinted(Palette.Cyan)
                    .With(panel.ts_lines = Unfolding(Side, Side))
            )
            .At(Pivot.BottomLeft, 10, 8);
    }

    static Node Speech(HologramPanel panel)
    {
        // The column ends 64 from the right edge, so it begins at 2200 - 64 - 1390 = 746. The bust
        // ends at 730, which leaves 16 between them.
        const int Width = 1390;
        // The text has a fixed height of 250, so the button row stays in place however short the
        // text is. The button goes into two fields, once for itself and once for its caption.
        return Column(
                Row(
                        Shape("slant", 26, 52).Tinted(Palette.Cyan),
                        Value().Tinted(Palette.Cyan).Limited(1200).Into(out panel.l_avatar_name)
                    )
                    .Gap(16)
                    .Aligned(Pivot.Left)
                    .Wide(Width),
                Value("", TextStyle.Body with { Size = 56, Color = Palette.White })
                    .Wrapped(Width)
                    .Aligned(Pivot.TopLeft)
                    .Size(Width, 250)
                    .Into(out panel.l_info),
                Row(
                        Amount("credits").Into(out panel.l_creditAmount),
                        Spacer(),
                        PrimaryButton("next")
                            .Named("Curator button")
                            .Into(out panel.b_ok)
                            .Into(out panel.l_ok_caption)
                    )
                    .Wide(Width)
            )
            .Gap(16)
            .At(Pivot.Right, -64);
    }
}

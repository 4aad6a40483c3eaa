/*
 * Makes the parts that several result screens put together: the tap area, the hint, the banner,
 * table cells and bonus rows. Where a part moves, its tween comes from Idle or Counter, which
 * return it switched off; the caller keeps it in a field or an out parameter so that it can be
 * started later. Positions are measured from the middle of the screen, with y growing upwards.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The pieces that the result screens share.</summary>
public static class ResultPieces
{
    /// <summary>
    /// Ceremony uses it for its plain HintLine as well, so both kinds of hint stand at the same
    /// height.
    /// </summary>
    public const int HintY = -670;

    /// <summary>The whole screen as a button, named "Continue".</summary>
    public static Node TapArea(Action action, bool enabled = true) =>
        FullScreen("Continue")
            .OnClick(action)
            .PressedBy(ButtonKeys.Accept | ButtonKeys.Cancel)
            .Set<HitBox>(box => box.Enabled = enabled);

    /// <summary>A breathing line at the foot of the screen, invisible until its tween is played.</summary>
    public static Node Hint(out AlphaTween fade, out Label label) =>
        Group(HintLine().Into(out label)).With(fade = Idle(0.3f)).Faded(0).Offset(0, HintY);

    /// <summary>
    /// Blinking has to come before Set, which changes the AlphaTween that Blinking adds. That tween
    /// already drives the line's own opacity, which is why Hint fades a group around the line with
    /// a second tween.
    /// </summary>
    public static Node HintLine() =>
        Text("tut_tap_screen_to_continue", TextStyle.Body with { Size = 48, Color = Palette.White })
            .Limited(2400)
            .Blinking()
            .Set<AlphaTween>(breath => breath.To = 0.6f);

    /// <summary>
    /// Disabled, so that attaching it does not start it; the node keeps its present look until the
    /// tween is switched on.
    /// </summary>
    public static AlphaTween Idle(float seconds) => new() { Duration = seconds, Enabled = false };

    public static TweenText Counter(float seconds) =>
        new()
        {
            Duration = seconds,
            Curve = Curve.EaseOut,
            Enabled = false,
        };

    /// <summary>A headline on a dark band between two lines of colour.</summary>
    public static Node Banner(Color accent, params IEnumerable<Node> content) =>
        Group(
                Shape("fade_sides", 2400, 190).Tinted(Palette.Ink).Faded(0.9f),
                Shape("fade_sides", 1500, 190).Tinted(accent).Faded(0.22f),
                Shape("chequers", 2400, 172).Tinted(accent).Faded(0.2f),
                Shape("fade_sides", 2200, 6).Tinted(accent).Offset(0, 95),
                Shape("fade_sides", 2200, 6).Tinted(accent).Offset(0, -95),
                Row(content).Gap(36)
            )
            .Offset(0, 600);

    /// <summary>
    /// The limit of 1800 keeps long text on the band: with an icon of 130 and the row's gap of 36
    /// it comes to 1966, and the band is 2400 wide.
    /// </summary>
    public static Node Headline(string key, Color foot) =>
        Text(key, TextStyle.Banner).FontSize(116).Tinted(Palette.White, foot).Limited(1800);

    /// <summary>A column's text, in a box of its own width.</summary>
    public static Node Cell(this Node label, float x, int width, Pivot side = Pivot.Centre) =>
        label.Aligned(side).Size(width, label.Require<Label>().FontSize * 7 / 5).Offset(x, 0);

    /// <summary>A <see cref="BonusData"/> row, with its origin at its left end.</summary>
    public static Node BonusRow(string key = "")
    {
        // The parts are placed from the left end, 0, to 778. The name takes 34 to 514, the amount
        // ends at 682 and so starts at 522, and the icon, centred at 724, takes 692 to 756.
        // Widening the name by more than 8 would run it into the amount.
        const int Width = 778;
        var row = new BonusData
        {
            inactive_text = Color.Hex(0x5f738a),
            inactive_bg = Color.Hex(0x101b2a, 0.85f),
        };
        // The box has no size and the plate is shifted by half its width, which puts the origin at
        // the left end. The counter is on the amount alone and the fader on the whole row, so the
        // two can run independently.
        return Box(
                0,
                0,
                Shape("plate_white", Width, 98)
                    .Tinted(Color.Hex(0x31557f), Color.Hex(0x1a3050))
                    .Offset(Width / 2, 0)
                    .Into(out row.s_bg),
                Heading(key).FontSize(42).Cell(34, 480, Pivot.Left).Into(out row.l_name),
                Value("0")
                    .Tinted(Palette.Amber)
                    .Cell(Width - 96, 160, Pivot.Right)
                    .With(row.tn_amount = Counter(0.5f))
                    .Into(out row.l_bonus),
                Icon("cash", 64).Offset(Width - 54, 0).Into(out row.s_dollar)
            )
            .Named("Bonus")
            .With(row, row.ta_fader = Idle(0.25f));
    }
}

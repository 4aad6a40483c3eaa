/*
 * Builds the screens that follow a race: the standings with their progress bars, the table of
 * bonuses and the cup points. Each builder fills its panel's fields with widgets and tweens and
 * takes its successor as a node, so the later screen must be built before the earlier one.
 * FollowedBy ties the two together; the result goes to the panel's next, or for the standings to
 * the tap area. Result and bonus rows come from builders handed to the panels.
 */
using static Darodo.Content.ResultPieces;
using static Darodo.Content.Theme;

namespace Darodo.Content;

public static partial class AfterRaceScreens
{
    /// <summary>
    /// Scales the table and also its sideways correction, so both follow one number.
    /// </summary>
    const float TableScale = 1.17f;
    const int RowWidth = 2000;
    const int RowShift = -50; // the game places the names; the row reaches out to the left of them for the faces
    /// <summary>
    /// Headings and rows both use these positions, which keeps a column under its heading.
    /// </summary>
    const int TimeX = 180;
    const int KillsX = 480;
    const int PrizeX = 835;

    static Node Standings(ResultsPanel panel, Node bonuses)
    {
        panel.color_player1 = Palette.Own;
        panel.color_player2 = Palette.OwnShade;
        // Takes the builder, so each row made from it has its own ResultData, tweens and sprites.
        panel.resultTemplate = new(ResultRow);
        // The tap closure captures the variable, not its value, for next can be set only once the
        // screen exists. The tap area starts disabled; a tap before the assignment would meet
        // null.
        SwitchUIPanel next = null!;
        // Plates reach 50 to the left, which the scale makes 58.5, and the table's offset moves it
        // right by as much to centre them. The big bar is 2340 wide; the two small ones, at -595
        // and 595, span -1170 to -20 and 20 to 1170, the same width with a gap of 40.
        var screen = Screen(
            "Results",
            TapArea(() => next.SwitchAnyway(), enabled: false).Into(out panel.tapArea),
            Banner(
                    Palette.Amber,
                    Icon("trophy_gold", 140),
                    Headline("results_victory", Palette.Amber),
                    Icon("trophy_gold", 140)
                )
                .PopsIn()
                .Into(out panel.victoryTitle),
            Banner(Palette.Cyan, Icon("icon_race", 120), Headline("results_title", Palette.Cyan))
                .PopsIn()
                .Into(out panel.plainTitle),
            Box(
                    0,
                    0,
                    Group(
                            ColumnName("results_driver").Cell(-765, 500, Pivot.Left),
                            ColumnName("results_time").Cell(TimeX, 260),
                            ColumnName("kills").Cell(KillsX, 260),
                            ColumnName("results_prize").Cell(PrizeX + 70, 260, Pivot.Right)
                        )
                        .Offset(0, 390)
                )
                .Scaled(TableScale)
                .Offset(-RowShift * TableScale, -20)
                .Into(out panel.table),
            ProgressBar(panel, "xp", Palette.Cyan, 2340).Offset(0, -490).Into(out panel.pb_skill_big),
            ProgressBar(panel, "xp", Palette.Cyan, 1150).Offset(-595, -490).Into(out panel.pb_skill_small),
            ProgressBar(panel, "star_gold", Palette.Amber, 1150).Offset(595, -490).Into(out panel.pb_rank),
            Hint(out panel.ta_tap, out _)
        );
        next = screen.FollowedBy(bonuses);
        return screen.OnLayer(1).With(panel);
    }

    static Node ColumnName(string key) => Caption(key).FontSize(32).Tinted(Palette.Cyan);

    static Node ResultRow()
    {
        var row = new ResultData();
        Color ground = Color.Hex(0x1b3150, 0.92f);
        // All four starting colours are the plate's own tint, so both stay in step through ground.
        var highlight = new TweenColorExt
        {
            from = ground,
            from2 = ground,
            from3 = ground,
            from4 = ground,
            Duration = 0.25f,
            Enabled = false,
        };
        highlight.Finished.Add(row.Whitened);
        var plate = Shape("plate_white", RowWidth, 100).Tinted(ground).With(highlight).Offset(RowShift, 0);
        row.bgs = [plate.Require<Sprite>()];
        // Shifted by -50, the plate runs from -1050 to 950, so the place, face and flag fit on the
        // left, and the cash icon, ending at 916, on the right.
        return Box(
                RowWidth,
                100,
                plate,
                Shape("slant", 120, 76).Tinted(Palette.Ink).Faded(0.7f).Offset(-966, 0),
                Value().FontSize(58).Cell(-968, 80).Into(out row.l_pos),
                Image(Portraits.Avatars, "", 92, 92).Offset(-840, 0).Into(out row.s_avatar),
                Image(CountryBadges.Atlas, "XX", 84, 56).Offset(-728, 0).Into(out row.s_flag),
                Value().FontSize(50).Cell(-660, 760, Pivot.Left).Verbatim().Into(out row.l_name),
                Value().FontSize(46).Cell(TimeX, 300).Into(out row.l_time),
                Icon("skull", 46).Faded(0.6f).Offset(KillsX - 36, 0),
                Value().FontSize(46).Cell(KillsX + 4, 90, Pivot.Left).Into(out row.l_kills),
                Value()
                    .FontSize(50)
                    .Cell(PrizeX, 220, Pivot.Right)
                    .With(row.tt_prize = Counter(0.7f))
                    .Into(out row.l_prize),
                Icon("cash", 66).Offset(PrizeX + 48, 0)
            )
            .Named("Result")
            .With(row, row.ta_fader = Idle(0.3f));
    }

    static Node ProgressBar(ResultsPanel panel, string icon, Color color, int width)
    {
        // Both tweens are off at first. The fill gets no From or To here, so they must be set
        // before it is played; the thumb blinks between 1 and 0.3 until it is switched off.
        var bar = new GrowingBar
        {
            fill = new()
            {
                Duration = 1.2f,
                Curve = Curve.EaseInOut,
                Enabled = false,
            },
            thumb = new()
            {
                From = 1,
                To = 0.3f,
                Duration = 0.12f,
                Style = TweenStyle.PingPong,
                Enabled = false,
            },
        };
        // The bars of a panel report to the same handler, so when several run it is called for
        // each of them.
        bar.fill.Finished.Add(panel.ExpAnimationEnded);
        // The 230 leaves 180 for the icon and 50 on the right: at a width of 1150 the track is 920
        // long and, moved by 65, runs from -395 to 525 on a plate from -575 to 575.
        int length = width - 230;
        var thumb = Group(Glow(color, 120), Shape("solid", 6, 56)).With(bar.thumb);
        return Box(
                width,
                180,
                Shape("plate", width, 180),
                Icon(icon, 120).Offset(-width / 2 + 95, 0),
                Value()
                    .FontSize(50)
                    .Aligned(Pivot.Left)
                    .Limited(length - 260)
                    .Offset(-width / 2 + 184, 38)
                    .Into(out bar.caption),
                Value()
                    .FontSize(50)
                    .Tinted(color)
                    .Aligned(Pivot.Right)
                    .Offset(width / 2 - 54, 38)
                    .Into(out bar.gain),
                Bar(color, length, 46)
                    .With(thumb)
                    .Set<FillBar>(track => track.Thumb = thumb)
                    .With(bar.fill)
                    .Offset(65, -32)
            )
            .With(bar);
    }

    static Node BonusTable(BonusPanel panel, Node cards)
    {
        panel.bonus_prefab = new(() => BonusRow());
        // The counter sits on the number and the fade on the whole group with its rays and plate,
        // so the total can appear and count up at separate times.
        var screen = Screen(
            "Bonuses",
            TapArea(panel.OnClick).Into(out panel.tapArea),
            Banner(Palette.Green, Icon("cash", 130), Headline("results_earnings", Palette.Green)).PopsIn(),
            Box(0, 0).Scaled(1.3f).Offset(0, -70).Into(out panel.table),
            Group(
                    Rays(Palette.Amber, 760).Faded(0.45f),
                    Shape("plate_popup", 1100, 220),
                    Row(
                            Title("results_total").FontSize(64).Limited(340),
                            Icon("cash", 130),
                            Value("0", TextStyle.Digits)
                                .Tinted(Palette.White, Palette.Amber)
                                .Limited(480)
                                .With(panel.tn_total = Counter(0.9f))
                                .Into(out panel.l_total_reward)
                        )
                        .Gap(30)
                )
                .With(panel.ta_total = Idle(0.3f))
                .Offset(0, -370),
            Hint(out panel.ta_tap, out _)
        );
        // Set only now, for FollowedBy needs the screen; OnClick was bound earlier but runs on a
        // tap.
        panel.next = screen.FollowedBy(cards);
        return screen.With(panel);
    }

    static Node CupPoints(PvpResultsPanel panel, Node cards)
    {
        // Made before the tree, which attaches them to labels. Only the rank's counter reports its
        // end to the panel.
        panel.tt_rank = Counter(1);
        panel.tt_top = Counter(1);
        panel.tt_rank.Finished.Add(panel.RankAnimationEnded);
        // The title label comes out of the argument before the board and goes into it, so these
        // two must keep their order.
        var screen = Screen(
            "Cup points",
            TapArea(panel.OnClick).Into(out panel.tapArea),
            Banner(Palette.Amber, Icon("trophy_gold", 140), Headline("online cup", Palette.Amber)).PopsIn(),
            Box(
                    0,
                    0,
                    Points("", 0).Into(out panel.bonus_place),
                    Points("kills", 1).Into(out panel.bonus_kills),
                    Points("results_streak", 2).Into(out panel.bonus_streak),
                    Points("results_bonus", 3).Into(out panel.bonus_bonus),
                    Points("results_cup_total", 4.2f).Into(out panel.bonus_points)
                )
                .Offset(-1290, 0),
            Box(
                    778,
                    340,
                    Shape("plate_popup", 778, 340),
                    Group(
                            Rays(Palette.Amber, 330).Faded(0.6f),
                            Icon("crown", 130).Tinted(Palette.Amber).Offset(-260, 0)
                        )
                        .Into(out panel.s_high),
                    Caption("results_your_rank").Tinted(Palette.Cyan).Limited(700).Offset(0, 118),
                    Value("", TextStyle.Digits)
                        .FontSize(140)
                        .Limited(380)
                        .With(panel.tt_rank)
                        .Into(out panel.l_rank),
                    Value()
                        .Tinted(Palette.Amber)
                        .Limited(700)
                        .Offset(0, -112)
                        .With(panel.tt_top)
                        .Into(out panel.l_top)
                )
                .Offset(-901, 270),
            Box(
                    1760,
                    950,
                    Shape("plate", 1760, 950),
                    Title("").FontSize(64).Limited(1600).Offset(0, 385).Into(out Label title),
                    LeaderboardPieces
                        .Table(panel.board = new() { l_title = title })
                        .Scaled(1.12f)
                        .Offset(0, 145)
                )
                .Offset(410, -35),
            HintLine().Offset(0, HintY)
        );
        // The bonus_points field is filled while the screen is composed, so its colours can be set
        // only after that.
        panel.bonus_points.s_bg.SetGradient(Palette.Own, Palette.OwnShade);
        panel.bonus_points.l_bonus.Color = Palette.White;
        panel.next = screen.FollowedBy(cards);
        return screen.With(panel);

        // Rows lie 105 apart: row 3 is at -335, and 4.2 puts the total at -461, a wider gap of 126
        // that sets it off. The values move to 740, so they line up in one column.
        static Node Points(string key, float row) =>
            BonusRow(key)
                .Set<BonusData>(points => points.l_bonus.Node.Offset(740, 0))
                .Offset(0, -105 * row - 20);
    }
}

/*
 * Builds the upper part of the race screen: place and lap, the round buttons, the clocks of the
 * different modes and the deathmatch chart. Labels go into the fields of HudParts, where the mode
 * objects write to them. Many start switched off, and ShownWith ties a whole group to one label or
 * strip, so that switching this one on brings up the backing too. BigClock is shared by the
 * survival and time trial clocks.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The top of the screen: place and lap, the clocks, and the deathmatch chart.
public static partial class RaceScreens
{
    /// <summary>
    /// Also sets the colours that Survival and TimeTrial use for their clocks, so it has to run
    /// even where the place itself is of no interest.
    /// </summary>
    static Node Standing(HudParts parts)
    {
        var labels = parts.Elements;
        parts.Survival.normalBlueColor = Palette.Cyan;
        parts.Survival.warningColor = parts.TimeTrial.warningColor = Palette.Red;
        var place = Group(
            Strip(420, 170),
            Shape("slant", 44, 170).Tinted(Palette.Amber).Offset(-198, 0),
            // Where other modes count laps.
            Digits("", 60, Palette.Red)
                .Limited(340)
                .Off()
                .Bursting(1.2f, 0.5f)
                .Offset(-20, -140)
                .Into(out labels.l_pos_effect),
            Digits("1", 160).Offset(-84, 2).Into(out labels.l_pos),
            Word("_pos", 38).Aligned(Pivot.Left).Limited(160).Offset(14, 42).Into(out labels.l_pos_txt),
            Digits("/", 84, Palette.Cyan).Offset(22, -28).Into(out labels.l_pos_slash),
            Digits("6", 84).Offset(78, -28).Into(out labels.l_pos_max)
        );
        // The empty box widens the space after the word: 6 + 8 + 6 = 20 units, against 6 between
        // the digits.
        var lap = Row(
                Word("hud_lap", 40, Palette.Cyan).Off().Into(out labels.l_lap_txt),
                Box(8, 1),
                Digits("1", 64).Off().Into(out labels.l_lap),
                Digits("/", 52, Palette.Cyan).Off().Into(out labels.l_lap_slash),
                Digits("1", 52).Off().Into(out labels.l_lap_max)
            )
            .Gap(6);
        // The lap strip follows l_lap alone, so switch that label together with the other three.
        // Its top is at -226 + 44 = -182, 12 units below the end of the place strip at -170.
        var node = Group(
                place.Offset(220, -85),
                Group(Strip(350, 88), lap).ShownWith(labels.l_lap).Offset(175, -226)
            )
            .Named("Standing");
        parts.Untaught.Add(node);
        return node;
    }

    static Node Buttons()
    {
        var autopilot = new GUIAutopilot();
        // Buttons of 104 units stand 120 apart, which leaves 16 between them. The autopilot button
        // is built even while locked, and only hidden.
        return Group(
            IconButton("pause", size: 104).With(new GUIPause()).Offset(-52, -52),
            IconButton("camera", size: 104).With(new GUICamera()).Offset(-52, -172),
            Group(
                    IconButton("autopilot", size: 104)
                        .With(SelectionFrame().Hidden().Into(out autopilot.activeFill))
                        .With(autopilot),
                    Word("autopilot", 34).Pivoted(Pivot.Right).Offset(52, -84)
                )
                .Offset(-52, -292)
                .Hidden(!AutopilotUnlocked())
        );
    }

    /// <summary>
    /// False in training and when there is no instance, without asking for the level. The unlock
    /// level itself counts: level 5 is enough for a feature of level 5. The pause menu uses the
    /// same test for its autopilot line.
    /// </summary>
    static bool AutopilotUnlocked() =>
        ResourcesClass.instance is { tutorialMode: false }
        && PlayerLevel.Level >= Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.AutoPilot);

    /// <summary>Its digits begin at a fixed point, so that they do not shiver as their widths change.</summary>
    static Node Time(int size, Color? color = null) =>
        Digits(Strings.fromTime(0), size, color).Aligned(Pivot.Left);

    /// <summary>A faint copy of a clock that swells behind it as a warning. Only in height, or it would add a digit.</summary>
    static Node Echo(int size) =>
        Time(size, Palette.Red)
            .Outlined(0)
            .Off()
            .Bursting(1, 0.5f)
            .Set<AlphaTween>(fade => fade.From = 0.45f)
            .Set<ScaleTween>(swell => swell.To = new(1, 1.6f, 1));

    /// <summary>
    /// The strip reaches from -624 to -124 and so stays 20 units clear of the buttons. Survival
    /// gets the whole group as commonTime, to handle it apart from its own clock.
    /// </summary>
    static Node RaceClock(HudParts parts)
    {
        var time = Time(68).Off().Offset(-118, 0).Into(out parts.RaceTime);
        return Group(Strip(500, 104), Icon("clock", 56).Tinted(Palette.Cyan).Offset(-168, 0), time)
            .ShownWith(parts.RaceTime)
            .Named("Clock")
            .Offset(-374, -52)
            .Into(out parts.Survival.commonTime);
    }

    /// <summary>
    /// The echo and the clock must keep the same size and offset, or the warning would not swell
    /// from behind the digits. The echo goes to the overlay, the clock to the caller.
    /// </summary>
    static Node BigClock(string key, WarningOverlay overlay, out Label clock) =>
        Group(
                Strip(640, 170),
                Word(key, 34, Palette.Cyan).Limited(500).Offset(8, 52),
                Echo(100).Offset(-240, -22).Into(out overlay.l_time_elim_effect),
                Time(100).Off().Offset(-240, -22).Into(out clock)
            )
            .ShownWith(clock)
            .Offset(0, -85);

    static Node SurvivalClock(HudParts parts) =>
        BigClock("hud_elimination_in", parts.Survival, out parts.Survival.l_time_elimination);

    static Node TrialClock(HudParts parts)
    {
        var trial = parts.TimeTrial;
        // The strip switches the whole group. The bursting copy has the offset of l_place_time, so
        // it grows out of that time.
        var target = Group(
            Strip(600, 88).Off().Into(out trial.s_tt_bg),
            Icon("trophy", 48).Tinted(Palette.Amber).Offset(-230, 0),
            Digits("", 50, Palette.Amber).Off().Limited(130).Offset(-124, 0).Into(out trial.l_place),
            Digits("", 56).Off().Offset(106, 0).Into(out trial.l_place_time),
            Digits("", 56, Palette.Amber)
                .Off()
                .Bursting(1.8f, 0.7f)
                .Offset(106, 0)
                .Into(out trial.l_place_time_effect)
        );
        // HideTimerFixed runs when the burst has faded. The tween comes from Bursting, so without
        // that call Require would find none.
        trial.l_place_time_effect.Node.Require<AlphaTween>().Finished.Add(trial.HideTimerFixed);
        return Group(
            BigClock("hud_time", trial, out trial.l_time),
            target.ShownWith(trial.s_tt_bg).Offset(-16, -226)
        );
    }

    static Node Chart(HudParts parts)
    {
        // Doubles everything in the chart: a row of 300 becomes 600 wide and a font of 20 looks
        // like 40. With its centre at -428 the right edge is at -128, left of the buttons, which
        // begin at -104.
        const int Scale = 2;
        var deathmatch = parts.Deathmatch;
        deathmatch.playerColor = Palette.Amber;
        // Rows are made from this template as needed, so no single label can be handed out. Their
        // names are the only handle to the cells and must stay as they are.
        deathmatch.chartPrefab = new(() =>
            Group(
                Shape("solid", 300, PointsChart.LineHeight - 2).Tinted(Palette.Ink).Faded(0.92f),
                Cell("l_pos").Offset(-132, 0),
                Cell("l_name").Aligned(Pivot.Left).Limited(210).Offset(-114, 0),
                Cell("l_points").Aligned(Pivot.Right).Offset(138, 0)
            )
        );
        return deathmatch.chartContainer = Group().Named("Chart").Scaled(Scale).Offset(-428, -150);

        static Node Cell(string name) => Value().FontSize(20).Named(name);
    }
}

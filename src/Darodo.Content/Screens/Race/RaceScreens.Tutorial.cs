/*
 * Builds the tutorial's hints for the race HUD and two separate screens, one for before the race
 * and one for after. Lessons fills the fields of parts.Tutorial with hints that start hidden, and
 * hands it TutorialBegin and TutorialEnd as builders, so their trees are not made along with the
 * HUD. On each of the two screens a menu component on the root holds the panels, which start
 * hidden as well.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

// The tutorial race's hints, and the screens before and after it.
public static partial class RaceScreens
{
    static Node Lessons(HudParts parts)
    {
        var tutorial = parts.Tutorial;
        tutorial.beforeRaceMenu = new(TutorialBegin);
        tutorial.afterRaceMenu = new(TutorialEnd);
        // Holds three sets of steering hints, built with the same arrows and keys. Only the
        // steering one adds a TouchWheelTut, which takes guiCam, so Hud must have set the camera
        // before it calls Lessons.
        var scheme = new TutorialContainer();
        // The strip is 170 high, so 85 is its half: its top edge ends up exactly Edge below the
        // top of the screen. The node is both hidden and at alpha 0, so showing it is not enough
        // without ta_message.
        tutorial.t_message = Group(
                Strip(1560, 170),
                Shape("slant", 44, 170).Tinted(Palette.Amber).Offset(-768, 0),
                Value("", TextStyle.Body with { Font = Font.Bold, Size = 54, Color = Palette.White })
                    .Wrapped(1380)
                    .Into(out tutorial.l_message)
            )
            .Faded(0)
            .With(tutorial.ta_message = Fade(0, 1, 0.3f))
            .Offset(0, HalfHeight - Edge - 85)
            .Hidden();
        tutorial.t_device = Group(
                SteeringPrompt().Into(out scheme.tilt),
                Group(SteeringPrompt(), Group().With(new TouchWheelTut { guiCam = parts.Hud.guiCam }))
                    .Into(out scheme.steering),
                SteeringPrompt().Into(out scheme.buttons)
            )
            .With(scheme, tutorial.ta_device = Fade(0, 1, 0.3f))
            .Hidden();
        // The outer group is what Hud lists in objectsToHide, which keeps the switch of tutorialGO
        // apart from it. The three prompts share one spot and would overlap if shown together.
        return Group(
            tutorial.tutorialGO = Group(
                    tutorial.t_message,
                    tutorial.t_device,
                    Prompt("bolt", GameKeys.Nitro).Into(out tutorial.SwipeUp_l),
                    Prompt("arrow_up", GameKeys.FireForward).Into(out tutorial.SwipeUp_r),
                    Prompt("arrow_down", GameKeys.FireBackward).Into(out tutorial.SwipeDown_r),
                    Banner(Palette.Green, out tutorial.c_Label, out tutorial.ta_done).Into(out tutorial.c_Text),
                    // Higher than the other, for the first kills are announced while it shows.
                    Banner(Palette.Amber, out tutorial.l_cross_finish, out tutorial.ta_cross_finish)
                        .Offset(0, 520)
                        .Into(out tutorial.t_cross_finish)
                )
                .Named("Lessons")
                .Hidden()
        );

        static Node SteeringPrompt() =>
            Group(
                Row(Icon("arrow_left", 120), KeyCap(GameKeys.SteerLeft, 160)).Pulsing().Offset(-640, -160),
                Row(KeyCap(GameKeys.SteerRight, 160), Icon("arrow_right", 120)).Pulsing().Offset(640, -160)
            );

        static Node Prompt(string icon, GameKeys action) =>
            Column(Icon(icon, 120).Tinted(Palette.Amber), KeyCap(action, 160))
                .Pulsing()
                .Offset(720, -80)
                .Hidden();

        static Node Banner(Color color, out Label label, out AlphaTween fade) =>
            Group(
                    Shape("fade_sides", 2400, 190).Tinted(Palette.Ink).Faded(0.75f),
                    Digits("", 110, color).Limited(1500).Into(out label)
                )
                .Faded(0)
                .With(fade = Fade(0, 1, 0.25f))
                .Offset(0, 330)
                .Hidden();
    }

    /// <summary>
    /// The menu sits on the root and not in the panel, so hiding beginPanel leaves the menu's own
    /// node switched on.
    /// </summary>
    static Node TutorialBegin()
    {
        var menu = new TutorialBeginMenu();
        var panel = FullScreen(
                "Begin",
                Shape("fade_down", WidgetRoot.DesignWidth, 360).Tinted(Palette.Ink).At(Pivot.Top),
                Row(Shape("slant", 44, 100).Tinted(Palette.Amber), Word("hud_training_title", 110))
                    .At(Pivot.TopLeft, Margin, -Edge),
                Group(KeyRow())
                    .With(new TutStartControlsAnalytics())
                    .Offset(0, -380)
                    .Into(out menu.controlsPanel),
                Group(KeyRow()).Offset(0, -380).Into(out menu.noControlsPanel),
                Word("hud_any_key", 64, Palette.Amber).Blinking().Offset(0, -660).Into(out menu.touchMessage)
            )
            .OnLayer(1)
            .FadesIn(0.4f)
            .Hidden()
            .Into(out menu.beginPanel);
        return Root("Tutorial begin", depth: 1).With(panel).With(menu);

        // Built twice, as controlsPanel and noControlsPanel need nodes of their own at the same
        // place. Brake shows a fixed key; the other caps follow a GameKeys action.
        static Node KeyRow() =>
            Plate(
                Paragraph("hud_training_text", 2200),
                Divider(),
                Row(
                    Control("hud_steer", KeyCap(GameKeys.SteerLeft, 96), KeyCap(GameKeys.SteerRight, 96)),
                    Control("hud_brake", KeyCap(Key.S, 96)),
                    Control("nitro", KeyCap(GameKeys.Nitro, 96)),
                    Control("forward fire", KeyCap(GameKeys.FireForward, 96)),
                    Control("backward fire", KeyCap(GameKeys.FireBackward, 96)),
                    Control("pause", KeyCap(GameKeys.Pause, 96))
                )
            );

        // The fixed 350 gives the six columns equal widths whatever their caps, and the caption's
        // limit of 340 keeps neighbours apart.
        static Node Control(string key, params Node[] caps) =>
            Column(Row(caps).Gap(12), Caption(key).Limited(340)).Gap(14).Wide(350);
    }

    static Node TutorialEnd()
    {
        // Made before the popup, because the buttons bind to its Skip and Retry.
        var menu = new TutorialEndMenu();
        var marker = new AfterTutorialRace();
        var passed = FullScreen(
                "Congratulations",
                Rays(Palette.Amber, 1300).Faded(0.6f).Offset(0, 200),
                Icon("trophy_gold", 420).Offset(0, 220).PopsIn(),
                Shape("fade_sides", WidgetRoot.DesignWidth, 360)
                    .Tinted(Palette.Ink)
                    .Faded(0.85f)
                    .Offset(0, -220),
                Word("congratulations", 150, Palette.Amber).Offset(0, -165),
                Text("hud_training_passed", TextStyle.Body with { Size = 54 })
                    .Offset(0, -310)
                    .Into(out marker.popUpText)
            )
            .With(marker)
            .OnLayer(1)
            .FadesIn()
            .Into(out menu.congPanel);
        var failed = Popup(
                "hud_training_failed",
                Paragraph("hud_training_failed_text"),
                ButtonRow(
                    SecondaryButton("hud_skip", menu.Skip).Into(out Node skip),
                    PrimaryButton("hud_retry", menu.Retry, "refresh").Into(out Node retry)
                )
            )
            .Named("SimulationFailed")
            .Into(out menu.finishPanel);
        // Finds the dimmer by its name, with the null check silenced, so Popup must keep a child
        // called Dimmer.
        failed.Child("Dimmer")!.Faded(0.2f);
        // Escape, which would have paused the race a moment ago, must not end the training for good.
        skip.PressedBy(ButtonKeys.None);
        // Retry takes both keys, so Escape starts the training again and Skip is left to a click
        // or touch.
        retry.PressedBy(ButtonKeys.Accept | ButtonKeys.Cancel);
        return Root("Tutorial end", depth: 2).With(passed.Hidden(), failed.Hidden()).With(menu);
    }
}

/*
 * Tests small menu components apart from the screens, mostly by building a few nodes under a root
 * by hand, attaching the component and running frames or seconds. The fields that a scene would
 * fill are set here, before the first frame, because the components look at them when they start.
 * A few tests do need the surroundings and open the menu, a race or a restarted game first.
 * Results are read from the nodes: active flags, positions, sizes, colours and stored settings.
 */
using static Darodo.Content.Theme;

namespace Darodo.Menus.Tests.Ui;

/// <summary>The menu components that no player's way leads through.</summary>
public sealed class SmallMenuComponentTests : MenuTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Only_today_s_mark_of_a_streak_blinks(int daysInARow)
    {
        Player.DaysInARowInTheGame = daysInARow;
        Node[] marks =
        [
            .. Enumerable.Range(1, 5).Select(day => Shape("solid", 9, 9).Named($"Progress_Day_{day}")),
        ];
        Root("Root").With(Group(marks).With(new DailyRewardPopUpInit()));
        RunFrames(2);
        // Colours are noted after two frames and compared 0.3 seconds later, so a mark counts as
        // blinking if its colour has moved in between.
        Color[] before = [.. marks.Select(mark => mark.Require<Sprite>().Color)];
        Run(0.3f);

        // Days are counted from zero here: with 0 days in a row the first mark blinks, with 4 the
        // fifth and last.
        Assert.Equal(
            marks.Index().Select(mark => mark.Index == daysInARow),
            marks.Zip(before, (mark, color) => mark.Require<Sprite>().Color != color)
        );
    }

    /// <summary>
    /// The view is 400 by 200, so its edges lie 200 and 100 from the middle. A target at (800, 100)
    /// is scaled by 200/800 to (200, 25); one at (-100, -400) by 100/400 to (-25, -100). The angle
    /// is the target's direction plus 180 degrees: about 7 + 180 = 187, and -104 + 180 = 76. The
    /// target at (150, -90) is in view and needs no arrow.
    /// </summary>
    [Theory]
    [InlineData(150, -90, false, 0, 0, 0)]
    [InlineData(800, 100, true, 200, 25, 187)]
    [InlineData(-100, -400, true, -25, -100, 76)]
    public void The_map_arrow_stands_on_the_edge_towards_a_target_out_of_sight(
        float targetX,
        float targetY,
        bool shown,
        float x,
        float y,
        float degrees
    )
    {
        // The content is moved by 50 and the target by 50 less, so the target ends at targetX in
        // the view. An arrow that ignored the content's own shift would come out wrong.
        Node target = new("Target"),
            content = new Node("Content").With(target.Offset(targetX - 50, targetY)).Offset(50, 0);
        var arrow = new MapArrow
        {
            mapView = content,
            viewPanel = new() { Size = new(400, 200) },
        };
        Root("Root")
            .With(
                new Node("View").With(arrow.viewPanel),
                content,
                Shape("solid", 9, 9).Into(out arrow.sArrow).With(arrow)
            );
        arrow.SetTarget(target);
        RunFrames(2);

        Assert.Equal((shown, new Vector3(x, y, 0)), (arrow.sArrow.Enabled, arrow.Node.LocalPosition));
        // Compares by the turn between two angles, since -173 and 187 degrees are the same
        // direction; the expected values are rounded, hence the tolerance of one degree.
        Assert.Equal(0, Maths.TurnBetween(degrees, arrow.Node.LocalEuler.Z), 1f);
    }

    [Fact]
    public void A_timed_lock_shows_its_last_second_and_then_gives_way()
    {
        Node Hidden() => new Node("Part").Hidden();
        var timer = new UnlockAfterTime
        {
            b_accept = Hidden(),
            t_reward = Hidden(),
            t_prize = Hidden(),
            t_rankings = Hidden(),
        };
        Root("Root").With(Value().Into(out timer.l_time).With(timer));
        timer.Init(2);
        Run(2.5f);
        // Half a second after a count of two has run out the label reads zero and the button is
        // still hidden; the change comes within the next second.
        Assert.Equal((Strings.SecondsToDHMS(0), false), (timer.l_time.Text, timer.b_accept.Active));
        Run(1);
        Assert.Equal((false, true), (timer.Node.Active, timer.b_accept.Active));
    }

    [Fact]
    public void A_list_of_races_opens_at_the_menu_s_event_with_a_dot_a_page()
    {
        OpenMenu();
        var menu = MenuController.Instance!;
        var list = new Template(() =>
        {
            // Three boxes of 200 fit across the width of 600 in a single row, so ten boxes make
            // four pages, and number 7 lies on page 2 counted from zero.
            var scroller = ScrollGrid(
                Axis.Horizontal,
                600,
                350,
                200,
                200,
                withBar: false,
                Enumerable.Range(0, 10).Select(_ => Box(200, 200))
            );
            scroller.Child("Scroll view/Grid")!.Add(new MoraqCenterOnChild());
            return scroller;
        }).Instantiate(menu.Node);
        Run(1);
        var pager = list.GetBelow<MoraqCenterOnChild>()!;
        var chooser = new ChooseRace();
        // The event and the grid are set before the centring component is added, which takes both
        // from the menu when it starts.
        menu.eventToCenterOn = 7;
        menu.currentGrid = pager.grid;

        pager.Node.Add(new CenterOnLastActiveEventPaged());
        menu.Node.With(PageDots().Into(out chooser.dotScrollBar), new Node("Races").With(chooser));
        RunFrames(2);

        Assert.Equal((2, 4), (pager.CurrentPage, chooser.dotScrollBar.Node.Children.Count));
    }

    [Fact]
    public void Back_buttons_swap_their_objects_or_are_led_elsewhere()
    {
        OpenMenu();
        Node blocker = new Node("Blocker").Hidden(),
            popup = new Node("Popup").With(new MenuBlockScreen { screenColliderObj = blocker }),
            behind = new Node("Behind").Hidden();
        // Adding the visible popup has already raised the blocker, which started hidden; closing
        // the popup has to lower it again.
        Assert.True(blocker.Active);
        Pointer.Click(
            new Node("Back").With(
                new OnClickBack(),
                new SwitchUIElements { deactivateUI = [popup], activateUI = [behind] }
            )
        );
        Assert.Equal((false, false, true), (popup.Active, blocker.Active, behind.Active));

        Click("settings_title");
        Run(1);
        // Used without a node of its own: it hands the open panel's top bar a new destination, so
        // that Back leads to the cars instead of the screen before.
        new ChangeBackButtonToGoHere
        {
            panelTopBarAdd = Helper.Instance!.currentPanel!.Require<TopBarAdd>(),
            currentPanel = The<CarsPanel>().Node,
        }.Clicked();
        Click("b_Back");
        Run(1);
        Assert.True(The<CarsPanel>().Node.Active);
    }

    [Fact]
    public void A_panel_closes_when_it_has_faded_out_and_not_when_it_has_faded_in()
    {
        var close = new ClosePanel { ta_panel = new() { Duration = 0.2f } };
        // The same callback hears the end of both fades. The second of running time lets the
        // fade-in finish, and the panel must survive that.
        close.ta_panel.Finished.Add(close.Faded);
        Root("Root").With(close.panel = Box(9, 9).With(close.ta_panel, close));
        Run(1);
        Pointer.Click(close.Node);
        // The click merely starts the fade-out, so the panel is still there right after it and
        // goes within half a second.
        Assert.True(close.panel.Active);
        RunUntil(() => !close.panel.Active, 0.5f);
    }

    [Fact]
    public void A_cut_scene_s_hologram_unfolds_at_each_opening()
    {
        var hologram = new HologramCutscenes
        {
            ta_effects = new() { Duration = 0.2f },
            ts_border = Unfolding(),
            ts_lines = Unfolding(),
        };
        var border = Box(1, 1).With(hologram.ts_border);
        Root("Root")
            .With(
                Group(border, Box(1, 1).With(hologram.ts_lines)).With(hologram.ta_effects, hologram).Hidden()
            );
        // The second round shows that the border folds up again when the panel is reopened,
        // instead of staying at the full height of 100 it had reached.
        for (int opening = 0; opening < 2; opening++)
        {
            hologram.ShowPanel("", "", "", null, null);
            RunFrames();
            Assert.InRange(border.Require<Widget>().Height, 10, 50);
            Run(0.5f);
            Assert.Equal(100, border.Require<Widget>().Height);
            hologram.Node.Active = false;
        }

        static TweenSize Unfolding() =>
            new()
            {
                from = new(100, 10),
                to = new(100, 100),
                Duration = 0.2f,
            };
    }

    [Fact]
    public void A_key_held_since_before_a_screen_opened_does_not_close_it()
    {
        int closed = 0;
        // The key goes down before the screen exists, so its release belongs to the earlier
        // screen; a complete tap afterwards does count.
        InputFeed.Press(Pad.South);
        RunFrames();
        new Node("Screen").Add(new PadAnyKey { callbacks = [() => closed++] });
        RunFrames();
        InputFeed.Release(Pad.South);
        RunFrames(2);
        Assert.Equal(0, closed);

        InputFeed.Tap(Pad.South);
        RunFrames();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void Each_touch_scheme_keeps_its_own_sensitivity_and_a_calibration_undoes_the_tilt()
    {
        OpenMenu();
        var schemes = The<PanelControlsSelection>();
        schemes.Node.Active = true;
        schemes.JoystickClicked();
        schemes.uiSlider.Value = 0.999f;
        schemes.UpdateSensitivity();
        schemes.TiltClicked();
        // The tilt scheme still shows 0.5, untouched by the joystick's change. That change is
        // stored as a whole number of percent, cut off rather than rounded: 0.999 gives 99.
        Assert.Equal((0.5f, 99), (schemes.uiSlider.Value, LocalSettings.Int("joystickSensitivity")));

        var tilt = Vector3.Normalize(new(0.3f, -0.5f, -1));
        InputFeed.Tilt(tilt);
        RunFrames();
        Pointer.Click(new Node("Calibrate").With(new CalibrateAccelerometer()));
        float[] parts = [.. "xyzw".Select(axis => LocalSettings.Float($"accelOffset_{axis}"))];
        var offset = new Quaternion(parts[0], parts[1], parts[2], parts[3]);
        // Applying the four stored parts as a rotation to the tilt that was held must give
        // straight down the Z axis, the neutral position.
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitZ, offset.Apply(tilt)), 0.001f);
    }

    [Fact]
    public void The_steering_panels_say_where_a_scheme_was_chosen_and_the_first_announces_itself_once()
    {
        List<string> heard = [];
        RaceControlsPanel.controlChosen += (where, what) => heard.Add($"{where} {what}");
        TutControlsPanel.controlChosen += (where, what) => heard.Add($"{where} {what}");
        TutStartControlsAnalytics.screenActivated += () => heard.Add("shown");
        var panel = new Node("Panel").With(new TutStartControlsAnalytics());
        RunFrames();
        // Hiding and showing the panel again must not announce it a second time, as the single
        // "shown" in the expected list proves.
        panel.Active = false;
        panel.Active = true;
        panel.Add<RaceControlsPanel>().TiltSelected();
        panel.Add<TutControlsPanel>().ButtonsSelected();

        Assert.Equal(["shown", "race accelerometer", "race_tutorial arrows"], heard);
    }

    [Fact]
    public void The_reset_button_puts_a_new_player_s_profile_back()
    {
        long starting = Player.Cash;
        Player.SetCurrency(77_000, UserSettings.CashCode, "test");
        // The new amount is saved first, so that the reset has a stored profile to replace; the
        // restart then reads back what is really kept.
        Save();
        Pointer.Click(new Node("Reset").With(new ResetProfile()));
        Restart();
        Assert.Equal(starting, Player.Cash);
    }

    [Fact]
    public void The_quit_confirmation_leaves_the_race_for_the_menu()
    {
        new RaceSetup().Start();
        RaceScreens.PauseMenu.Instantiate();
        new Node("Quit").Add<YesQuitRace>().Clicked();
        // No assertion follows: arriving in the menu scene is the whole expectation, and the wait
        // is there because the scene changes some frames after the click.
        RunUntil(() => Scene.CurrentIndex == AppLoader.MenuScene);
    }
}

/*
 * Feeds keys, pad, tilt and touches through InputFeed and checks what reaches the key bindings and
 * the steering. Binding tests open the screen with OpenBindings and press keys with Rebind;
 * confirming saves the set, and bindings already in use take it over. Steering tests read either a
 * controller's steerInput, after DriveAt or TakeWheel, or the static CarControlData that the touch
 * controls write. Input takes effect as frames run, so Run or RunFrames has to stand between a
 * press and its check.
 */
namespace Darodo.Racing.Tests.Car;

public sealed class ControlsTests : ProvingGround
{
    [Fact]
    public void A_taken_key_is_swapped_and_only_a_confirmed_set_survives_a_restart()
    {
        var screen = OpenBindings();
        // Return is passed over and the wait goes on, so Nitro gets A. That key belonged to
        // steering left, which receives Space in exchange.
        Rebind(screen, GameKeys.Nitro, Key.Return, Key.A);
        Assert.Equal("Space", screen.buttonEntries[0].l_key.Text, ignoreCase: true);
        // Escape ends the wait instead of being bound, so the row keeps its C.
        Rebind(screen, GameKeys.LookBack, Key.Escape);
        Assert.Equal("C", screen.buttonEntries[(int)GameKeys.LookBack].l_key.Text);
        Assert.False(screen.t_waitingForKey.Active);
        // Cancelling drops the swap made above, and steering left has its A again.
        screen.CancelClicked();
        Assert.Equal(Key.A, screen.configControls.gameControls.gameKeys[0]);

        Rebind(screen, GameKeys.LookBack, Key.MouseLeft);
        Assert.True(screen.t_waitingForKey.Active, "the row was only clicked twice");
        Run(0.5f);
        InputFeed.Tap(Key.MouseMiddle);
        RunFrames(2);
        screen.ConfirmClicked();
        screen.DefaultsClicked();
        Restart();
        Assert.Equal(Key.MouseRight, new GameControls().gameKeys[(int)GameKeys.LookBack]);
    }

    [Fact]
    public void No_other_action_gets_an_arrow_or_what_is_let_go_on_the_way_to_another_window()
    {
        var screen = OpenBindings();
        Rebind(screen, GameKeys.SteerLeft, Key.Left);
        // Space is taken from Nitro, which must receive the letter A in exchange and not the arrow
        // pressed before.
        Rebind(screen, GameKeys.SteerLeft, Key.Space);
        Rebind(screen, GameKeys.Pause);
        InputFeed.Press(Key.LeftAlt);
        RunFrames();
        // Losing the focus ends the hold on Alt without a choice by the player, so the waiting
        // Pause row must keep Escape.
        InputFeed.SetFocus(false);
        RunFrames(2);
        Key[] expected = [Key.Space, Key.D, Key.A, Key.Q, Key.E, Key.C, Key.Escape];
        Assert.Equal(expected, screen.configControls.gameControls.gameKeys);
    }

    [Fact]
    public void A_pad_button_bound_to_steering_steers_a_car_that_is_already_racing()
    {
        DriveAt(50);
        var screen = OpenBindings();
        Rebind(screen, GameKeys.SteerLeft, Pad.LeftShoulder);
        screen.ConfirmClicked();

        // With a button bound to steering the stick no longer steers, hence the 0 below.
        InputFeed.MovePadAxis(PadAxis.LeftX, 1);
        RunFrames(2);
        Assert.Equal(0, Controller.steerInput);
        Hold(Key.Right, true);
        RunFrames(2);
        Assert.True(Controller.steerInput > 0.5f);
        // The arrow is still held, so this also shows that the later of two opposite presses wins.
        Hold(Pad.LeftShoulder, true);
        RunFrames(2);
        Assert.True(Controller.steerInput < -0.5f);
    }

    [Theory]
    [InlineData(GameKeys.FireBackward, Key.Down)]
    [InlineData(GameKeys.SteerLeft, Key.S)]
    [InlineData(GameKeys.Nitro, Key.Left)]
    [InlineData(GameKeys.Nitro, Key.R)]
    [InlineData(GameKeys.Pause, Pad.RightShoulder)]
    public void A_key_with_a_fixed_use_is_refused_and_the_wait_can_be_called_off(GameKeys action, Key key)
    {
        var screen = OpenBindings();
        var edited = screen.configControls.gameControls;
        // Both sets are copied, because a refused key must change neither the keyboard nor the pad
        // bindings.
        Key[] before = [.. edited.gameKeys, .. edited.padKeys];
        Rebind(screen, action, key);
        Assert.Contains(KeyPrompt.NameOf(key), screen.l_refusal.Text);
        Assert.True(screen.t_waitingForKey.Active);

        // The wait is called off with a real click on its button, which must not be taken as a
        // choice of the left mouse button.
        var cancel = screen.t_waitingForKey.GetBelow<Button>()!.Node;
        InputFeed.MovePointer(WidgetProbe.ClickPoint(cancel)!.Value);
        InputFeed.Tap(Key.MouseLeft);
        RunFrames(2);
        Assert.False(screen.t_waitingForKey.Active);
        Assert.Equal(before, edited.gameKeys.Concat(edited.padKeys));
    }

    [Fact]
    public void Keys_are_named_as_the_player_s_layout_prints_them()
    {
        var screen = OpenBindings();
        // Set while the screen is open, so the labels must follow a change of layout. Null means
        // the layout has no name of its own, and D keeps its usual one.
        InputFeed.UseLayout(key => key == Key.A ? "Q" : null);
        Assert.Equal(["Q", "D"], screen.buttonEntries.Take(2).Select(row => row.l_key.Text));
    }

    [Fact]
    public void Moving_the_stick_gives_the_steering_back_to_it()
    {
        var screen = OpenBindings();
        var edited = screen.configControls.gameControls;
        Rebind(screen, GameKeys.SteerLeft, Pad.LeftShoulder);
        Assert.Equal((false, Pad.LeftShoulder), (edited.steerIsAxis, GameControls._padKeys[0]));

        // Without further presses Rebind leaves the row waiting, so the stick is what answers it.
        Rebind(screen, GameKeys.SteerRight);
        InputFeed.MovePadAxis(PadAxis.LeftX, 0.9f);
        RunFrames(2);
        Assert.Equal((true, false), (edited.steerIsAxis, screen.t_waitingForKey.Active));
    }

    [Fact]
    public void An_action_held_on_keyboard_and_pad_ends_when_both_have_let_go()
    {
        using var controls = new GameControls();
        foreach (var key in (Key[])[Key.Q, Pad.West])
            Hold(key, true);
        RunFrames();
        Hold(Pad.West, false);
        RunFrames();
        // The pad button is up but Q still holds the action, so it has not ended yet.
        Assert.False(controls.Released(GameKeys.FireForward));
        Hold(Key.Q, false);
        RunFrames();
        Assert.True(controls.Released(GameKeys.FireForward));
    }

    [Fact]
    public void Disposed_bindings_no_longer_listen()
    {
        var gone = new GameControls();
        gone.Dispose();
        // Saving tells the living bindings about the change; the disposed one must keep its old
        // value.
        new GameControls { steerIsAxis = false }.Save();
        Assert.True(gone.steerIsAxis);
    }

    [Theory]
    [InlineData(0.05f, 0)]
    [InlineData(0.6f, 0.65f)]
    public void Tilt_steers_without_a_calibration_beyond_the_dead_zone(float tilt, float steer)
    {
        var controller = TakeWheel(KCCarDynamics.Controller.mobile);
        // Otherwise the computer driver's advice would be mixed into the value.
        UserSettings.Instance.usingDriveAssist = false;
        controller.deadzone = 0.1f;
        InputFeed.Tilt(new(tilt, 0, -0.8f));
        RunFrames();
        Assert.Equal(steer, controller.steerInput, tolerance: 0.01f);
    }

    [Fact]
    public void Drive_assist_pulls_the_steering_towards_the_computer_drivers()
    {
        var controller = TakeWheel(KCCarDynamics.Controller.axis, advice: 0.3f);
        Hold(Key.D, true);
        RunFrames();
        // The key alone asks for 1 and the advice is 0.3. The result lies 16 percent of the way
        // towards it: 1 - 0.16 * 0.7 = 0.888.
        Assert.Equal(0.888f, controller.steerInput, tolerance: 0.03f);
    }

    [Fact]
    public void The_touch_wheel_holds_a_finger_that_slides_off_until_it_lifts()
    {
        var hud = WidgetRoot.Create("HUD");
        var wheel = hud.Node.Add(new SteerWheelControl { guiCam = hud.Camera, sController = Graphic(hud) });
        wheel.Init();
        RunFrames(2);
        // Read after Init and two frames, when the control has set up its zone.
        var zone = CarControlData.activeZoneLeft;

        // A quarter of the width from the centre is half of the way to the edge, which gives 0.5.
        InputFeed.Touch(1, TouchStage.Began, zone.Centre + new Vector2(zone.Width / 4, 0));
        RunFrames();
        // Far outside the zone; the steering must keep its 0.5 and the wheel its place.
        InputFeed.Touch(1, TouchStage.Moved, new(1500, 900));
        Run(1);
        Assert.Equal(0.5f, CarControlData.steerValue, tolerance: 0.01f);
        Assert.Equal(zone.Centre.X, hud.Camera.WorldToScreen(wheel.sController.Position).X, tolerance: 0.5f);
        InputFeed.Touch(1, TouchStage.Ended, new(1500, 900));
        Run(0.2f);
        Assert.Equal(0, CarControlData.steerValue, tolerance: 0.01f);
    }

    [Fact]
    public void The_touch_stick_steers_as_far_as_it_is_dragged_and_springs_back()
    {
        var hud = WidgetRoot.Create("HUD");
        hud.Node.Add(
                new JoystickControl
                {
                    guiCam = hud.Camera,
                    jBack = Graphic(hud),
                    jController = Graphic(hud),
                }
            )
            .Init();
        RunFrames(2);
        var zone = CarControlData.activeZoneLeft;
        var finger = zone.Centre - new Vector2(zone.Width / 4, 0);

        InputFeed.Touch(1, TouchStage.Began, finger);
        // The stick approaches its value over time, so the checks wait 1.5 seconds after touching
        // and after lifting.
        Run(1.5f);
        Assert.Equal(-0.5f, CarControlData.steerValue, tolerance: 0.01f);
        InputFeed.Touch(1, TouchStage.Ended, finger);
        Run(1.5f);
        Assert.Equal(0, CarControlData.steerValue, tolerance: 0.01f);
    }

    [Fact]
    public void Of_two_fingers_on_the_touch_buttons_the_later_steers()
    {
        var hud = WidgetRoot.Create("HUD");
        hud.Node.Add(
                new ButtonsControl
                {
                    guiCam = hud.Camera,
                    controlButtonLeft = Graphic(hud),
                    controlButtonRight = Graphic(hud),
                }
            )
            .Init();
        InputFeed.Touch(1, TouchStage.Began, new(1800, 50));
        // The first finger stays down on the right, so full left shows that the newer one has
        // replaced it.
        InputFeed.Touch(2, TouchStage.Began, new(100, 50));
        Run(1);
        Assert.Equal(-1, CarControlData.steerValue, tolerance: 0.01f);
    }

    /// <summary>
    /// With returns the node and not the sprite, which is what the controls take as their graphics.
    /// </summary>
    static Node Graphic(WidgetRoot hud) =>
        hud.Node.AddChild("Graphic").With(new Sprite { Width = 400, Height = 400 });

    /// <summary>
    /// The screen gets half a second to settle after it is switched on, before rows are clicked or
    /// labels read.
    /// </summary>
    ConfigureControlsView OpenBindings()
    {
        var screen = new Template(BindingsScreen.Build).Instantiate(WidgetRoot.Create("UI").Node);
        screen.Active = true;
        Run(0.5f);
        return screen.GetBelow<ConfigureControlsView>()!;
    }

    /// <summary>
    /// Clicks the row of the action, which starts the wait for a key, then taps the given keys one
    /// by one. It does not check whether a key was accepted, so with none given, or a refused one,
    /// the screen is left waiting.
    /// </summary>
    void Rebind(ConfigureControlsView screen, GameKeys action, params Key[] presses)
    {
        var row = screen.buttonEntries[(int)action].Node;
        InputFeed.MovePointer(row.GetAbove<WidgetRoot>()!.ToScreen(Vector2.Zero, row));
        foreach (var key in presses.Prepend(Key.MouseLeft))
        {
            // Two frames follow each tap so that it is handled before the next one arrives.
            InputFeed.Tap(key);
            RunFrames(2);
        }
    }

    // The aids ask the car's computer driver, who needs a road to follow.
    static KCCarController TakeWheel(KCCarDynamics.Controller choice, float advice = 0)
    {
        // Without enemies the first entry is the player's car, with a real track for its computer
        // driver.
        var car = new RaceSetup { Adjust = race => race.enemies.Clear() }
            .Start()
            .carsInfo[0]
            .Node;
        var advisor = car.Require<AIDriverController>();
        // Switched off so that it does not overwrite the advice set on the next line.
        advisor.Enabled = false;
        advisor.steerInput = advice;
        var dynamics = car.Require<KCCarDynamics>();
        dynamics.body.Velocity = default;
        dynamics.SetController(choice);
        dynamics.carController!.IsActive = true;
        // The first number is the factor that the tilt test counts on.
        CarControlData.InitializeSensitivity(1.3f, 0.25f);
        return dynamics.carController;
    }
}

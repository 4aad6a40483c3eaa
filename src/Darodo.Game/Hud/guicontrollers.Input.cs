/*
 * Turns the player's input into weapon, nitro, brake, camera and pause calls. Each frame OnFrame
 * takes one path: an open pause menu, a blocked HUD that only releases the brake, touches on
 * mobile, or keys. Touches are followed by finger from TouchBegan to TouchEnded, which share the
 * start positions that swipes are measured from. InitInput has to run before the rest, since it
 * sets isMobile, the weapon layout and the swipe distance in pixels.
 */
namespace Darodo.Game;

// Keys, pad buttons and touches. Steering is read by the car's own controller.
public sealed partial class @guicontrollers
{
    const int SwipeLayout = 0;
    const int ButtonLayout = 1;
    const int NoFinger = -1;

    /// <summary>
    /// Fire starts in the right half of the screen and nitro in the left 40 percent, so one touch
    /// can begin only one of them. The sizes are worked out once, when the class is initialized.
    /// </summary>
    static readonly Rect _button_fire = new(0.5f * Screen.Width, 0, 0.5f * Screen.Width, 0.8f * Screen.Height);
    static readonly Rect _button_nitro = new(0, 0, 0.4f * Screen.Width, Screen.Height);
    static readonly Rect _button_handbrake = new(0, 0, 0.4f * Screen.Width, 0.8f * Screen.Height);

    /// <summary>Inches as given; pixels once the screen is set up.</summary>
    public float minSwipeDist = 0.25f;
    public Node weaponset_swipe = null!;
    public Node weaponset_buttons = null!;
    public Node sw_enabler = null!;
    public Node swipe_view = null!;
    public Node s_BrakeIcon = null!;
    public Node nitroContainerTransform = null!;

    public bool bBrakesActive = true;
    public bool isBrakePressed;
    public bool isMobile;
    public int uiWeaponsSystem;

    int idTouchFire = NoFinger;
    int idTouchNitro = NoFinger;
    Vector2 startFirePos;
    Vector2 nitroStartPos;
    Vector3 nitroOffset;

    public Rect Button_handbrake => _button_handbrake;

    public GameControls gameControls => field ??= new();

    Sprite swipe_sprite => field ??= swipe_view.Child("swipe_progress")!.Require<Sprite>();
    ProgressBar swipe_progress => field ??= swipe_sprite.Node.Require<ProgressBar>();

    /// <summary>
    /// A press is dropped when there is still no _script_CarNitro after the search for the player's
    /// car.
    /// </summary>
    public void Nitro(bool b)
    {
        FindPlayerCar();
        _script_CarNitro?.Nitro(b);
    }

    public void cancelSWShot()
    {
        sw_enabler.Child("icon_effect")!.Require<AlphaTween>().Style = TweenStyle.Once;
        sw_enabler.Active = false;
    }

    public void InitCarControls()
    {
        TouchControl wheel = Node.Require<SteerWheelControl>(),
            buttons = Node.Require<ButtonsControl>();
        // Both controls are hidden and the old data cleaned before the choice, so nothing of the
        // previous scheme stays.
        wheel.Hide();
        buttons.Hide();
        CarControlData.Clean();
        var type = (ControlsType)LocalSettings.Int("controls_type");
        (string? sensitivityKey, var control) = type switch
        {
            ControlsType.Tilt => ("tiltSensitivity", null),
            ControlsType.Joystick => ("joystickSensitivity", wheel),
            ControlsType.Buttons => ("buttonsSensitivity", buttons),
            _ => (null, null),
        };
        // An unlisted controls type stops here, with both touch controls hidden.
        if (sensitivityKey is null)
            return;
        CarControlData.controlType = type;
        // Sensitivity is stored as a percentage: the default of 50 becomes 0.5.
        CarControlData.SetSensitivity(LocalSettings.Int(sensitivityKey, 50) / 100f);
        // Unlisted types have already returned, so a null control can only mean tilt.
        GlobalClass.Instance.isTiltOn = control is null;
        (wheel.Enabled, buttons.Enabled) = (control == wheel, control == buttons);
        if (control is null)
        {
            SetNitroPositionOffset(Vector3.Zero);
            CarControlData.steerTime = 0.001f;
        }
        else if (isMobile)
            control.Init();
    }

    /// <param name="offset">Screen pixels from the place that the nitro control was designed at.</param>
    public void SetNitroPositionOffset(Vector3 offset)
    {
        // Adds only the change since the last offset, so repeating an offset moves nothing. Pixels
        // are scaled to design units: 108 pixels on a screen 1080 high become a tenth of
        // DesignHeight.
        nitroContainerTransform.LocalPosition +=
            (offset - nitroOffset) * WidgetRoot.DesignHeight / Screen.Height;
        nitroOffset = offset;
    }

    protected override void OnFrame()
    {
        if (PauseMenu.Instance is { } menu && menu.IsActive())
        {
            if (gameControls.Pressed(GameKeys.Pause))
                menu.Resume();
            // Else a trigger let go during the pause would go on firing after it.
            if (isActive && gameControls.Released(GameKeys.FireForward))
                FireForward(false);
        }
        else if (GlobalClass.Instance.isPause || menuIsOff)
            SetBrake(false);
        else if (isMobile)
            ReadTouches();
        else
            ReadKeys();
    }

    void InitInput()
    {
        // Converts inches to pixels in place, so this must run only once: 0.25 at 400 dots per
        // inch becomes 100.
        minSwipeDist *= Screen.Dpi;
        isMobile = GlobalClass.Instance.DeviceIsMobile();
        int layout = GlobalClass.Instance.getWeaponsSystem();
        uiWeaponsSystem = layout == SwipeLayout ? SwipeLayout : ButtonLayout;
        (layout == SwipeLayout ? weaponset_swipe : weaponset_buttons).Active = true;
        // A layout that is neither constant is treated as buttons but loses the back weapon's
        // button: 2 gives ButtonLayout, and the two differ.
        if (layout != uiWeaponsSystem)
            weaponset_buttons.Child("main_weapons/weapon_back")!.Active = false;
    }

    void ReadKeys()
    {
        SetBrake(GameControls.IsBrakeHeld && bBrakesActive);
        if (gameControls.Pressed(GameKeys.FireForward))
            FireForward(true);
        if (gameControls.Released(GameKeys.FireForward))
            FireForward(false);
        // Back fire and nitro are sent on the press alone; only forward fire also needs its
        // release.
        if (gameControls.Pressed(GameKeys.FireBackward))
            FireBack(true);
        if (gameControls.Pressed(GameKeys.Nitro))
            Nitro(true);
        if (gameControls.Pressed(GameKeys.LookBack))
            SceneManager.Instance?.MainCamera.Next();
        if ((gameControls.Pressed(GameKeys.Pause) || Keyboard.IsDeserted) && PauseMenu.Instance is { } menu)
        {
            menu.guiPause = null;
            menu.Pause();
        }
    }

    void SetBrake(bool pressed)
    {
        // This is called every frame, so the icon is touched only when the state changes.
        if (pressed != isBrakePressed)
            s_BrakeIcon.Active = isBrakePressed = pressed;
    }

    void ReadTouches()
    {
        for (int i = 0; i < Handheld.Touches.Count; i++)
        {
            var touch = Handheld.Touches[i];
            if (touch.Stage == TouchStage.Began)
                TouchBegan(touch);
            else if (touch.Stage is TouchStage.Ended or TouchStage.Cancelled)
                TouchEnded(touch);
            else if (
                touch.Stage == TouchStage.Moved
                && touch.Finger == idTouchFire
                && uiWeaponsSystem == SwipeLayout
            )
                CheckWeaponSwipe(touch.Position);
        }
    }

    void TouchBegan(Touch touch)
    {
        if (_button_fire.Contains(touch.Position))
            (idTouchFire, startFirePos, swipe_progress.progress) = (touch.Finger, touch.Position, 0);
        if (_button_nitro.Contains(touch.Position))
            (idTouchNitro, nitroStartPos) = (touch.Finger, touch.Position);
    }

    void TouchEnded(Touch touch)
    {
        if (touch.Finger == idTouchNitro)
        {
            idTouchNitro = NoFinger;
            // Nitro is decided when the finger lifts, by its whole rise since the touch began.
            if (touch.Position.Y - nitroStartPos.Y > minSwipeDist)
                Nitro(true);
        }
        if (touch.Finger != idTouchFire)
            return;
        if (uiWeaponsSystem == SwipeLayout)
        {
            // The last position may not have come as a move, so the swipe is checked once more
            // before forward fire is released.
            CheckWeaponSwipe(touch.Position);
            FireForward(false);
            swipe_view.Active = false;
            swipe_sprite.Color = Color.White;
            idTouchFire = NoFinger;
        }
        cancelSWShot();
    }

    void CheckWeaponSwipe(Vector2 position)
    {
        float rise = position.Y - startFirePos.Y;
        float reach = MathF.Abs(rise) / minSwipeDist;
        // The bar is full at three times the firing distance. With a minSwipeDist of 100, a rise
        // of 150 gives a reach of 1.5, fills half the bar and fires.
        swipe_progress.progress = reach / 3;
        // A negative rise mirrors the view. A rise of zero is left out, as its sign would flatten
        // the view to no height.
        if (rise != 0)
            swipe_view.LocalScale = new(1, MathF.Sign(rise), 1);
        if (reach > 0.2f && !swipe_view.Active)
            PreviewSwipe(rise > 0 ? frontWeapon : backWeapon);
        // A reach of exactly 1 does not fire yet. Beyond it, each further move repeats the fire
        // call until the finger lifts.
        if (reach <= 1)
        {
            swipe_sprite.Color = Color.White;
            return;
        }
        cancelSWShot();
        if (rise > 0)
            FireForward(true);
        else
            FireBack(true);
    }

    void PreviewSwipe(WeaponType aimed)
    {
        swipe_view.Require<Sprite>().Color = aimed == WeaponType.None ? Color.White : Color.Red;
        // Without weapons the view stays hidden, so later moves come through here again.
        if (!HasAnyWeapon)
            return;
        swipe_view.Active = true;
        swipe_view.Require<AlphaTween>().Restart();
    }
}

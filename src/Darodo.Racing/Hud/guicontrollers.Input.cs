/*
 * Turns keys and pad buttons into brake, fire, nitro, camera and pause actions, and sets up the
 * chosen steering scheme. OnFrame takes one branch a frame: the pause menu, a blocked state that
 * lets go of the brake, touches, or keys. InitInput has to run before touches are read, since it
 * sets the weapon layout and turns the swipe distance into pixels. InitCarControls hides both
 * touch controls before it enables the one named by the settings.
 */
namespace Darodo.Racing;

// Keys and pad buttons. Steering is read by the car's own controller.
public sealed partial class @guicontrollers
{
    public Node s_BrakeIcon = null!;

    public bool bBrakesActive = true;
    public bool isBrakePressed;
    public bool isMobile;

    public GameControls gameControls => field ??= new();

    public void Nitro(bool b)
    {
        FindPlayerCar();
        _script_CarNitro?.Nitro(b);
    }

    public void InitCarControls()
    {
        TouchControl wheel = Node.Require<SteerWheelControl>(),
            buttons = Node.Require<ButtonsControl>();
        wheel.Hide();
        buttons.Hide();
        CarControlData.Clean();
        var type = (ControlsType)LocalSettings.Int(GlobalClass.SchemeKey);
        // Without a sensitivity key no control is chosen, and both stay hidden.
        if (GlobalClass.SensitivityKey is not { } sensitivityKey)
            return;
        // Null stands for tilt, which any type not listed also falls back to.
        var control = type switch
        {
            ControlsType.Joystick => wheel,
            ControlsType.Buttons => buttons,
            _ => null,
        };
        CarControlData.controlType = type;
        // A setting of 50 is passed on as 0.5.
        CarControlData.SetSensitivity(LocalSettings.Int(sensitivityKey, 50) / 100f);
        GlobalClass.Instance.isTiltOn = control is null;
        wheel.Enabled = control == wheel;
        buttons.Enabled = control == buttons;
        if (control is null)
        {
            SetNitroPositionOffset(Vector3.Zero);
            CarControlData.steerTime = 0.001f;
        }
        else if (isMobile)
            control.Init();
    }

    protected override void OnFrame()
    {
        if (PauseMenu.Instance is { } menu && menu.IsActive())
        {
            if (gameControls.Pressed(GameKeys.Pause))
                menu.Resume();
        }
        else if (GlobalClass.Instance.isPause || menuIsOff)
            SetBrake(false);
        else if (isMobile)
            ReadTouches();
        else
            ReadKeys();

        // At any time, or a trigger let go during a pause or after the end would go on firing.
        if (isActive && gameControls.Released(GameKeys.FireForward))
            FireForward(false);
    }

    void InitInput()
    {
        // Must run once: 0.25 inch at 320 dpi becomes 80 pixels, and a second call would multiply
        // again.
        minSwipeDist *= Screen.Dpi;
        isMobile = GlobalClass.Instance.DeviceIsMobile();
        int layout = GlobalClass.Instance.getWeaponsSystem();
        // Layout 0 is swipe and any other is buttons. For 2, say, uiWeaponsSystem becomes 1 and
        // the back weapon's button is hidden.
        uiWeaponsSystem = layout == SwipeLayout ? SwipeLayout : ButtonLayout;
        (layout == SwipeLayout ? weaponset_swipe : weaponset_buttons).Active = true;
        if (layout != uiWeaponsSystem)
            weaponset_buttons.Child("main_weapons/weapon_back")!.Active = false;
    }

    void ReadKeys()
    {
        SetBrake(GameControls.IsBrakeHeld && bBrakesActive);
        if (gameControls.Pressed(GameKeys.FireForward))
            FireForward(true);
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
        // OnFrame may call this in frame after frame, so the icon is touched only on a change.
        if (pressed != isBrakePressed)
            s_BrakeIcon.Active = isBrakePressed = pressed;
    }
}

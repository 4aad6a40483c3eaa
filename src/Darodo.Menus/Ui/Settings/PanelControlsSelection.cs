/*
 * Keeps the steering settings in LocalSettings and mirrors them on the panel's widgets. A scheme
 * click goes through Choose, which stores the scheme and then runs Inits, so the check marks show
 * what was stored rather than what was clicked. The static events are raised only in the main
 * menu, while the settings are stored in either case.
 */
namespace Darodo.Menus;

/// <summary>The choice of a touch steering scheme, its sensitivity, and the driving assistant.</summary>
public sealed class PanelControlsSelection : Component
{
    public Node s_check_tilt = null!;
    public Node s_check_joystick = null!;
    public Node s_check_buttons = null!;
    public Slider uiSlider = null!;
    public SliderValue sliderValue = null!;
    public Toggle? drivingToggle;

    public static event Action? screenActivated;

    /// <summary>Where it was chosen, and what.</summary>
    public static event Action<string, string>? controlChosen;

    public void TiltClicked() => Choose(ControlsType.Tilt, "accelerometer");

    public void JoystickClicked() => Choose(ControlsType.Joystick, "wheel");

    public void ButtonsClicked() => Choose(ControlsType.Buttons, "arrows");

    public void UpdateSensitivity()
    {
        // The slider's fraction is stored as a whole percentage, cut and not rounded: 0.756
        // becomes 75. Without a key, nothing is stored.
        if (GlobalClass.SensitivityKey is { } key)
            LocalSettings.Set(key, (int)(uiSlider.Value * 100));
    }

    public void ToggleDriveAssistant()
    {
        // A panel without the toggle counts as off here.
        bool on = drivingToggle?.IsOn == true;
        LocalSettings.Set(GlobalClass.DriveAssistKey, on ? 1 : 0);
        UserSettings.Instance.usingDriveAssist = on;
    }

    public void Inits()
    {
        var scheme = (ControlsType)LocalSettings.Int(GlobalClass.SchemeKey);
        s_check_tilt.Active = scheme == ControlsType.Tilt;
        s_check_joystick.Active = scheme == ControlsType.Joystick;
        s_check_buttons.Active = scheme == ControlsType.Buttons;
        // A missing entry counts as 50, which puts the slider at 0.5.
        if (GlobalClass.SensitivityKey is { } key)
            uiSlider.Value = LocalSettings.Int(key, 50) / 100f;
        sliderValue.UpdateValue();
        // The assistant counts as on until a 0 has been stored.
        drivingToggle?.IsOn = LocalSettings.Int(GlobalClass.DriveAssistKey, 1) != 0;
    }

    protected override void OnEnabled()
    {
        if (GlobalClass.Instance.isInMainMenu)
            screenActivated?.Invoke();
        Inits();
    }

    void Choose(ControlsType scheme, string word)
    {
        if (GlobalClass.Instance.isInMainMenu)
            controlChosen?.Invoke("settings", word);
        // Must come before Inits, which reads this key again.
        LocalSettings.Set(GlobalClass.SchemeKey, (int)scheme);
        Inits();
    }
}

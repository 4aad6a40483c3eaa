namespace Darodo.Racing;

/// <summary>A button that picks a touch steering scheme, which the car then takes at once.</summary>
public sealed class ChangeCarControl : Component
{
    public ControlsType controlType;

    protected override void OnClicked()
    {
        if (controlType is not (ControlsType.Tilt or ControlsType.Joystick or ControlsType.Buttons))
            return;
        TqDebug.Log($"Controls Selected {controlType}");
        LocalSettings.Set(GlobalClass.SchemeKey, (int)controlType);
        CarControlData.controlType = controlType;
    }
}

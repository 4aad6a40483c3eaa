/*
 * Raises controlChosen with the panel's own whereFrom and a fixed word for the scheme, storing
 * nothing.
 */
namespace Darodo.Menus;

public abstract partial class ControlsAnnouncer<T>
{
    public void TiltSelected() => controlChosen?.Invoke(whereFrom, "accelerometer");

    public void ButtonsSelected() => controlChosen?.Invoke(whereFrom, "arrows");

    public void JoystickSelected() => controlChosen?.Invoke(whereFrom, "wheel");
}

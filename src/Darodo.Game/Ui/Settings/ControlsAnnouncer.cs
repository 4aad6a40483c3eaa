namespace Darodo.Game;

/// <summary>Announces which steering scheme was picked on a panel. Storing it is <see cref="PanelControlsSelection"/>'s job.</summary>
public abstract class ControlsAnnouncer<T>(string whereFrom) : MenuPanel<T>
    where T : ControlsAnnouncer<T>
{
    /// <summary>Where it was chosen, and what.</summary>
    public static event Action<string, string>? controlChosen;

    public void TiltSelected() => controlChosen?.Invoke(whereFrom, "accelerometer");

    public void ButtonsSelected() => controlChosen?.Invoke(whereFrom, "arrows");

    public void JoystickSelected() => controlChosen?.Invoke(whereFrom, "wheel");
}

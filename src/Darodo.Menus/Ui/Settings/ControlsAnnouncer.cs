namespace Darodo.Menus;

/// <summary>Announces which steering scheme was picked on a panel. Storing it is <see cref="PanelControlsSelection"/>'s job.</summary>
public abstract partial class ControlsAnnouncer<T>(string whereFrom) : MenuPanel<T>
    where T : ControlsAnnouncer<T>
{
    /// <summary>Where it was chosen, and what.</summary>
    public static event Action<string, string>? controlChosen;
}

/*
 * Frees the orbit camera for a close look while shown, and registers the back switch so that
 * ZoonIN can also leave.
 */
namespace Darodo.Menus;

/// <summary>The screen for looking at the car from close by.</summary>
public sealed class ObservationPanel : MenuPanel<ObservationPanel>
{
    public static event Action? screenDeactivated;

    protected override void OnStart() =>
        CamZoomSpeculation.InitSwitchPanels(Node.Require<TopBarAdd>().GetBackSwitchPanel());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CamMouseOrbit.Instance?.TurnFreely(new(20, 20, Screen.Width - 20, Screen.Height - 20), near: true);
        // Sets the pitch only; the yaw stays as it was.
        CamMouseOrbit.Instance?.SetCamRotation(15);
    }

    protected override void OnDisabled()
    {
        screenDeactivated?.Invoke();
        CamZoomSpeculation.InZoomMode = false;
    }
}

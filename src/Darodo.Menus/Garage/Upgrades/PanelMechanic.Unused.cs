/*
 * Hides the mechanic's view, which SetMechanicActive shows again.
 */
namespace Darodo.Menus;

public sealed partial class PanelMechanic
{
    public void SetMechanicInactive() => t_mechanicView.Active = false;
}

/*
 * Hands a click on to the PelkinSwitch of mapSwitcher.
 */
namespace Darodo.Menus;

public sealed partial class GarageScreen
{
    public void NextClicked() => mapSwitcher.PelkinSwitch();
}

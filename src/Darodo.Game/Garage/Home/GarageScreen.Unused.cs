/*
 * Passes a click on to mapSwitcher's PelkinSwitch.
 */
namespace Darodo.Game;

public sealed partial class GarageScreen
{
    public void NextClicked() => mapSwitcher.PelkinSwitch();
}

/*
 * Takes a click on the crates button without acting on it.
 */
namespace Darodo.Menus;

public sealed partial class CratesEventButton
{
    public void ButtonClicked() { }
}

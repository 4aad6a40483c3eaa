/*
 * Takes a click on the crates event button and changes nothing.
 */
namespace Darodo.Game;

public sealed partial class CratesEventButton
{
    public void ButtonClicked() { }
}

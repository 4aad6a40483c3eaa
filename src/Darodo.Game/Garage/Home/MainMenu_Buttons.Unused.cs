/*
 * Removes the menu by destroying the node it sits on.
 */
namespace Darodo.Game;

public sealed partial class MainMenu_Buttons
{
    public void destroyUI() => Node.Destroy();
}

/*
 * Destroys the node that holds this component, on request.
 */
namespace Darodo.Menus;

public sealed partial class MainMenu_Buttons
{
    public void destroyUI() => Node.Destroy();
}

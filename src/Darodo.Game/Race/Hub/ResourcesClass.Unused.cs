/*
 * Tears the object down: the pause menu goes first, if there is one, and instance is cleared
 * before the node is destroyed.
 */
namespace Darodo.Game;

public sealed partial class ResourcesClass
{
    public void DestroyMe()
    {
        PauseMenuObject?.Destroy();
        instance = null;
        Node.Destroy();
    }
}

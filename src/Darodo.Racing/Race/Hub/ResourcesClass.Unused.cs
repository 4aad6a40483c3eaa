/*
 * Tears down the race, with the pause menu destroyed separately because it is its own root.
 */
namespace Darodo.Racing;

public sealed partial class ResourcesClass
{
    public void DestroyMe()
    {
        PauseMenuObject?.Destroy();
        instance = null;
        Node.Destroy();
    }
}

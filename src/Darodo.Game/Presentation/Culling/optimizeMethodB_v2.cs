namespace Darodo.Game;

/// <summary>Hides a race car that is far away or behind the camera.</summary>
public sealed class optimizeMethodB_v2 : Component
{
    // TODO: the hiding itself.
    public bool canOptimize = true;
    public float distance = 40;

    public void ActiveObjectOnScene(bool visible) { }
}

namespace Darodo.Racing;

/// <summary>The button that puts a stuck player back on the road.</summary>
public sealed class GUIRespawn : Component
{
    protected override void OnClicked()
    {
        SceneManager.Instance?.PlayerCar?.Get<AIRespawnBehaviour>()?.StartRespawn(false, true);
        Node.Active = false;
    }
}

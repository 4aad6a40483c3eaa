/*
 * Gives the burst's prefab another mesh, once OnCreated has found the clip player.
 */
namespace Darodo.Racing;

public sealed partial class ShieldExplosion
{
    public void SetMesh(DrawnMesh? source)
    {
        if (source != null && expAnimation != null)
            animationPrefab.Get<DrawnMesh>()?.Mesh = source.Mesh;
    }
}

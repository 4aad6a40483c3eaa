namespace Darodo.Developer;

/// <summary>Lets go of the renderer's own copy of its material when the node is destroyed.</summary>
public sealed class MaterialDestroyer : Component
{
    protected override void OnDestroyed()
    {
        if (
            Node.Get<Renderer>() is { SharedMaterial: { } material } renderer
            && material.Name.EndsWith(Material.OwnCopySuffix, StringComparison.Ordinal)
        )
            renderer.SharedMaterials = [];
    }
}

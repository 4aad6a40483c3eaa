namespace Darodo.Racing;

/// <summary>Gives a weapon model copies of its materials, into which its car's light is written. Renderers that shared one go on sharing its copy.</summary>
public sealed class SetShaderPerformOnWeapon : Component
{
    protected override void OnCreated()
    {
        Dictionary<Material, Material> copies = [];
        foreach (var renderer in Node.GetAllBelow<Renderer>())
        {
            if (renderer.Node.Tag == CarVisual.EffectTag || renderer.SharedMaterial is not { } shared)
                continue;
            if (!copies.TryGetValue(shared, out var copy))
                copies[shared] = copy = shared.Clone();
            renderer.SharedMaterial = copy;
        }
    }
}

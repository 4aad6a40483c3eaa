/*
 * At the start, collects the textures used by the materials of all renderers, inactive ones
 * included, and logs each with its size, followed by the count.
 */
namespace Darodo.Developer;

/// <summary>Lists the scene's textures in the log, as errors so that they stand out.</summary>
public sealed class ShowActiveTextures : Component
{
    protected override void OnStart()
    {
        // Materials without a texture drop out, and the set lists a shared texture once.
        var textures = World
            .Current.Roots.SelectMany(root => root.GetAllBelow<Renderer>(includeInactive: true))
            .SelectMany(renderer => renderer.SharedMaterials)
            .Select(material => material.Texture)
            .OfType<Texture>()
            .ToHashSet();
        foreach (var texture in textures)
            TqDebug.LogError($"LOADED: {texture.Name}[]  {texture.Width} x {texture.Height} - RGBA8");
        TqDebug.Log("BEFORE: " + textures.Count);
        GC.Collect();
        TqDebug.Log("AFTER: " + textures.Count);
    }
}

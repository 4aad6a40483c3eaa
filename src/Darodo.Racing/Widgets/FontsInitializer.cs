/*
 * Blends each font material between the min and max of its pairs, by where the screen's height
 * lies between minH and maxH, whenever the component is enabled.
 */
namespace Darodo.Racing;

/// <summary>Adapts the font materials to the screen's height, so that text looks alike on small and large screens.</summary>
public sealed class FontsInitializer : Component
{
    public MinMaxPair[]? softnessDatas;
    public MinMaxPair[]? delateDatas;
    public Material[]? materials;
    public int maxH = 768; // pixels
    public int minH = 480;

    public void InitMaterials()
    {
        // Each material needs a pair at the same index in both arrays; if the lengths differ,
        // nothing is set.
        if (
            materials is null
            || softnessDatas?.Length != materials.Length
            || delateDatas?.Length != materials.Length
        )
            return;
        // With 480 and 768, a height of 624 gives a rise of 144 and a factor of 0.5; heights
        // outside the range count as its ends.
        float rise = Screen.Height < minH ? 0 : Math.Min(Screen.Height, maxH) - minH;
        float factor = maxH == minH ? 0 : rise / (maxH - minH);
        for (int i = 0; i < materials.Length; i++)
        {
            materials[i]
                .Set(WidgetShader.EdgeSoftness, Maths.Lerp(softnessDatas[i].min, softnessDatas[i].max, factor));
            materials[i]
                .Set(WidgetShader.GlyphWeight, Maths.Lerp(delateDatas[i].min, delateDatas[i].max, factor));
        }
    }

    protected override void OnEnabled() => InitMaterials();
}

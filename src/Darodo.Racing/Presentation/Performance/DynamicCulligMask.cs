namespace Darodo.Racing;

/// <summary>Hides the layer of fine details from its camera at the lowest quality.</summary>
public sealed class DynamicCulligMask : Component
{
    const int FineDetails = 28;

    protected override void OnStart()
    {
        if (LocalSettings.Text(PerformanceSettings.LevelKey, "low") == "low")
            Node.Require<Camera>().SeenLayers &= ~Layers.Mask(FineDetails);
    }
}

/*
 * Loads the sky's texture once at the start, then at the end of each frame moves the node to the
 * main camera's X and Z while holding the Y it started with.
 */
namespace Darodo.Racing;

/// <summary>Gives the sky its texture and keeps it over the camera, at its own height.</summary>
public sealed class SkyboxFollowsPlayer : Component
{
    public float lowPrformanceScaleFactor = 0.45f;

    Vector3 skyBoxInitPos;

    protected override void OnStart()
    {
        var material = Node.Require<DrawnMesh>().Material;
        // The texture asset is named after the material without its copy suffix.
        string name = material.Name[..^Material.OwnCopySuffix.Length];
        material.Texture = Assets.Load<Texture>(
            QualityPresets.CompressTexturesIfKnown() ? name + "_CMPR" : name
        );
        skyBoxInitPos = Node.Position;
        if (PerformanceSettings.renderDistCoef < 1)
            Node.LocalScale *= new Vector3(lowPrformanceScaleFactor, lowPrformanceScaleFactor, 1);
    }

    protected override void OnEndOfFrame()
    {
        if (Camera.Main is { } camera)
            Node.Position = camera.Node.Position with { Y = skyBoxInitPos.Y };
    }
}

namespace Darodo.Racing;

/// <summary>Swaps atlases for their smaller versions, where those exist, before the interface is shown.</summary>
public sealed class AtlasInitializer : Component
{
    public Atlas?[] usedAtlases = [];
    public Node uiRoot = null!;

    protected override void OnStart()
    {
        QualityPresets.CompressTexturesIfKnown(); // reads the table now, while nothing is on screen
        LocalSettings.Set("HighRes", "false");
        foreach (var atlas in usedAtlases.OfType<Atlas>())
        {
            string path = $"SD/{atlas.Name}_SD";
            if (Assets.Has<Atlas>(path))
                atlas.Replacement = Assets.Load<Atlas>(path);
        }
        TqDebug.Log("SD Alases loaded.");
        uiRoot.Active = true;
    }
}

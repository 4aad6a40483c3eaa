namespace Darodo.Engine;

/// <summary>Shows one of several sets of renderers, by the node's distance from the camera.</summary>
public sealed class DetailLevels : Component
{
    /// <summary>Renderers shown out to a distance in metres. Beyond the last level nothing is drawn.</summary>
    public sealed record Level(float Reach, params Renderer[] Renderers);

    Level[] levels = [];

    /// <summary>Nearest first. A renderer may be in several.</summary>
    public IReadOnlyList<Level> Levels
    {
        get => levels;
        set
        {
            foreach (var renderer in levels.SelectMany(level => level.Renderers))
            {
                renderer.Details = null;
                renderer.LevelBits = 0;
            }
            levels = [.. value];
            for (int i = 0; i < levels.Length; i++)
                foreach (var renderer in levels[i].Renderers)
                {
                    renderer.Details = this;
                    renderer.LevelBits |= 1 << i;
                }
        }
    }

    /// <summary>Shows this level at any distance.</summary>
    public int? ForcedLevel { get; set; }

    /// <summary>The level seen from this place; the number of levels when it is too far for all.</summary>
    public int LevelFrom(Vector3 eye)
    {
        float distance = Vector3.Distance(eye, Node.Position);
        int level = 0;
        while (level < levels.Length && distance > levels[level].Reach)
            level++;
        return ForcedLevel ?? level;
    }

    internal bool Shows(int levelBits, Vector3 eye) => (levelBits >> (Enabled ? LevelFrom(eye) : 0) & 1) != 0;

    protected override void OnDestroyed() => Levels = [];
}

namespace Darodo.Engine;

/// <summary>How much polish a graphics card is asked for. Software rendering gets none of it, at any level.</summary>
public sealed class Quality
{
    public const int Medium = 8;
    public const int High = 9;

    public static Quality Current => RenderWorld.Current.Quality;

    public int Level { get; set; } = High;

    /// <summary>How many of their largest sizes mipmapped textures go without.</summary>
    public int SkippedMipmaps { get; set; }

    /// <summary>Samples a pixel for smooth edges. Until it is set, it follows the level.</summary>
    public int Samples
    {
        get =>
            field > 0 ? field
            : Level >= High ? 4
            : Level >= Medium ? 2
            : 0;
        set;
    }

    /// <summary>Whether the frame being drawn has live mirrors.</summary>
    public bool Mirrors { get; internal set; }

    internal int Anisotropy =>
        Level >= High ? 8
        : Level >= Medium ? 4
        : 1;
    internal bool Bloom => Level >= High;
}

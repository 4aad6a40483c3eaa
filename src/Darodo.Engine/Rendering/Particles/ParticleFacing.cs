namespace Darodo.Engine;

/// <summary>How a particle's square is turned.</summary>
public enum ParticleFacing
{
    Camera,

    /// <summary>Drawn out behind it, along its motion: sparks, rain. The texture's u points the way it flies.</summary>
    Stretched,

    /// <summary>Lying level: shock waves, splashes.</summary>
    Level,
}

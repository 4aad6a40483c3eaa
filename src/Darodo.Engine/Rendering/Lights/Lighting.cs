namespace Darodo.Engine;

/// <summary>The light and air of a scene. Each scene starts with the defaults.</summary>
public sealed class Lighting
{
    public static Lighting Current
    {
        get => RenderWorld.Current.Lighting;
        set => RenderWorld.Current.Lighting = value;
    }

    /// <summary>The way sunlight travels, unless there is a <see cref="LightKind.Sun"/> light.</summary>
    public Vector3 SunDirection { get; set; } = new(-0.45f, -0.75f, 0.5f);

    /// <summary>Used unless there is a <see cref="LightKind.Sun"/> light.</summary>
    public Color SunColor { get; set; } = new(0.8f, 0.75f, 0.66f);

    /// <summary>Ambient light on what faces up.</summary>
    public Color AmbientSky { get; set; } = new(0.42f, 0.47f, 0.56f);

    /// <summary>Ambient light on what faces down.</summary>
    public Color AmbientGround { get; set; } = new(0.24f, 0.22f, 0.21f);

    /// <summary>The sky overhead, as reflections show it; their horizon has the <see cref="FogColor"/>.</summary>
    public Color Zenith { get; set; } = new(0.3f, 0.48f, 0.8f);

    public bool Fog { get; set; }
    public FogMode FogMode { get; set; } = FogMode.ExponentialSquared;
    public Color FogColor { get; set; } = new(0.78f, 0.83f, 0.9f);

    /// <summary>Per metre, for the exponential modes.</summary>
    public float FogDensity { get; set; } = 0.004f;

    /// <summary>In metres, for the linear mode.</summary>
    public float FogStart { get; set; }
    public float FogEnd { get; set; } = 300;

    /// <summary>All modes as one formula, clamp(x d + y) * 2^-(z d + w d d), so that shaders need no branch.</summary>
    internal Vector4 FogTerms
    {
        get
        {
            const float Log2OfE = 1.442695f;
            float depth = MathF.Max(FogEnd - FogStart, 1e-3f);
            return !Fog ? new(0, 1, 0, 0)
                : FogMode == FogMode.Linear ? new(-1 / depth, FogEnd / depth, 0, 0)
                : FogMode == FogMode.Exponential ? new(0, 1, FogDensity * Log2OfE, 0)
                : new(0, 1, 0, FogDensity * FogDensity * Log2OfE);
        }
    }
}

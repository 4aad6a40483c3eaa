namespace Darodo.Content;

/// <summary>The light and air of a place. The scenery is baked with it, and the cars should be lit to match.</summary>
public sealed record Atmosphere
{
    /// <summary>The compass bearing of the sun in degrees: 0 is +z and 90 is +x.</summary>
    public required float SunBearing { get; init; }

    /// <summary>Degrees above the horizon.</summary>
    public required float SunHeight { get; init; }
    public required Color Sun { get; init; }
    public required Color AmbientSky { get; init; }
    public required Color AmbientGround { get; init; }
    public required Color Zenith { get; init; }

    /// <summary>Also the colour of the sky at the horizon.</summary>
    public required Color Fog { get; init; }

    /// <summary>Per metre. The fog is thin, since the skyline stands a kilometre off.</summary>
    public required float FogDensity { get; init; }
    public FogMode FogMode => FogMode.Exponential;

    /// <summary>Added to the sky and the haze on the sun's side.</summary>
    public Color Glow { get; init; } = Color.Black;
    public Color CloudLight { get; init; } = Color.White;
    public Color CloudShade { get; init; } = Color.Grey;

    /// <summary>The share of the sky under streaks of high cloud.</summary>
    public float CloudCover { get; init; } = 0.4f;

    /// <summary>The colour of the lamps in tunnels and halls.</summary>
    public Color TunnelLight { get; init; } = new(1, 0.72f, 0.4f);

    public Vector3 TowardsSun => Rotations.FromEuler(-SunHeight, SunBearing, 0).Apply(Direction.Forward);

    /// <summary>The same place under a roof.</summary>
    public Atmosphere Indoors =>
        this with
        {
            SunHeight = 80,
            Sun = TunnelLight.Shaded(0.6f),
            AmbientSky = Color.Lerp(AmbientSky, TunnelLight, 0.4f).Shaded(0.55f),
            AmbientGround = AmbientGround.Shaded(0.6f),
        };

    public Lighting ToLighting() =>
        new()
        {
            SunDirection = -TowardsSun,
            SunColor = Sun,
            AmbientSky = AmbientSky,
            AmbientGround = AmbientGround,
            Zenith = Zenith,
            Fog = true,
            FogMode = FogMode,
            FogColor = Fog,
            FogDensity = FogDensity,
        };
}

namespace Darodo.Content;

/// <summary>The sky: a gradient, the sun and drifting clouds, always drawn round the camera and behind everything else.</summary>
static class SkyDome
{
    /// <summary>Of the material, and the path of its cloud texture.</summary>
    const string Name = "Sky";

    static readonly Lazy<Texture> Clouds = new(() => CloudPanorama.Paint().ToTexture(Name));

    public static void Register()
    {
        Assets.Register(Name, () => Clouds.Value);
        Assets.Register(Name + "_CMPR", () => Clouds.Value);
    }

    public static void Bake() => _ = Clouds.Value;

    public static Node Build(Atmosphere air)
    {
        var material = new Material(TrackShaders.Sky, Name) { Texture = Clouds.Value }
            .Set("_FogColor", air.Fog)
            .Set("_Zenith", air.Zenith)
            .Set("_CloudLight", air.CloudLight)
            .Set("_CloudShade", air.CloudShade)
            .Set("_Cover", air.CloudCover)
            .Set("_LitFromBelow", air.SunHeight < 20 || air.Glow == Color.Black ? 1 : 0)
            .Set("_Disc", air.Glow == Color.Black ? 0 : 1);
        var dome = Shapes.Sphere(Track.ViewDistance, 32).InsideOut().ToMesh(Name);
        return new Node(Name) { Layer = Layers.Sky }.With(
            new DrawnMesh(dome, TrackShaders.InHaze(material, air))
        );
    }
}

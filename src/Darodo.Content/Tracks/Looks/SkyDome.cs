namespace Darodo.Content;

/// <summary>The sky: a gradient, the sun and drifting clouds, always drawn round the camera and behind everything else.</summary>
static class SkyDome
{
    /// <summary>Of the material, and the path of its cloud texture.</summary>
    const string Name = "Sky";

    static readonly Lazy<Texture> Clouds = new(PaintClouds);

    public static void Register()
    {
        Assets.Register(Name, () => Clouds.Value);
        Assets.Register(Name + "_CMPR", () => Clouds.Value);
    }

    public static Node Build(Atmosphere air)
    {
        var material = new Material(TrackShaders.Sky, Name) { Texture = Clouds.Value }
            .Set("_FogColor", air.Fog)
            .Set("_Zenith", air.Zenith)
            .Set("_CloudLight", air.CloudLight)
            .Set("_CloudShade", air.CloudShade)
            .Set("_Cover", air.CloudCover)
            .Set("_Disc", air.Glow == Color.Black ? 0 : 1);
        var dome = Shapes.Sphere(Track.ViewDistance, 32).InsideOut().ToMesh(Name);
        return new Node(Name) { Layer = Layers.Sky }.With(
            new DrawnMesh(dome, TrackShaders.InHaze(material, air))
        );
    }

    /// <summary>Red is the cloud's thickness, green how it thins towards the light.</summary>
    static Texture PaintClouds()
    {
        const int Size = 512;
        var depth = new Painting(Size, Size, (u, v) => Color.White.Shaded(Noise.Tiled(u, v, 6, 6, seed: 11)));
        return new Painting(
            Size,
            Size,
            (u, v) =>
            {
                var (x, y) = ((int)(u * Size), (int)(v * Size));
                float here = depth[x, y].R;
                return new(0.5f + (here - 0.5f) * 1.7f, 0.5f + (here - depth[x + 2, y + 6].R) * 4, 0);
            }
        ).ToTexture(Name);
    }
}

namespace Darodo.Content;

/// <summary>What a piece of scenery is made of: a texture, painted on first use, and how it takes light.</summary>
sealed class Finish
{
    readonly Cached<Texture> texture;

    /// <param name="tile">Metres that the texture covers; 0 for shapes that bring their own texture coordinates.</param>
    public Finish(string name, float tile, Func<Painting> paint)
    {
        Name = name;
        Tile = tile;
        texture = new(() =>
        {
            var painted = paint().ToTexture(name);
            painted.IsOnlyDrawn = !IsCutout; // shadows are baked through a cutout's holes
            return painted;
        });
    }

    public string Name { get; }
    public float Tile { get; }
    public Texture Texture => texture.Value;

    /// <summary>Two-sided, and open where the texture is clear.</summary>
    public bool IsCutout { get; init; }

    /// <summary>Shown in its own colours, whatever the light.</summary>
    public bool Glows { get; init; }

    /// <summary>Metres by which the wind moves it.</summary>
    public float Sway { get; init; }

    /// <summary>Tiles a second by which the texture runs along.</summary>
    public Vector2 Flow { get; init; }

    /// <summary>How many pictures the texture holds across and up, of which its shapes show one at a time.</summary>
    public (int Across, int Up) Pictures { get; init; } = (1, 1);

    public Material ToMaterial(Atmosphere air)
    {
        var shader = IsCutout ? TrackShaders.Cutout : TrackShaders.Scenery;
        return TrackShaders
            .InHaze(
                new(shader, Name)
                {
                    Texture = Texture,
                    TextureScale = Vector2.One / new Vector2(Pictures.Across, Pictures.Up),
                },
                air
            )
            .Set("_Sway", Sway)
            .Set("_Flow", new Vector4(Flow, 0, 0));
    }
}

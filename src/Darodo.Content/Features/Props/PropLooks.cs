namespace Darodo.Content;

/// <summary>The surfaces and markings that props share. Colour is in the vertices; the textures add only wear.</summary>
static class PropLooks
{
    public static readonly Color Chalk = Color.Hex(0xeeeae0);
    public static readonly Color Soot = Color.Hex(0x1d1d20);
    public static readonly Color Steel = Color.Hex(0x7d838a);
    public static readonly Color Hazard = Color.Hex(0xf7c21b);
    public static readonly Color Orange = Color.Hex(0xff6414);
    public static readonly Color Red = Color.Hex(0xd32c22);

    /// <summary>How far a marking stands off its surface, so that the two do not flicker from afar.</summary>
    const float Proud = 0.008f;

    public static Material Plastic { get; } =
        Surface("Plastic", 0.25f, Blank().Mottle(0.08f).Stain(Color.Hex(0x7a7268, 0.4f), 0.2f, 5));
    public static Material Metal { get; } =
        Surface("Metal", 0.35f, Blank().Mottle(0.12f).Grain(0.05f).Stain(Color.Hex(0x8a5a3c, 0.7f), 0.13f, 7));
    public static Material Rust { get; } =
        Surface(
            "Rust",
            0.1f,
            Blank()
                .Mottle(0.2f)
                .Stain(Color.Hex(0xa8643a, 0.85f), 0.4f, 4)
                .Stain(Color.Hex(0x4a3024, 0.7f), 0.15f, 8, 3)
                .Grain(0.08f)
        );
    public static Material Wood { get; } = Surface("Wood", 0, Blank().Shade(Planks).Mottle(0.12f).Grain(0.06f));

    public static Material Shadow { get; } = new(Shader.Define("Prop/Shadow", ShaderFiles.Text("prop-shadow")));

    /// <summary>Slanting stripes across a rectangle that faces -z.</summary>
    public static Shape Stripes(float width, float height, Color color)
    {
        var stripes = new Shape();
        int count = Math.Max(2, Maths.Round(width / 0.5f));
        float band = width / (2 * count),
            top = height / 2;
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + 2 * band * i;
            stripes.Add(Shapes.Polygon(Outline.Of(x, -top, x + band, -top, x + 2 * band, top, x + band, top)));
        }
        return stripes.Painted(color);
    }

    /// <summary>A warning triangle with an exclamation mark, facing -z.</summary>
    public static Shape Warning(float size, Color ink, Color ground) =>
        Layered(
                Shapes.Polygon(Outline.Of(-0.55f, -0.42f, 0.55f, -0.42f, 0, 0.52f)).Painted(ink),
                Shapes.Polygon(Outline.Of(-0.41f, -0.34f, 0.41f, -0.34f, 0, 0.36f)).Painted(ground),
                new Shape(
                    Shapes.Quad(0.09f, 0.28f).Moved(0, 0.01f, 0),
                    Shapes.Quad(0.09f, 0.08f).Moved(0, -0.24f, 0)
                ).Painted(ink)
            )
            .Scaled(size, size, 1);

    /// <summary>A square on its corner with a flame in it, facing -z.</summary>
    public static Shape Flammable(float size, Color ground) =>
        Layered(
                Shapes.Quad(0.8f, 0.8f).Turned(roll: 45).Painted(ground),
                Shapes
                    .Polygon(
                        Outline.Of(
                            0,
                            -0.3f,
                            0.17f,
                            -0.22f,
                            0.22f,
                            -0.04f,
                            0.14f,
                            0.16f,
                            0.08f,
                            0.04f,
                            0,
                            0.36f,
                            -0.09f,
                            0.06f,
                            -0.15f,
                            0.13f,
                            -0.22f,
                            -0.06f,
                            -0.17f,
                            -0.22f
                        )
                    )
                    .Painted(Soot)
            )
            .Scaled(size, size, 1);

    /// <summary>Three blades in a disc, facing -z.</summary>
    public static Shape Trefoil(float size, Color ground) =>
        Layered(
                Shapes.Polygon(Outline.Circle(0.5f, 10)).Painted(ground),
                Shapes
                    .Polygon(Outline.Of(0, -0.05f, -0.21f, -0.37f, 0.21f, -0.37f))
                    .Around(3, Direction.Forward)
                    .Painted(Soot)
            )
            .Scaled(size, size, 1);

    /// <summary>Two rows of squares, facing -z.</summary>
    public static Shape Chequers(float square, int pairs) =>
        new Shape(
            Shapes.Quad(square, square).Moved(0, square / 2, 0),
            Shapes.Quad(square, square).Moved(square, -square / 2, 0)
        )
            .Repeated(pairs, new(2 * square, 0, 0))
            .Moved((0.5f - pairs) * square, 0, 0)
            .Painted(Soot);

    /// <summary>Flat figures, each in front of the one before.</summary>
    public static Shape Layered(params Shape[] figures) =>
        new(figures.Select((figure, i) => figure.Moved(0, 0, -Proud * i)));

    /// <summary>A marking on the front and the back of something this thick.</summary>
    public static Shape OnBothSides(this Shape marking, float thickness) =>
        marking.Moved(0, 0, -thickness / 2 - Proud).Around(2);

    static Painting Blank() => new(128, 128, Color.White);

    /// <summary>Five boards to the metre, with the grain along them.</summary>
    static float Planks(float u, float v)
    {
        int board = (int)(v * 5);
        float joint = v * 5 - board < 0.08f ? 0.5f : 1;
        return joint
            * (
                0.74f
                + 0.05f * (board * 3 % 5)
                + 0.07f * MathF.Sin(v * 190 + 9 * Noise.Tiled(u, v, 3, 2, seed: board))
            );
    }

    /// <summary>Each glows a little, or it could not be seen in time at night.</summary>
    static Material Surface(string name, float shine, Painting wear) =>
        new Material(Shader.Lit, name) { Texture = wear.ToTexture(name) }
            .Set("_SpecularStrength", shine)
            .Set("_Emission", Color.White.Shaded(0.2f));
}

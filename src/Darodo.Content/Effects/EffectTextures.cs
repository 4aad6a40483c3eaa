namespace Darodo.Content;

/// <summary>What fire, smoke and wreckage are drawn with. Each texture is a sheet of four variants.</summary>
public static class EffectTextures
{
    public static readonly (int Columns, int Rows) Sheet = (2, 2);

    static readonly Texture Billows = Variants("Billows", 96, Billow);

    /// <summary>Covers what is behind it: smoke and dust.</summary>
    public static Material Cloud { get; } =
        new(ShaderFiles.Define("Cloud", "fire", "SMOKE"), "Cloud") { Texture = Billows };

    /// <summary>Hot in its lumps, and torn to tatters as it fades.</summary>
    public static Material Fire { get; } =
        new(ShaderFiles.Define("Fire", "fire"), "Fire") { Texture = Billows };

    /// <summary>Adds its light to what is behind it.</summary>
    public static Material Flame { get; } = new(Shader.Additive, "Flame") { Texture = Billows };

    public static Material Shard { get; } =
        new(Shader.AlphaBlended, "Shard") { Texture = Variants("Shards", 32, Splinter) };

    /// <summary>Fire that is drawn so many metres farther off than it is, so that a car in it shows against it.</summary>
    public static Material FireBehind(float metres) => Fire.Clone().Set("_Behind", metres);

    /// <summary>A single soft ring, not a sheet.</summary>
    public static Material Ring { get; } =
        new(Shader.Additive, "Ring") { Texture = Texture.Paint(96, 96, Ripple) };

    /// <param name="paint">Takes a point from -1 to 1 each way, and the variant's number.</param>
    static Texture Variants(string name, int size, Func<Vector2, int, Color> paint) =>
        new Painting(
            2 * size,
            2 * size,
            (u, v) => paint(new Vector2(u * 4 % 2 - 1, v * 4 % 2 - 1), (int)(u * 2) + 2 * (int)(v * 2))
        ).ToTexture(name);

    /// <summary>A cluster of round lumps, each bright on its crown and dark in the folds between.</summary>
    static Color Billow(Vector2 point, int variant)
    {
        float wisps = Noise.At(point.X * 4, point.Y * 4, 3, variant) - 0.5f;
        var (u, v) = (point.X / 2 + 0.5f + wisps * 0.09f, point.Y / 2 + 0.5f - wisps * 0.09f);
        float lump = 1 - Maths.Saturate(Noise.Cells(u, v, 4, variant).Centre);
        float density = 1 - point.Length() + (lump - 0.75f) * 0.45f + wisps * 0.2f;
        float alpha = Noise.Ramp(0, 0.42f, density) * Noise.Ramp(1, 0.85f, point.Length());
        return Color
            .White.Shaded(Maths.Saturate(0.42f + 0.4f * lump + 0.35f * density + 0.25f * wisps))
            .WithAlpha(alpha);
    }

    /// <summary>A jagged plate with one face catching the light.</summary>
    static Color Splinter(Vector2 point, int variant)
    {
        const int Sides = 5;
        float outside = float.MinValue;
        for (int side = 0; side < Sides; side++)
        {
            var (sin, cos) = MathF.SinCos((side + Noise.Hash(side, variant) * 0.6f) * MathF.Tau / Sides);
            outside = MathF.Max(
                outside,
                point.X * cos * 1.7f + point.Y * sin - 0.3f - 0.25f * Noise.Hash(side, variant, 1)
            );
        }
        return Color
            .White.Shaded(point.X + 0.3f * point.Y > 0 ? 1 : 0.45f)
            .WithAlpha(Noise.Ramp(0.05f, -0.05f, outside));
    }

    static Color Ripple(float u, float v)
    {
        float radius = 2 * Vector2.Distance(new(u, v), new(0.5f));
        return Color.White.WithAlpha(
            MathF.Pow(Noise.Ramp(0.45f, 0.92f, radius), 3) * Noise.Ramp(1, 0.9f, radius)
        );
    }
}

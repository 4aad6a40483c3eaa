namespace Darodo.Engine;

/// <summary>What effects are drawn with until they are given something else. Shared: clone before editing.</summary>
public static class EffectMaterials
{
    /// <summary>A white dot with a bright core that fades to its rim.</summary>
    public static Texture Dot { get; } = Falloff((u, v) => 2 * Vector2.Distance(new(u, v), new(0.5f)));

    /// <summary>A white band along u that fades to both edges.</summary>
    public static Texture Band { get; } = Falloff((_, v) => 2 * MathF.Abs(v - 0.5f));

    public static Material Glow { get; } = new(Shader.Additive, "Glow") { Texture = Dot };
    public static Material Beam { get; } = new(Shader.Additive, "Beam") { Texture = Band };

    static Texture Falloff(Func<float, float, float> distance)
    {
        var texture = Texture.Paint(
            64,
            64,
            (u, v) => Color.White.WithAlpha(MathF.Pow(Maths.Ease(1, 0, distance(u, v)), 1.5f))
        );
        texture.Wrap = TextureWrap.Mirror;
        return texture;
    }
}

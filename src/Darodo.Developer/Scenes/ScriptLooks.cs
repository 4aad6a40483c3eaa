namespace Darodo.Developer;

/// <summary>What some scenery scripts draw with.</summary>
public static class ScriptLooks
{
    /// <summary>The look of a <see cref="CarShieldBoom"/>.</summary>
    public static Shader ShieldBurst => field ??= ShaderFiles.Define("Shield burst", "shield-burst");

    /// <summary>The look of a <see cref="CarShadow"/>.</summary>
    public static Material BlobShadow =>
        field ??= new(Shader.AlphaBlended)
        {
            Texture = Texture.Paint(
                32,
                32,
                (u, v) =>
                    Color.Black.WithAlpha(
                        Maths.Ease(0.8f, 0, new Vector2((u - 0.5f) / 0.3f, (v - 0.5f) / 0.5f).Length() * 2 - 1)
                    )
            ),
        };
}

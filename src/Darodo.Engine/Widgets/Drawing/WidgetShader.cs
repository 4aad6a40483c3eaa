namespace Darodo.Engine;

/// <summary>Draws what a <see cref="QuadBatch"/> has gathered.</summary>
public static class WidgetShader
{
    /// <summary>1 leaves a glyph's edge as it was rasterised; less makes it harder.</summary>
    public const string EdgeSoftness = "_EdgeSoftness";

    /// <summary>0 leaves a glyph as it was rasterised; more thickens it.</summary>
    public const string GlyphWeight = "_GlyphWeight";

    public static Shader Shader { get; } =
        new(
            "Widgets",
            """
            #pragma blend premultiplied
            #pragma cull none
            #pragma depth none
            uniform sampler2D _MainTex = white;
            uniform float _EdgeSoftness = 1;
            uniform float _GlyphWeight = 0;
            varying vec4 tint;
            varying vec3 uvAndIsGlyph;
            #vertex
            void main() {
                float isGlyph = step(1.5, inUv.x);
                uvAndIsGlyph = vec3(inUv.x - 2.0 * isGlyph, inUv.y, isGlyph);
                tint = vec4(inColor.rgb * inColor.a, inColor.a);
                gl_Position = viewProjection * vec4(worldPosition(), 1);
            }
            #fragment
            void main() {
                vec4 texel = texture(_MainTex, uvAndIsGlyph.xy);
                float cover = texel.a + _GlyphWeight * texel.a * (1.0 - texel.a);
                cover = clamp((cover - 0.5) / clamp(_EdgeSoftness, 0.05, 1.0) + 0.5, 0.0, 1.0);
                outColor = mix(texel, vec4(cover), uvAndIsGlyph.z) * tint;
            }
            """
        );

    /// <summary>The softness and weight set here apply to all text.</summary>
    public static Material FontMaterial { get; } = new(Shader, "Font");
}

/*
 * Defines the car shaders once, as variants of a few sources chosen by keywords, and wraps them in
 * a new material on each call. Callers may therefore paint or fade one car without touching
 * another. The shaders and the grime texture are shared, and only the material around them is new.
 */
namespace Darodo.Content;

/// <summary>What cars are drawn with. Each call gives a new material, because cars write their paint and light into theirs.</summary>
public static class CarMaterials
{
    static readonly Shader BodyShader = ShaderFiles.Define("Car body", "car");
    static readonly Shader GlassShader = ShaderFiles.Define("Car glass", "car", "GLASS");
    static readonly Shader WheelShader = ShaderFiles.Define("Car wheel", "car", "RIM");
    static readonly Shader PackShader = ShaderFiles.Define("Car wheel pack", "car", "RIM", "WHEELS");
    static readonly Shader BurnShader = ShaderFiles.Define("Burnt car", "car", "BURN");
    static readonly Shader PackBurnShader = ShaderFiles.Define(
        "Burnt wheel pack",
        "car",
        "RIM",
        "WHEELS",
        "BURN"
    );
    static readonly Shader GhostShader = ShaderFiles.Define("Car ghost", "car-ghost");
    static readonly Shader GlowShader = ShaderFiles.Define("Car glow", "car-glow");
    static readonly Shader ShadowShader = ShaderFiles.Define("Car shadow", "car-shadow");
    static readonly Shader DrapedShadowShader = ShaderFiles.Define(
        "Car shadow on the road",
        "car-shadow",
        "DRAPED"
    );
    static readonly Shader ClothShader = ShaderFiles.Define("Dust sheet", "car-cloth");
    static readonly Shader ShieldShader = ShaderFiles.Define("Shield", "shield");

    /// <summary>Those that leave out dear work at a lower detail.</summary>
    public static IEnumerable<Shader> Detailed =>
        [BodyShader, GlassShader, WheelShader, PackShader, BurnShader, PackBurnShader];

    /// <summary>
    /// Painted on first use and then kept. The channels hold coarse noise, fine noise, a wire mesh
    /// and a random value for each texel. The mesh channel is 1 on a wire and 0.03 in the holes,
    /// since Wire gives 0 on a wire and the product is 0 if either diagonal has one.
    /// </summary>
    static Texture Grime =>
        field ??= new Painting(
            256,
            256,
            (u, v) =>
                new(
                    Noise.Tiled(u, v, 6, 5),
                    Noise.Tiled(u, v, 24, 3, seed: 7, down: 40),
                    Wire(u + v) * Wire(u - v) > 0 ? 0.03f : 1,
                    Noise.Hash((int)(u * 256), (int)(v * 256))
                )
        ).ToTexture("Car grime");

    public static Material Body() => new(BodyShader) { Texture = Grime };

    /// <summary>
    /// The tint for glass that nobody paints. It equals entry 6 of the glass tints in CarPaints.
    /// </summary>
    public static Material Glass() => new Material(GlassShader).Set("_SkinColor", Color.Hex(0x1a2430));

    /// <summary>For a single wheel, as in the garage.</summary>
    public static Material Wheel() => new(WheelShader) { Texture = Grime };

    public static Material WheelPack() => new(PackShader) { Texture = Grime };

    public static Material Burn() => new(BurnShader) { Texture = Grime };

    public static Material WheelBurn() =>
        new Material(PackBurnShader) { Texture = Grime }.Set("_mixRatio", 1.8f);

    /// <summary>A see-through hologram of a car, as while it respawns.</summary>
    public static Material Ghost(Color color) => new(GhostShader) { Color = color };

    public static Material Glow(float intensity = 1) => new Material(GlowShader).Set("_Intensity", intensity);

    /// <summary>
    /// The draped variant is for a shadow that has to follow the road; a still car on a level floor
    /// uses the plain one.
    /// </summary>
    public static Material Shadow(bool followsRoad) => new(followsRoad ? DrapedShadowShader : ShadowShader);

    public static Material Cloth() => new(ClothShader) { Texture = Grime };

    public static Material Shield() => new(ShieldShader);

    /// <summary>
    /// Gives 0 on a wire and 1 between wires, with 16 wires to each unit and a quarter of the
    /// spacing as their width. At 0.01 the scaled value is 0.16, which is on a wire; at 0.05 it is
    /// 0.8, which is in a hole. A whole number of wires lets the pattern meet itself at the
    /// texture's borders.
    /// </summary>
    static float Wire(float at) => Maths.Wrap(at * 16, 1) < 0.25f ? 0 : 1;
}

/*
 * Paints tiling road surfaces, each a Finish that holds its painter as a function. Most start from
 * Gravel, an even grey with grain and blotches, and multiply darker cracks, joints or streaks into
 * it; the flagstones colour their own cells instead. WithRelief comes last in every painter,
 * because it works out the alpha from the finished colour, so anything darkened before it also
 * sinks.
 */
using static Darodo.Content.Finishes;

namespace Darodo.Content;

/// <summary>
/// What roads are paved with. Each is about half as bright as white; its alpha is its relief:
/// what stands proud catches the sun, and snow, sand or moss settles first in the hollows.
/// </summary>
static class Roadbeds
{
    const int Size = 512;

    /// <summary>Old and cracked.</summary>
    public static Finish Asphalt { get; } =
        new(
            "Asphalt",
            9,
            () =>
                WithRelief(
                    Gravel(0.2f, 0.28f)
                        .Shade(
                            (u, v) =>
                                1
                                - 0.45f
                                    * Crack(u, v, 4, 0.008f)
                                    * Noise.Ramp(0.52f, 0.7f, Noise.Tiled(u, v, 3, seed: 8))
                        )
                )
        );

    /// <summary>Baked by the sun, with its cracks sealed in tar.</summary>
    public static Finish Bleached { get; } =
        new(
            "Bleached asphalt",
            11,
            () =>
                WithRelief(
                    Gravel(0.22f, 0.24f)
                        .Shade(
                            (u, v) =>
                            {
                                // Splits the road into two kinds of patch: fine cracks fade in
                                // above 0.52, broad ones below it, so they do not overlap.
                                float age = Noise.Tiled(u, v, 3, 2, seed: 8);
                                // The ends of the last ramp are reversed, so it is full at 0.46
                                // and gone at 0.52. Fine cracks darken by up to 20%, the broad
                                // tarred ones by up to 42%.
                                return (1 - 0.2f * Crack(u, v, 16, 0.035f) * Noise.Ramp(0.52f, 0.66f, age))
                                    * (
                                        1
                                        - 0.42f
                                            * Noise.Ramp(0.2f, 0.5f, Crack(u, v, 2, 0.011f))
                                            * Noise.Ramp(0.52f, 0.46f, age)
                                    );
                            }
                        )
                )
        );

    /// <summary>Newly laid in lanes, and combed by tyres.</summary>
    public static Finish Tarmac { get; } =
        new(
            "Tarmac",
            6.6f,
            () =>
                WithRelief(
                    Gravel(0.17f, 0.1f)
                        .Shade(
                            (u, v) =>
                                (0.88f + 0.24f * Noise.Tiled(u, v, 40, 3, down: 1))
                                * (1 - 0.2f * Joint(u, 1, 0.004f))
                        )
                )
        );

    /// <summary>Brushed concrete, cast in bays.</summary>
    public static Finish Slabs { get; } =
        new(
            "Slabs",
            13.2f,
            () =>
                WithRelief(
                    Gravel(0.11f, 0.14f)
                        .Stain(Color.Hex(0x3a2c24, 0.3f), 0.1f, 9)
                        .Shade(
                            (u, v) =>
                                (0.9f + 0.22f * Noise.Hash((int)(u * 4), (int)(v * 2), 3))
                                * (1 - 0.13f * MathF.Max(Joint(u, 4, 0.05f), Joint(v, 2, 0.03f)))
                                * (1 - 0.5f * MathF.Max(Joint(u, 4, 0.009f), Joint(v, 2, 0.008f)))
                                * (
                                    1
                                    - 0.3f
                                        * Crack(u, v, 3, 0.005f)
                                        * Noise.Ramp(0.55f, 0.7f, Noise.Tiled(u, v, 3, seed: 2))
                                )
                        )
                )
        );

    /// <summary>Worn flags of uneven shape and colour.</summary>
    public static Finish Flagstones { get; } = new("Flagstones", 8, () => WithRelief(new Painting(
                        Size,
                        Size,
                        (u, v) =>
                        {
                            var (_, edge, shade) = Noise.Cells(u, v, 14);
                            // Multiplying by 7 and keeping the remainder turns one number per
                            // stone into a second that looks unrelated: 0.3 gives 0.1, and 0.4
                            // gives 0.8. Hue therefore does not follow brightness, which uses the
                            // shade itself.
                            var stone = Color.Lerp(
                                new(0.54f, 0.54f, 0.55f),
                                new(0.6f, 0.57f, 0.53f),
                                shade * 7 % 1
                            );
                            // Two ramps darken towards the edge: a wide, faint one that rounds the
                            // stone and a narrow, strong one for the joint. At the edge itself
                            // they leave 0.88 * 0.68, about 0.6, which WithRelief then turns into
                            // a hollow.
                            return stone.Shaded(
                                (0.92f + 0.14f * shade)
                                    * (0.88f + 0.12f * Noise.Ramp(0, 0.16f, edge))
                                    * (0.68f + 0.32f * Noise.Ramp(0.008f, 0.035f, edge))
                            );
                        }
                    ).Mottle(0.12f, 24).Grain(0.08f)));

    /// <summary>
    /// Subtracting 0.5 centres the noise, so blotches lighten as much as they darken and the mean
    /// stays near 0.52. A mottle of 0.28 gives factors from 0.86 to 1.14.
    /// </summary>
    static Painting Gravel(float grain, float mottle) =>
        Grey(Size, 0.52f).Grain(grain).Shade((u, v) => 1 + mottle * (Noise.Tiled(u, v, 24, 3) - 0.5f));

    /// <summary>
    /// Green stands for brightness: 0.52 gives an alpha of about 0.51 before the noise. Anything at
    /// or below 0.41 stops at about 0.25, so a very dark crack counts as no deeper than that. The
    /// noise then adds or takes up to 0.35, which varies the height even where the colour is flat.
    /// </summary>
    static Painting WithRelief(Painting road) =>
        road.Change(
            (u, v, color) =>
                color.WithAlpha(
                    MathF.Max(color.G - 0.3f, 0.11f) * 2.3f
                        + 0.7f * (Noise.Tiled(u, v, 36, 3, seed: 12, down: 14) - 0.5f)
                )
        );
}

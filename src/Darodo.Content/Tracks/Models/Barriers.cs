/*
 * Makes the finishes of track walls, each painted on a sheet of 512 by 64 when its delegate runs.
 * The public methods differ only in the base coat they pass to Face, which then adds dark scuffs,
 * strongest at half height, then the splash, then grain. The splash climbs with the noise: it ends
 * at v = 0.1 where the noise is 0 and at 0.55 where it is 1. Soil keeps alpha, so reflectors and
 * light strips still shine through the dirt. Scrap picks a colour for each of its seven sheets by
 * a hash, and needs at least one colour to pick from.
 */
using static Darodo.Content.Finishes;

namespace Darodo.Content;

/// <summary>The faces of the walls, twelve metres to a picture. Stripes are kept for the bends, so that they warn of them.</summary>
static class Barriers
{
    /// <summary>
    /// Striped uses this twice, for the unpainted foot below v = 0.2 and as the dirt that breaks up
    /// the stripes, so worn patches match the foot. Its stripes turn from one colour to the other
    /// while the sine is within 0.025 of zero, since 20 * 0.025 = 0.5, which gives them hard edges.
    /// </summary>
    static readonly Color Cement = Color.Hex(0xaaa69e);

    /// <summary>The paint shines a little, to show in shade and at night.</summary>
    public static Finish Striped(int first, int second, Color splash) =>
        Face(
            "Striped barrier",
            splash,
            wall =>
                wall.Change(
                        (u, v, _) =>
                            v < 0.2f
                                ? Cement
                                : Color.Lerp(
                                    Color.Hex(first, 0.55f),
                                    Color.Hex(second, 0.75f),
                                    0.5f + 20 * float.SinPi(u * 8 + v * 0.5f)
                                )
                    )
                    .Soil(Cement, (u, v) => Noise.Ramp(0.68f, 0.74f, Noise.Tiled(u, v, 40, 4, down: 5)))
                    .Shade((u, _) => 1 - 0.5f * Joint(u, 4, 0.01f))
        );

    /// <summary>Two ribbed steel rails on posts, with reflectors.</summary>
    public static Finish Rails(int steel, int reflector, Color splash) =>
        Face(
            "Guard rails",
            splash,
            wall =>
                wall.Change(
                        (u, v, _) =>
                        {
                            // The distance from the middle of a bay, where the post stands. Four
                            // bays to a picture put posts at u = 0.125, 0.375 and so on, clear of
                            // the rail joints at 0 and 0.5.
                            float post = MathF.Abs(u * 4 % 1 - 0.5f);
                            // The place within a rail and the gap above it. Rails cover v from 0.2
                            // to 0.536 and from 0.62 to 0.956.
                            float rail = (v - 0.2f) / 0.42f % 1;
                            // Below v = 0.2 the remainder keeps its minus sign, so the test for
                            // less than 0 catches the open space under the lower rail. Posts show
                            // in the gaps as a lighter grey than the dark behind them.
                            if (rail is < 0 or > 0.8f)
                                return Color.Hex(steel).Shaded(post < 0.04f ? 0.5f : 0.16f);
                            // Reflectors sit on the upper rail in front of a post, and their alpha
                            // of 0 makes them shine. Across a rail, rail * 5 + 1 runs from 1 to 5,
                            // two full waves, so the ribs begin and end at the middle brightness.
                            return post < 0.03f && v > 0.7f && v < 0.88f
                                ? Color.Hex(reflector, 0)
                                : Color
                                    .Hex(steel)
                                    .Shaded(
                                        (0.85f + 0.3f * float.SinPi(rail * 5 + 1))
                                            * (1 - 0.4f * Joint(u, 2, 0.006f))
                                    );
                        }
                    )
                    .Soil(
                        Color.Hex(0x8a4a28, 0.5f),
                        (u, v) => Noise.Ramp(0.6f, 0.75f, Noise.Tiled(u, v, 14, 3, down: 3))
                    )
        );

    /// <summary>Odd sheets of roofing, nailed side by side.</summary>
    public static Finish Scrap(Color splash, params int[] colors) =>
        Face(
            "Scrap barrier",
            splash,
            wall =>
                Streaked(
                    wall.Change(
                        (u, v, _) =>
                            Color
                                .Hex(colors[(int)(Noise.Hash((int)(u * 7), 5) * colors.Length)], 0.85f)
                                .Shaded(
                                    (0.9f + 0.16f * float.SinPi(u * 112))
                                        * (1 - 0.55f * Joint(u, 7, 0.015f))
                                        * (MathF.Abs(v - 0.8f) < 0.06f ? 0.6f : 1)
                                )
                    ),
                    Color.Hex(0x8a4a28, 0.6f)
                )
        );

    /// <summary>Cast panels with a band along them. A band's alpha of 0 makes it a strip of light.</summary>
    public static Finish Banded(int concrete, Color band, Color splash) =>
        Face(
            "Banded barrier",
            splash,
            wall =>
                wall.Change(
                        (u, v, _) =>
                        {
                            // This is 0 in the middle of each of three panels and 0.5 at their
                            // seams.
                            float along = MathF.Abs(u * 3 % 1 - 0.5f);
                            // A slot at the foot of each panel, a fifth of its width: 0.8 of 4
                            // metres.
                            bool isDrain = v < 0.14f && along < 0.1f;
                            // The band stops 0.05 of a panel short of each seam, so it reads as
                            // separate strips. Under it the concrete has a bright foot up to v =
                            // 0.34, then drops to about 0.91 and brightens again to 1 at the top.
                            return v is > 0.68f and < 0.84f && along < 0.45f
                                ? band
                                : Color
                                    .Hex(concrete)
                                    .Shaded(
                                        isDrain
                                            ? 0.25f
                                            : (v < 0.34f ? 1.08f : 0.86f + 0.14f * v)
                                                * (1 - 0.55f * Joint(u, 3, 0.008f))
                                    );
                        }
                    )
                    .Mottle(0.1f, 12)
        );

    /// <summary>Scuffed by cars and splashed from below.</summary>
    static Finish Face(string name, Color splash, Func<Painting, Painting> paint) =>
        new(
            name,
            0,
            () =>
                paint(new(512, 64))
                    .Soil(
                        Color.Hex(0x151515, 0.45f),
                        (u, v) =>
                            Noise.Ramp(0.62f, 0.82f, Noise.Tiled(u, v, 4, 3, seed: 2, down: 12))
                            * float.SinPi(v)
                    )
                    .Soil(
                        splash,
                        (u, v) =>
                            Noise.Ramp(
                                0.3f,
                                0.05f,
                                v + 0.2f - 0.45f * Noise.Tiled(u, v, 14, 4, seed: 6, down: 2)
                            )
                    )
                    .Grain(0.05f)
        );
}

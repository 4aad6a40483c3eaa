/*
 * Makes office towers for the skyline, most of them through Stepped, which sets a narrower stage
 * on a wide one and takes the glass as a parameter. The glass finishes differ in how they paint
 * windows for day, sunset and night. The night version adds neon and a lamp to what Stepped
 * returns, so its heights repeat the same proportions and must change together with them.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>High-rise buildings for skylines.</summary>
static class Towers
{
    /// <summary>A curtain wall that mirrors clouds.</summary>
    static readonly Finish DayGlass = new(
        "Offices",
        64,
        () =>
            new(
                256,
                256,
                (u, v) =>
                {
                    // Frames between the panes: the first fifth of each of 16 floors, and a narrow
                    // upright at every eighth of the width.
                    if (v * 16 % 1 < 0.2f || u * 8 % 1 < 0.06f)
                        return Color.White.Shaded(0.92f);
                    // Whole numbers give each pane one flat colour, with four panes between
                    // uprights.
                    var (bay, floor) = ((int)(u * 32), (int)(v * 16));
                    // Adding the floor to the first coordinate slants the clouds. After 16 floors
                    // the shift is exactly 1, so the pattern still tiles. The hash makes
                    // neighbouring panes differ slightly.
                    float cloud = Noise.Ramp(
                        0.4f,
                        0.75f,
                        Noise.Tiled(bay / 32f + floor / 16f, floor / 16f, 3, 3) + 0.12f * Noise.Hash(bay, floor)
                    );
                    return Color.Lerp(Color.Hex(0x2c68b0, 0.8f), Color.Hex(0xb0dcf8, 0.7f), cloud);
                }
            )
    );

    static readonly Finish SunsetGlass = new(
        "Offices at sunset",
        64,
        () => Windows(Grey(256, 0.7f), 16, new(0.8f, 0.55f), 1, 0x585070, 0.3f, 0xffc060, 0xff9848)
    );

    static readonly Finish NightGlass = new(
        "Offices at night",
        64,
        () =>
            Windows(
                Grey(256, 0.5f),
                16,
                new(0.8f, 0.5f),
                1,
                0x30385c,
                0.4f,
                0x7fe4ff,
                0xffd9a0,
                0xbfe8ff,
                0xff8ad8
            )
    );

    public static Model Offices(int rgb, float width, float height) => Stepped(DayGlass, rgb, width, height);

    public static Model OfficesAtSunset(int rgb, float width, float height) =>
        Stepped(SunsetGlass, rgb, width, height);

    /// <summary>A slab with a slanting roof.</summary>
    public static Model Wedge(float width, float height, int trim) =>
        new Model()
            .Add(
                DayGlass,
                0xffffff,
                Shapes.Extrude(
                    Outline.Of(-width / 2, -6, width / 2, -6, width / 2, height, -width / 2, height - width),
                    width * 0.7f,
                    creaseDegrees: 10
                )
            )
            .Add(
                Enamel,
                0xffffff,
                Post(2.4f, height + 16, width / 2, -6, -width * 0.35f).Repeated(2, new(0, 0, width * 0.7f))
            )
            .Add(
                Plain,
                trim,
                Shapes.Beam(new(-width / 2, height - width, 0), new(width / 2, height, 0), width * 0.74f, 3)
            );

    /// <summary>
    /// The neon bands stand 0.6 outside the walls, just under the top of each stage: for a height
    /// of 150 at 103 to 104.4 and at 148.4 to 150. The lamp, at 1.2 times the height, sits on the
    /// tip of the mast.
    /// </summary>
    public static Model OfficesAtNight(float width, float height, int neon) =>
        Stepped(NightGlass, 0xa0a0c0, width, height)
            .Add(
                Glow,
                neon,
                Walls(width + 1.2f, width + 1.2f, height * 0.7f - 2, height * 0.7f - 0.6f),
                Walls(width * 0.7f + 1.2f, width * 0.7f + 1.2f, height - 1.6f, height)
            )
            .Lamp(0, height * 1.2f, 0, Fittings.Beacon, 0, 6);

    /// <summary>
    /// The lower stage takes 70% of the height, and the upper one has 70% of the width. Walls start
    /// 6 below the ground, so uneven land shows no gap. They have no caps, so the concrete slabs
    /// close both tops and overhang by 0.5 on each side.
    /// </summary>
    static Model Stepped(Finish glass, int rgb, float width, float height) =>
        new Model()
            .Add(
                glass,
                rgb,
                Walls(width, width, -6, height * 0.7f),
                Walls(width * 0.7f, width * 0.7f, height * 0.7f, height)
            )
            .Add(
                Concrete,
                rgb,
                Block(width + 1, 1.5f, width + 1, y: height * 0.7f),
                Block(width * 0.7f + 1, 2, width * 0.7f + 1, y: height),
                Post(0.9f, height * 0.2f, y: height)
            );
}

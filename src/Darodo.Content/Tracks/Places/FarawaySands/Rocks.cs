/*
 * Builds the desert's rock models and paints their two finishes. Each builder makes a bare shape,
 * by sweeping a profile along a wall, lofting rings or turning a profile, and passes it to Rocky,
 * which splits it into scree and banded sandstone. Boulders skip Rocky and take one flat colour.
 * Noise and hashes drive the variation, from a seed or from the position along the course.
 */
using static Darodo.Content.Finishes;

namespace Darodo.Content;

/// <summary>The cliffs, arches and mesas of the desert.</summary>
static class Rocks
{
    /// <summary>
    /// Beds of rock in one height of the sandstone texture. BedColor needs it whole for the tile to
    /// join top to bottom.
    /// </summary>
    const int Beds = 12;

    static readonly Color Dust = Color.Hex(0xec9c5c);
    /// <summary>
    /// Bands in order of height, which StratumAt blends and repeats. Boulders uses its seed as an
    /// index here, so seeds must stay from 0 to 4.
    /// </summary>
    static readonly Color[] Strata =
    [
        Color.Hex(0xdc8444),
        Color.Hex(0xf4b468),
        Color.Hex(0xcc6c3c),
        Color.Hex(0xfcdca4),
        Color.Hex(0xe49450),
    ];

    static readonly Finish Scree = new(
        "Scree",
        14,
        () =>
            Grey(256, 0.9f)
                .Mottle(0.16f, 8)
                .Shade(
                    (u, v) =>
                    {
                        var (centre, _, size) = Noise.Cells(u, v, 20);
                        return centre > size * size * 0.4f ? 1 : 0.62f + centre;
                    }
                )
                .Grain(0.08f)
    );

    /// <summary>
    /// Initialised once, so the tunnel files its shape under the same finish that Layered looks up.
    /// </summary>
    public static Finish Sandstone { get; } =
        new(
            "Sandstone",
            30,
            () =>
                new Painting(512, 512, BedColor)
                    .Shade((u, v) => 0.84f + 0.32f * Noise.Tiled(u, v, 26, 4, seed: 2, down: 14))
                    .Soil(
                        Color.Hex(0x6a4048, 0.4f),
                        (u, v) => Noise.Ramp(0.56f, 0.8f, Noise.Tiled(u, v, 22, 3, seed: 4, down: 2))
                    )
                    .Grain(0.06f)
        );

    /// <summary>Colours a model's rock in bands by height.</summary>
    public static Model Layered(Model model) => Rocky(model.Parts[Sandstone]);

    /// <summary>One piece of a canyon wall in three steps, which narrows to a prow at each end of its whole stretch.</summary>
    public static Model Cliff(WallRun wall, Stretch whole)
    {
        // The distance from the wall at which the profile folds into a single line, which makes
        // the prow.
        const float Spine = 28;
        // Pairs of distance out from the wall and share of the cliff's height. Both ends lie below
        // zero, so the foot and the back are buried.
        var profile = Outline.Of(
            2,
            -0.08f,
            9,
            0.13f,
            9.4f,
            0.42f,
            13,
            0.45f,
            13,
            0.7f,
            16.5f,
            0.73f,
            17,
            0.9f,
            16,
            0.92f,
            16.5f,
            1,
            Spine,
            1.03f,
            39,
            0.97f,
            43,
            0.2f,
            52,
            -0.4f
        );
        return Rocky(wall.Surface(5.5f, profile, 12, Point));

        Vector3 Point(PathFrame frame, Vector2 point)
        {
            // Measured along the course, so neighbouring pieces agree where they meet. The offset
            // of 500 per side gives facing cliffs different noise.
            float along = frame.Distance + wall.Side * 500;
            // Rises from 0 at either end of the stretch to 1 at 30 units in. The square root makes
            // the prow blunt: 7.5 units in already gives 0.5.
            float body = MathF.Sqrt(
                Maths.Saturate(MathF.Min(frame.Distance - whole.From, whole.To - frame.Distance) / 30)
            );
            // The last factor climbs in jumps of a third: 0.45 at the tip, about 0.63 at 15 units
            // in, and 1 from 30 on.
            float height =
                (24 + 12 * Noise.Ramp(0.44f, 0.5f, Noise.At(along / 30, 3)) + 16 * Noise.At(along / 90, 9))
                * (0.45f + 0.55f * MathF.Floor(body * body * 3) / 3);
            // Floor holds each hash steady for 11 or 16 units, which gives square-edged
            // buttresses. The second also changes with point.X, so ledges step separately. Buried
            // points get none.
            float buttress =
                point.Y < 0
                    ? 0
                    : 7 * Noise.Hash(Maths.Floor(along / 11))
                        + 3.5f * Noise.Hash(Maths.Floor(along / 16), (int)(point.X / 4));
            // With body at 0 each point of the profile lands on Spine, whatever its buttress, and
            // the extra 1 sinks the foot into the ground.
            var place =
                frame.Position
                + frame.Right.Flat() * wall.Side * float.Lerp(Spine, point.X + buttress, body)
                + Direction.Up * (point.Y * height - 1);
            // Scaled by body so that the folded edge at the prow isn't pulled open again.
            return place + Noise.Offset(place / 6) * body * 1.2f;
        }
    }

    public static Model Arch(int seed)
    {
        // The arc runs 12 degrees past a half circle at each end, so both feet go about 6.7 below
        // the ground.
        var rings = Outline
            .Arc(default, 1, -12, 192, 20)
            .Select(point =>
            {
                // Thin at the crown and thick at the feet, with one leg heavier: 4.2 where X is 0,
                // 12.7 where X is 1 and 9.7 where X is -1.
                float girth = 4.2f + 7 * MathF.Pow(MathF.Abs(point.X), 4) + 1.5f * point.X;
                var outwards = new Vector3(point, 0);
                return Outline
                    .Circle(girth, 8)
                    .Select(around =>
                        outwards * new Vector3(33, 32, 0)
                        + outwards * around.X
                        + Direction.Forward * around.Y * 1.2f
                    )
                    .ToArray();
            });
        return Rocky(Shapes.Loft([.. rings]).Roughened(3, 5, seed, 12));
    }

    /// <summary>Fluted sides on a skirt of scree.</summary>
    public static Model Mesa(float radius, float height, int seed) =>
        Weathered(
            radius,
            height,
            seed,
            radius > 15 ? 20 : 9,
            1.75f,
            -0.12f,
            1.08f,
            0.27f,
            1,
            0.66f,
            0.87f,
            0.68f,
            0.85f,
            0.9f,
            0.9f,
            0.92f,
            0.86f,
            1,
            0,
            1.02f
        );

    /// <summary>A waisted pillar that carries a slab of harder rock.</summary>
    public static Model Hoodoo(float radius, float height, int seed) =>
        Weathered(
            radius,
            height,
            seed,
            7,
            1.8f,
            -0.1f,
            1,
            0.16f,
            0.7f,
            0.4f,
            0.85f,
            0.5f,
            0.55f,
            0.62f,
            0.36f,
            0.84f,
            0.95f,
            0.88f,
            0.8f,
            0.98f,
            0,
            1
        );

    public static Model Boulders(int seed) =>
        new Model { Reach = Chunks.Short }.Add(
            Sandstone,
            Strata[seed],
            Kit.Rock(2, seed),
            Kit.Rock(1, seed + 5, 5).Moved(2.6f, 0, 1)
        );

    /// <summary>A turned shape, its profile in shares of the radius and the height, worn into bays and gullies.</summary>
    static Model Weathered(float radius, float height, int seed, int sides, params float[] profile) =>
        Rocky(
            Shapes
                .Lathe([.. Outline.Of(profile).Select(point => point * new Vector2(radius, height))], sides)
                .Warped(point =>
                {
                    // The noise depends on bearing and not on height, so bays and gullies run
                    // straight down the sides. If both samples are 0.5, the radius shrinks by 5
                    // percent.
                    var outwards = point.Flat().Unit();
                    return point
                        + point.Flat()
                            * (
                                0.6f * Noise.At(outwards * 1.7f, 1, seed)
                                + 0.3f * Noise.At(outwards * 9, 1, seed)
                                - 0.5f
                            );
                })
                .Roughened(radius * 0.05f + 0.5f, radius * 0.4f, seed, 12),
            radius * 1.35f
        );

    /// <summary>Beds of rock where it is steep, and scree where that can lie.</summary>
    static Model Rocky(Shape shape, float? foot = null)
    {
        // The height below which scree may lie, 46 percent of the way up: a shape from -5 to 45
        // gives 18.
        float screeLine = float.Lerp(shape.Extent.Min.Y, shape.Extent.Max.Y, 0.46f);
        return new Model { Foot = foot }
            .Add(Scree, Dust, shape.Where(IsScree))
            .Add(
                Sandstone,
                Color.White,
                shape
                    .Where((centre, normal) => !IsScree(centre, normal))
                    .Painted(vertex => StratumAt(vertex.Position.Y))
            );

        // A normal.Y of 0.6 is a slope of about 53 degrees. Both filters above use this one test,
        // so a face goes into exactly one of the two parts.
        bool IsScree(Vector3 centre, Vector3 normal) => normal.Y > 0.6f && centre.Y < screeLine;
    }

    static Color StratumAt(float height)
    {
        // Each band is 9 units high and the five repeat every 45. Height 12 gives 1.33, a third of
        // the way from the second colour to the third.
        float band = Maths.Wrap(height / 9, Strata.Length);
        return Color.Lerp(Strata[(int)band % Strata.Length], Strata[((int)band + 1) % Strata.Length], band % 1);
    }

    /// <summary>Beds of uneven thickness, each split into blocks, lit along their tops and undercut below.</summary>
    static Color BedColor(float u, float v)
    {
        // Going from v = 0 to 1 adds exactly 12 beds, so the tile joins. The leading Beds drops
        // out in the remainder below and keeps level clear of zero, where the cast would round the
        // wrong way.
        float level =
            Beds
            + v * Beds
            + 0.8f * Noise.Tiled(u, v, 5, 4, down: 9)
            + 1.3f * Noise.Tiled(u, v, 1, seed: 3, down: 7);
        // Level 14.3 is bed 2, at 0.3 of its thickness.
        var (bed, up) = ((int)level % Beds, level % 1);
        // A whole number, so the row of blocks closes where u wraps. A hash of 0.5 gives 2 + 3 = 5
        // blocks.
        int blocks = 2 + (int)(Noise.Hash(bed, 2) * 6);
        // The shift by bed staggers the joints between rows, and the noise bends them.
        float along = u + Noise.Hash(bed, 3) + 0.05f * Noise.Tiled(u, v, 9, 3, seed: bed, down: 16);
        float block = Noise.Hash((int)(along * blocks) % blocks, bed);
        // Darkens the foot of a bed, up to 0.2 of its thickness, more for blocks with a high hash,
        // then lightens the top and cuts the joints. With block at 1 and up at 0.02, the foot
        // drops to 0.58 before the joint is taken off.
        float relief =
            1
            - 0.42f * block * Noise.Ramp(0.2f, 0.04f, up)
            + 0.12f * Noise.Ramp(0.8f, 0.95f, up)
            - 0.24f * Joint(along, blocks, 0.014f) * Noise.Hash(bed, 4);
        return Color
            .Lerp(new(0.87f, 0.78f, 0.74f), new(0.96f, 0.98f, 1), Noise.Hash(bed, 1))
            .Shaded(relief * (0.85f + 0.12f * block));
    }
}

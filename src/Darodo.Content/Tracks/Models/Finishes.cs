/*
 * Holds the finishes that models share and the painting helpers they are made with. Each finish is
 * constructed once, with a delegate that starts from a base picture, often Grey, and lays shading,
 * dirt and grain over it; the order decides what covers what. Alpha has two meanings: in a finish
 * marked IsCutout, 0 is a hole, while elsewhere a lower alpha makes the surface shine more. Soil
 * therefore keeps the alpha it finds, and Windows writes 0 for lit panes. Joint draws the seams
 * that Courses and several finishes build on.
 */
namespace Darodo.Content;

/// <summary>The materials that all places share. Most are nearly grey, and take their colour from the model.</summary>
static class Finishes
{
    /// <summary>
    /// In Soil the alpha of a dirt colour is its strength: at full cover, rust replaces 0.6 of what
    /// lies below and soot 0.35.
    /// </summary>
    static readonly Color Rust = Color.Hex(0x8a4a28, 0.6f);
    static readonly Color Soot = Color.Hex(0x201c1a, 0.35f);

    public static Finish Plain { get; } = new("Plain", 9, () => Grey(64, 0.9f).Mottle(0.2f));
    /// <summary>
    /// With no pattern to hold, two texels a side are enough, and white leaves the model's colour
    /// as it is.
    /// </summary>
    public static Finish Glow { get; } = new("Glow", 0, () => Grey(2, 1)) { Glows = true };

    /// <summary>A window of many panes, seen from indoors against the light.</summary>
    public static Finish Daylight { get; } =
        new(
            "Daylight",
            0,
            () =>
                new(
                    64,
                    64,
                    (u, v) =>
                        Color.White.Shaded(
                            (0.62f + 0.2f * v + 0.25f * Noise.Hash((int)(u * 3), (int)(v * 4)))
                                * (1 - 0.8f * MathF.Max(Joint(u, 3, 0.05f), Joint(v, 4, 0.05f)))
                        )
                )
        )
        {
            // The panes' shades and the bars between them use the same counts, 3 across and 4 up.
            // If only one were changed, the bars would no longer fall where the shades change.
            Glows = true,
        };

    /// <summary>Bright paint that keeps its colour in the shade.</summary>
    public static Finish Enamel { get; } =
        new("Enamel", 9, () => Grey(64, 0.86f).Mottle(0.08f).Change((_, _, color) => color with { A = 0.72f }));

    /// <summary>Flags and pennants: the light comes through them.</summary>
    public static Finish Cloth { get; } = new("Cloth", 0, () => Grey(2, 1)) { Glows = true, Sway = 0.16f };

    /// <summary>Two unrelated noises, in red and green.</summary>
    public static Finish Ripples { get; } =
        new(
            "Ripples",
            0,
            () => new(128, 128, (u, v) => new(Noise.Tiled(u, v, 8, 4), Noise.Tiled(u, v, 8, 4, seed: 9), 0))
        );

    /// <summary>
    /// Joints fall at 0, 0.5 and 1, so neighbouring tiles share a seam. Taking the larger of the
    /// two keeps crossings from being darkened twice.
    /// </summary>
    public static Finish Concrete { get; } =
        new(
            "Concrete",
            8,
            () =>
                Streaked(Grey(256, 0.86f).Mottle(0.2f).Grain(0.05f), Soot)
                    .Shade((u, v) => 1 - 0.25f * MathF.Max(Joint(u, 2, 0.012f), Joint(v, 2, 0.012f)))
        );

    /// <summary>
    /// Forty half waves make twenty ridges, a whole number, so the tile repeats without a break.
    /// Each of the five sheets across gets four ridges, and its edges fall where the wave is at its
    /// middle.
    /// </summary>
    public static Finish Corrugated { get; } =
        new(
            "Corrugated",
            8,
            () =>
                Streaked(Grey(256, 0.85f), Rust)
                    .Shade(
                        (u, v) =>
                            (0.88f + 0.17f * float.SinPi(u * 40))
                            * (0.88f + 0.2f * Noise.Hash((int)(u * 5), (int)(v * 2)))
                            * (1 - 0.3f * Joint(v, 2, 0.015f))
                    )
        );

    /// <summary>
    /// Courses comes last, so that the joints darken the rust as well.
    /// </summary>
    public static Finish Plates { get; } =
        new(
            "Plates",
            10,
            () =>
                Streaked(Grey(256, 0.85f).Stain(Rust with { A = 0.35f }, 0.25f, 5), Rust)
                    .Shade((u, v) => Courses(u, v, 3, 4, 0.02f, 0.16f))
        );

    /// <summary>
    /// Here the courses come first, and soot runs down over the mortar. An even 24 courses keep the
    /// half-block shift alternating from one tile to the next.
    /// </summary>
    public static Finish Brick { get; } =
        new(
            "Brick",
            6,
            () =>
                Streaked(Grey(256, 0.9f).Shade((u, v) => Courses(u, v, 10, 24, 0.1f, 0.3f)).Mottle(0.2f), Soot)
        );

    /// <summary>
    /// Crossing the tile in either direction adds 4 to the sine's argument, two full waves, so the
    /// slanted stripes meet at its edges. The factor of 4 blends them while the sine is within
    /// 0.125 of zero.
    /// </summary>
    public static Finish Hazard { get; } =
        new(
            "Hazard",
            2,
            () =>
                new Painting(
                    64,
                    64,
                    (u, v) =>
                        Color.Lerp(
                            Color.Hex(0x1c1c1e),
                            Color.Hex(0xf2b21c),
                            0.5f + 4 * float.SinPi((u + v) * 4)
                        )
                ).Mottle(0.25f)
        );

    /// <summary>One bay of a girder.</summary>
    public static Finish Lattice { get; } =
        new(
            "Lattice",
            0,
            () =>
                new(
                    64,
                    64,
                    (u, v) =>
                    {
                        // Folding both axes about the centre lets one test draw both diagonals:
                        // (0.2, 0.8) and (0.2, 0.2) both become (0.3, 0.3).
                        var (x, y) = (MathF.Abs(u - 0.5f), MathF.Abs(v - 0.5f));
                        // Uprights at the sides are brighter than the braces between them. What is
                        // neither upright, rung nor diagonal gets an alpha of 0 and is cut away.
                        return Color
                            .White.Shaded(x > 0.39f ? 0.95f : 0.72f)
                            .WithAlpha(x > 0.39f || y > 0.46f || MathF.Abs(x - y) < 0.06f ? 1 : 0);
                    }
                )
        )
        {
            IsCutout = true,
        };

    /// <summary>One panel between two posts.</summary>
    public static Finish Fence { get; } =
        new(
            "Fence",
            0,
            () =>
                new(
                    128,
                    128,
                    (u, v) =>
                        Color.White.WithAlpha(
                            u < 0.05f || v > 0.96f || v * 5 % 1 < 0.07f || u * 10 % 1 < 0.07f ? 1 : 0
                        )
                )
        )
        {
            // A post is drawn only at the left edge; the next panel's post closes this one.
            IsCutout = true,
        };

    /// <summary>
    /// The slabs are laid before the stains, so dirt runs across the joints.
    /// </summary>
    public static Finish Paving { get; } =
        new(
            "Paving",
            14,
            () =>
                Grey(256, 0.85f)
                    .Shade((u, v) => Courses(u, v, 3, 3, 0.015f, 0.14f))
                    .Mottle(0.2f)
                    .Stain(Soot, 0.25f, 5)
                    .Grain(0.06f)
        );

    public static Finish Turf { get; } =
        new(
            "Turf",
            11,
            () => Grey(256, 0.8f).Mottle(0.35f, 12).Stain(new(0.95f, 0.85f, 0.55f, 0.35f), 0.3f, 6).Grain(0.16f)
        );

    /// <summary>Treetops and clearings, for far hills.</summary>
    public static Finish Woods { get; } =
        new(
            "Woods",
            330,
            () =>
                Grey(256, 0.95f)
                    .Shade(
                        (u, v) =>
                            1
                            - Noise.Ramp(0.42f, 0.5f, Noise.Tiled(u, v, 4, 4))
                                * (0.12f + 0.6f * Noise.Cells(u, v, 36).Centre)
                    )
        );

    /// <summary>
    /// White that is only darkened has no hue, so the model's colour decides the tint.
    /// </summary>
    public static Painting Grey(int size, float brightness) => new(size, size, Color.White.Shaded(brightness));

    /// <summary>Lays dirt over a picture and leaves its alpha alone, so that what shines under it goes on shining.</summary>
    public static Painting Soil(this Painting wall, Color dirt, Func<float, float, float> cover) =>
        wall.Change((u, v, color) => Color.Lerp(color, dirt with { A = color.A }, dirt.A * cover(u, v)));

    /// <summary>Lets rust or dirt run down a wall.</summary>
    public static Painting Streaked(Painting wall, Color dirt) =>
        wall.Soil(dirt, (u, v) => Noise.Ramp(0.5f, 0.8f, Noise.Tiled(u, v, 20, 3, seed: 3, down: 2)));

    /// <summary>1 on so many evenly spread lines, and 0 between them.</summary>
    public static float Joint(float place, int count, float width) =>
        Noise.Ramp(width * 1.5f, width / 2, MathF.Abs((place * count + 0.5f) % 1 - 0.5f));

    /// <summary>The brightness of blocks laid in a running bond, each of its own shade.</summary>
    public static float Courses(float u, float v, int across, int up, float joint, float variety)
    {
        // The row of blocks, counted from v = 0. Its parity sets the shift below, and its number
        // enters each block's shade.
        int course = (int)(v * up);
        // Odd courses are shifted by half a block: with 10 across, by 0.05.
        float along = u + course % 2 * 0.5f / across;
        // Joint takes its width as a share of the spacing, and blocks are wider than courses are
        // high. Scaling by across / up makes both kinds of mortar equally thick: for 10 by 24 and
        // a joint of 0.1, the upright ones get 0.042 of a block.
        float mortar = MathF.Max(Joint(v, up, joint), Joint(along, across, joint * across / up));
        // The remainder joins a block cut by the tile's edge. In an odd course of 10, u = 0.97
        // gives block 10, which becomes 0 and takes the shade of its other half at u = 0.
        return (1 - variety * Noise.Hash((int)(along * across) % across, course))
            * (1 - 0.42f * mortar)
            * (0.95f + 0.1f * (v * up % 1));
    }

    public static float Crack(float u, float v, int across, float width)
    {
        // Bends the straight cell borders by up to 0.02 along a diagonal, with noise that repeats
        // as the tile does.
        float wobble = (Noise.Tiled(u, v, 20, 2, seed: 4) - 0.5f) * 0.04f;
        // The result is 1 where Edge is 0 and falls to 0 at the given width.
        return Noise.Ramp(width, 0, Noise.Cells(u + wobble, v - wobble, across).Edge);
    }

    /// <summary>Puts a grid of windows into a wall. Those that are lit get an alpha of 0, which makes them shine.</summary>
    /// <param name="opening">The share of its bay's width and height that a window takes.</param>
    public static Painting Windows(
        Painting wall,
        int bays,
        Vector2 opening,
        int panes,
        int glass,
        float litShare,
        params int[] lights
    ) =>
        wall.Change(
            (u, v, color) =>
            {
                // The same count serves both directions, so the tile holds bays * bays windows.
                var (bay, floor) = ((int)(u * bays), (int)(v * bays));
                // Scales the place in the bay so that the opening runs from -1 to 1. With an
                // opening of 0.5, a point 0.75 across its bay gives 0.25 / 0.5 * 2 = 1, the
                // window's edge.
                var inside = (new Vector2(u * bays - bay, v * bays - floor) - new Vector2(0.5f)) / opening * 2;
                float x = MathF.Abs(inside.X);
                float y = MathF.Abs(inside.Y);
                // Hashed by window and not by pane, so a window is lit or dark as a whole.
                float luck = Noise.Hash(bay, floor, 1);
                // The wall keeps its brightness above the window's middle. Around the lower half a
                // narrow border is lightened as a sill, and under that the wall is darkened down
                // to the end of the bay.
                if (x > 1 || y > 1)
                    return color.Shaded(
                        x > 1.12f || inside.Y > 0 ? 1
                        : y < 1.16f ? 1.25f
                        : 0.76f
                    );
                var pane = (inside + Vector2.One) / 2 * panes;
                // A bar's share of a pane grows with the number of panes, so its share of the
                // window stays 0.03 across and 0.02 up.
                if (x > 0.92f || y > 0.92f || pane.X % 1 < 0.03f * panes || pane.Y % 1 < 0.02f * panes)
                    return color.Shaded(0.3f);
                float shade =
                    0.7f + 0.3f * Noise.Hash(bay * panes + (int)pane.X, floor * panes + (int)pane.Y, 2);
                // Dividing by litShare stretches the lit range to 0 to 1 to choose a light: luck
                // 0.3 of 0.4 gives 0.75, which among four lights is index 3. With a litShare of 0
                // this branch is never taken, and lights may be empty; otherwise it needs at least
                // one colour.
                return luck < litShare
                    ? Color
                        .Hex(lights[(int)(luck / litShare * lights.Length)], 0)
                        .Shaded(shade * (0.85f - 0.15f * inside.Y) * (0.6f + 0.5f * Noise.Hash(bay, floor, 3)))
                    : Color.Hex(glass).Shaded(shade * (0.9f + 0.15f * inside.Y + 0.2f * luck));
            }
        );
}

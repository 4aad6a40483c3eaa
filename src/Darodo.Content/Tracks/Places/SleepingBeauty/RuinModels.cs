/*
 * Builds the models of a ruined stone city, together with the stone, moss and waterfall finishes
 * they wear. Each model method chains calls on a fresh Model, adding shapes under a finish and a
 * tint, and then usually ivy and roses at hand-set points. The arched walls come from Span, the
 * columns from Columns, and the giant head from Face, FaceShade and Bump. Heights are absolute
 * within a model, so a part that rests on another repeats its top height, and changing one number
 * usually means changing its neighbours. Variation comes only from fixed or passed seeds.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>What is left of the old city.</summary>
static class RuinModels
{
    /// <summary>
    /// Shared beyond this class: the track's style and tunnel use it too, so that barriers, loose
    /// stones and ruins match.
    /// </summary>
    public const int Stone = 0xe4d4c4;
    const int Ivy = 0x5c9444,
        Roses = 0xff8cb4,
        Marble = 0xf4e6dc;

    /// <summary>
    /// The alpha of 0.8 lets a little of the stone show through wherever a finish lays this on.
    /// </summary>
    static readonly Color Moss = Color.Hex(0x587c3c, 0.8f);

    /// <summary>
    /// Starts as a pale grey, so the tint given along with it in each Add decides the final colour.
    /// The moss goes on after the streaks and so covers them, and the grain comes last, over
    /// everything.
    /// </summary>
    public static Finish Weathered { get; } =
        new(
            "Weathered stone",
            9,
            () =>
                Streaked(Grey(256, 0.92f).Mottle(0.16f, 8), Color.Hex(0x3c4434, 0.4f))
                    .Stain(Moss, 0.14f, 5)
                    .Grain(0.05f)
        );

    /// <summary>
    /// The courses are shaded in before the mottling and streaks, so the weathering runs across the
    /// joints instead of stopping at them.
    /// </summary>
    public static Finish Masonry { get; } =
        new(
            "Masonry",
            12,
            () =>
                Streaked(
                        Grey(256, 0.92f).Shade((u, v) => Courses(u, v, 5, 10, 0.06f, 0.28f)).Mottle(0.18f, 8),
                        Color.Hex(0x30382c, 0.4f)
                    )
                    .Stain(Moss, 0.24f)
                    .Grain(0.07f)
        );

    /// <summary>A column's shaft; its u runs round it.</summary>
    static readonly Finish Fluted = new(
        "Fluted stone",
        0,
        () =>
            Grey(128, 0.95f)
                .Shade((u, v) => (0.74f + 0.26f * (u * 14 % 1)) * (1 - 0.35f * Joint(v, 5, 0.03f)))
                .Coat(
                    Moss,
                    (u, v) => Noise.Ramp(0.55f, 0.7f, Noise.Tiled(u, v, 6, 3, down: 9) + 0.22f - 0.6f * v)
                )
                .Grain(0.05f)
    );

    /// <summary>
    /// One noise value drives both colour and opacity, so the palest water is also the most solid.
    /// </summary>
    static readonly Finish Falls = new(
        "Falls",
        0,
        () =>
            new(
                128,
                128,
                (u, v) =>
                {
                    // The opacity is foam - 0.52 at either edge (u of 0 or 1) and foam + 0.08 in
                    // the middle, since SinPi(u) rises from 0 to 1 and back. The sheet therefore
                    // holds together at its centre and frays at its sides.
                    float foam = Noise.Tiled(u, v, 18, 3, down: 4);
                    return Color
                        .Lerp(Color.Hex(0x6c98b0), Color.Hex(0xd8dce4), Noise.Ramp(0.35f, 0.65f, foam))
                        .WithAlpha(foam + float.SinPi(u) * 0.6f - 0.52f);
                }
            )
    )
    {
        // The painted alpha only shapes the sheet because the finish is a cutout, and the flow
        // moves the picture along v alone, so the frayed edges stay where they are.
        IsCutout = true,
        Glows = true,
        Flow = new(0, -0.9f),
    };

    /// <summary>In a bend, every other pair of its stones is limed in this colour.</summary>
    public static Finish Parapet(int limed) =>
        new(
            "Parapet",
            0,
            () =>
                new Painting(
                    512,
                    64,
                    (u, v) =>
                        Color
                            .Hex(v > 0.33f && u * 5 % 1 < 0.5f ? limed : Stone)
                            .Shaded(Courses(u, v / 10, 10, 30, 0.07f, 0.18f))
                )
                    .Coat(
                        Moss,
                        (u, v) =>
                            Noise.Ramp(
                                0.58f,
                                0.72f,
                                Noise.Tiled(u, v, 18, 4, down: 2) + 0.25f * MathF.Abs(v - 0.6f) - 0.06f
                            )
                    )
                    .Grain(0.09f)
        );

    /// <summary>A pier of the parapet, with an urn of roses.</summary>
    public static Model Pier() =>
        new Model()
            .Add(Fluted, Marble, Turned(6, 0.62f, -0.5f, 0.55f, 2.3f))
            .Add(Plain, 0xd89878, Turned(6, 0.3f, 2.2f, 0.75f, 2.6f, 0.85f, 3.1f))
            .Overgrown(Roses, 0.62f, new Vector3(0, 3.5f, 0));

    /// <summary>A rib of the vault, with a burning bowl at each foot.</summary>
    public static Model VaultRib(Color fire)
    {
        // These measures are each 0.2 or less under those of the tunnel's lining (13.5, 4, 13), so
        // the rib stands just proud of it. Change the two together.
        var arch = Roadworks.Vault(13.3f, 4, 12.8f);
        // The bowls and flames are made once at x = 12.3 and mirrored to the other foot. The
        // flame's colour goes by height: yellow at y = 4, halfway to orange at 4.8 and fully
        // orange at 5.6. The lamps sit at 11, nearer the road than the bowls.
        return new Model { Reach = Chunks.Middle }
            .Add(Masonry, 0xf0c898, Rib(arch, 1.2f))
            .Add(
                Plain,
                0x40342c,
                Turned(5, 0.35f, 1, 0.14f, 1.8f, 0.14f, 3.2f, 0.8f, 4).Moved(12.3f, 0, 0).Mirrored()
            )
            .Add(
                Cloth,
                Color.White,
                Turned(4, 0.6f, 4, 0.45f, 4.8f, 0, 5.9f)
                    .Painted(vertex =>
                        Color.Lerp(Color.Hex(0xffe890), Color.Hex(0xff6018), (vertex.Position.Y - 4) / 1.6f)
                    )
                    .Moved(12.3f, 0, 0)
                    .Mirrored()
            )
            .Lamp(11, 4.8f, 0, fire, 18, 2)
            .Lamp(-11, 4.8f, 0, fire, 18, 2)
            .Draped(Ivy, 4, new(-5, 12.4f, 0.8f), new(7, 11.6f, 0.8f));
    }

    /// <summary>Two tiers of arches across the road, which passes through the widest.</summary>
    public static Model Aqueduct()
    {
        // The middle arch is 36 wide, so it ends at x = 18. The side arches are 24 wide and
        // centred on 30, 54, 78 and 102, so they abut it and each other and end at 114. Their feet
        // go down to -20, against -8 for the middle one.
        var aqueduct = new Model().Add(Masonry, Stone, Span(36, 28, 22, 6, -8));
        foreach (int side in Scenery.Sides)
            aqueduct.Add(
                Masonry,
                Stone,
                Enumerable.Range(0, 4).Select(i => Span(24, 17, 22, 6, -20).Moved(side * (30 + 24 * i), 0, 0))
            );
        // The seed is fixed. The points for ivy and roses below are drawn lazily, as their
        // sequences are run, so adding, removing or reordering draws moves all the plants after
        // them.
        var dice = new Dice(2);
        // Both faces get the same ivy, waterfall and spray, mirrored by the sign of z. The water
        // starts at y = 23, level with the top of the ledge, at z = 3.5, just clear of the wall's
        // face at 3. It falls to y = -3, curving out to z = 6.4 and widening from 5 to 8. It stays
        // between x = 17 and 25, outside the road's opening, which ends at 14.
        foreach (float z in (float[])[-3.2f, 3.2f])
            aqueduct
                .Draped(Ivy, 9, new(-9, 22, z), new(4, 23, z), new(12, 21, z), new(-27, 22, z))
                .Add(
                    Falls,
                    0xffffff,
                    Shapes
                        .Grid(
                            1,
                            4,
                            (u, v) => new(21 + (u - 0.5f) * (8 - 3 * v), 26 * v - 3, z * (2 - v * v * v * 0.9f))
                        )
                        .MappedInto(default, new(1, 2))
                )
                .Plume(21, 1, z * 2, new(1, 0.95f, 0.95f, 0.4f), 1.3f);
        // The upper tier stands on the ledge, whose top is 22 + 1 = 23. Its arches are 12 wide at
        // steps of 12, with number 3 left out for a gap from x = 30 to 42. They run from -114 only
        // to 90, so the far end looks broken off. The ledge is seven blocks of 32.6, or 228.2 in
        // all, just covering the 228 of the lower tier.
        return aqueduct
            .Add(
                Masonry,
                Stone,
                Enumerable
                    .Range(-9, 17)
                    .Where(i => i != 3)
                    .Select(i => Span(12, 8, 12, 4, 0).Moved(12 * i, 23, 0))
            )
            .Add(Weathered, Stone, Enumerable.Range(-3, 7).Select(i => Block(32.6f, 1, 7, i * 32.6f, 22)))
            .Overgrown(
                Ivy,
                1.7f,
                Enumerable
                    .Range(0, 26)
                    .Select(_ => new Vector3(
                        dice.Between(-70, 70),
                        dice.Pick(21, 23.5f, 35),
                        dice.Pick(-2.8f, 2.8f)
                    ))
            )
            .Overgrown(
                Roses,
                1.4f,
                Enumerable
                    .Range(0, 14)
                    .Select(_ => new Vector3(
                        dice.Pick(-18, 18) + dice.Between(-1, 1),
                        dice.Between(2, 24),
                        dice.Pick(-3, 3)
                    ))
            );
    }

    /// <summary>Changing pictures on a cloth between two columns, across the line of the road.</summary>
    public static Model Banner()
    {
        // The cloth hangs 0.15 off the middle, so its copy turned by 180 degrees lies 0.3 behind
        // it and the two pictures never share a plane. Its lower edge at 4.6 meets the top of the
        // thin rail, and its upper edge at 8.1 tucks into the beam at 8. The columns start at -1
        // and are 9 high, so they end right under that beam.
        var cloth = Card(14, 3.5f, 0, 4.6f, -0.15f);
        var gate = Adverts
            .Boards(lit: false, cloth, cloth.Turned(yaw: 180))
            .Columns(9, new(-8, -1, 0), new(8, -1, 0))
            .Add(Weathered, Marble, Block(19, 1, 1.6f, y: 8), Block(14.2f, 0.2f, 0.5f, y: 4.4f))
            .Overgrown(Roses, 1, new(-8, 9.4f, 0), new(6, 9.2f, 0))
            .Draped(Ivy, 3, new(-6, 8.6f, 0.9f), new(7, 8.6f, -0.9f));
        // The gate is laid out along x, where its parts are easy to place, and is turned as a
        // whole only here, by nesting it in a second model.
        return new Model { Reach = Chunks.Long }.Add(gate, 0, 0, 0, yaw: 90);
    }

    /// <summary>
    /// The columns stand at z = ±5, one unit out from the wall's faces at ±4, in front of the
    /// piers. The marble slab ends at 20.6 + 1.4 = 22, which is where the block above it starts.
    /// That block is centred on x = -5, so the top looks partly fallen.
    /// </summary>
    public static Model Arch() =>
        new Model()
            .Add(Masonry, Stone, Span(42, 27, 21, 8, -4), Block(26, 5, 7, -5, 22))
            .Add(Weathered, Marble, Block(44, 1.4f, 11, y: 20.6f))
            .Columns(
                20,
                from x in Scenery.Sides
                from z in Scenery.Sides
                select new Vector3(17.5f * x, 0, 5 * z)
            )
            .Draped(
                Ivy,
                8,
                from x in (float[])[-8, 1, 9]
                from z in Scenery.Sides
                select new Vector3(x, 20.8f, 4.4f * z)
            )
            .Overgrown(
                Ivy,
                1.8f,
                [
                    new(12, 23, -3),
                    new(17, 23, 3),
                    new(-19, 22, -4),
                    new(-8, 27, 2),
                    new(19, 17, -5),
                    new(-20, 5, 5),
                    new(20, 4, -6),
                ]
            )
            .Overgrown(Roses, 1.4f, [new(-17, 3, -6), new(-18, 8, -6), new(9, 21, -5), new(18, 9, 6)]);

    /// <summary>
    /// The opening of 27 is twice the 13.5 of the tunnel's lining, since this stands at the
    /// tunnel's mouths. The wall reaches x = ±17 and so runs into the towers, whose centres are at
    /// ±21.5. The second tower is turned by 140 degrees so that its broken rim and ivy don't mirror
    /// the first. The seven battlements run from -13.2 to 13.2 in steps of 4.4.
    /// </summary>
    public static Model Gatehouse() =>
        new Model()
            .Add(Tower(), 21.5f, -1, 0)
            .Add(Tower(), -21.5f, -1, 0, 140)
            .Add(
                Masonry,
                Stone,
                Span(34, 27, 21, 4, -3),
                Block(2.2f, 2, 4, -13.2f, 21).Repeated(7, new(4.4f, 0, 0))
            )
            .Overgrown(Roses, 1.5f, [new(-9, 18, -2), new(8, 19, 2), new(12, 16, -2.4f), new(-12, 17, 2.4f)]);

    /// <summary>A colossal crowned head, sunk to the chin with its eyes closed.</summary>
    public static Model Sleeper()
    {
        // Turns u from 0..1 into -1..1, so the first and last columns of the grid meet at the back
        // of the head.
        var head = Shapes.Grid(36, 26, (u, v) => Face((u - 0.5f) * 2, v), 70);
        // The band is stretched by 1.08 in z because the head is deeper than it is wide, 10.6
        // against 9.8. Each spike is leaned and moved out to the band before Around copies it, so
        // all ten lean alike relative to the centre.
        var crown =
            Turned(14, 10, 8, 10.3f, 10.4f).Scaled(1, 1, 1.08f)
            + Turned(4, 1.7f, 0, 0, 7).Turned(pitch: 16).Moved(0, 10, 9.8f).Around(10);
        // The rotation comes first and then the lift, so the head tips about its own centre.
        // Lifting by 12.5 brings its lowest point from -14 to about -1.5, just under the ground.
        // Head and crown must share this matrix, and the head must be painted before it is
        // applied, as FaceShade expects untilted points.
        var tilt = Matrix4x4.CreateFromYawPitchRoll(0, 0.1f, 0.24f) * Matrix4x4.CreateTranslation(0, 12.5f, 0);
        return new Model { Reach = Chunks.Long }
            .Add(
                Plain,
                0xb4b4bc, // any lighter, and the sun burns the face out
                head.Painted(vertex => Color.White.Shaded(FaceShade(vertex.Position))).Transformed(tilt)
            )
            .Add(Weathered, 0xd8b070, crown.Transformed(tilt))
            .Overgrown(
                Ivy,
                2.2f,
                [new(9, 2, -4), new(-9, 2, -2), new(10, 8, 2), new(-12, 12, 3), new(-11, 6, 2), new(8, 17, 4)]
            )
            .Overgrown(Roses, 1.8f, [new(4, 1.5f, -9), new(-6, 1.5f, -7), new(7, 22, -3), new(-12, 18, -1)]);
    }

    /// <summary>
    /// The front is towards negative z. The columns run from y = 4 to 17, where the marble block
    /// starts, and the gable sits on that at 17 + 2.2 = 19.2. The side rows begin at z = -9.5,
    /// behind the front row at -15.5, so no corner column is doubled. The marble ends at z = 5,
    /// which leaves the rear columns standing free.
    /// </summary>
    public static Model Temple() =>
        new Model()
            .Add(Masonry, Stone, Block(30, 3, 38), Block(27, 1.2f, 35, y: 3), Block(15, 13, 20, 0, 4, 4))
            .Add(Weathered, Marble, Block(26, 2.2f, 22, 0, 17, -6), Gable(28, 5.5f, 14, 0, 19.2f, -10.6f))
            .Columns(13, Enumerable.Range(0, 6).Select(i => new Vector3(4.6f * i - 11.5f, 4, -15.5f)))
            .Columns(
                13,
                from side in Scenery.Sides
                from i in Enumerable.Range(0, 5)
                select new Vector3(11.5f * side, 4, 6 * i - 9.5f)
            )
            .Overgrown(
                Ivy,
                2,
                [new(-11, 20, -15), new(9, 21, -8), new(12, 5, -16), new(-12, 12, -15), new(0, 19, 8)]
            )
            .Overgrown(Roses, 1.5f, [new(-7, 4, -17), new(4, 23, -16)]);

    /// <summary>
    /// Stacked by height: the floor ends at 3, the ten columns reach from there to 16, the ring
    /// goes on to 18.8, and the dome starts at 18.6, slightly inside the ring. The radius of 0 that
    /// ends the floor and starts the ring closes each with a flat disc.
    /// </summary>
    public static Model Rotunda() =>
        new Model()
            .Add(Masonry, Stone, Turned(12, 12, -2, 12, 3, 0, 3))
            .Add(Weathered, Marble, Turned(12, 0, 16, 10.8f, 16, 11.2f, 18.6f, 9.8f, 18.8f))
            .Columns(13, Outline.Level(Outline.Circle(9.4f, 10), 3))
            .Add(Weathered, 0x74b8a0, Turned(12, 9.8f, 18.6f, 8.6f, 23, 5, 26.4f, 0.8f, 27.6f, 0, 31))
            .Overgrown(Roses, 1.7f, [new(8, 4, -6), new(-9, 17, -5), new(-8, 5, 6), new(7, 18, 7)]);

    public static Model Castle()
    {
        // The keep stands on the walls' top at 34 and is 26 high, so the gable starts at 60.
        var castle = new Model()
            .Add(Masonry, Stone, Walls(44, 36, -15, 10, 34), Block(22, 26, 20, y: 34), Block(45, 1, 37, y: 34))
            .Add(Weathered, 0xb06878, Gable(24, 12, 22, y: 60));
        // The first four towers stand on the corners of the 44 by 36 walls, and the fifth, the
        // tallest, on a corner of the keep. All have their foot at -15. The battlements widen just
        // below the given height, and the roof, with a radius of 7 against 6.3, overhangs them and
        // adds 17 more.
        foreach (
            var (x, z, height) in ((float, float, float)[])
                [(-22, -18, 48), (22, -18, 56), (-22, 18, 60), (22, 18, 46), (9, -8, 84)]
        )
            castle
                .Add(
                    Masonry,
                    Stone,
                    Turned(8, 5.5f, -15, 5, height - 5, 6.3f, height - 3, 6.3f, height).Moved(x, 0, z)
                )
                .Add(Weathered, 0xb06878, Turned(8, 7, height, 0, height + 17).Moved(x, 0, z));
        return castle;
    }

    /// <summary>Overgrown, but its sails still turn.</summary>
    public static Model Windmill()
    {
        // Built around the origin, so that the spin given when they are added turns them about
        // their own hub. Each lattice card lies to one side of its bar, and its v is multiplied by
        // 4 to repeat the pattern along the length.
        var sails = new Model()
            .Add(
                Plain,
                0x8a6648,
                Bar(new(0, 0.3f, 0), new(0, 11.5f, 0), 0.45f).Around(4, Direction.Forward),
                Shapes.Box(1.2f, 1.2f, 3.5f).Moved(0, 0, 1)
            )
            .Add(
                Lattice,
                0xf8e0cc,
                Card(2.8f, 8.1f, 1.6f, 3)
                    .Mapped(vertex => vertex.Uv with { Y = vertex.Uv.Y * 4 })
                    .Around(4, Direction.Forward)
            );
        // The hub is at y = 20 and the bars are 11.5 long, so their tips come down to 8.5. At z =
        // -6.6 they stay clear of the body, whose radius there is under 5.6. The dark block goes
        // right through the body, and only its ends show, as windows.
        return new Model { Foot = 8, Reach = Chunks.Long }
            .Add(Masonry, Stone, Turned(10, 6.4f, -3, 5.6f, 5, 4.4f, 19.5f))
            .Add(Weathered, 0xb06878, Turned(10, 5.2f, 19, 4.6f, 21.5f, 0, 26))
            .Add(Plain, 0x1c201c, Block(1.4f, 3, 10.1f, y: 9))
            .Add(sails, Motions.Spin(z: -16), 0, 20, -6.6f)
            .Overgrown(Ivy, 1.7f, [new(3, 2, -5), new(-4.6f, 6, 2.6f), new(-3, 12, -3.6f), new(4, 16, -2)])
            .Overgrown(Roses, 1.5f, [new(-3.4f, 1.6f, -5.4f), new(4.6f, 7, -2.8f)]);
    }

    /// <summary>
    /// The profile ends with a radius of 0 at 25, below the rim at 27, which makes a sunken top.
    /// The warp touches only points above 26, in other words the rim, and shifts them by up to 2.4
    /// either way for a broken edge. The dark blocks are barely longer than the body is wide, so
    /// just their ends show, as windows.
    /// </summary>
    public static Model Tower() =>
        new Model { Reach = Chunks.Long }
            .Add(
                Masonry,
                Stone,
                Turned(10, 6.4f, -3, 5.6f, 10, 5.6f, 22, 6.6f, 24, 6.6f, 27, 0, 25)
                    .Warped(point =>
                        point.Y > 26
                            ? point with
                            {
                                Y = point.Y + 2.4f * MathF.Sin(point.X * 1.3f + point.Z),
                            }
                            : point
                    )
            )
            .Add(
                Plain,
                0x1c201c,
                Block(1.2f, 3.4f, 11.3f, y: 15).Around(2).Add(Block(11.3f, 3.4f, 1.2f, y: 12))
            )
            .Overgrown(Ivy, 1.7f, [new(3, 3, -4.4f), new(4, 8, -3.6f), new(-2, 26, -3), new(-4.6f, 5, 3)]);

    /// <summary>A row of columns, some fallen; those that stand side by side still carry their beam.</summary>
    public static Model Colonnade(int seed)
    {
        // Every choice below draws from these dice in turn, so an extra draw for one column
        // changes all the columns after it.
        var dice = new Dice(seed + 11);
        var row = new Model { Reach = Chunks.Short }.Add(Masonry, Stone, Block(26, 2, 3));
        bool lastStands = false;
        foreach (float x in (float[])[-11, -5.5f, 0, 5.5f, 11])
        {
            // A fallen column leaves a stump whose edge is 2 to 6 high while its middle is fixed
            // at 3, so short stumps end in a point and tall ones in a hollow.
            bool stands = dice.Chance(0.72f);
            if (stands)
                row.Columns(10, new Vector3(x, 2, 0));
            else
                row.Add(Fluted, Marble, Turned(7, 0.95f, 0, 0.85f, dice.Between(2, 6), 0, 3).Moved(x, 2, 0));
            // The beam reaches back to the column before: it is centred 2.75 behind x, half the
            // spacing, and lies at 12, the top of a column 10 high on a base of 2. The first
            // column never gets one, as lastStands starts out false.
            if (stands && lastStands)
                row.Add(Weathered, Marble, Block(6.6f, 1.5f, 2.2f, x - 2.75f, 12));
            // The plants go on top of whatever is there, a capital at 12.6 or a stump at 3.4.
            if (dice.Chance(0.4f))
                row.Overgrown(dice.Pick(Ivy, Roses), 0.9f, new Vector3(x, stands ? 12.6f : 3.4f, 0));
            lastStands = stands;
        }
        return row;
    }

    /// <summary>
    /// An odd seed puts the upper bay at x = 4 and the broken end on the right, and an even one
    /// puts them at -4 and on the left. Seeds must not be negative: in C# -1 % 2 is -1, which would
    /// move the upper bay to -12, off the wall.
    /// </summary>
    public static Model Wall(int seed) =>
        new Model { Reach = Chunks.Middle }
            .Add(
                Masonry,
                Stone,
                Span(8, 4.6f, 9, 1.8f, -1).Moved(-4, 0, 0).Repeated(2, new(8, 0, 0)),
                Span(8, 4, 7, 1.6f, 0).Moved(seed % 2 * 8 - 4, 9, 0),
                Shapes
                    .Extrude(Outline.Of(8, -1, 15, -1, 14, 2.5f, 11.5f, 3, 11, 6, 8, 7.5f), 1.8f)
                    .Scaled(seed % 2 * 2 - 1, 1, 1)
            )
            .Overgrown(seed == 1 ? Roses : Ivy, 1.2f, [new(0, 9.4f, 0), new(-7, 3, 0), new(7, 8, 0)]);

    /// <summary>
    /// Seed 0 gives a piece of column tipped by 84 degrees, almost flat, and raised by its radius
    /// of 0.9 to lie on the ground. The others give rocks shaped by their seed.
    /// </summary>
    public static Model Rubble(int seed) =>
        new Model().Add(
            Weathered,
            0xb8b0a4,
            seed == 0 ? Shapes.Cylinder(0.9f, 5, 7).Turned(roll: 84).Moved(0, 0.9f, 0) : Rock(1.8f, seed)
        );

    /// <summary>Stands a column with a square capital on each of these places.</summary>
    static Model Columns(this Model model, float height, params IEnumerable<Vector3> feet)
    {
        // The shaft ends at height - 0.6, inside the capital, which starts at height - 1.1, so no
        // gap shows. The capital is a four-sided turning, and the 45 degrees bring its sides in
        // line with the axes.
        var shaft = Turned(7, 1, 0, 0.76f, height - 0.6f);
        var capital = Turned(4, 1, height - 1.1f, 1.6f, height - 0.5f, 1.6f, height).Turned(yaw: 45);
        // The feet are run through once for the shafts and again for the capitals, so they must
        // give the same points both times. A lazy sequence that rolls dice would part the two.
        return model
            .Add(Fluted, Marble, feet.Select(shaft.Moved))
            .Add(Weathered, Marble, feet.Select(capital.Moved));
    }

    /// <summary>A wall with one round-headed opening.</summary>
    static Shape Span(float width, float opening, float height, float depth, float foot)
    {
        // The head is a half circle unless that would take over half the height. An opening of 4.6
        // in a height of 9 rises by 2.3, but one of 28 in 22 is held to 11 and becomes a flat
        // ellipse.
        float rise = MathF.Min(opening / 2, height * 0.5f);
        // The arch's crown is at 0.84 of the height: for a height of 22 it is at 18.48, and with a
        // rise of 11 the curve starts at 7.48. Wide openings get more points to stay round.
        var head = Outline
            .Arc(default, 1, 180, 0, opening > 10 ? 10 : 5)
            .Select(point => new Vector2(point.X * opening / 2, height * 0.84f - rise + point.Y * rise));
        // The outline is one loop: in along the left foot, over the opening from left to right,
        // and back round the outside. The arc runs from 180 degrees to 0 to fit that order, as the
        // other way would cross the loop over itself. The opening must be narrower than the width.
        return Shapes.Extrude(
            [
                new(-width / 2, foot),
                new(-opening / 2, foot),
                .. head,
                new(opening / 2, foot),
                new(width / 2, foot),
                new(width / 2, height),
                new(-width / 2, height),
            ],
            depth
        );
    }

    /// <summary>A point of the head. Its columns crowd towards the face, which is at an <paramref name="around"/> of 0.</summary>
    static Vector3 Face(float around, float up)
    {
        // The cubic keeps the ends at ±1, half a turn each way, but slows down near 0. An around
        // of 0.5 gives 0.219 of a half turn, about 39 degrees, so half the columns fall on the
        // face.
        var (sin, cos) = float.SinCosPi(around * (0.25f + 0.75f * around * around));
        float y = float.Lerp(-14, 14, up);
        // 196 is 14 squared, so the girth shrinks to 0 at the top and bottom. Max stops a rounding
        // error from giving Pow a negative base, which would yield NaN. Below the middle the head
        // also narrows towards the chin, to 0.86 of that girth at y = -10.
        float girth = MathF.Pow(MathF.Max(0, 1 - y * y / 196), 0.36f) * (y < 0 ? 1 + y * 0.014f : 1);
        float x = 9.8f * girth * sin;
        // The bumps depend on x and y alone and would also appear on the back of the head. This is
        // 1 over the face and fades to 0 at the sides, where cos reaches 0.
        float front = Maths.Saturate(cos * 3);
        // Falls off slowly above y = -3, for the bridge, and quickly below it, for the tip. Both
        // halves are equal at -3, so there is no step.
        float nose = 3.2f * Bump(x, y + 3, 1.5f, y > -3 ? 4 : 0.9f);
        // A bulging lid is set into a wider, deeper socket. Taking the absolute value of x makes
        // both eyes from one formula.
        float eyes =
            1 * Bump(MathF.Abs(x) - 4, y - 1.2f, 1.8f, 1.1f) - 1.7f * Bump(MathF.Abs(x) - 3.8f, y - 2, 2.6f, 2);
        float mouth = 1.2f * Bump(x, y + 7, 2.6f, 1.5f) + 1.2f * Bump(x, y + 11, 2.6f, 1.6f);
        // The face looks towards negative z, so subtracting a feature pushes it outwards.
        return new(x, y, -10.6f * girth * cos - front * (nose + eyes + mouth));
    }

    /// <summary>Darkens the lashes, the brows and the parting of the lips.</summary>
    static float FaceShade(Vector3 point)
    {
        float x = MathF.Abs(point.X);
        // The centres follow the features in Face: x = 4 for the eyes and y = -7 for the mouth.
        // Move them together.
        float lines =
            Bump(x - 4, point.Y, 2, 0.7f)
            + 0.6f * Bump(x - 4.2f, point.Y - 3.6f, 2.6f, 0.7f)
            + Bump(x, point.Y + 7, 2.6f, 0.7f);
        // The strongest line leaves 0.25 of the brightness. The back half has an even 0.85,
        // without which the lines would be repeated there.
        return point.Z < 0 ? 1 - 0.75f * Maths.Saturate(lines) : 0.85f;
    }

    /// <summary>
    /// A smooth hill that is 1 at its centre, about 0.37 one width or height away and 0.02 at two.
    /// Neither width nor height may be 0.
    /// </summary>
    static float Bump(float x, float y, float width, float height) =>
        MathF.Exp(-x * x / (width * width) - y * y / (height * height));
}

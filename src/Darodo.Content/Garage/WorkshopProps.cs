/*
 * Builds the furniture, lamps, signs and wall pieces of the workshop from simple shapes in metres.
 * The public methods return a new Model or Shape at each call, put together from the private
 * helpers at the end, such as Case, Can, Drawers and Rack. Add changes the model it is called on
 * and also returns it, so pieces are built both in chains and in loops. Details lie a few
 * millimetres in front of the surface behind them, so that the two do not fight for the same
 * depth. Many heights depend on one another, so a moved shelf or top needs its contents moved as
 * well.
 */
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The workshop's furniture. Each piece has its back on z = 0 and faces -z, unless it stands free.</summary>
static class WorkshopProps
{
    const int Steel = 0x8c98a6;
    const int Dark = 0x262b33;
    const int Red = 0xc4281e;
    const int Amber = 0xf0a01c;
    const int Blue = 0x2c5c94;
    const int Rubber = 0x34353a;

    /// <summary>
    /// Light colours, not paint: components may exceed 1, and callers scale them to set a lamp's
    /// strength.
    /// </summary>
    public static readonly Color Warm = new(1.25f, 0.88f, 0.5f);
    public static readonly Color Cool = new(0.3f, 0.8f, 1.1f);

    /// <summary>
    /// Bench() reads entries 2 to 7 directly, so the list needs at least eight colours. Shelves()
    /// wraps round its length, so adding or removing one recolours the goods there.
    /// </summary>
    static readonly int[] Wares = [0xb08654, 0x9a7446, Red, Blue, 0xb08654, Amber, 0x4c6a4a, 0xc8ccd0];

    static Finish Paint => Finishes.Plain;

    public static Model Bench()
    {
        // The worktop spans 0.9 to 0.98, which is why things standing on it start at y = 0.98 and
        // the drawers below are 0.88 high. The screen is built in layers: its case ends at z =
        // -0.35, the lit face is at -0.355 and the bars are at -0.36. Bar heights follow a sine
        // that stays positive over the nine steps and peaks near 0.36, so the tallest ends at
        // 1.56, inside the face that ends at 1.62.
        var bench = new Model()
            .Add(Paint, 0xb98c58, Case(4.2f, 0.08f, 0.85f, y: 0.9f))
            .Add(Paint, 0x66707c, Panel(4.2f, 1.25f, y: 1.05f, z: -0.04f))
            .Add(
                Paint,
                Dark,
                Case(4.2f, 0.1f, 0.35f, y: 2.3f),
                Case(0.07f, 0.9f, 0.75f, x: -0.55f),
                Case(1.6f, 0.05f, 0.7f, x: 0.2f, y: 0.2f)
            )
            .Add(Drawers(1.2f, 0.88f, 0.78f, 4, Blue), -1.45f, 0, 0)
            .Add(Drawers(1.1f, 0.88f, 0.78f, 3, Blue), 1.5f, 0, 0)
            .Add(
                Paint,
                Red,
                Case(0.6f, 0.26f, 0.3f, x: -1.5f, y: 0.98f, z: -0.3f),
                Case(0.45f, 0.35f, 0.4f, y: 0.25f, z: -0.25f)
            )
            .Add(Paint, Blue, Case(0.3f, 0.18f, 0.16f, x: -0.4f, y: 0.98f, z: -0.66f))
            .Add(
                Paint,
                Dark,
                Case(0.86f, 0.54f, 0.05f, x: 1.45f, y: 1.12f, z: -0.3f),
                Case(0.2f, 0.15f, 0.15f, x: 1.45f, y: 0.98f, z: -0.2f)
            )
            .Add(Finishes.Glow, 0x0e3c54, Card(0.78f, 0.46f, 1.45f, 1.16f, -0.355f))
            .Add(
                Finishes.Glow,
                0x5fe4ff,
                Enumerable
                    .Range(0, 9)
                    .Select(i =>
                        Card(0.05f, 0.08f + 0.28f * MathF.Sin(i * 0.27f), 1.13f + i * 0.08f, 1.2f, -0.36f)
                    )
            )
            .Add(Finishes.Glow, 0xfff0d0, Case(3.8f, 0.04f, 0.08f, y: 2.26f, z: -0.26f));
        // A spanner hangs down from its own origin, so all nine line up at 2.1 while their lengths
        // grow from 0.28 to 0.56.
        for (int i = 0; i < 9; i++)
            bench.Add(Paint, 0xdde4ec, Spanner(0.28f + i * 0.035f).Moved(-1.9f + i * 0.15f, 2.1f, -0.07f));
        // Each step adds a tool with a handle and a blade, the blade ending at 1.95 where the
        // handle begins, and a can on the worktop. The remainders vary the can's height over three
        // sizes and its distance from the wall over two.
        for (int i = 0; i < 6; i++)
            bench
                .Add(
                    Paint,
                    i % 2 == 0 ? Red : Amber,
                    Case(0.05f, 0.16f, 0.05f, -0.35f + i * 0.12f, 1.95f, -0.05f)
                )
                .Add(Paint, 0xdde4ec, Case(0.016f, 0.24f, 0.02f, -0.35f + i * 0.12f, 1.71f, -0.06f))
                .Add(
                    Paint,
                    Wares[i + 2],
                    Can(0.06f, 0.16f + 0.05f * (i % 3)).Moved(-0.1f + i * 0.17f, 0.98f, -0.2f - 0.1f * (i % 2))
                );
        // A ring lies flat when made, so it is pitched upright to hang against the back panel; the
        // second copy is shifted slightly to look like a coil.
        bench.Add(
            Paint,
            Amber,
            Shapes
                .Torus(0.2f, 0.03f, 14, 4)
                .Turned(pitch: 90)
                .Repeated(2, new(0.03f, -0.04f, -0.03f))
                .Moved(0.7f, 1.9f, -0.08f)
        );
        return bench.Lamp(-1.3f, 2.1f, -0.6f, Warm * 0.8f, 2.8f).Lamp(0.9f, 2.1f, -0.6f, Warm * 0.8f, 2.8f);
    }

    /// <summary>
    /// The lower chest starts at 0.12 to leave room for the wheels and ends at 1.02, where the dark
    /// plate begins. The upper chest sinks 1 cm into that plate, which hides the joint.
    /// </summary>
    public static Model ToolChest(int rgb = Red) =>
        new Model()
            .Add(Drawers(1.3f, 0.9f, 0.6f, 5, rgb), 0, 0.12f, 0)
            .Add(Drawers(1.1f, 0.48f, 0.5f, 3, rgb), 0, 1.05f, 0)
            .Add(
                Paint,
                Dark,
                Case(1.36f, 0.04f, 0.64f, y: 1.02f),
                Case(0.07f, 0.12f, 0.12f, -0.52f, 0, -0.45f),
                Case(0.07f, 0.12f, 0.12f, 0.52f, 0, -0.45f)
            );

    public static Model Lockers()
    {
        var row = new Model();
        for (int i = 0; i < 4; i++)
        {
            // Centres the four lockers on x = 0, at -0.81, -0.27, 0.27 and 0.81. The step is 3 cm
            // more than a locker's width, which leaves a dark gap between doors.
            float x = i * 0.54f - 0.81f;
            row.Add(Paint, i == 2 ? Amber : 0x3c6e84, Case(0.51f, 2, 0.5f, x))
                .Add(
                    Paint,
                    Dark,
                    Card(0.3f, 0.025f, x, 1.6f, -0.505f).Repeated(4, new(0, 0.06f, 0)),
                    Card(0.04f, 0.18f, x + 0.17f, 0.95f, -0.505f)
                );
        }
        return row.Add(Paint, Wares[0], Case(0.6f, 0.36f, 0.45f, -0.5f, 2));
    }

    /// <summary>
    /// Fills four shelves with four places each. The goods depend only on the seed and the
    /// position, so the same seed gives the same shelves at every start.
    /// </summary>
    public static Model Shelves(int seed)
    {
        var rack = Rack(2.6f, 0.15f, 0.95f, 1.75f, 2.55f);
        for (int shelf = 0; shelf < 4; shelf++)
        for (int place = 0; place < 4; place++)
        {
            // This one number decides the kind of goods, their colour and the height of a box.
            // Below 0.3 the place holds two cans, below 0.9 a box, and otherwise it stays empty.
            float luck = Noise.Hash(shelf, place, seed);
            float x = place * 0.6f - 0.9f;
            // Top of the board: the first level of 0.15 plus its thickness of 0.08, then 0.8 for
            // each shelf. It must follow the levels given to Rack above, or the goods float or
            // sink.
            float y = 0.23f + shelf * 0.8f;
            // For a luck of 0.5 this gives 48, and 48 % 8 = 0, so the first colour; the box is
            // then 0.31 high. Heights run from about 0.19 to 0.56, which clears the label below
            // and the next board above.
            int rgb = Wares[(int)(luck * 97) % Wares.Length];
            if (luck < 0.3f)
                rack.Add(Paint, rgb, Can(0.11f, 0.3f).Repeated(2, new(0.26f, 0, 0)).Moved(x - 0.13f, y, -0.5f));
            else if (luck < 0.9f)
                rack.Add(Paint, rgb, Case(0.5f, luck * 0.62f, 0.5f, x, y, -0.1f))
                    .Add(Paint, 0xe8e4d8, Card(0.16f, 0.08f, x + 0.1f, y + 0.07f, -0.605f));
        }
        return rack;
    }

    public static Model TyreRack()
    {
        // The levels are 0.95 apart, the same step as the rows of tyres. A tyre's radius is 0.37,
        // so a centre at 0.55 rests on the first board, whose top is at 0.18.
        var rack = Rack(2.6f, 0.1f, 1.05f, 2);
        var row = Tyre().Turned(roll: 90).Repeated(8, new(0.29f, 0, 0)).Moved(-0.88f, 0.55f, -0.38f);
        return rack.Add(Paint, Rubber, row.Repeated(3, new(0, 0.95f, 0)));
    }

    /// <summary>
    /// A tyre is 0.25 thick and the step is 0.26, so they do not cut into each other. The sine
    /// shifts them sideways by up to 5 cm, for example 0, 3.4 and -5 cm for the first three, so the
    /// pile looks uneven but is the same each time.
    /// </summary>
    public static Model TyreStack(int count) =>
        new Model().Add(
            Paint,
            Rubber,
            Enumerable.Range(0, count).Select(i => Tyre().Moved(0.05f * MathF.Sin(i * 2.4f), i * 0.26f, 0))
        );

    /// <summary>A row of rims hung on the wall.</summary>
    public static Model RimDisplay()
    {
        // The panel is centred on y = 0, so this piece is placed by its middle and not by its
        // foot.
        var display = new Model().Add(Paint, Dark, Panel(3.4f, 1, y: -0.5f, z: -0.05f));
        int[] colors = [0xdde4ec, Amber, Red, 0xdde4ec];
        foreach (var (i, rgb) in colors.Index())
        {
            // Spokes grow in number and shrink in width along the row: 5 of 0.1 on the first rim,
            // 11 of 0.04 on the last. The rim is made lying flat and then pitched to face the
            // room.
            Shape rim = new(
                Shapes.Torus(0.32f, 0.035f, 18, 5),
                Can(0.07f, 0.04f),
                Shapes.Box(0.2f / (i + 2), 0.03f, 0.3f).Moved(0, 0, 0.17f).Around(5 + i * 2)
            );
            display.Add(Paint, rgb, rim.Turned(pitch: -90).Moved(i * 0.82f - 1.23f, 0, -0.14f));
        }
        return display;
    }

    /// <summary>
    /// The figures after the first are pairs of radius and height, from the foot up. They give ribs
    /// at 0.3 and 0.6 and a lid sunk 3 cm below the rim. The pale band has the same 14 sides and is
    /// 4 mm wider, so its facets lie over the drum's without cutting into them.
    /// </summary>
    public static Model Drum(int rgb) =>
        new Model()
            .Add(
                Paint,
                rgb,
                Turned(
                    14,
                    0.3f,
                    0,
                    0.3f,
                    0.28f,
                    0.315f,
                    0.3f,
                    0.3f,
                    0.32f,
                    0.3f,
                    0.58f,
                    0.315f,
                    0.6f,
                    0.3f,
                    0.62f,
                    0.3f,
                    0.9f,
                    0.28f,
                    0.9f,
                    0.28f,
                    0.87f,
                    0,
                    0.87f
                )
            )
            .Add(Paint, 0xe8e4d8, Turned(14, 0.304f, 0.38f, 0.304f, 0.52f));

    /// <summary>
    /// The dark strap is 0.36 deep, and the bottles, of radius 0.14 and centred at -0.18, pass
    /// through it with 4 cm to spare in front and behind.
    /// </summary>
    public static Model Bottles()
    {
        var bottles = new Model().Add(Paint, Dark, Case(1.2f, 0.05f, 0.36f, y: 0.9f));
        foreach (var (i, rgb) in ((int[])[0x2f86d8, 0x2f86d8, 0x3c8a56]).Index())
            bottles
                .Add(
                    Paint,
                    rgb,
                    Turned(12, 0.14f, 0, 0.14f, 0.6f, 0.14f, 1.2f, 0.1f, 1.33f, 0.04f, 1.38f)
                        .Moved(i * 0.36f - 0.36f, 0, -0.18f)
                )
                .Add(Paint, Steel, Can(0.04f, 0.14f).Moved(i * 0.36f - 0.36f, 1.37f, -0.18f));
        return bottles;
    }

    /// <summary>
    /// The white band tapers with the cone and stays about 3 mm outside it: at height 0.3 the
    /// cone's radius is about 0.095 and the band's 0.098.
    /// </summary>
    public static Model Cone() =>
        new Model()
            .Add(Paint, 0xf06418, Block(0.4f, 0.04f, 0.4f), Turned(10, 0.15f, 0, 0.03f, 0.65f, 0, 0.65f))
            .Add(Paint, 0xf0f0f0, Turned(10, 0.098f, 0.3f, 0.074f, 0.43f));

    /// <summary>
    /// Stands free, with the mast near x = 0.8 and the boom reaching to -0.6. The engine hangs at
    /// -0.55 under the boom's end, and the chain runs down to 1.4, a little inside the engine's
    /// top, so no gap shows.
    /// </summary>
    public static Model Hoist() =>
        new Model()
            .Add(
                Paint,
                Amber,
                Shapes.Beam(new(0.9f, 0.1f, 0), new(0.75f, 1.8f, 0), 0.11f, 0.11f),
                Shapes.Beam(new(0.85f, 1.75f, 0), new(-0.6f, 2.35f, 0), 0.1f, 0.1f),
                Shapes.Beam(new(0.95f, 0.1f, 0.1f), new(-0.9f, 0.1f, 0.5f), 0.1f, 0.1f),
                Shapes.Beam(new(0.95f, 0.1f, -0.1f), new(-0.9f, 0.1f, -0.5f), 0.1f, 0.1f)
            )
            .Add(
                Paint,
                Steel,
                Shapes.Rod(new(0.82f, 0.8f, 0), new(0.25f, 1.98f, 0), 0.04f),
                Bar(new(-0.55f, 2.3f, 0), new(-0.55f, 1.4f, 0), 0.025f)
            )
            .Add(Paint, 0xb4bcc6, EngineBlock().Turned(yaw: 60).Moved(-0.55f, 1.1f, 0));

    /// <summary>A V8 round its middle, with the crankshaft along z.</summary>
    public static Shape EngineBlock()
    {
        // One bank of four cylinders with an exhaust pipe each, built upright and then leaned over
        // by 38 degrees. The lean has to come before the mirroring below, which turns it into the
        // opposite bank and opens the V to 76 degrees.
        var bank = new Shape(
            Shapes.BevelledBox(0.22f, 0.3f, 0.66f, 0.04f).Moved(0, 0.2f, 0),
            Shapes
                .Tube([new(0.1f, 0.2f, 0), new(0.2f, 0.2f, 0), new(0.3f, 0.02f, -0.06f)], 0.03f, 6)
                .Repeated(4, new(0, 0, 0.15f))
                .Moved(0, 0, -0.22f)
        ).Turned(roll: -38);
        return new Shape(
            Shapes.BevelledBox(0.36f, 0.3f, 0.7f, 0.05f).Moved(0, -0.08f, 0),
            bank,
            bank.Scaled(-1, 1, 1),
            Can(0.17f, 0.08f).Moved(0, 0.33f, 0),
            Can(0.12f, 0.06f).Turned(pitch: 90).Moved(0, -0.04f, 0.35f)
        );
    }

    /// <summary>A shutter rolled up a little, with the night outside.</summary>
    public static Model Door()
    {
        // Clear width between the posts; the slats, housing, posts and lit gap are all derived
        // from it, but the small windows and the lamps are not.
        const float Width = 5.4f;
        // The sine makes the slat bulge: it is 0.08 out at both edges and 0.13 in the middle,
        // where the two rows of cells meet.
        var slat = Shapes.Grid(
            8,
            2,
            (u, v) => new((u - 0.5f) * Width, v * 0.22f, -0.08f - 0.05f * float.SinPi(v)),
            20
        );
        // Sixteen slats at steps of 0.23 run from 0.55 to 4.22, and the housing from 4.2 hides the
        // last edge. The dark card behind shows through the 1 cm gaps. The gradient divides by
        // 0.46, the height of the lit card, so change both together. The windows at -0.14 just
        // clear the bulge.
        return new Model()
            .Add(Paint, 0x485664, slat.Repeated(16, new(0, 0.23f, 0)).Moved(0, 0.55f, 0))
            .Add(Paint, Dark, Card(Width, 3.7f, y: 0.55f, z: -0.05f), Case(Width + 0.7f, 0.55f, 0.5f, y: 4.2f))
            .Take(
                Finishes.Hazard,
                new Shape(
                    Case(0.3f, 4.2f, 0.3f, -Width / 2 - 0.15f),
                    Case(0.3f, 4.2f, 0.3f, Width / 2 + 0.15f),
                    Case(Width, 0.16f, 0.18f, y: 0.45f)
                ).BoxMapped(0.9f)
            )
            .Take(
                Finishes.Glow,
                Card(Width, 0.46f, z: -0.05f)
                    .Painted(v => Color.Lerp(Color.Hex(0x78c4f4), Color.Hex(0x143058), v.Position.Y / 0.46f))
            )
            .Add(Finishes.Glow, 0x4c8cc4, Card(0.6f, 0.24f, -1.8f, 2.4f, -0.14f).Repeated(5, new(0.9f, 0, 0)))
            .Lamp(-1.6f, 0.35f, -0.6f, Cool * 0.8f, 4.5f)
            .Lamp(0, 0.35f, -0.6f, Cool * 0.8f, 4.5f)
            .Lamp(1.6f, 0.35f, -0.6f, Cool * 0.8f, 4.5f);
    }

    /// <summary>A steel pillar with a tube of cold light.</summary>
    public static Model Pillar(float height) =>
        new Model()
            .Add(
                Paint,
                0x39424e,
                Walls(0.45f, 0.4f, 1, 1.6f, 2.2f, 2.8f, 3.4f, 4, 5, height).Moved(0, 0, -0.2f)
            )
            .Take(Finishes.Hazard, Case(0.5f, 1, 0.45f).BoxMapped(0.9f))
            .Add(Finishes.Glow, 0xaaf0ff, Case(0.06f, 2.2f, 0.05f, y: 1.5f, z: -0.4f))
            .Lamp(0, 2.6f, -0.9f, Cool * 0.75f, 3.6f, halo: 1.1f);

    /// <summary>A shade on an arm, which throws a pool of warm light down the wall.</summary>
    public static Model WallLamp() =>
        new Model()
            .Add(
                Paint,
                Dark,
                Bar(new(0, 0.3f, 0), new(0, 0.2f, -0.8f), 0.04f),
                Turned(12, 0.3f, 0, 0.22f, 0.13f, 0.05f, 0.22f).TwoSided().Moved(0, 0, -0.8f)
            )
            .Add(Finishes.Glow, 0xffe8b8, Shapes.Sphere(0.09f, 8).Moved(0, -0.02f, -0.8f))
            .Lamp(0, -0.2f, -0.9f, Warm * 1.15f, 5.6f, halo: 0.8f);

    /// <summary>
    /// Expects a board four times as wide as it is tall. The dark frame reaches 4 cm past it on
    /// each side and ends 1 cm behind it.
    /// </summary>
    public static Model Banner(int board, float width) =>
        new Model()
            .Take(Signs.Adverts, Signs.Board(board, width, z: -0.08f))
            .Add(Paint, Dark, Case(width + 0.08f, width / 4 + 0.08f, 0.07f, y: -0.04f));

    /// <summary>
    /// The light is given separately from the lettering, so the caller has to match the two
    /// colours. Its lamps stand in front of the quarter points at half the sign's height: for a
    /// width of 4 that is x = -1 and 1, y = 0.5.
    /// </summary>
    public static Model Neon(Finish lettering, float width, Color light) =>
        new Model()
            .Add(Paint, 0x14181f, Case(width, width / 4, 0.1f))
            .Take(lettering, Card(width - 0.1f, width / 4 - 0.1f, y: 0.05f, z: -0.11f))
            .Lamp(-width / 4, width / 8, -0.8f, light * 0.7f, 3.6f)
            .Lamp(width / 4, width / 8, -0.8f, light * 0.7f, 3.6f);

    /// <summary>A flat face cut finely enough to take baked light.</summary>
    public static Shape Panel(float width, float height, float x = 0, float y = 0, float z = 0) =>
        Shapes.Grid(
            Maths.Ceiling(width * 2.5f),
            Maths.Ceiling(height * 2.5f),
            (u, v) => new(x + (u - 0.5f) * width, y + v * height, z)
        );

    /// <summary>
    /// Moves a block, which is centred in depth, so that z marks its back: a depth of 0.5 at z = 0
    /// reaches from 0 to -0.5.
    /// </summary>
    static Shape Case(float width, float height, float depth, float x = 0, float y = 0, float z = 0) =>
        Block(width, height, depth, x, y, z - depth / 2);

    /// <summary>
    /// The outline runs up the side and in to the axis, so the top is closed but nothing is drawn
    /// across the bottom. Stand it on something.
    /// </summary>
    static Shape Can(float radius, float height) => Turned(10, radius, 0, radius, height, 0, height);

    /// <summary>
    /// Lies flat on y = 0, 0.25 thick, with an outer radius of 0.37. The outline repeats its first
    /// point at the end to close the ring; the racks and stacks depend on these sizes.
    /// </summary>
    static Shape Tyre() =>
        Turned(14, 0.22f, 0.03f, 0.31f, 0, 0.37f, 0.05f, 0.37f, 0.2f, 0.31f, 0.25f, 0.22f, 0.22f, 0.22f, 0.03f);

    static Shape Spanner(float length) =>
        new(Card(0.03f, length, y: -length), Card(0.075f, 0.06f, y: -0.03f), Card(0.065f, 0.05f, y: -length));

    /// <summary>
    /// The count must be at least 1, as the height is divided by it.
    /// </summary>
    static Model Drawers(float width, float height, float depth, int count, int rgb)
    {
        // Height of one drawer with its gap. For a height of 0.88 and four drawers it is 0.205:
        // fronts are 0.18 high, start at 0.04 and end at 0.835, which leaves a border at the top.
        float pitch = (height - 0.06f) / count;
        var step = new Vector3(0, pitch, 0);
        return new Model()
            .Add(Paint, Color.Hex(rgb).Shaded(0.45f), Case(width, height, depth))
            .Add(
                Paint,
                rgb,
                Case(width - 0.08f, pitch - 0.025f, 0.02f, y: 0.04f, z: -depth).Repeated(count, step)
            )
            .Add(
                Paint,
                0xdde4ec,
                Card(width * 0.7f, 0.025f, y: pitch - 0.03f, z: -depth - 0.03f).Repeated(count, step)
            );
    }

    /// <summary>
    /// Levels are the undersides of the boards, which are 0.08 thick, so goods belong 0.08 higher.
    /// The posts are 2.9 high whatever the levels are.
    /// </summary>
    static Model Rack(float width, params float[] levels) =>
        new Model()
            .Add(
                Paint,
                Blue,
                Block(0.07f, 2.9f, 0.07f)
                    .Repeated(2, new(width, 0, 0))
                    .Repeated(2, new(0, 0, -0.66f))
                    .Moved(-width / 2, 0, -0.05f)
            )
            .Add(Paint, 0xe07a1c, levels.Select(y => Case(width, 0.08f, 0.72f, y: y)));
}

/*
 * Builds the harbour's cranes, ships, cargo, bridge tower and transit hall from simple solids.
 * Most builders work around the origin and leave placing to the caller, but Quay and BridgeTower
 * place their shapes in map or course coordinates. Stack, Freighter and Crane share the container
 * sheet: PaintContainers paints one row for each entry of Lines, and Box fits a block's faces to a
 * row. Hull likewise serves the three ships. Dice supply the variety in the stacks, so the order
 * of draws decides what a given Dice yields.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The cranes, ships and cargo of the harbour.</summary>
static class HarbourModels
{
    /// <summary>
    /// The share of the sheet's width where the long side ends and the doors begin. Box and
    /// PaintContainers must both go by it.
    /// </summary>
    const float DoorsFrom = 0.82f;

    /// <summary>
    /// One row of the container sheet for each entry. The empty one still has its row, a container
    /// without lettering.
    /// </summary>
    static readonly string[] Lines = ["VDX LINE", "OSTRAMAR", "", "K-27"];
    static readonly int[] Liveries =
    [
        0xc04a28,
        0xe0a030,
        0x2f6f8a,
        0x8a3424,
        0xd8d0c0,
        0x3f7a5a,
        0xd8702a,
        0x34507c,
    ];

    /// <summary>Four sides of containers, one over another, each with its doors on the right.</summary>
    static readonly Finish Container = new("Container", 0, PaintContainers);

    /// <summary>
    /// The call inside names Finishes because plain Windows means this property here.
    /// </summary>
    public static Finish Windows { get; } =
        new(
            "Warehouse windows",
            32,
            () =>
                Finishes.Windows(
                    Streaked(Grey(256, 0.8f), Color.Hex(0x6a3a20, 0.5f)),
                    4,
                    new(0.7f, 0.4f),
                    4,
                    0x98a4c0,
                    0.55f,
                    0xffc870
                )
        );

    /// <summary>
    /// Take is given no colour, since Containers has already painted each box. Columns are centred
    /// on x, while rows run from z = 0 towards +z.
    /// </summary>
    public static Model Stack(Dice dice, int length, int rows, int tiers) =>
        new Model { Reach = Chunks.Middle }.Take(Container, Containers(dice, length, rows, tiers));

    /// <summary>One length of quay, on the right of a line over the map.</summary>
    public static Model Quay(Vector2 start, Vector2 heading, Stretch piece)
    {
        // Heading must have length 1, or piece.Middle would not be a true distance along the line.
        var middle = start + heading * piece.Middle;
        var pose = PathFrame.Facing(new(middle.X, 0, middle.Y), new(heading.X, 0, heading.Y));
        // Swept around the origin over half the length each way, then moved to the middle of the
        // piece. The section drops to -6 at the line itself and falls by 0.15 from x = 8 to its
        // far edge at 26.
        var slab = Shapes.Sweep(
            Outline.Of(0, -6, 0, -0.3f, 8, -0.3f, 26, -0.45f),
            new SmoothPath([new(0, 0, -piece.Length / 2), new(0, 0, piece.Length / 2)]).Frames(18),
            creaseDegrees: 20
        );
        return new Model().Add(Concrete, 0x9a8c80, slab.Placed(pose));
    }

    /// <summary>A container crane that straddles the road, with its boom out to the left.</summary>
    public static Model Crane(int rgb)
    {
        // One portal frame, with its legs at x = 16 and -16. It is moved to z = 9 and doubled to
        // -9, where the cross bars and stays expect it.
        var side = new Shape(
            Post(1.7f, 37, 16, -1).Mirrored(),
            Bar(new(-16, 17, 0), new(16, 17, 0), 1.6f),
            Bar(new(16, 17, 0), new(0, 35, 0), 1).Mirrored(),
            Bar(new(-16, 35, 0), new(16, 35, 0), 1.6f)
        );
        // The stays all meet here, and the beacon sits 1 above.
        var apex = new Vector3(-14, 60, 0);
        // The hanging container's top is at 21 + 3 = 24, where its two ropes start. They rise 14
        // to 38, just past the boom's axis at 37.5, so a change to one height needs the others.
        return new Model()
            .Add(
                Plates,
                rgb,
                side.Moved(0, 0, 9).Around(2),
                Bar(new(16, 34, -9), new(16, 34, 9), 1.6f).Mirrored(),
                Bar(new(-16, 35, 9), apex, 1.1f),
                Bar(new(-16, 35, -9), apex, 1.1f),
                Bar(new(16, 37, 0), apex, 0.8f)
            )
            .Add(Lattice, rgb, Truss(new(-78, 37.5f, 0), new(34, 37.5f, 0), 4))
            .Add(Hazard, 0xffffff, Block(2.4f, 3, 22, 16, -0.5f).Mirrored())
            .Add(Corrugated, 0xe8e0d0, Block(13, 6, 8, 20, 39.5f), Block(4, 3, 3.4f, -30, 32.4f))
            .Add(
                Plain,
                0x2a2422,
                Bar(apex, new(-74, 39, 0), 0.35f),
                Bar(apex, new(-46, 39, 0), 0.35f),
                Post(0.2f, 14, -4, 24, 3).Repeated(2, new(0, 0, -6))
            )
            .Add(Container, 0x4090b0, Box(0, Block(13, 3, 3, y: 21)).Turned(yaw: 90).Moved(-4, 0, 0))
            .Lamp(apex.X, 61, 0, Fittings.Beacon, 0, 3);
    }

    /// <summary>Its house and jib slew on the tower.</summary>
    public static Model JibCrane()
    {
        // Drawn around its own pivot, so that the swing turns house, jib and hook as one. The rope
        // runs from 14 up to 34, which is the tip of the jib.
        var jib = new Model()
            .Add(
                Lattice,
                0x9a5030,
                Truss(new(0, 3, -2), new(0, 34, -22), 1.8f),
                Truss(new(0, 5, 1), new(0, 16, 2), 1.5f)
            )
            .Add(Corrugated, 0xe0a030, Block(5.5f, 5, 9, 0, 0.01f, 1.5f))
            .Add(
                Plain,
                0x2a2422,
                Bar(new(0, 16, 2), new(0, 34, -22), 0.25f),
                Post(0.2f, 20, 0, 14, -22),
                Block(0.9f, 1.5f, 0.9f, 0, 13, -22)
            );
        // The jib is set at 18, the top of the tower, and only the jib is given the motion.
        return new Model { Foot = 6 }
            .Add(Lattice, 0x9a5030, Truss(new(0, -1, 0), new(0, 18, 0), 6.5f).Tapered(0.6f, 0.6f))
            .Add(jib, Motions.Swing(40, 32), 0, 18, 0);
    }

    /// <summary>Run aground with its bow, which is +z, high over the quay.</summary>
    public static Model Warship()
    {
        // Guns point to +z. The ship carries three of these, the one near the stern turned by 180
        // degrees.
        var turret = new Model().Add(
            Plates,
            0x8a8e92,
            Block(8, 3.6f, 10).Tapered(0.75f, 0.7f),
            Shapes.Rod(new(1.4f, 2, 3), new(1.4f, 6.5f, 18), 0.5f, 6, 0.35f).Mirrored()
        );
        // Modelled upright and level, and tilted only at the end, so heights here count from the
        // hull's own zero. The dark window bands are 0.2 wider than the decks they cross, which
        // lets them show 0.1 on each side. The raised turret stands at 16.5 on a drum that reaches
        // 16.6.
        var ship = new Model()
            .Add(Plates, Color.White, Hull(150, 11, 13, 0xa8b0b8))
            .Add(
                Plates,
                0x9a9ca0,
                Block(15, 6, 58, 0, 12.5f, -8),
                Block(12, 6, 18, 0, 18.5f, 9),
                Block(14, 4, 10, 0, 24.5f, 11).Tapered(0.9f, 0.9f),
                Block(6, 7, 6, 0, 28.5f, 8),
                Turned(8, 4, 18, 3.2f, 31).Moved(0, 0, -12).Repeated(2, new(0, 0, -14))
            )
            .Add(
                Plain,
                0x1c2226,
                Block(15.2f, 0.8f, 1.2f, 0, 15.6f, -33).Repeated(13, new(0, 0, 4)),
                Block(12.2f, 0.9f, 1.4f, 0, 21.5f, 2.5f).Repeated(5, new(0, 0, 3.2f)),
                Block(13.6f, 1.1f, 9.8f, 0, 26, 11),
                Turned(8, 3.4f, 29.5f, 3.3f, 31.4f).Moved(0, 0, -12).Repeated(2, new(0, 0, -14))
            )
            .Add(
                Lattice,
                0x5a5454,
                Truss(new(0, 35, 7), new(0, 52, 6), 2),
                Truss(new(-7, 45, 6.4f), new(7, 45, 6.4f), 0.9f),
                Truss(new(-4, 37.5f, 10), new(4, 37.5f, 10), 2.6f),
                Truss(new(0, 18, -34), new(0, 40, -35), 1.6f)
            )
            .Add(
                Signs.Adverts,
                0xffffff,
                Scenery.Sides.Select(side =>
                    Signs
                        .Board(Signs.HullNumber, 13, 0, 8.6f, 0)
                        .Turned(yaw: -side * 93)
                        .Moved(side * 11, 0, 18)
                )
            )
            .Add(
                new Model { Reach = Chunks.Long }.Add(
                    Lattice,
                    0x8a8080,
                    Truss(new(-5, 0, 0), new(5, 0, 0), 2.4f)
                ),
                Motions.Spin(y: 50),
                0,
                53.4f,
                6
            )
            .Add(turret, 0, 13.6f, 42)
            .Add(Plates, 0x8a8e92, Turned(8, 3.4f, 12, 3.4f, 16.6f).Moved(0, 0, 27))
            .Add(turret, 0, 16.5f, 27)
            .Add(turret, 0, 13, -50, 180);
        // The pitch of -0.09 radians lifts a point on the axis 70 ahead by about 6.3, and the roll
        // leans the ship by about 8 degrees. The shift comes second in the product, so the lift of
        // 1 stays vertical.
        return new Model { Foot = 14 }.Add(
            ship,
            Matrix4x4.CreateFromYawPitchRoll(0, -0.09f, -0.14f) * Matrix4x4.CreateTranslation(0, 1, 0)
        );
    }

    /// <summary>
    /// The turn lays the containers lengthwise on the deck at 12, the hull's height. Six rows start
    /// 0 to 15.5 from the edge, so moving them by -8 brings them close to the middle.
    /// </summary>
    public static Model Freighter(Dice dice) =>
        new Model()
            .Add(Plates, Color.White, Hull(160, 14, 12, 0x3c5878))
            .Take(Container, Containers(dice, 7, 6, 3).Turned(yaw: 90).Moved(-8, 12, 0))
            .Add(Windows, 0xf4f0e8, Walls(22, 12, 12, 32).Moved(0, 0, -60))
            .Add(
                Plates,
                0xe8e4dc,
                Block(29, 3, 9, 0, 32, -60),
                Post(0.6f, 12, 0, 35, -59),
                Post(0.6f, 14, 0, 14, 66)
            )
            .Add(Plates, 0xc04a28, Turned(8, 3.2f, 12, 2.8f, 37).Moved(0, 0, -71));

    /// <summary>
    /// Five bands of 7 in alternate colours. Each starts with the radius at which the last one
    /// ended: band 0 ends at 4.25 at height 11, and band 1 starts there.
    /// </summary>
    public static Model Lighthouse() =>
        new Model()
            .Add(Concrete, 0x5a5048, Rock(13, 2, 8).Scaled(1.3f, 0.6f, 1.3f))
            .Add(
                Concrete,
                0xffffff,
                Enumerable
                    .Range(0, 5)
                    .Select(i =>
                        Turned(10, 4.6f - i * 0.35f, 4 + i * 7, 4.25f - i * 0.35f, 11 + i * 7)
                            .Painted(Color.Hex(i % 2 == 0 ? 0xf0e8dc : 0xb83a24))
                    )
            )
            .Add(Plain, 0x30282a, Turned(10, 2.8f, 38, 4.2f, 39.5f, 0, 39.6f), Turned(10, 3, 43, 0, 46))
            .Add(Glow, 0xfff0c0, Turned(8, 2.2f, 39.5f, 2.2f, 43))
            .Lamp(0, 41, 0, new(1, 0.85f, 0.5f), 0, 14);

    /// <summary>An A-shaped tower over the road, with its fans of stays.</summary>
    public static Model BridgeTower(Course course, float distance)
    {
        var frame = course.FrameAt(distance);
        // Flattening the forward direction keeps the tower plumb where the road climbs.
        var upright = PathFrame.Facing(frame.Position, frame.Forward.Flat());
        // Only the sloping leg is mirrored. The head and the cross bar are already centred and are
        // added afterwards, so they aren't doubled.
        var tower = new Shape(
            Bar(new(18, -20, 0), new(15.5f, 4, 0), 2.8f),
            Bar(new(15.5f, 3.5f, 0), new(1.2f, 50, 0), 2.4f)
        )
            .Mirrored()
            .Add(Block(4, 12, 3, y: 46), Bar(new(-9, 26, 0), new(9, 26, 0), 2));
        // Ten stays a side, five each way along the road. Step 3 runs from height 52 on the tower
        // to the deck 36 units ahead, 1.1 beyond the wall there, so the fan follows the road's
        // bends. Step 0 would hang straight down at the tower and is left out.
        var stays =
            from side in Scenery.Sides
            from step in Enumerable.Range(-5, 11)
            where step != 0
            select Bar(
                upright.Point(new(side, 46 + 2 * Math.Abs(step))),
                course.PointAt(distance + step * 12, side * (course.WallAt(distance + step * 12) + 1.1f)),
                0.26f
            );
        var model = new Model().Add(Plates, 0xc8482a, tower.Placed(upright)).Add(Plain, 0xe8d8c0, stays);
        // The model is already in course coordinates, so the lamp's point goes through upright
        // too. It sits 1 above the head, which ends at 46 + 12 = 58.
        model.Lamps.Add(new(upright.Point(new(0, 59)), Fittings.Beacon, 0, 3));
        return model;
    }

    /// <summary>One rib of the transit hall, and the roof lights on either side of it.</summary>
    public static Model HallRib()
    {
        var arch = Roadworks.Vault(14.6f, 7, 12.6f);
        // Turned inside out so that the pane faces the road below. Two panes, mirrored and then
        // doubled by Around, make eight.
        var pane = Shapes
            .Floor(4, 2.4f)
            .InsideOut()
            .Turned(roll: -6)
            .Moved(2.9f, 12.55f, 2.2f)
            .Repeated(2, new(0, 0, 2.8f))
            .Mirrored()
            .Around(2);
        // Turned to face across the road before the move out to 14.8. The last mirroring then
        // gives the other wall its set.
        var window = Card(2.2f, 3, 2.2f, 3.6f)
            .Repeated(2, new(2.8f, 0, 0))
            .Mirrored()
            .Turned(yaw: 90)
            .Moved(14.8f, 0, 0)
            .Mirrored();
        return new Model { Reach = Chunks.Middle }
            .Add(Plain, 0xc8502a, Rib(arch, 0.9f))
            .Add(Daylight, 0xffc078, pane, window);
    }

    public static Model HallFront(Color light)
    {
        var mouth = Roadworks.Vault(15.4f, 7, 13.4f);
        var eaves = Roadworks.Vault(24, 10, 22);
        var front = new Model()
            .Add(Hazard, 0xffffff, Rib(mouth, 1.3f))
            .Add(Plain, 0xc8502a, Rib(eaves, 1.6f))
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(Signs.Harbour, 18, 0, 15, -1.2f).Around(2));
        // Each lamp is added twice, the second time turned by 180 degrees, so the front is lit for
        // both directions, as its sign is doubled by Around.
        foreach (int side in Scenery.Sides)
            front
                .Add(Fittings.WallLamp(light), side * 19.5f, 9, 0)
                .Add(Fittings.WallLamp(light), side * 19.5f, 9, 0, 180);
        return front;
    }

    /// <summary>A coaster hauled out for repair, with its side to the road.</summary>
    public static Model Slipway()
    {
        // Built along z like the other ships, and turned by 90 degrees when it is added below.
        var ship = new Model()
            .Add(Plates, Color.White, Hull(70, 8, 11, 0x2c6478))
            .Add(Windows, 0xffffff, Walls(11, 12, 10, 22).Moved(0, 0, -18))
            .Add(
                Plates,
                0xf0e8dc,
                Block(14, 1, 14, 0, 22, -18),
                Post(0.5f, 16, 0, 11, 16),
                Bar(new(0, 13, 16), new(0, 22, 0), 0.4f)
            )
            .Add(Plates, 0xe0a030, Turned(8, 2.2f, 22, 1.9f, 29).Moved(0, 0, -20));
        // Raised by 8, the keel comes to 8 - 6.6 = 1.4, which sinks it 1 into the blocks, whose
        // tops are at 2.4.
        return new Model()
            .Add(ship, 0, 8, 0, 90)
            .Add(Concrete, 0x9a8c80, Block(2.4f, 3.4f, 9, -26, -1).Repeated(6, new(9.5f, 0, 0)))
            .Add(
                Lattice,
                0xe0a030,
                Truss(new(-20, -1, -9), new(-20, 19, -9), 2.4f).Repeated(3, new(15, 0, 0)),
                Truss(new(-22, 11, -9), new(12, 11, -9), 1.6f)
            );
    }

    /// <summary>
    /// The profile starts at -0.5, so the foot is buried, and the post stands 6 off the model's
    /// origin.
    /// </summary>
    public static Model Bollard() =>
        new Model().Add(
            Plates,
            0x3a3432,
            Turned(6, 0.45f, -0.5f, 0.35f, 0.7f, 0.6f, 0.9f, 0, 1.1f).Moved(0, 0, 6)
        );

    /// <summary>
    /// The third crate sits at height 2, the top of the first.
    /// </summary>
    public static Model Crates() =>
        new Model().Add(
            Corrugated,
            0xc09a60,
            Block(2.2f, 2, 2.2f),
            Block(1.8f, 1.6f, 1.8f, 2.3f),
            Block(1.7f, 1.5f, 1.7f, 0.4f, 2).Turned(yaw: 20)
        );

    /// <summary>Only the faces that no other container hides.</summary>
    static Shape Containers(Dice dice, int length, int rows, int tiers)
    {
        var stack = new Shape();
        for (int column = 0; column < length; column++)
        {
            // Row 0 may lose more tiers than the rows behind it, which steps the stack down at the
            // front, and Max keeps one container in each place. The array matters: the face test
            // below reads the heights many times, and a lazy sequence would draw new ones at each
            // read.
            int[] heights =
            [
                .. Enumerable
                    .Range(0, rows)
                    .Select(row => Math.Max(1, tiers - dice.Whole(0, row == 0 ? 2 : 1))),
            ];
            // End faces are kept. Another face is kept only if the place it looks at is empty:
            // with heights [1, 3], the front of row 1 is dropped at tier 0 and kept at tier 1.
            // Undersides always go, as there is a container or the ground beneath. Past the first
            // or last row ElementAtOrDefault gives 0, so the outer sides stay.
            stack.Add(
                from row in Enumerable.Range(0, rows)
                from tier in Enumerable.Range(0, heights[row])
                select Box(dice.Whole(0, Lines.Length - 1), Block(13, 3, 3.1f))
                    .Where(
                        (_, normal) =>
                            MathF.Abs(normal.X) > 0.5f
                            || tier + Maths.Round(normal.Y)
                                >= heights.ElementAtOrDefault(row + Maths.Round(normal.Z))
                    )
                    .Moved(
                        (column - (length - 1) / 2f) * 13.6f + dice.Between(-0.25f, 0.25f),
                        tier * 3,
                        row * 3.1f
                    )
                    .Painted(Color.Hex(dice.Pick(Liveries)).Shaded(1.35f))
            );
        }
        return stack;
    }

    static Shape Box(int line, Shape block) =>
        block.Mapped(vertex =>
            new(
                MathF.Abs(vertex.Normal.X) > 0.5f
                    ? float.Lerp(DoorsFrom, 1, vertex.Uv.X)
                    : vertex.Uv.X * DoorsFrom,
                (line + vertex.Uv.Y) / Lines.Length
            )
        );

    static Painting PaintContainers()
    {
        var sheet = Grey(512, 0.64f);
        // Index comes before Where, so a name keeps its own row although the empty one is skipped:
        // K-27 stays on row 3. The ring at 0.7 keeps clear of the doors.
        foreach (var (row, line) in Lines.Index().Where(line => line.Item != ""))
            sheet
                .Write(
                    line,
                    Font.Heading,
                    new(0.08f, (row + 0.3f) / Lines.Length, line.Length * 0.052f, 0.1f),
                    Color.White
                )
                .Ring(0.7f, (row + 0.5f) / Lines.Length, 0.04f, 0.016f, Color.White);
        return Streaked(sheet, Color.Hex(0x5a3018, 0.45f))
            .Shade(
                (u, v) =>
                {
                    bool isDoor = u > DoorsFrom;
                    // Rescales to 0 to 1 within one panel, so the door at u = 0.91 has x = 0.5,
                    // and v = 0.375 has y = 0.5.
                    var (x, y) = (
                        isDoor ? (u - DoorsFrom) / (1 - DoorsFrom) : u / DoorsFrom,
                        v * Lines.Length % 1
                    );
                    // The frame around the panel, bright along the edge where y passes 0.95 and
                    // dark elsewhere. Doors need a larger share for it because their strip is much
                    // narrower.
                    if (MathF.Abs(x - 0.5f) > (isDoor ? 0.45f : 0.485f) || MathF.Abs(y - 0.5f) > 0.45f)
                        return y > 0.95f ? 1.1f : 0.55f;
                    // The long side gets 30 ripples across x. Doors get joints instead, some
                    // lighter and some darker than the panel.
                    return (y > 0.88f ? 0.8f : 1)
                        * (
                            isDoor
                                ? 0.9f
                                    + 0.6f * Joint(x, 5, 0.08f)
                                    - 0.6f * Joint(x, 2, 0.025f)
                                    - 0.15f * Joint(y, 4, 0.1f)
                                : 0.95f + 0.16f * float.SinPi(x * 60)
                        );
                }
            );
    }

    /// <summary>Its bow is +z, and it is red below the boot top.</summary>
    static Shape Hull(float length, float halfBeam, float height, int rgb)
    {
        (float Along, float Beam, float Sheer)[] stations =
        [
            (-0.5f, 0.7f, 1),
            (-0.38f, 1, 1),
            (-0.1f, 1, 1),
            (0.16f, 0.96f, 1),
            (0.32f, 0.66f, 1.08f),
            (0.42f, 0.3f, 1.18f),
            (0.46f, 0.03f, 1.28f),
        ];
        // Pairs of share of the half beam and share of the height, from the bottom at -0.6 to the
        // deck at 1. Mirroring adds the other side.
        var section = Outline.Mirrored(Outline.Of(0.35f, -0.6f, 0.78f, 0.2f, 0.8f, 0.24f, 1, 1));
        // Sections run from stern to bow. Sheer above 1 raises the deck and also pushes its upper
        // points forward, so the bow rakes: at 1.28 the deck edge goes 0.056 of the length ahead,
        // 8.4 on a hull of 150. The red ends at 0.225 of the height, between the section's points
        // at 0.2 and 0.24 amidships.
        return Shapes
            .Loft([
                .. stations.Select(at =>
                    section
                        .Select(point => new Vector3(
                            point.X * at.Beam * halfBeam,
                            point.Y * height * at.Sheer,
                            (at.Along + point.Y * (at.Sheer - 1) * 0.2f) * length
                        ))
                        .ToArray()
                ),
            ])
            .Painted(vertex => Color.Hex(vertex.Position.Y < height * 0.225f ? 0x9a3a22 : rgb));
    }
}

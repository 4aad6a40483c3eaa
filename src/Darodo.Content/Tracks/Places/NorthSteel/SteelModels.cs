/*
 * Builds the models that the steelworks track places: furnaces, towers, mill parts and loose
 * plant. Each method chains Add calls on a new Model, one per finish and colour, then hangs lamps
 * and plumes on it. Turned takes a number of sides and then pairs of radius and height, so a
 * profile reads from bottom to top. Parts are shaped around the origin and then repeated, mirrored
 * or moved, and the order of those calls matters. Many parts start below zero, so that they reach
 * into the ground, and many dimensions must agree with a neighbouring part.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The buildings and plant of the steelworks.</summary>
static class SteelModels
{
    const int Iron = 0x5a5e6a,
        Rusted = 0x9a6048;

    /// <summary>
    /// Components above 1 carry strength as well as hue. It serves lamps and lit windows, while
    /// Fire below lights what stands near hot metal.
    /// </summary>
    public static readonly Color Sodium = new(1.3f, 0.66f, 0.22f);

    static readonly Color Fire = new(1.5f, 0.55f, 0.12f);
    static readonly Color Steam = new(0.62f, 0.62f, 0.76f, 0.75f);
    static readonly Color Smoke = new(0.2f, 0.19f, 0.27f, 0.8f);

    /// <summary>
    /// Noise picks a shade between deep orange and pale yellow. The models add it with white, so
    /// these colours aren't tinted. Tiled noise lets the pattern repeat without a seam, which it
    /// needs because Flow keeps it sliding, mostly along v.
    /// </summary>
    static readonly Finish Molten = new(
        "Molten",
        5,
        () =>
            new(
                64,
                64,
                (u, v) =>
                    Color.Lerp(
                        Color.Hex(0xff5a0a),
                        Color.Hex(0xffe88a),
                        Noise.Ramp(0.3f, 0.75f, Noise.Tiled(u, v, 6, 3, down: 3))
                    )
            )
    )
    {
        Glows = true,
        Flow = new(0.03f, -0.35f),
    };

    /// <summary>
    /// This property hides the method of the same name brought in by the using directive, so the
    /// call inside has to be written Finishes.Windows.
    /// </summary>
    public static Finish Windows { get; } =
        new(
            "Mill windows",
            32,
            () =>
                Finishes.Windows(
                    Streaked(Grey(256, 0.75f), Color.Hex(0x40302a, 0.5f)),
                    4,
                    new(0.74f, 0.56f),
                    5,
                    0x6c88b8,
                    0.8f,
                    0xffa23c,
                    0xff8428,
                    0xffc060
                )
        );

    /// <summary>
    /// The parts are fitted by number. The sloping pipe ends at height 31, inside the vessel at x =
    /// -27 whose neck tops out at 33. The flame starts at 80, where the post that rises 10 from 70
    /// ends, and its lamp hangs at 84 inside it. Change one and its partner has to follow.
    /// </summary>
    public static Model BlastFurnace()
    {
        // Kept apart because it is used three times: moved to x = 22 and repeated in steps of 12,
        // it stands at 22, 34 and 46.
        var stove = Turned(10, 5.5f, -2, 5.5f, 16, 5.5f, 36, 4.2f, 40, 0, 42);
        var furnace = new Model { Foot = 30 }
            .Add(
                Plates,
                Rusted,
                Turned(12, 9, 8, 11.5f, 16, 11, 24, 7, 46, 7.5f, 52, 3, 57),
                stove.Moved(22, 0, 4).Repeated(3, new(12, 0, 3)),
                Turned(10, 0, 10, 6, 16, 6, 28, 1.5f, 33).Moved(-27, 0, 2)
            )
            .Add(
                Plates,
                Iron,
                Pipe(1.6f, new(-5, 50, 0), new(-5, 72, 0), new(5, 72, 0), new(5, 50, 0)),
                Pipe(1.9f, new(0, 72, 0), new(-8, 76, 0), new(-27, 46, 2), new(-27, 31, 2)),
                Pipe(1.5f, new(10, 18, -4), new(20, 18, -5), new(50, 18, 2)),
                Shapes.Torus(13, 1.5f, 12, 5).Moved(0, 18, 0)
            )
            .Add(
                Lattice,
                0x4a4650,
                Truss(new(11, 0, 11), new(7, 62, 7), 2.2f).Around(4),
                Truss(new(-52, 0, 16), new(-3, 60, 5), 3.6f),
                Truss(new(-31, 0, 2), new(-31, 18, 2), 2).Repeated(2, new(8, 0, 0))
            )
            .Add(
                Plain,
                0x33343c,
                Block(23, 0.8f, 23, y: 28),
                Block(20, 0.8f, 20, y: 44),
                Block(17, 0.8f, 17, y: 60)
            )
            .Add(Corrugated, 0x6a6670, Walls(30, 26, -3, 1), Walls(30, 26, 8, 12), Block(32, 1, 28, y: 12))
            .Add(
                Molten,
                0xffffff,
                Walls(28, 24, 1, 8),
                Turned(12, 10.1f, 30, 9.8f, 31.6f),
                Turned(12, 8.3f, 40, 8.1f, 41),
                Turned(5, 0.9f, 80, 1.5f, 83, 0, 89).Moved(5, 0, 0)
            )
            .Add(
                Plain,
                0x24242a,
                Post(1.6f, 8, -14, 0, -12.6f).Repeated(8, new(4, 0, 0)),
                Post(1.6f, 8, 14.6f, 0, -12).Repeated(7, new(0, 0, 4)).Mirrored(),
                Post(1, 10, 5, 70)
            );
        // Each lamp sits by a glowing part: the hearth in front, the flame at the top and the two
        // rings. The rings stand about 0.2 outside the body, whose radius at height 30 is 11 - 4 *
        // 6 / 22, or 9.9, against 10.1. A fatter body would swallow them.
        return furnace
            .Lamp(0, 6, -20, Fire, 50, 17)
            .Lamp(5, 84, 0, Fire, 34, 14)
            .Lamp(14, 33, -16, Fire.Shaded(0.7f), 36, 4)
            .Lamp(-12, 47, -12, Fire.Shaded(0.5f), 26, 4)
            .Plume(-5, 74, 0, new(0.55f, 0.33f, 0.28f, 0.7f), 4.5f);
    }

    /// <summary>
    /// One slanting leg is mirrored into a pair and the pair set round 12 times. The legs reach
    /// height 7 and the shell starts at 6, so they overlap by 1. The dark cylinder behind them
    /// stops the eye from looking through under the shell, and the red band is slightly wider than
    /// the shell so that it shows.
    /// </summary>
    public static Model CoolingTower() =>
        new Model()
            .Add(Concrete, 0xb4b4bc, Turned(18, 33, 6, 27, 24, 22, 44, 19.5f, 62, 20, 74, 21.5f, 82))
            .Add(Plain, 0x1c1e26, Turned(12, 31, -6, 31, 6))
            .Add(Plain, 0xa0a0a8, Bar(new(0, -5, 36), new(5, 7, 32), 1.2f).Mirrored().Around(12))
            .Add(Plain, 0xb04a30, Turned(18, 20.2f, 74, 21, 78.5f))
            .Plume(0, 84, 0, Steam, 13);

    /// <summary>
    /// Brick takes the lowest 68% and four painted bands of 8% each take the rest, ending at
    /// exactly the full height. At 104 the brick stops at 70.7 and each band is 8.3 tall. A band
    /// starts with the radius at which the last one ended (3.2, 3, 2.8, 2.6), so the taper has no
    /// steps.
    /// </summary>
    public static Model Chimney(float height) =>
        new Model()
            .Add(Brick, 0xb07868, Turned(9, 5, -2, 3.2f, height * 0.68f))
            .Add(
                Concrete,
                0xffffff,
                Enumerable
                    .Range(0, 4)
                    .Select(i =>
                        Turned(
                                9,
                                3.2f - i * 0.2f,
                                height * (0.68f + 0.08f * i),
                                3 - i * 0.2f,
                                height * (0.76f + 0.08f * i)
                            )
                            .Painted(Color.Hex(i % 2 == 0 ? 0xe0dcd8 : 0xb83a28))
                    )
            )
            .Add(Lattice, 0x50484a, Railing(4.2f, height * 0.68f, 9))
            .Lamp(0, height, 0, Fittings.Beacon, 0, 5)
            .Plume(0, height + 1, 0, Smoke, 4);

    /// <summary>
    /// One post and its two girders are copied round 10 times. Each girder must end where the next
    /// post stands, 36 degrees on: 27 * sin 36 is 15.9 and 27 * cos 36 is 21.8. Another count or
    /// radius needs new end points.
    /// </summary>
    public static Model GasHolder() =>
        new Model()
            .Add(
                Plates,
                0x6f8498,
                Turned(16, 25, -4, 25, 16, 24, 16.5f, 24, 32),
                Turned(16, 24, 32, 14, 36, 0, 37)
            )
            .Add(
                Lattice,
                0x8a4a34,
                new Shape(
                    Truss(new(0, -4, 27), new(0, 44, 27), 2),
                    Truss(new(0, 43, 27), new(15.9f, 43, 21.8f), 1.8f),
                    Truss(new(0, 22, 27), new(15.9f, 22, 21.8f), 1.6f)
                ).Around(10)
            );

    /// <summary>
    /// The glazed walls rise from the brick at 8 to the roof slab at 32. The fans sit at z =
    /// -16.15, just outside the wall face at -16, or the wall would cover them.
    /// </summary>
    public static Model PowerHouse() =>
        new Model()
            .Add(Brick, 0x9a6252, Walls(32, 32, -2, 8), Block(33, 3, 33, y: 32), Block(12, 7, 14, 6, 35))
            .Add(Windows, 0xb07a68, Walls(32, 32, 8, 20, 32))
            .Add(
                Plates,
                Iron,
                Turned(8, 1.8f, 35, 1.5f, 56).Moved(-10, 0, -8).Repeated(3, new(0, 0, 8)),
                Pipe(1.1f, new(-9, 0, -18), new(-9, 37, -18), new(-9, 37, -8))
            )
            .Add(Fittings.Fan(2.8f, 0xe87a2c), -1.5f, 4.2f, -16.15f)
            .Add(Fittings.Fan(2.8f, 0xe87a2c), 7.5f, 4.2f, -16.15f)
            .Lamp(4, 6, -18, Fire.Shaded(0.7f), 22, 2.5f);

    /// <summary>
    /// Overlaid parts are 0.1 larger than what they cover: the lit strips are 5.1 wide on a tower
    /// of 5, and the orange bands have radius 5.1 on silos of 5. At equal size the surfaces would
    /// coincide and flicker.
    /// </summary>
    public static Model Silos() =>
        new Model()
            .Add(
                Concrete,
                0xb8b4b0,
                Turned(10, 5, -2, 5, 10, 5, 28, 0, 29).Moved(-10.4f, 0, 0).Repeated(3, new(10.4f, 0, 0))
            )
            .Add(Corrugated, Rusted, Block(30, 4.5f, 6, y: 28.5f), Block(5, 38, 6, 18))
            .Add(Glow, 0xffb050, Block(5.1f, 1.4f, 1.6f, 18, 7).Repeated(5, new(0, 6.5f, 0)))
            .Add(
                Plain,
                0xd8702a,
                Turned(10, 5.1f, 21, 5.1f, 23.5f).Moved(-10.4f, 0, 0).Repeated(3, new(10.4f, 0, 0))
            )
            .Add(
                Lattice,
                0xe8b040,
                Truss(new(-16, 12, -5.4f), new(16, 12, -5.4f), 1.4f),
                Truss(new(5.2f, 0, -4), new(5.2f, 28, -4), 1.8f)
            )
            .Add(Fittings.WallLamp(Sodium), -10.4f, 11, -5)
            .Add(Fittings.WallLamp(Sodium), 10.4f, 11, -5)
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(Signs.Steelworks, 16, 0, 28.8f, -3.1f));

    /// <summary>
    /// The flame begins at 31, where the pipe ends, and closes at 39. The lamp at 33 and the plume
    /// at 37 both lie within that span, so they need to move with the pipe's height.
    /// </summary>
    public static Model FlareStack() =>
        new Model { Foot = 3, Reach = Chunks.Long }
            .Add(
                Lattice,
                0xb85038,
                Truss(new(0, -1, 0), new(0, 27, 0), 4.4f).Tapered(0.4f, 0.4f),
                Railing(2, 26.5f, 6)
            )
            .Add(Plates, Iron, Turned(6, 0.7f, 0, 0.6f, 30, 1, 31))
            .Add(Molten, 0xffffff, Turned(6, 0.7f, 31, 1.3f, 33, 0.7f, 35.5f, 0, 39))
            .Lamp(0, 33, 0, Fire.Shaded(0.8f), 46, 13)
            .Plume(0, 37, 0, new(0.5f, 0.3f, 0.26f, 0.55f), 1.6f);

    /// <summary>A crane under the mill's roof, with a hot slab hanging from it.</summary>
    public static Model TravellingCrane()
    {
        var trolley = new Model()
            .Add(
                Plain,
                0x2a282c,
                Block(4, 0.9f, 2.4f, y: 1.6f),
                Post(0.2f, 1.4f, -1.4f, 0.4f).Repeated(2, new(2.8f, 0, 0))
            )
            .Add(Molten, 0xffffff, Shapes.Box(7, 0.5f, 2).Moved(0, 0.25f, 0));
        // The motion is given to the trolley alone, so the beam and the lamp stay put while the
        // slab travels. The beam is 37 long and fits between inner walls 38 apart. The trolley's
        // top, at 7.4 + 1.6 + 0.9 = 9.9, just enters the beam, which starts at 9.8.
        return new Model { Reach = Chunks.Middle }
            .Add(Hazard, 0xffffff, Block(37, 1.3f, 1.6f, y: 9.8f))
            .Add(trolley, Motions.Shuttle(9, 18), 0, 7.4f, 0)
            .Lamp(0, 6.8f, 0, Fire.Shaded(0.7f), 17);
    }

    public static Model Train()
    {
        // One wagon carries two vessels, the second by mirroring. It is 13 long and placed at -14
        // and 0, which leaves a gap of 1; the engine starts at 8, or 1.5 past the second wagon.
        var wagon = new Model()
            .Add(Plain, 0x24242a, Block(13, 1.6f, 2.8f))
            .Add(Plates, Rusted, Turned(8, 1.3f, 1.4f, 2.3f, 3, 2.5f, 5.6f).Moved(3, 0, 0).Mirrored())
            .Add(Molten, 0xffffff, Turned(8, 2.5f, 5.5f, 0, 6.2f).Moved(3, 0, 0).Mirrored())
            .Lamp(0, 7, 0, Fire.Shaded(0.7f), 18, 6);
        return new Model()
            .Add(wagon, -14, 0, 0)
            .Add(wagon, 0, 0, 0)
            .Add(Corrugated, 0xd88a2a, Block(10, 3.8f, 2.8f, 13), Block(3.6f, 5.4f, 3.2f, 16.5f));
    }

    /// <summary>A tipped ladle that pours steel into a pit.</summary>
    public static Model Ladle() =>
        new Model()
            .Add(
                Lattice,
                0xd89a30,
                Truss(new(9, -1, 4), new(9, 24, 4), 2).Mirrored(),
                Truss(new(-11, 23, 4), new(11, 23, 4), 2.6f)
            )
            .Add(
                Plates,
                0x4a4248,
                Turned(10, 0, -4, 3.2f, -4, 4.4f, 3.5f).Turned(pitch: -62).Moved(0, 15, 3),
                Post(0.7f, 8, 4.4f, 15, 3.5f).Mirrored(),
                Walls(14, 10, -1, 2).Moved(0, 0, -1)
            )
            .Add(
                Molten,
                0xffffff,
                Shapes.Disc(4.2f, 10).Moved(0, 3.3f, 0).Turned(pitch: -62).Moved(0, 15, 3),
                Pipe(0.7f, new(0, 13.6f, -1), new(0, 11, -2.8f), new(0, 1, -3)),
                Block(13.6f, 2.3f, 9.6f, z: -1)
            )
            .Lamp(0, 5, -7, Fire, 38, 8)
            .Lamp(0, 15, -3, Fire.Shaded(0.4f), 16, 6)
            .Plume(0, 4, 0, new(0.9f, 0.5f, 0.3f, 0.35f), 2.2f);

    /// <summary>
    /// Two pipes run up, across and down again, with the thinner one nested inside the bend of the
    /// other (19 against 21) and set to the other side in z. Both start at -5 and the posts at -4,
    /// so their ends stay buried where the ground dips a little.
    /// </summary>
    public static Model PipeBridge() =>
        new Model { Reach = Chunks.Long }
            .Add(
                Lattice,
                0x6a6470,
                Truss(new(16, -4, 0), new(16, 10, 0), 3.2f).Mirrored(),
                Truss(new(-17.6f, 9.6f, 0), new(17.6f, 9.6f, 0), 2.2f)
            )
            .Add(
                Plates,
                Rusted,
                Pipe(1.3f, new(-21, -5, 1), new(-21, 12.1f, 1), new(21, 12.1f, 1), new(21, -5, 1))
            )
            .Add(
                Plates,
                0x9aa8b8,
                Pipe(
                    0.75f,
                    new(-19, -5, -1.4f),
                    new(-19, 11.5f, -1.4f),
                    new(19, 11.5f, -1.4f),
                    new(19, -5, -1.4f)
                )
            )
            .Add(Hazard, 0xffffff, Block(26, 0.7f, 2.4f, y: 8))
            .Lamp(-7, 7.7f, 0, Fire.Shaded(0.6f), 16, 1.8f)
            .Lamp(7, 7.7f, 0, Fire.Shaded(0.6f), 16, 1.8f);

    /// <summary>A covered belt that climbs across the road from one tower to another.</summary>
    public static Model Conveyor() =>
        new Model()
            .Add(
                Corrugated,
                0x8a94a4,
                Bar(new(-30, 12, 0), new(30, 27, 0), 4.4f),
                Block(9, 22, 9, -30, -5),
                Block(10, 42, 10, 32, -5)
            )
            .Add(Corrugated, Rusted, Gable(10, 3, 10, -30, 17), Gable(11, 3, 11, 32, 37))
            .Add(Lattice, 0x4a4650, Truss(new(-27, 9.4f, 0), new(28, 23.2f, 0), 2.4f))
            .Add(Glow, 0xffb050, Block(1.8f, 0.9f, 4.5f, -22, 14).Repeated(10, new(5, 1.25f, 0)))
            .Add(
                Daylight,
                0xffb050,
                Card(5, 3, 0, 12, -5.1f).Repeated(3, new(0, 9, 0)).Around(4).Moved(32, 0, 0),
                Card(5, 3, 0, 8, -4.6f).Around(4).Moved(-30, 0, 0)
            );

    /// <summary>One rib of the rolling mill, with hot slabs on either side of the road.</summary>
    public static Model MillFrame() =>
        new Model { Reach = Chunks.Middle }
            .Add(
                Lattice,
                0x6a5a50,
                Truss(new(18, -1, 0), new(18, 11, 0), 1.6f).Mirrored(),
                Truss(new(-19, 10.4f, 0), new(19, 10.4f, 0), 1.6f)
            )
            .Add(
                Daylight,
                0x6c94e0,
                Card(2.4f, 4, -6, 4.8f)
                    .Repeated(5, new(3, 0, 0))
                    .Turned(yaw: 90)
                    .Moved(18.8f, 0, 8.5f)
                    .Mirrored()
            )
            .Add(Plain, 0x2a282c, Block(4, 2.4f, 17, 15.6f, -1).Mirrored())
            .Add(Molten, 0xffffff, Block(2.6f, 0.7f, 12, 15.4f, 1.4f).Mirrored())
            .Lamp(15, 3, 0, Fire.Shaded(0.7f), 15, 3.5f)
            .Lamp(-15, 3, 0, Fire.Shaded(0.7f), 15, 3.5f);

    /// <summary>What hangs on each gable of the mill.</summary>
    public static Model MillFront()
    {
        var lamps = new Model()
            .Add(Fittings.WallLamp(Sodium), -23, 12, 0)
            .Add(Fittings.WallLamp(Sodium), 23, 12, 0);
        return new Model { Reach = Chunks.Long }
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(Signs.Steelworks, 22, 0, 16.2f, -0.6f).Around(2))
            .Add(
                Hazard,
                0xffffff,
                Block(40, 1.1f, 1.4f, y: 14.2f),
                Block(1.4f, 16, 1.4f, 19.4f, -1.5f).Mirrored()
            )
            .Add(Daylight, 0xffa040, Card(5, 2.8f, 15.5f, 16.2f, -0.3f).Mirrored().Around(2))
            .Add(Plain, 0xd8d4cc, Shapes.Beam(new(28.5f, 18.9f, 0), new(0, 27.6f, 0), 3, 1.1f).Mirrored())
            .Add(Plates, Rusted, Turned(8, 2, -3, 1.7f, 40).Moved(28, 0, 0).Mirrored())
            .Plume(28, 41, 0, Steam, 2.2f)
            .Add(lamps, 0, 0, 0)
            .Add(lamps, 0, 0, 0, 180);
    }

    /// <summary>
    /// Sweeps three pipes along a run of wall and stands posts with crossbars at its frames. Posts
    /// are placed in the frame's own axes, so their offsets are multiplied by wall.Side; the sweep
    /// takes plain outward distances. The first frame is skipped, so a run with a single frame gets
    /// pipes and no post. The crossbars top out at 4.6, which is where the thickest pipe, of radius
    /// 1 at height 5.6, has its underside.
    /// </summary>
    public static Model PipeRack(WallRun wall)
    {
        var frames = wall.Frames(12);
        return new Model { Reach = Chunks.Middle }
            .Add(Plates, Rusted, Pipe(1, 4.6f, 5.6f))
            .Add(Plates, 0x9aa8b8, Pipe(0.55f, 2.9f, 5.1f), Pipe(0.45f, 3.2f, 3))
            .Add(
                Plain,
                0x3a3c46,
                frames
                    .Skip(1)
                    .Select(frame =>
                        (
                            Post(0.5f, 7, wall.Side * 4, -2.5f)
                            + Bar(new(wall.Side * 2.2f, 4.4f, 0), new(wall.Side * 6, 4.4f, 0), 0.4f)
                        ).Placed(frame)
                    )
            );

        // The arc goes from 330 to -30 degrees, a full circle, in 6 steps. Its facets meet at 60
        // degrees, under the crease limit of 75, so a six-sided pipe is shaded as if round. Fewer
        // steps would bring back hard edges.
        Shape Pipe(float radius, float outwards, float up) =>
            wall.Sweep(Outline.Arc(new(outwards, up), radius, 330, -30, 6), 12, creaseDegrees: 75);
    }

    /// <summary>
    /// The cylinder is built upright and pitched by 90 degrees to lie on its side. It is then
    /// raised by 1.1, less than its radius of 1.2, so it sinks 0.1 into the ground. At a step of
    /// 2.5 the pair stands 0.1 apart.
    /// </summary>
    public static Model Coils() =>
        new Model().Add(
            Plates,
            0x8890a0,
            Turned(8, 0, 0, 1.2f, 0, 1.2f, 1.8f, 0, 1.8f)
                .Turned(pitch: 90)
                .Moved(0, 1.1f, 0)
                .Repeated(2, new(2.5f, 0, 0))
        );
}

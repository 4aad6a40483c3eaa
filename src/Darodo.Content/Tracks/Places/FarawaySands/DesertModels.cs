/*
 * Builds the wrecks, outposts and cave fittings of a desert as Model objects, mostly from Kit's
 * lathe, block, truss and limb shapes. A part is made in its own simple frame, turned and moved
 * into place, and then added under a finish and a colour. Pieces that must move or repeat, such as
 * the dish's bowl, the wind wheel and the railway wagon, are models of their own placed inside a
 * larger one. Shapes that belong together share one transform, so a new part has to go through the
 * same one to stay attached.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The wrecks and outposts of the desert.</summary>
static class DesertModels
{
    const int Turquoise = 0x2ab0aa,
        Rusted = 0xa86040;

    /// <summary>
    /// Built once and shared by the shacks, which add it with a spinning motion. A single thin
    /// blade is copied ten times about the forward axis, and is two-sided so that it shows from
    /// behind as well.
    /// </summary>
    static readonly Model WindWheel = new Model().Add(
        Plain,
        0xf0e8d8,
        Shapes.Polygon(Outline.Of(0, 0.3f, 0.45f, 2.5f, -0.45f, 2.5f)).TwoSided().Around(10, Direction.Forward)
    );

    /// <summary>
    /// The trunk starts at -0.5, below the ground, so no gap shows on a slope. The second arm is
    /// turned by 160 rather than 180 degrees, which keeps the plant from looking symmetrical.
    /// </summary>
    public static Model Cactus() =>
        new Model { Foot = 1, Reach = Chunks.Short }.Add(
            Corrugated,
            0x62a058,
            Turned(5, 0.42f, -0.5f, 0.48f, 6, 0, 6.7f),
            Arm(2.4f, 5.2f),
            Arm(3.2f, 4.9f).Turned(yaw: 160)
        );

    /// <summary>
    /// A car body sunk askew into the sand, in the given paint colour.
    /// </summary>
    public static Model Wreck(int rgb)
    {
        var body = Shapes
            .Extrude(Outline.Of(-2.6f, 0.1f, 2.6f, 0.1f, 2.5f, 0.9f, -2.6f, 1), 2)
            .Add(Block(1.7f, 0.1f, 1.7f, -0.4f, 1.6f));
        // The cabin is 1.7 deep against the body's 2, so it sits slightly inside the sides.
        var cabin = Shapes.Extrude(Outline.Of(-1.8f, 0.9f, 1.1f, 0.9f, 0.45f, 1.6f, -1.25f, 1.6f), 1.7f);
        // One wheel becomes four by mirroring and a half turn. Body, cabin and wheels then take
        // the same tilt of 6 and 5 degrees, without which they would come apart.
        var wheel = Turned(6, 0.45f, 0, 0.45f, 0.3f, 0, 0.3f).Turned(pitch: 90).Moved(1.6f, 0.4f, 0.8f);
        return new Model()
            .Add(Plates, rgb, body.Turned(6, 0, 5))
            .Add(Plain, 0x2a2420, (cabin + wheel.Mirrored().Around(2)).Turned(6, 0, 5));
    }

    /// <summary>Broken in two, with one wing in the air.</summary>
    public static Model AirlinerWreck()
    {
        // Both halves are turned on a lathe standing upright and then laid down in opposite
        // directions, so the nose points to positive x and the tail to negative x, with the break
        // at the origin.
        var front = Turned(10, 0, 0, 3.2f, 0, 3.2f, 20, 2.4f, 24, 0.9f, 27, 0, 27.6f).Turned(roll: -90);
        var rear = Turned(10, 0, 0, 3.2f, 0, 3.1f, 8, 0.7f, 21).Turned(roll: 90);
        // The wing is used twice: at full size on the front half, and at 0.4 scale as the
        // tailplane on the rear.
        var wing = Shapes.Extrude(Outline.Of(2, 0, 11, 0, 1, 25, -2, 25), 0.7f);
        var fin = Shapes.Extrude(Outline.Of(-12, 1.5f, -19.5f, 0.5f, -23, 12, -20, 12), 0.6f);
        var engine = Turned(8, 0, 0, 1.2f, 0, 1.6f, 4, 0, 3.6f).Turned(roll: -90).Moved(6, 9, -2);
        // Each window is a block that runs right through the hull, so one shape shows on both
        // sides. The hull is about 5.8 wide at the blocks' top edge and they are 6.3 deep.
        var windows =
            Block(0.7f, 0.8f, 6.3f, 3, 0.5f).Repeated(11, new(1.6f, 0, 0))
            + Block(2.2f, 0.8f, 3.6f, 23.2f, 1.1f);
        return new Model { Foot = 13 }
            .Add(
                Plates,
                0xf0ece4,
                Front(front),
                Front((wing + engine).Turned(pitch: 38)),
                Rear(rear),
                Rear(wing.Scaled(0.4f).Turned(pitch: 90).Moved(-19, 0, 0))
            )
            .Add(Plates, Turquoise, Rear(fin), Front(Block(20, 0.9f, 6.5f, 10, -0.9f)))
            .Add(Plain, 0x24282c, Front(windows));

        // These two place the halves. Parts are modelled on a level, unbroken aircraft, and
        // whatever belongs to a half has to pass through its function to keep its place after the
        // break.
        static Shape Front(Shape shape) => shape.Turned(0, 8, 9).Moved(0, 2, 0);
        static Shape Rear(Shape shape) => shape.Turned(-12, 16, -14).Moved(-4, 2, 0);
    }

    /// <summary>
    /// The building's front is at z = 12 - 5 = 7 and the dark openings at 6.9, just before it. The
    /// canopy's posts are 6.4 high, exactly where its roof begins, and the tall pole carries a sign
    /// turned to face along the road.
    /// </summary>
    public static Model FuelStation() =>
        new Model { Reach = Chunks.Long }
            .Add(Concrete, 0xf4e2c0, Block(22, 6, 10, z: 12), Block(9, 8, 11, 14, z: 12))
            .Add(Plain, 0x24383c, Card(5, 2.6f, -7, 1.6f, 6.9f).Repeated(3, new(6, 0, 0)))
            .Add(Corrugated, Turquoise, Block(24, 1.3f, 13, y: 6.4f), Block(23, 0.8f, 11, y: 6, z: 12))
            .Add(Plain, 0xe8e0d0, Post(0.5f, 6.4f, 9, 0, -3).Mirrored(), Post(0.6f, 17.5f, -16, 0, -3))
            .Add(Plates, 0xc8402c, Block(1.1f, 2.6f, 0.8f, -4.5f, 0, -2).Repeated(3, new(4.5f, 0, 0)))
            .Add(
                Signs.Adverts,
                0xffffff,
                Signs.Board(Signs.Fuel, 12, 0, 0, -0.35f).Around(2).Turned(yaw: 90).Moved(-16, 15.5f, -1),
                Signs.Board(Signs.Fuel, 14).Around(2).Moved(0, 7.7f, -6)
            );

    /// <summary>
    /// The legs taper to 0.7 of their width and end at 16, inside the tank, whose cone starts at
    /// 14.5. The roof's radius of 5.1 overhangs the tank's 4.6 and begins 0.2 below its rim, which
    /// closes the joint.
    /// </summary>
    public static Model WaterTower() =>
        new Model { Reach = Chunks.Long }
            .Add(Lattice, 0x7a4a30, Truss(new(0, -1, 0), new(0, 16, 0), 6).Tapered(0.7f, 0.7f))
            .Add(Plates, Turquoise, Turned(12, 0, 14.5f, 4.6f, 16, 4.6f, 23))
            .Add(Corrugated, Rusted, Turned(12, 5.1f, 22.8f, 0, 26));

    /// <summary>
    /// The tower narrows from 5.5 to 5.5 * 0.22 = 1.21, so the cap of 2.6 covers its open top. The
    /// engine shed stands beside it at x = 6.
    /// </summary>
    public static Model Derrick() =>
        new Model { Reach = Chunks.Long }
            .Add(Lattice, 0x6a3c28, Truss(new(0, 0, 0), new(0, 28, 0), 5.5f).Tapered(0.22f, 0.22f))
            .Add(
                Corrugated,
                Rusted,
                Block(2.6f, 1.6f, 2.6f, y: 27.5f),
                Block(6, 3.5f, 5, 6),
                Gable(6.6f, 1.4f, 5.6f, 6, 3.5f)
            );

    /// <summary>A railway on timber legs from cliff to cliff, with a train left on it.</summary>
    public static Model Trestle()
    {
        // The wagon is a model of its own so that the bridge can take three copies of it.
        var wagon = new Model()
            .Add(Plain, 0x2a2420, Block(10, 1.1f, 2.6f, y: 0.1f))
            .Add(Plates, Rusted, Block(8.6f, 3.2f, 2.6f, y: 1.2f).Tapered(1.2f, 1.3f));
        var bridge = new Model { Reach = Chunks.Long }
            .Add(
                Lattice,
                0x7a4a30,
                Truss(new(-44, 17.5f, 0), new(44, 17.5f, 0), 4),
                Truss(new(17, -4, 0), new(16, 16, 0), 4).Mirrored(),
                Bar(new(14.5f, 9, 0), new(8, 16, 0), 1).Mirrored()
            )
            .Add(Plain, 0x5a3c28, Block(88, 0.5f, 4.6f, y: 19.4f))
            .Add(Corrugated, Turquoise, Block(10, 3.6f, 3, 12.5f, 20.4f), Block(3.6f, 5, 3.3f, 9, 20.4f));
        // The wagons stand at x = 1, -10.4 and -21.8. Each is 10 long, so a step of 11.4 leaves a
        // gap of 1.4. Their floor at 19.8 + 0.1 meets the top of the deck at 19.4 + 0.5.
        for (int i = 0; i < 3; i++)
            bridge.Add(wagon, 1 - 11.4f * i, 19.8f, 0);
        return bridge;
    }

    /// <summary>One pair of ribs of a beast so large that the road runs through it, and their piece of the spine.</summary>
    public static Model Ribs(float height) =>
        new Model { Reach = Chunks.Long }.Add(
            Enamel,
            0xf0f0c8,
            Limb(
                    1,
                    0.35f,
                    5,
                    [
                        .. Outline
                            .Arc(default, 1, 90, -35, 7)
                            .Select(point => new Vector3(
                                point.X * 17.5f,
                                5 + point.Y * (height - 5),
                                point.X * 2
                            )),
                    ]
                )
                .Mirrored(),
            Turned(6, 0, -5, 1.5f, -4.6f, 0.9f, -2, 1.9f, 0, 0.9f, 2, 1.5f, 4.6f, 0, 5)
                .Turned(pitch: 90)
                .Moved(0, height, 0),
            Limb(0.9f, 0.1f, 4, new(0, height, 0), new(0, height + 3, 0.5f), new(0, height + 5.5f, 2))
        );

    public static Model Dish()
    {
        // With row vectors the left matrix applies first, so the dish tips back by 0.9 radians,
        // about 52 degrees, and is shifted afterwards. Swapping the two would swing the offset
        // round as well.
        var aim = Matrix4x4.CreateRotationX(-0.9f) * Matrix4x4.CreateTranslation(0, 0.6f, -1.4f);
        // Bowl, struts and receiver all take aim, which keeps the receiver over the bowl's centre.
        // The three struts run from the edge at radius 11 up to y = 13, inside the receiver block.
        var bowl = new Model()
            .Add(Enamel, 0xe8f4ec, Turned(14, 0, 0, 6, 1, 11, 3.2f, 14, 5.4f).TwoSided().Transformed(aim))
            .Add(
                Plain,
                Turquoise,
                (
                    Bar(new(0, 3.4f, 11), new(0, 13, 0), 0.4f).Around(3)
                    + Block(1.6f, 2, 1.6f, y: 12)
                    + Turned(14, 14, 5.3f, 14.2f, 6.2f).TwoSided()
                ).Transformed(aim)
            );
        // Only the bowl swings; the mast stays still. It is added at y = 19, the top of the mast,
        // which makes that point its pivot.
        return new Model { Foot = 7, Reach = Chunks.Long }
            .Add(Concrete, 0xf0ecc8, Turned(6, 5, -2, 2.2f, 13, 3, 14, 2, 19))
            .Add(bowl, Motions.Swing(50, 48), 0, 19, 0);
    }

    /// <summary>A hut of odd sheets, with an awning and a wind pump.</summary>
    public static Model Shack(int rgb) =>
        new Model { Reach = Chunks.Middle }
            .Add(Corrugated, rgb, Block(9, 5.5f, 7, y: -1), Block(5, 3.4f, 5, -1.5f, 4.5f, 0.6f))
            .Add(
                Corrugated,
                Rusted,
                Gable(6, 1.5f, 6, -1.5f, 7.9f, 0.6f),
                Shapes.Box(10, 0.2f, 4).Turned(pitch: -12).Moved(0, 3.9f, -5)
            )
            .Add(
                Plain,
                0x30241c,
                Card(1.6f, 3, 2, 0, -3.55f),
                Card(2.4f, 1.2f, -2, 1.7f, -3.55f),
                Card(2, 1.2f, -1.5f, 5.8f, -1.95f),
                Post(0.25f, 4.5f, 4.6f, -1, -6.7f).Mirrored()
            )
            .Add(
                Lattice,
                0x7a4a30,
                Truss(new(0, -1, 0), new(0, 13, 0), 2.6f).Tapered(0.2f, 0.2f).Moved(7, 0, 1)
            )
            .Add(WindWheel, Motions.Spin(z: -75), 6.6f, 13, 0.5f, 50);

    /// <summary>A set of mine timbers in the cave, hung with lanterns.</summary>
    public static Model PitProps(Color light)
    {
        // The points run from foot to foot without closing, so no beam crosses the floor, and both
        // feet go down to -1.
        var frame = Outline.Of(-13.6f, -1, -13, 6.5f, -7.5f, 10.4f, 7.5f, 10.4f, 13, 6.5f, 13.6f, -1);
        // Mirroring the lantern shape copies no light, so the two lamps are added one by one at
        // the same 9.5 to either side.
        return new Model { Reach = Chunks.Middle }
            .Add(Plain, 0x8a6038, Rib(frame, 0.9f))
            .Add(Glow, light + Color.Grey, Block(0.45f, 0.7f, 0.45f, 9.5f, 7.7f).Mirrored())
            .Lamp(9.5f, 7.6f, 0, light, 20, 2.6f)
            .Lamp(-9.5f, 7.6f, 0, light, 20, 2.6f);
    }

    /// <summary>A glowing vein of turquoise by the cave's wall, on the right.</summary>
    public static Model Crystals()
    {
        // The fixed seed gives the same vein on every call.
        var dice = new Dice(6);
        // The query is lazy, so the dice are thrown while the shape is being put together, three
        // times for each spike: size, pitch, then roll. Changing that order changes the whole
        // vein. The spikes stand 0.7 apart, from z = -2 to 2.2.
        var spikes = Enumerable
            .Range(0, 7)
            .Select(i =>
                Turned(4, 0.4f, 0, 0.55f, 2.6f, 0, 3.4f)
                    .Smoothed(10)
                    .Scaled(dice.Between(0.7f, 1.5f))
                    .Turned(dice.Between(-35, 35), 0, dice.Between(-10, 16))
                    .Moved(14.2f, 0.2f, i * 0.7f - 2)
            );
        // The shade rises with height and with normals facing up or towards positive z, so the
        // facets differ although the finish glows: 0.6 at y = 3 on a side facing along x. The lamp
        // stands at x = 12, before the spikes at 14.2.
        return new Model { Reach = Chunks.Short }
            .Add(
                Glow,
                0x50f0e0,
                new Shape(spikes).Shaded(vertex =>
                    0.3f + 0.1f * vertex.Position.Y + 0.2f * vertex.Normal.Z + 0.15f * vertex.Normal.Y
                )
            )
            .Lamp(12, 3, 0, new(0, 0.9f, 1), 14, 4);
    }

    /// <summary>Poles at these places, with wires from each to the next.</summary>
    public static Model Telegraph(RoadPose[] places)
    {
        // The pole starts 2 below the ground and so ends at 10, a little above the crossbar at
        // 9.3.
        var pole = Post(0.32f, 12, y: -2) + Bar(new(-1.4f, 9.3f, 0), new(1.4f, 9.3f, 0), 0.2f);
        // Pairing the list with itself less its first entry gives one span fewer than there are
        // poles. A single place therefore gets a pole without wires, and an empty array gets
        // neither.
        var wires =
            from span in places.Zip(places.Skip(1))
            from side in Scenery.Sides
            select Wire(Tip(span.First, side), Tip(span.Second, side), 1.2f, 0.07f);
        return new Model { Reach = Chunks.Middle }.Add(
            Plain,
            0x4a3424,
            places.Select(place => pole.Turned(place.Rotation).Moved(place.Position)).Concat(wires)
        );

        // Takes the same turn and move as the pole, so the wires meet the crossbar whichever way
        // it faces. The height of 9.4 is the bar's upper face, and 1.2 lies just inside its end at
        // 1.4.
        static Vector3 Tip(RoadPose place, int side) =>
            place.Position + place.Rotation.Apply(new(side * 1.2f, 9.4f, 0));
    }

    /// <summary>
    /// The arm starts on the trunk's axis, so its open end is hidden, then bends out to 1.5 and
    /// rises, with a small cone closing the tip. The end height must exceed from + 0.9 or the path
    /// folds back; the first arm has 3.3 against 5.2.
    /// </summary>
    static Shape Arm(float from, float to) =>
        Limb(
            0.36f,
            0.3f,
            5,
            new(0, from, 0),
            new(1.2f, from + 0.2f, 0),
            new(1.5f, from + 0.9f, 0),
            new(1.5f, to, 0)
        ) + Turned(5, 0.3f, 0, 0, 0.35f).Moved(1.5f, to, 0);
}

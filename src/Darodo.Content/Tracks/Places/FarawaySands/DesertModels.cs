using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The rocks, wrecks and outposts of the desert.</summary>
static class DesertModels
{
    const int Turquoise = 0x2ab0aa,
        Rusted = 0xa86040;

    static readonly Color[] Strata =
    [
        Color.Hex(0xc4703c),
        Color.Hex(0xe09a58),
        Color.Hex(0xb05a34),
        Color.Hex(0xecc088),
        Color.Hex(0xcc7c44),
    ];

    public static Finish Sandstone { get; } =
        new(
            "Sandstone",
            26,
            () =>
                Grey(512, 0.95f)
                    .Shade(
                        (u, v) =>
                        {
                            float bed = v * 14 + 2.4f * Noise.Tiled(u, v, 3, 4, down: 9) + 14;
                            float ledge =
                                Noise.Ramp(0.2f, 0, bed % 1)
                                * Noise.Ramp(0.3f, 0.7f, Noise.Tiled(u, v, 5, seed: 6, down: 14));
                            return (0.74f + 0.2f * Noise.Hash((int)bed % 14, 1) + 0.14f * (bed % 1))
                                * (1 - 0.4f * ledge);
                        }
                    )
                    .Shade((u, v) => 0.74f + 0.52f * Noise.Tiled(u, v, 20, 4, seed: 2, down: 5))
                    .Grain(0.07f)
        );

    /// <summary>Colours a model's rock in bands by height.</summary>
    public static Model Layered(Model model) => Rocky(model.Parts[Sandstone]);

    /// <summary>One piece of a canyon wall that rises from the ends of its whole stretch.</summary>
    public static Model Cliff(WallRun wall, Stretch whole)
    {
        var profile = Outline.Of(
            3,
            -0.1f,
            8,
            0.14f,
            9,
            0.4f,
            13,
            0.46f,
            12.5f,
            0.72f,
            16,
            0.78f,
            15.5f,
            0.97f,
            22,
            1.03f,
            38,
            0.95f,
            44,
            0.3f,
            52,
            -0.4f
        );
        Vector3[][] rows =
        [
            .. wall.Frames(7).Select(frame => profile.Select(point => Point(frame, point)).ToArray()),
        ];
        var cliff = Shapes.Sheet(rows, 14);
        return Rocky(wall.Side > 0 ? cliff : cliff.InsideOut());

        Vector3 Point(PathFrame frame, Vector2 point)
        {
            float rise = Noise.Ramp(0, 36, MathF.Min(frame.Distance - whole.From, whole.To - frame.Distance));
            float height = (22 + 30 * Noise.At(frame.Distance / 55, wall.Side * 9, 2)) * rise;
            float buttress = 9 * Noise.At(frame.Distance / 13, wall.Side * 5) * Maths.Saturate(point.Y * 5);
            var place =
                frame.Position
                + frame.Right.Flat() * wall.Side * (point.X + buttress)
                + Direction.Up * (point.Y * height - 1);
            return place + Noise.Offset(place / 6) * 2 * rise;
        }
    }

    public static Model Arch(int seed)
    {
        var rings = Outline
            .Arc(default, 1, -12, 192, 16)
            .Select(point =>
            {
                float girth = 4.2f + 7 * MathF.Pow(MathF.Abs(point.X), 4) + 1.5f * point.X;
                var outwards = new Vector3(point, 0);
                return Outline
                    .Circle(girth, 7)
                    .Select(around =>
                        outwards * new Vector3(33, 32, 0)
                        + outwards * around.X
                        + Direction.Forward * around.Y * 1.2f
                    )
                    .ToArray();
            });
        return Rocky(Shapes.Loft([.. rings]).Roughened(2.8f, 7, seed, 14));
    }

    /// <summary>Sheer sides on a skirt of scree. A thin one is a spire.</summary>
    public static Model Mesa(float radius, float height, int seed)
    {
        var profile = Outline.Of(
            1.6f,
            -0.12f,
            1.14f,
            0.26f,
            1.02f,
            0.3f,
            0.98f,
            0.6f,
            0.86f,
            0.64f,
            0.88f,
            0.9f,
            0.92f,
            0.93f,
            0.76f,
            1,
            0,
            1.02f
        );
        var mesa = Shapes
            .Lathe([.. profile.Select(point => point * new Vector2(radius, height))], radius > 15 ? 16 : 7)
            .Warped(point =>
                point + point.Flat() * (Noise.At(point.Flat().Unit() * 2.6f, 2, seed) - 0.55f) * 0.7f
            )
            .Roughened(radius * 0.1f + 0.6f, radius * 0.4f, seed, 14);
        return Rocky(mesa, radius * 1.35f);
    }

    public static Model Boulder(int seed) =>
        new Model { Reach = 260 }.Add(Sandstone, Strata[seed], Rock(2, seed));

    public static Model Cactus() =>
        new Model { Foot = 1, Reach = 240 }.Add(
            Plain,
            0x5a8a4c,
            Turned(5, 0.42f, -0.5f, 0.48f, 6, 0, 6.7f),
            Arm(2.4f, 5.2f),
            Arm(3.2f, 4.9f).Turned(yaw: 160)
        );

    public static Model Wreck(int rgb)
    {
        var body = Shapes
            .Extrude(Outline.Of(-2.6f, 0.1f, 2.6f, 0.1f, 2.5f, 0.9f, -2.6f, 1), 2)
            .Add(Block(1.7f, 0.1f, 1.7f, -0.4f, 1.6f));
        var cabin = Shapes.Extrude(Outline.Of(-1.8f, 0.9f, 1.1f, 0.9f, 0.45f, 1.6f, -1.25f, 1.6f), 1.7f);
        var wheel = Turned(6, 0.45f, 0, 0.45f, 0.3f, 0, 0.3f).Turned(pitch: 90).Moved(1.6f, 0.4f, 0.8f);
        return new Model()
            .Add(Plates, rgb, body.Turned(6, 0, 5))
            .Add(Plain, 0x2a2420, (cabin + wheel.Mirrored().Around(2)).Turned(6, 0, 5));
    }

    /// <summary>Broken in two, with one wing in the air.</summary>
    public static Model AirlinerWreck()
    {
        var front = Turned(10, 0, 0, 3.2f, 0, 3.2f, 20, 2.4f, 24, 0.9f, 27, 0, 27.6f).Turned(roll: -90);
        var rear = Turned(10, 0, 0, 3.2f, 0, 3.1f, 8, 0.7f, 21).Turned(roll: 90);
        var wing = Shapes.Extrude(Outline.Of(2, 0, 11, 0, 1, 25, -2, 25), 0.7f);
        var fin = Shapes.Extrude(Outline.Of(-12, 1.5f, -19.5f, 0.5f, -23, 12, -20, 12), 0.6f);
        var engine = Turned(8, 0, 0, 1.2f, 0, 1.6f, 4, 0, 3.6f).Turned(roll: -90).Moved(6, 9, -2);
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

        static Shape Front(Shape shape) => shape.Turned(0, 8, 9).Moved(0, 2, 0);
        static Shape Rear(Shape shape) => shape.Turned(-12, 16, -14).Moved(-4, 2, 0);
    }

    public static Model FuelStation() =>
        new Model { Reach = 600 }
            .Add(Concrete, 0xf4e2c0, Block(22, 6, 10, z: 12), Block(9, 8, 11, 14, z: 12))
            .Add(Plain, 0x24383c, Card(5, 2.6f, -7, 1.6f, 6.9f).Repeated(3, new(6, 0, 0)))
            .Add(Corrugated, Turquoise, Block(24, 1.3f, 13, y: 6.4f), Block(23, 0.8f, 11, y: 6, z: 12))
            .Add(Plain, 0xe8e0d0, Post(0.5f, 6.4f, 9, 0, -3).Mirrored(), Post(0.6f, 15, -16, 0, -3))
            .Add(Plates, 0xc8402c, Block(1.1f, 2.6f, 0.8f, -4.5f, 0, -2).Repeated(3, new(4.5f, 0, 0)))
            .Add(
                Signs.Adverts,
                0xffffff,
                Signs.Board(Signs.Fuel, 12, 0, 0, -0.35f).Around(2).Turned(yaw: 90).Moved(-16, 13, -1),
                Signs.Board(Signs.Fuel, 14, 0, 7.7f, -6).TwoSided()
            );

    public static Model WaterTower() =>
        new Model { Reach = 700 }
            .Add(Lattice, 0x7a4a30, Truss(new(0, -1, 0), new(0, 16, 0), 6).Tapered(0.7f, 0.7f))
            .Add(Plates, Turquoise, Turned(12, 0, 14.5f, 4.6f, 16, 4.6f, 23))
            .Add(Corrugated, Rusted, Turned(12, 5.1f, 22.8f, 0, 26));

    public static Model Derrick() =>
        new Model { Reach = 800 }
            .Add(Lattice, 0x6a3c28, Truss(new(0, 0, 0), new(0, 28, 0), 5.5f).Tapered(0.22f, 0.22f))
            .Add(
                Corrugated,
                Rusted,
                Block(2.6f, 1.6f, 2.6f, y: 27.5f),
                Block(6, 3.5f, 5, 6),
                Gable(6.6f, 1.4f, 5.6f, 6, 3.5f)
            );

    /// <summary>Poles at these places, with wires from each to the next.</summary>
    public static Model Telegraph(RoadPose[] places)
    {
        var pole = Post(0.32f, 12, y: -2) + Bar(new(-1.4f, 9.3f, 0), new(1.4f, 9.3f, 0), 0.2f);
        var wires =
            from span in places.Zip(places.Skip(1))
            from side in Scenery.Sides
            select Wire(Tip(span.First, side), Tip(span.Second, side), 1.2f, 0.07f);
        return new Model { Reach = Chunks.Middle }.Add(
            Plain,
            0x4a3424,
            places.Select(place => pole.Turned(place.Rotation).Moved(place.Position)).Concat(wires)
        );

        static Vector3 Tip(RoadPose place, int side) =>
            place.Position + place.Rotation.Apply(new(side * 1.2f, 9.4f, 0));
    }

    static Shape Arm(float from, float to) =>
        Shapes.Loft(
            [
                .. PathFrame
                    .Along([
                        new(0, from, 0),
                        new(1.2f, from + 0.2f, 0),
                        new(1.5f, from + 0.9f, 0),
                        new(1.5f, to, 0),
                    ])
                    .Select(frame => Outline.Circle(0.33f, 4).Select(frame.Point).ToArray()),
            ],
            creaseDegrees: 100
        );

    static Model Rocky(Shape shape, float? foot = null) =>
        new Model { Foot = foot }.Add(
            Sandstone,
            Color.White,
            shape.Painted(vertex =>
            {
                float band = Maths.Wrap(vertex.Position.Y / 9, Strata.Length);
                return Color.Lerp(
                    Strata[(int)band % Strata.Length],
                    Strata[((int)band + 1) % Strata.Length],
                    band % 1
                );
            })
        );
}

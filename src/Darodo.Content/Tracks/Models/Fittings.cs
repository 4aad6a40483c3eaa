/*
 * Assembles roadside and industrial models from simple shapes, each method returning a new Model
 * for its caller to place. Shapes are grouped by finish and colour, and Add changes the model it
 * is called on, so pieces can be chained or added in a loop. Parts that move are built as models
 * of their own and nested with a motion, which leaves what surrounds them still. Fronts and lamp
 * arms point to -z. Where a light colour is given, the glowing surface is that colour plus grey,
 * paler than the light it casts.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>Roadside and industrial things that several places have.</summary>
static class Fittings
{
    public static readonly Color Beacon = new(1, 0.12f, 0.08f);

    /// <summary>Posts and machines against the light in a hall.</summary>
    static readonly Finish Doorway = new(
        "Doorway",
        0,
        () =>
            new(
                64,
                64,
                (u, v) =>
                    Color.White.Shaded(
                        v < 0.5f * Noise.Hash((int)(u * 9), 2)
                        || u * 3 % 1 < 0.08f
                        || v * 4 % 1 < 0.08f && v > 0.6f
                            ? 0.3f
                            : 1 - 0.55f * v
                    )
            )
    )
    {
        // Nine columns of random height, up to half the picture, stand as machines, with three
        // uprights between them. The condition v > 0.6 leaves just one crossbar, at 0.75. The
        // light behind fades from 1 at the floor to 0.45 at the top.
        Glows = true,
    };

    /// <summary>A lamp whose arm reaches over the road; by day it has no light.</summary>
    public static Model StreetLamp(int rgb, Color? light)
    {
        // The post starts 2 below the ground and ends at 9, so the arm, which begins at 8.9, grows
        // out of its top.
        var lamp = new Model { Reach = Chunks.Short }.Add(
            Plain,
            rgb,
            Post(0.3f, 11, y: -2),
            Bar(new(0, 8.9f, 0), new(0, 10.2f, -3.4f), 0.2f),
            Block(0.7f, 0.25f, 1.8f, 0, 10.1f, -4)
        );
        // Without a light the bare lamp is returned. Otherwise a pane is turned to face down and
        // hung 0.05 under the head, so that the two surfaces do not coincide.
        return light is not { } color
            ? lamp
            : lamp.Add(Glow, color + Color.Grey, Shapes.Floor(0.6f, 1.6f).InsideOut().Moved(0, 10.05f, -4))
                .Lamp(0, 9.8f, -4, color, 21, 3);
    }

    /// <summary>A hoarding on legs, with changing pictures on both sides, that stands across the line of the road.</summary>
    public static Model Billboard(bool lit = false)
    {
        // At 16 by 4 the card has the proportions of an advert. It lies 0.05 in front of the
        // panel, whose face is at -0.3, and the half turn below does the same for the back.
        var face = Card(16, 4, 0, 8, -0.35f);
        var upright = Adverts
            .Boards(lit, face, face.Turned(yaw: 180))
            .Add(Plain, 0x34363c, Block(16.6f, 4.6f, 0.6f, y: 7.7f), Block(17, 0.2f, 2.2f, y: 7.4f))
            .Add(Lattice, 0x55565c, Truss(new(5, -1, 0), new(5, 7.5f, 0), 1.2f).Mirrored());
        // The yaw is applied to the finished hoarding, so boards, panel and legs turn together.
        return new Model { Reach = Chunks.Long }.Add(upright, 0, 0, 0, yaw: 90);
    }

    /// <summary>A girder over the road that carries boards.</summary>
    public static Model Gantry(int rgb, int board, bool lit = false) =>
        new Model { Reach = Chunks.Long }
            .Add(
                Lattice,
                rgb,
                Truss(new(16, -16, 0), new(16, 12, 0), 1.7f).Mirrored(),
                Truss(new(-17, 11, 0), new(17, 11, 0), 2)
            )
            .Add(
                lit ? Signs.Lightboxes : Signs.Adverts,
                0xffffff,
                Signs.Board(board, 15, 0, 9.2f, -1.15f).Around(2)
            )
            .Add(Plain, 0x2c2e33, Block(15.5f, 4.2f, 2.2f, y: 9));

    /// <summary>An extractor in a wall that faces -z, with light behind its blades.</summary>
    public static Model Fan(float radius, int light)
    {
        // One blade is drawn for a radius of 1, then scaled and copied seven times. Its tips stay
        // within 0.98 of the radius, inside the ring.
        var blades = new Model { Reach = Chunks.Short }.Add(
            Plain,
            0x26262c,
            Shapes
                .Polygon(Outline.Of(-0.1f, 0.1f, 0.1f, 0.1f, 0.42f, 0.88f, -0.06f, 0.97f))
                .Scaled(radius)
                .Around(7, Direction.Forward)
        );
        // The blades hang 0.12 in front of the glowing disc, so they show as dark shapes passing
        // over it.
        return new Model()
            .Add(Glow, light, Shapes.Disc(radius, 12).Turned(pitch: -90))
            .Add(Plates, 0x6a6c76, Shapes.Torus(radius, radius * 0.09f, 12, 4).Turned(pitch: 90))
            .Add(blades, Motions.Spin(z: 110), 0, 0, -0.12f);
    }

    /// <summary>Flies a wide circle to the right, from where it is put.</summary>
    public static Model Airship(int hull, int trim, bool lit = false)
    {
        // The ship sits at -60 in a model that turns about its own origin, and that model is put
        // at +60. The two cancel, so the flight begins where the airship is placed, with the
        // centre of its circle 60 to the side.
        const float Circle = 60;
        // The hull's numbers, after the count of sides, are pairs of radius and place along the
        // axis, from -34 to 32; the pitch lays that axis down. The floor turned inside out gives
        // the gondola an underside to be seen from the ground.
        var ship = new Model()
            .Add(
                Enamel,
                hull,
                Turned(10, 0, -34, 4, -28, 8.5f, -12, 9.5f, 4, 8, 20, 4.5f, 29, 0, 32).Turned(pitch: 90),
                Block(3, 2.6f, 10, 0, -11.5f, 6).Add(Shapes.Floor(3, 10).InsideOut().Moved(0, -11.5f, 6))
            )
            .Add(
                lit ? Glow : Plain,
                trim,
                Shapes.Box(0.5f, 20, 8).Moved(0, 0, -27),
                Shapes.Box(20, 0.5f, 8).Moved(0, 0, -27)
            )
            .Add(
                lit ? Signs.Lightboxes : Signs.Adverts,
                0xffffff,
                Signs.Board(1, 26, 0, -3.5f, -9.6f).Around(2).Turned(yaw: 90).Moved(0, 0, 2)
            );
        return new Model { Foot = 0.1f }.Add(
            new Model { Flies = true }.Add(ship, -Circle, 0, 0),
            Motions.Spin(y: 3),
            Circle,
            0,
            0
        );
    }

    /// <summary>A shaded lamp for a wall that faces -z.</summary>
    public static Model WallLamp(Color color) =>
        new Model()
            .Add(Glow, color + Color.Grey, Block(1.1f, 0.35f, 0.9f, z: -0.6f))
            .Lamp(0, -0.6f, -2.6f, color, 12)
            .Lamp(0, 0, -1, color.Shaded(0.8f), 0, 2.2f);

    public static Model Tank(float radius, float height, int rgb, Color light)
    {
        // A strip 1.3 high that climbs the shell while it goes 130 degrees round it, 0.7 clear of
        // the wall. Swapping the picture's axes lays the uprights of the lattice along the strip's
        // edges and repeats its bay 14 times on the way up.
        var stairs = Shapes
            .Grid(
                6,
                1,
                (u, v) =>
                    Rotations
                        .About(Direction.Up, 250 - 130 * u)
                        .Apply(new(0, u * height + 1.3f * v, radius + 0.7f))
            )
            .Mapped(vertex => new(vertex.Uv.Y, vertex.Uv.X * 14));
        // The parts are stacked by height: footing to 1.5, shell to the full height, then a roof
        // that overhangs by 0.3. The painted band is 0.1 wider than the shell, so it covers it.
        // For a height of 20 it runs from 14.4 to 16.4, with the lamp just below at 13.2.
        return new Model()
            .Add(
                Plates,
                rgb,
                Turned(14, radius, 1.5f, radius, height),
                Turned(14, radius + 0.3f, height, 0, height + radius * 0.22f)
            )
            .Add(Concrete, 0x77726e, Turned(14, radius + 0.4f, -2, radius + 0.4f, 1.5f))
            .Add(Plain, 0xb8482a, Turned(14, radius + 0.1f, height * 0.72f, radius + 0.1f, height * 0.82f))
            .Add(
                Plates,
                0x6a6a74,
                Pipe(
                        0.5f,
                        new(0, -1, -radius - 0.9f),
                        new(0, height + 2.5f, -radius - 0.9f),
                        new(0, height + 2.5f, 0)
                    )
                    .Turned(yaw: 82)
            )
            .Add(Lattice, 0xe8b040, stairs, Railing(radius + 0.3f, height, 14))
            .Add(WallLamp(light), 0, height * 0.66f, -radius);
    }

    /// <summary>A hall whose gables face the road, with a band of windows.</summary>
    public static Model Shed(int bays, float height, float depth, int rgb, Finish windows, Color light)
    {
        const float Bay = 16;
        float width = bays * Bay;
        // One lamp model serves for the side walls and for the closed doors in the loop.
        var lamp = WallLamp(light);
        // The walls are layers that meet at heights 4, 8 and 16, so the height should be above 16
        // for the topmost one. The front row of bays + 1 posts includes the corners; the mirrored
        // pair adds the middle and the back of each side.
        var shed = new Model()
            .Add(Brick, 0xa86a54, Walls(width + 0.4f, depth + 0.4f, -2, 4))
            .Add(Corrugated, rgb, Walls(width, depth, 4, 8), Walls(width, depth, 16, height))
            .Add(windows, rgb, Walls(width, depth, 8, 16))
            .Add(
                Plain,
                0x4a4a54,
                Post(0.9f, height, -width / 2, 0, -depth / 2).Repeated(bays + 1, new(Bay, 0, 0)),
                Post(0.9f, height, width / 2, 0, 0).Repeated(2, new(0, 0, depth / 2)).Mirrored()
            )
            .Add(Plain, 0xd8d4cc, Walls(width + 0.5f, depth + 0.5f, 15.6f, 16.4f))
            .Add(
                Plates,
                0x9aa0aa,
                Pipe(0.9f, new(1, -1, 0), new(1, height + 9, 0)).Moved(width / 2, 0, -depth / 3)
            )
            .Add(lamp, width / 2, 7.6f, -depth / 5, -90)
            .Add(lamp, -width / 2, 7.6f, -depth / 5, 90);
        for (int bay = 0; bay < bays; bay++)
        {
            // The middle of a bay, counted from the centre of the hall: three bays give -16, 0 and
            // 16.
            float x = (bay + 0.5f) * Bay - width / 2;
            // The brick skirt stands out 0.2 from the wall, so 0.3 puts the doors in front of it.
            float front = -depth / 2 - 0.3f;
            // Each bay gets its own gable, a little wider than the bay, so that neighbours
            // overlap. The trim is mirrored before it is moved, because the mirroring is about x =
            // 0.
            shed.Add(
                    Corrugated,
                    rgb,
                    Gable(Bay + 1, 4.5f, depth + 1.2f, x, height),
                    Block(3, 2, depth * 0.7f, x, height + 3.6f)
                )
                .Add(
                    Plain,
                    0xd8d4cc,
                    Bar(new(Bay / 2 + 0.7f, height, 0), new(0, height + 4.7f, 0), 0.7f)
                        .Mirrored()
                        .Moved(x, 0, front - 0.4f)
                )
                .Add(Hazard, 0xffffff, Card(8, 0.7f, x, 6.5f, front - 0.05f));
            // Bays alternate from a closed door under a lamp to an open, glowing one that throws
            // light outside; with three bays only the middle one is open.
            if (bay % 2 == 0)
                shed.Add(Corrugated, 0x6a7480, Card(7, 6.5f, x, 0, front)).Add(lamp, x, 7.6f, front);
            else
                shed.Add(Doorway, light + Color.Grey.Shaded(0.3f), Card(7, 6.5f, x, 0, front))
                    .Lamp(x, 3, front - 3, light, 19, 4);
        }
        return shed;
    }

    /// <summary>A line of pennants across the road.</summary>
    public static Model Bunting(params int[] colors)
    {
        const int Pennants = 22;
        // The ends lie opposite each other about the upright axis. The posts below depend on this:
        // one is placed at the second end, and its half-turn copy stands at the first.
        var (from, to) = (new Vector3(-14.4f, 11.5f, -3), new Vector3(14.4f, 11.5f, 3));
        // Pennants hang at 1/23 to 22/23 of the wire, so none touches a post. They use the wire's
        // own sag of 2.4, and must, to stay on it. Colours repeat in turn, and an empty list would
        // fail on the remainder by zero.
        var pennants = Enumerable
            .Range(1, Pennants)
            .Select(i =>
                Shapes
                    .Polygon(Outline.Of(-0.5f, 0, 0, -1.4f, 0.5f, 0))
                    .Moved(Hanging(from, to, 2.4f, i / (Pennants + 1f)))
                    .Painted(Color.Hex(colors[i % colors.Length]))
            );
        return new Model { Foot = 1, Reach = Chunks.Short }
            .Add(Plain, 0x3a3432, Wire(from, to, 2.4f), Post(0.3f, 15, to.X, -3, to.Z).Around(2))
            .Add(Cloth, 0xffffff, new Shape(pennants).TwoSided());
    }

    /// <summary>
    /// Only the mast is tapered; the two crossarms are separate trusses and keep their thickness to
    /// the ends.
    /// </summary>
    public static Model Pylon() =>
        new Model { Foot = 4, Reach = Chunks.Long }.Add(
            Lattice,
            0x4a4c55,
            Truss(new(0, -1, 0), new(0, 38, 0), 5.5f).Tapered(0.2f, 0.2f),
            Truss(new(-9, 27, 0), new(9, 27, 0), 1.3f),
            Truss(new(-6.5f, 33, 0), new(6.5f, 33, 0), 1.1f)
        );

    /// <summary>A bank of floodlights on a mast.</summary>
    public static Model Floodlight(int rgb, Color? light)
    {
        // Adding grey to a missing light gives null, so the lamps then fall back to a pale colour
        // and still look like glass by day. Four cards repeated in two rows make eight lamps, 0.05
        // in front of the panel.
        var mast = new Model { Foot = 2, Reach = Chunks.Long }
            .Add(Lattice, rgb, Truss(new(0, -1, 0), new(0, 34, 0), 2.2f).Tapered(0.55f, 0.55f))
            .Add(Plain, 0x3a3c44, Block(7.4f, 4.2f, 0.6f, 0, 32.5f, -0.8f))
            .Add(
                Glow,
                light + Color.Grey ?? Color.Hex(0xdfe8f0),
                Card(1.3f, 1.4f, -2.6f, 33, -1.15f).Repeated(4, new(1.73f, 0, 0)).Repeated(2, new(0, 1.8f, 0))
            );
        // One light stands for the whole bank, placed before its middle; without a colour the mast
        // casts none.
        return light is { } color ? mast.Lamp(0, 34, -3, color.Shaded(0.8f), 62, 11) : mast;
    }

    public static Model Drums(int rgb)
    {
        // The profile goes up the side and in across the lid; it has no bottom, as each drum
        // stands on something.
        var drum = Turned(7, 0.55f, 0, 0.55f, 1.6f, 0, 1.6f);
        // Three drums stand 1.2 apart, a little more than their width of 1.1. The upper two rest
        // at a height of 1.6 and halfway between their neighbours, at 0.6 and 1.8.
        return new Model().Add(
            Plates,
            rgb,
            drum.Repeated(3, new(1.2f, 0, 0.2f)),
            drum.Moved(0.6f, 1.6f, 0.1f),
            drum.Moved(1.8f, 1.6f, 0.3f)
        );
    }
}

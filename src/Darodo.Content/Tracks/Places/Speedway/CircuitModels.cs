/*
 * Builds the models that dress the speedway, from grandstands and towers to flags and balloons,
 * and paints the finishes that belong to them. Speedway's AddViaduct, AddVenue and AddCity call
 * the public methods, which return a new Model made of shapes paired with a finish and a colour.
 * The finishes are static and shared between those models, and their pictures are given as
 * functions of u and v. CrowdRows ties the painted crowd to the stands: PaintCrowd paints that
 * many rows, and Grandstand cuts the picture into as many strips.
 */
using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The stands, towers and bunting of the speedway.</summary>
static class CircuitModels
{
    /// <summary>
    /// Grandstand and Hoop compare their rgb with these by value to choose a finish, so a shade
    /// that is merely close to Red or White takes the other branch.
    /// </summary>
    public const int Red = 0xd8222a,
        Blue = 0x2468d0,
        White = 0xffffff;

    /// <summary>
    /// Changing this alters the depth and height of the seats in Grandstand, but not the body under
    /// them, whose outline is written for 20 rows.
    /// </summary>
    const int CrowdRows = 20;

    /// <summary>
    /// Red and white hold two of the eight places each, so an even pick puts half the crowd in
    /// them.
    /// </summary>
    static readonly int[] Shirts =
    [
        0xe0242c,
        0xffffff,
        0xe0242c,
        0x2460c8,
        0xf2c21c,
        0x58b8f0,
        0xffffff,
        0x38a060,
    ];

    static readonly Finish Crowd = new("Crowd", 0, PaintCrowd);

    static readonly Finish RedCanvas = Canvas(Red),
        BlueCanvas = Canvas(Blue);
    /// <summary>
    /// The 4 in the gradient must match the 4 in the second Joint, so that the shade starts afresh
    /// at each floor line. The slanting reflections depend on (u + v) * 4, which completes whole
    /// waves over the picture and so leaves no seam where it repeats.
    /// </summary>
    static readonly Finish Glazing = new(
        "Glazing",
        16,
        () =>
            new(
                128,
                128,
                (u, v) =>
                    Color
                        .Lerp(
                            Color.Hex(0x1c4478, 0.7f),
                            Color.Hex(0x88c0ec, 0.7f),
                            v * 4 % 1 * 0.5f + 0.4f * Noise.Ramp(0.2f, 0.6f, float.SinPi((u + v) * 4))
                        )
                        .Shaded(1 - 0.6f * MathF.Max(Joint(u, 8, 0.04f), Joint(v, 4, 0.04f)))
            )
    );

    /// <summary>Panels round a tube, with a band of triangular openings along each side. Its u runs across the tube.</summary>
    public static Finish Shell { get; } =
        new(
            "Shell",
            0,
            () =>
                new(
                    512,
                    64,
                    (u, v) =>
                    {
                        // Distance from the crown, 0 at the top of the tube and 0.5 at its feet,
                        // which makes both sides alike.
                        float across = MathF.Abs(u - 0.5f);
                        // Runs from 0 in the middle of a panel to 1 at its ends, and gives the
                        // openings their slanting edges.
                        float zigzag = MathF.Abs(v - 0.5f) * 2;
                        // Two rows of openings lie between 0.1 and 0.38 from the crown: row goes
                        // from 0 to 1 over the first and from 1 to 2 over the second.
                        float row = (across - 0.1f) / 0.14f;
                        // Positive inside an opening and negative on the frame. Half way along a
                        // panel at across 0.17, row is 0.5 and zigzag 0, so the smaller of 0.42
                        // and 0.38 gives 0.38. Outside the two rows the -1 keeps the panel solid.
                        float opening = MathF.Min(
                            row is > 0 and < 2 ? 0.42f - MathF.Abs(row % 1 - 0.5f) : -1,
                            MathF.Abs(MathF.Abs(row - 1) - zigzag) - 0.12f
                        );
                        // Alpha drops from 1 at an opening of -0.05 to 0 at about 0.033, a steep
                        // edge for the cutout to cut along. The shading darkens the frame just
                        // before that edge, so that the holes get a rim.
                        return Color
                            .Hex(across is > 0.03f and < 0.05f ? Blue : White)
                            .Shaded(
                                0.74f - 0.2f * Joint(v, 1, 0.015f) - 0.2f * Noise.Ramp(-0.07f, -0.03f, opening)
                            )
                            .WithAlpha(0.4f - opening * 12);
                    }
                )
        )
        {
            IsCutout = true,
        };

    /// <summary>A stand whose front row is so high above the ground.</summary>
    public static Model Grandstand(float level, int rgb)
    {
        // Four boards of 11 side by side fill this width, and the centres (i - 1.5) * 11 run from
        // -16.5 to 16.5.
        const float Width = 44;
        // A row is one flat card, 0.75 higher and 1.07 further back than the row before it. It
        // shows its own strip of the crowd picture, run twice across the width: row 3 takes v from
        // 0.15 to 0.2.
        var seats = Enumerable
            .Range(0, CrowdRows)
            .Select(row =>
                Card(Width, 1.15f, 0, level + 0.9f + row * 0.75f, 0.5f + row * 1.07f)
                    .MappedInto(new(0, (float)row / CrowdRows), new(2, 1f / CrowdRows))
            );
        // The outline has depth as x and height as y, and the turn lays the depth along z, behind
        // the front row. Its slope from (0.4, level + 0.6) to (22, level + 15.7) climbs 0.7 per
        // unit, as the seats do, so steps and slope must change together or the rows sink in or
        // float.
        var body = Shapes
            .Extrude(
                Outline.Of(
                    0,
                    level - 2,
                    8,
                    level - 3,
                    12,
                    -3,
                    23,
                    -3,
                    23,
                    level + 18,
                    22,
                    level + 18,
                    22,
                    level + 15.7f,
                    0.4f,
                    level + 0.6f,
                    0,
                    level + 1.6f
                ),
                Width,
                creaseDegrees: 10
            )
            .Turned(yaw: -90);
        // Four humps cross the width, and eight columns are just enough to catch them: u = 1/8
        // falls on a ridge and u = 2/8 in a valley. With four columns the sine would be zero at
        // each vertex and the roof would lose its humps. The mapping then lays one canvas bay on
        // each hump.
        var roof = Shapes
            .Grid(
                8,
                3,
                (u, v) =>
                    new(
                        (u - 0.5f) * Width,
                        level + 27 - 5 * v * v + 1.3f * MathF.Abs(float.SinPi(u * 4)),
                        1 + 23 * v
                    ),
                10
            )
            .Mapped(vertex => vertex.Uv * new Vector2(4, 1));
        // One frame of mast, stay and roof beam, drawn at x = 0. It is moved to -21.5 and repeated
        // in steps of 21.5, which puts frames at both ends and in the middle.
        var ribs = new Shape(
            Bar(new(0, level + 10, 23.5f), new(0, level + 33, 25), 0.8f),
            Bar(new(0, level + 33, 25), new(0, level + 27, 3), 0.25f),
            Bar(new(0, level + 21.6f, 24), new(0, level + 26.6f, 1), 0.5f)
        );
        // Cards and boards face the front, towards -z. Those for the rear wall are placed at
        // negative z and then turned by 180 degrees, so the card at -23.15 ends up just behind the
        // wall at 23, with its board beyond it. An rgb other than Red gets the blue canvas and the
        // second set of front boards, while the plain parts keep the rgb itself.
        return new Model { Reach = Chunks.Long }
            .Add(Crowd, White, seats)
            .Add(Enamel, White, body)
            .Add(rgb == Red ? RedCanvas : BlueCanvas, White, roof.TwoSided())
            .Add(Enamel, White, ribs.Moved(-Width / 2 + 0.5f, 0, 0).Repeated(3, new(Width / 2 - 0.5f, 0, 0)))
            .Add(
                Plain,
                rgb,
                Bar(new(Width / 2, level + 1.6f, 0), new(Width / 2, level + 17.4f, 22), 1.5f).Mirrored(),
                Block(Width, 0.4f, 0.5f, 0, level + 1.4f),
                Card(Width, 13, 0, level + 5, -23.15f).Turned(yaw: 180)
            )
            .Add(
                Signs.Adverts,
                White,
                Signs.Board(rgb == Red ? 0 : 4, 36, 0, level + 7, -24.2f).Turned(yaw: 180)
            )
            .Add(
                Signs.Adverts,
                White,
                Enumerable
                    .Range(0, 4)
                    .SelectMany(i =>
                        (Shape[])
                            [
                                Signs.Board(i * 2 + 1, 11, (i - 1.5f) * 11, level + 17, 21.9f),
                                Signs.Board(
                                    i / 2 * 2 + (rgb == Red ? 0 : 4),
                                    11,
                                    (i - 1.5f) * 11,
                                    level - 1.4f,
                                    -0.1f
                                ),
                            ]
                    )
            );
    }

    /// <summary>
    /// The two balconies of spectators reuse the lowest strip of the crowd picture and are spaced
    /// 4.2 apart to match the decks at 15.4 and 19.6. The lit screen stands 0.1 in front of its
    /// dark casing, or the two would flicker through each other.
    /// </summary>
    public static Model Pavilion() =>
        new Model()
            .Add(Glazing, White, Walls(40, 16, -2, 12, 24))
            .Add(Enamel, White, Deck(43, 21, 15.4f), Deck(42, 20, 19.6f))
            .Add(
                Crowd,
                White,
                Card(36, 1.15f, 0, 16.5f, -9.6f)
                    .Repeated(2, new(0, 4.2f, 0.4f))
                    .MappedInto(default, new(1.6f, 1f / CrowdRows))
            )
            .Add(Plain, Red, Deck(44, 23, 24))
            .Add(Plain, 0x20242c, Block(28.8f, 7.6f, 1, 0, 25, -9))
            .Add(Adverts.Boards(lit: true, Card(28, 7, 0, 25.3f, -9.6f)), 0, 0, 0);

    /// <summary>
    /// Turned takes a number of sides and then pairs of radius and height from the bottom up: the
    /// shaft starts with radius 5 at -3, below the ground line, and flares to 10 at 43. The red
    /// collars are slightly wider than the parts they cover, so that they show.
    /// </summary>
    public static Model ControlTower() =>
        new Model()
            .Add(
                Enamel,
                White,
                Turned(10, 5, -3, 3.4f, 22, 3.4f, 38, 10, 43),
                Turned(12, 12.5f, 51, 12, 52.5f, 0, 55),
                Post(0.5f, 14, y: 54)
            )
            .Add(Glazing, White, Turned(12, 10, 44, 11.5f, 51))
            .Add(
                Plain,
                Red,
                Turned(12, 9.5f, 42.5f, 11, 43, 11, 44.5f),
                Turned(12, 11, 50.6f, 12.6f, 51),
                Turned(10, 3.6f, 24, 3.6f, 28)
            );

    /// <summary>The television tower that the first bend aims at.</summary>
    public static Model Needle() =>
        new Model()
            .Add(
                Enamel,
                White,
                Turned(10, 17, -3, 8, 40, 5, 100, 4.5f, 140, 19, 150),
                Turned(12, 19, 160, 5, 168, 2.5f, 185)
            )
            .Add(Glazing, White, Turned(14, 19, 150, 21, 155, 19, 160))
            .Add(Plain, Red, Turned(6, 2.5f, 185, 0.3f, 235), Turned(12, 5, 118, 10, 122, 5, 126));

    /// <summary>
    /// The red cap begins at the height where the glass ends, 116, but half a unit wider, and so
    /// hides the joint.
    /// </summary>
    public static Model RoundTower() =>
        new Model()
            .Add(Glazing, White, Turned(10, 15, -4, 19, 40, 17, 85, 11, 116))
            .Add(Plain, Red, Turned(10, 11.5f, 116, 10, 120, 0, 121));

    /// <summary>
    /// Sweeps a 2.2 by 1.6 rectangle along the vault's outline. A corner's X is laid along the line
    /// from the origin through the outline point, so the thickness follows the arch, and its Y
    /// becomes the length along the road. An outline point at the origin would have no direction to
    /// normalise.
    /// </summary>
    public static Model Hoop(float halfWidth, float height, int rgb) =>
        new Model { Reach = Chunks.Long }.Add(
            rgb == White ? Enamel : Plain,
            rgb,
            Shapes.Loft(
                [
                    .. Roadworks
                        .Vault(halfWidth, 3, height, 10)
                        .Select(point =>
                            Outline
                                .Rectangle(2.2f, 1.6f)
                                .Select(corner => new Vector3(
                                    point + Vector2.Normalize(point) * corner.X,
                                    corner.Y
                                ))
                                .ToArray()
                        ),
                ],
                creaseDegrees: 40
            ),
            Block(2 * halfWidth + 2.2f, 1.6f, 1.6f, y: -4.2f) // ties its feet together under the deck
        );

    /// <summary>
    /// The cloth's ripple is multiplied by u, so the edge at the pole stays straight while the free
    /// edge swings up to 0.3 either way. The same sideways offset drives the shading, from about
    /// 0.72 to 0.96, which brings out the folds.
    /// </summary>
    public static Model Flag(int rgb) =>
        new Model { Reach = Chunks.Short }
            .Add(Plain, 0xd0d4d8, Post(0.16f, 11, y: -2))
            .Add(
                Cloth,
                rgb,
                Shapes
                    .Grid(
                        1,
                        4,
                        (u, v) => new(0.3f * u * MathF.Sin(v * 6), 3.4f + 5.5f * v, 0.1f + u * (1 + 0.7f * v))
                    )
                    .Shaded(vertex => 0.84f + 0.4f * vertex.Position.X)
                    .TwoSided()
            );

    public static Model BigWheel()
    {
        // Also the number of spokes and of segments in the inner ring, so that the spokes meet its
        // corners.
        const int Cabins = 16;
        var hub = new Vector3(0, 58, 0);
        var rim = Outline.Circle(48, Cabins).Select(point => new Vector3(point, 0)).ToArray();
        // Built round its own origin, not at the hub, because the spin turns it about that point.
        // The cabins belong to the spinning model and so tilt with it.
        var wheel = new Model()
            .Add(
                Enamel,
                White,
                Shapes.Torus(48, 1, 24, 3).Turned(pitch: 90),
                Shapes.Torus(38, 0.6f, Cabins, 3).Turned(pitch: 90)
            )
            .Add(Enamel, White, rim.Select(place => Bar(default, place, 0.7f)))
            .Add(
                Plain,
                Red,
                rim.Select(place => Turned(5, 0, -3, 3, -1.4f, 3, 1.4f, 0, 3).Moved(place))
                    .Append(Shapes.Sphere(4.5f, 8))
            );
        // The legs do not turn: one bar is mirrored and then repeated half a turn round, which
        // makes four that meet at the hub.
        return new Model { Foot = 24 }
            .Add(Enamel, White, Bar(new(22, -2, 8), hub, 2.2f).Mirrored().Around(2))
            .Add(wheel, Motions.Spin(z: 4), hub.X, hub.Y, hub.Z);
    }

    public static Model Balloon(int rgb)
    {
        // Twelve sides match the twelve sectors of IsGore, so a face takes a single colour.
        // Another number of sides would make the stripes uneven.
        var envelope = Turned(12, 1.6f, 4, 6, 10, 9.4f, 16, 9.4f, 21, 6, 25.5f, 0, 27);
        return new Model { Foot = 0.1f, Reach = Chunks.Far }
            .Add(Enamel, White, envelope.Where((centre, _) => !IsGore(centre)))
            .Add(Plain, Color.Hex(rgb).Shaded(1.2f), envelope.Where((centre, _) => IsGore(centre)))
            .Add(Plain, 0x7a5a38, Block(2.2f, 1.6f, 2.2f, y: 0.1f), Post(0.15f, 2.6f, 1, 1.6f, 1).Around(4));

        // The sine changes sign every 30 degrees round the axis. A face centred at 15 degrees
        // gives sin 90 = 1 and takes the colour, while its neighbour at 45 gives sin 270 = -1 and
        // stays white.
        static bool IsGore(Vector3 point) => float.Sin(6 * MathF.Atan2(point.X, point.Z)) > 0;
    }

    /// <summary>One bay of a striped awning, which the sun shines through.</summary>
    static Finish Canvas(int stripe) =>
        new(
            "Canvas",
            0,
            () =>
                new(
                    64,
                    64,
                    (u, v) =>
                        Color
                            .Hex(u is > 0.25f and < 0.75f ? stripe : White, 0.55f)
                            .Shaded((0.82f + 0.2f * float.SinPi(u)) * (1 - 0.22f * Joint(v, 5, 0.04f)))
                )
        );

    /// <summary>A floor with rounded corners.</summary>
    static Shape Deck(float width, float depth, float y) =>
        Shapes.Loft([
            .. new[] { y, y + 1.2f }.Select(height =>
                Outline.Level(Outline.Rectangle(width, depth, 5, 2), height)
            ),
        ]);

    /// <summary>
    /// Paints the aisle and the benches first, then puts the spectators on top from the back row to
    /// the front, so that nearer people cover those behind. The figures draw from one dice in turn,
    /// so an added or removed draw changes those that come after it.
    /// </summary>
    static Painting PaintCrowd()
    {
        const int Seats = 32;
        var dice = new Dice(4);
        var stand = new Painting(
            512,
            256,
            (u, v) =>
                u < 0.06f
                    ? Color.White.Shaded(v * CrowdRows * 2 % 1 < 0.5f ? 0.9f : 0.7f)
                    : Color.Hex(0x30406c).Shaded(0.5f + v * CrowdRows % 1)
        );
        // Seats 0 and 1 are left out because the aisle fills u up to 0.06, and seat 2 begins at
        // 2/32 = 0.0625.
        for (int row = CrowdRows - 1; row >= 0; row--)
        for (int seat = 2; seat < Seats; seat++)
        {
            if (dice.Chance(0.06f))
                continue;
            // The offsets keep a figure low in its strip: a row is 0.05 high, and the head's
            // centre lies at most 0.0445 above its bottom. The cards show one strip each, so a
            // much higher head would be cut off.
            var (u, v) = (
                (seat + dice.Between(0.3f, 0.7f)) / Seats,
                (row + dice.Between(0.25f, 0.45f)) / CrowdRows
            );
            var shirt = Color.Hex(dice.Pick(Shirts));
            var skin = Color.Hex(dice.Pick(0xf8cca8, 0xf0c09a, 0xc08860, 0x8a5c40));
            stand
                .Line(new(u, v - 0.008f), new(u, v + 0.005f), 0.022f, shirt)
                .Disc(u, v + 0.022f, 0.0065f, skin);
            if (dice.Chance(0.25f))
                stand.Line(new(u + 0.009f, v + 0.01f), new(u + 0.014f, v + 0.028f), 0.005f, shirt);
        }
        // Done last, so that the figures get the same alpha as the background.
        return stand.Change((_, _, color) => color with { A = 0.55f });
    }
}

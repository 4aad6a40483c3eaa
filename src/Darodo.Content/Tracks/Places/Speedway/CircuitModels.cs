using static Darodo.Content.Finishes;
using static Darodo.Content.Kit;

namespace Darodo.Content;

/// <summary>The stands, towers and bunting of the speedway.</summary>
static class CircuitModels
{
    const int Red = 0xd8222a,
        White = 0xffffff;

    const int CrowdRows = 20;

    static readonly int[] Shirts =
    [
        0xe0242c,
        0xffffff,
        0xe0242c,
        0x2460c8,
        0xf2c21c,
        0x24282c,
        0xffffff,
        0x38a060,
    ];

    static readonly Finish Crowd = new("Crowd", 0, PaintCrowd);

    /// <summary>The sun shines through it.</summary>
    static readonly Finish Canvas = new(
        "Canvas",
        0,
        () => new(2, 2, Color.White.Shaded(0.92f).WithAlpha(0.5f))
    );
    static readonly Finish Glazing = new(
        "Glazing",
        16,
        () => Windows(Grey(128, 1), 4, new(0.98f, 0.7f), 1, 0x3c7cb4, 0).Mottle(0.15f, 2)
    );

    /// <summary>A stand whose front row is so high above the ground.</summary>
    public static Model Grandstand(float level)
    {
        const float Width = 44;
        var seats = Enumerable
            .Range(0, CrowdRows)
            .Select(row =>
                Card(Width, 1.15f, 0, level + 0.9f + row * 0.75f, 0.5f + row * 1.07f)
                    .MappedInto(new(0, (float)row / CrowdRows), new(2, 1f / CrowdRows))
            );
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
        var roof = Shapes.Grid(
            8,
            3,
            (u, v) =>
                new(
                    (u - 0.5f) * Width,
                    level + 27 - 5 * v * v + 1.3f * MathF.Abs(float.SinPi(u * 4)),
                    1 + 23 * v
                ),
            10
        );
        var ribs = new Shape(
            Bar(new(0, level + 10, 23.5f), new(0, level + 33, 25), 0.8f),
            Bar(new(0, level + 33, 25), new(0, level + 27, 3), 0.25f),
            Bar(new(0, level + 21.6f, 24), new(0, level + 26.6f, 1), 0.5f)
        );
        return new Model()
            .Add(Crowd, White, seats)
            .Add(Plain, 0xffffff, body)
            .Add(Canvas, White, roof.Where((centre, _) => MathF.Abs(centre.X) > Width / 4).TwoSided())
            .Add(Plain, White, ribs.Moved(-Width / 2 + 0.5f, 0, 0).Repeated(3, new(Width / 2 - 0.5f, 0, 0)))
            .Add(Plain, Red, roof.Where((centre, _) => MathF.Abs(centre.X) < Width / 4).TwoSided())
            .Add(
                Signs.Adverts,
                White,
                Enumerable.Range(0, 4).Select(i => Signs.Board(i * 2 + 1, 11, (i - 1.5f) * 11, level + 18, 22))
            );
    }

    public static Model Pavilion() =>
        new Model()
            .Add(Glazing, White, Walls(40, 16, -2, 12, 24))
            .Add(Concrete, White, Block(42, 0.8f, 20, y: 15.6f), Block(42, 0.8f, 19, y: 19.6f))
            .Add(Plain, Red, Block(43, 1.3f, 22, y: 24))
            .Add(Signs.Adverts, White, Signs.Board(Signs.Circuit, 16, 0, 25.3f, -9).TwoSided());

    public static Model ControlTower() =>
        new Model()
            .Add(
                Concrete,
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
                Concrete,
                White,
                Turned(10, 17, -3, 8, 40, 5, 100, 4.5f, 140, 19, 150),
                Turned(12, 19, 160, 5, 168, 2.5f, 185)
            )
            .Add(Glazing, White, Turned(14, 19, 150, 21, 155, 19, 160))
            .Add(Plain, Red, Turned(6, 2.5f, 185, 0.3f, 235), Turned(12, 5, 118, 10, 122, 5, 126));

    public static Model RoundTower() =>
        new Model()
            .Add(Glazing, White, Turned(10, 15, -4, 19, 40, 17, 85, 11, 116))
            .Add(Plain, Red, Turned(10, 11.5f, 116, 10, 120, 0, 121));

    public static Model Airship() =>
        new Model { Foot = 0.1f }
            .Add(
                Plain,
                White,
                Turned(12, 0, -34, 4, -28, 8.5f, -12, 9.5f, 4, 8, 20, 4.5f, 29, 0, 32).Turned(pitch: 90),
                Block(3, 2.6f, 10, 0, -11.5f, 6).Add(Shapes.Floor(3, 10).InsideOut().Moved(0, -11.5f, 6))
            )
            .Add(Plain, Red, Shapes.Box(0.5f, 20, 8).Moved(0, 0, -27), Shapes.Box(20, 0.5f, 8).Moved(0, 0, -27))
            .Add(
                Signs.Adverts,
                White,
                Signs.Board(1, 26, 0, -3.5f, -9.6f).Around(2).Turned(yaw: 90).Moved(0, 0, 2)
            );

    public static Model Hoop(float halfWidth, float height, int rgb) =>
        new Model { Reach = 700 }.Add(
            Plain,
            rgb,
            Shapes.Loft(
                [
                    .. Roadworks
                        .Vault(halfWidth, 3, height, 12)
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
            )
        );

    public static Model Flag(int rgb) =>
        new Model { Reach = 300 }
            .Add(Plain, 0xd0d4d8, Post(0.16f, 11, y: -2))
            .Add(
                Plain,
                rgb,
                Shapes
                    .Grid(
                        1,
                        3,
                        (u, v) => new(0.3f * u * MathF.Sin(v * 6), 3.4f + 5.5f * v, 0.1f + u * (1 + 0.7f * v))
                    )
                    .TwoSided()
            );

    static Painting PaintCrowd()
    {
        const int Seats = 32;
        var dice = new Dice(4);
        var stand = new Painting(
            256,
            256,
            (u, v) =>
                u < 0.06f
                    ? Color.White.Shaded(v * CrowdRows * 2 % 1 < 0.5f ? 0.9f : 0.7f)
                    : Color.Hex(0x8a5058).Shaded(0.5f + v * CrowdRows % 1)
        );
        for (int row = CrowdRows - 1; row >= 0; row--)
        for (int seat = 2; seat < Seats; seat++)
        {
            if (dice.Chance(0.12f))
                continue;
            var (u, v) = (
                (seat + dice.Between(0.3f, 0.7f)) / Seats,
                (row + dice.Between(0.25f, 0.45f)) / CrowdRows
            );
            stand
                .Line(new(u, v - 0.006f), new(u, v + 0.006f), 0.024f, Color.Hex(dice.Pick(Shirts)))
                .Disc(u, v + 0.024f, 0.008f, Color.Hex(dice.Pick(0xf0c09a, 0xb07850, 0x6a4630)));
        }
        return stand;
    }
}

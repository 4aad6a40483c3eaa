/*
 * Builds the garage room as one model: four walls of equal length, a ceiling, a few free-standing
 * props and a central lamp. Each wall method starts from Wall(), which supplies the bare surface,
 * and adds furniture from WorkshopProps in the wall's own coordinates: x runs along the wall, the
 * wall stands at z = 0 and the room lies towards -z. Room() then turns the walls and moves them
 * out by Reach. LeagueSignPlace feeds both the bench wall and the public corners, so the sign and
 * its reported position move together.
 */
using static Darodo.Content.Kit;
using static Darodo.Content.WorkshopProps;

namespace Darodo.Content;

/// <summary>Where everything stands in the workshop. The middle is left clear, out to where the camera goes.</summary>
static class WorkshopPlan
{
    /// <summary>Metres from the car to each wall.</summary>
    public const float Reach = 8.6f;
    public const float TurntableRadius = 3.1f;

    /// <summary>The car stands at height 0, on the turntable.</summary>
    public const float FloorLevel = -0.07f;

    /// <summary>
    /// Top of the walls and level of the ceiling. The corrugated band fills what is left above 4.6,
    /// so this must stay greater than that.
    /// </summary>
    const float Height = 7;
    /// <summary>
    /// Neon() makes a sign a quarter as tall as it is wide, so this one is 0.95 high; the corners
    /// below repeat that ratio.
    /// </summary>
    const float LeagueSignWidth = 3.8f;

    static readonly Finish LeagueSign = NeonSign("DARODO", Palette.Amber);
    static readonly Finish TuningSign = NeonSign("NITRAXA", Palette.Cyan);
    static readonly Finish OpenSign = NeonSign("RAM & RUN", Palette.Red);

    /// <summary>
    /// Must stay above LeagueSignCorners, since static fields are initialised in the order they are
    /// written and the corners would otherwise be worked out from a zero vector. The corners come
    /// to x from -5.3 to -1.5 and y from 2.35 to 3.3.
    /// </summary>
    static readonly Vector3 LeagueSignPlace = new(-3.4f, 2.42f, Reach);

    /// <summary>Opposite corners of the neon sign over the bench, on the scale of the showroom.</summary>
    public static readonly Vector3[] LeagueSignCorners =
    [
        LeagueSignPlace + new Vector3(-LeagueSignWidth / 2, FloorLevel, 0),
        LeagueSignPlace + new Vector3(LeagueSignWidth / 2, FloorLevel + LeagueSignWidth / 4, 0),
    ];

    /// <summary>The room, with its floor at height 0. The home screen looks into the corner between the door and the bench.</summary>
    public static Model Room() =>
        new Model()
            .Add(BenchWall(), 0, 0, Reach)
            .Add(DoorWall(), -Reach, 0, 0, -90)
            .Add(TyreWall(), 0, 0, -Reach, 180)
            .Add(StoreWall(), Reach, 0, 0, 90)
            .Add(Finishes.Plain, 0x20262e, Shapes.Floor(2 * Reach, 2 * Reach).InsideOut().Moved(0, Height, 0))
            .Add(Hoist(), -6.6f, 0, 6.5f, -40)
            .Add(Hoist(), 6.5f, 0, -6.4f, 150)
            .Add(Cone(), -6.9f, 0, -1.2f)
            .Add(Cone(), -6.6f, 0, -1.9f)
            .Lamp(0, 4.6f, 0, new(0.95f, 0.98f, 1.05f), 9.5f);

    /// <summary>
    /// Room() does not turn or shift this wall sideways, so the sign's X and Y are room coordinates
    /// as well, and its z is 0 because Room() adds Reach. Turning the wall would leave
    /// LeagueSignCorners pointing elsewhere. The bench's top shelf ends at 2.4, just below the sign
    /// at 2.42.
    /// </summary>
    static Model BenchWall() =>
        Wall()
            .Add(
                Neon(LeagueSign, LeagueSignWidth, new(1.3f, 0.6f, 0.1f)),
                LeagueSignPlace.X,
                LeagueSignPlace.Y,
                0
            )
            .Add(Bench(), -3.2f, 0, 0)
            .Add(Shelves(1), -7, 0, 0)
            .Add(WallLamp(), -7, 3.9f, 0)
            .Add(ToolChest(), 1.3f, 0, -0.1f)
            .Add(RimDisplay(), 2.6f, 2.5f, 0)
            .Add(WallLamp(), 2.6f, 3.9f, 0)
            .Add(TyreStack(4), 2.7f, 0, -0.6f)
            .Add(TyreStack(2), 3.5f, 0, -0.8f)
            .Add(Lockers(), 5.8f, 0, 0)
            .Add(Banner(2, 2.6f), 6.2f, 2.7f, 0)
            .Add(WallLamp(), 6.2f, 3.9f, 0)
            .Add(Drum(0xc4281e), 7.8f, 0, -0.7f);

    /// <summary>
    /// The lamp over the door sits at z = -0.5 because the shutter's housing is 0.5 deep there and
    /// would swallow a lamp at the wall. Drums are placed by their centre, so they must stand out
    /// by more than their radius of 0.315.
    /// </summary>
    static Model DoorWall() =>
        Wall()
            .Add(Door(), 3.6f, 0, 0)
            .Add(WallLamp(), 3.6f, 5, -0.5f)
            .Add(Drum(0xc4281e), 7.3f, 0, -1.2f)
            .Add(TyreRack(), -2, 0, 0)
            .Add(WallLamp(), -2, 4.1f, 0)
            .Add(Drum(0x2c5c94), -4, 0, -0.5f)
            .Add(Drum(0xf0a01c), -4.7f, 0, -0.6f)
            .Add(ToolChest(0x2c5c94), -6.3f, 0, -0.1f)
            .Add(Neon(OpenSign, 3, new(1.2f, 0.2f, 0.15f)), -6, 2.3f, 0);

    static Model TyreWall() =>
        Wall()
            .Add(TyreRack(), -6.6f, 0, 0)
            .Add(WallLamp(), -6.6f, 3.9f, 0)
            .Add(Bottles(), -4.2f, 0, 0)
            .Add(Banner(3, 1.4f), -4.2f, 1.7f, 0)
            .Add(Lockers(), -1.9f, 0, 0)
            .Add(WallLamp(), -2.6f, 3.9f, 0)
            .Add(Bench(), 3, 0, 0)
            .Add(Neon(TuningSign, 4, Cool), 3, 2.7f, 0)
            .Add(Shelves(2), 6.9f, 0, 0)
            .Add(WallLamp(), 6.9f, 3.9f, 0);

    /// <summary>
    /// Heights are chosen to stack: the shelves' posts end at 2.9, the banner's frame runs from
    /// 3.16 to 3.94 and its lamp hangs from 4.2. The number given to Shelves picks the goods, so
    /// each wall passes a different one.
    /// </summary>
    static Model StoreWall() =>
        Wall()
            .Add(Door(), -3.7f, 0, 0)
            .Add(WallLamp(), -3.7f, 5, -0.5f)
            .Add(Shelves(3), 2, 0, 0)
            .Add(Banner(4, 2.8f), 2, 3.2f, 0)
            .Add(WallLamp(), 2, 4.2f, 0)
            .Add(ToolChest(), 4.4f, 0, -0.1f)
            .Add(RimDisplay(), 5.9f, 2.5f, 0)
            .Add(WallLamp(), 5.9f, 3.9f, 0)
            .Add(TyreStack(5), 5.8f, 0, -0.6f)
            .Add(Drum(0x3c8a56), 6.8f, 0, -0.5f);

    /// <summary>Painted blocks below, brick above, then pipes and a band of windows.</summary>
    static Model Wall()
    {
        // Spans the room from corner to corner, so neighbouring walls meet without a gap.
        const float Width = 2 * Reach;
        // The bands share their edges: blocks to 1.3, stripe to 1.4, brick to 4.6, metal to the
        // ceiling; moving one edge means changing its neighbour too. Beam and pipe are eight
        // pieces of 2.15 laid end to end. The windows are four groups of three by two panes. Only
        // the left corner gets a pillar, because the next wall brings the one for the other end.
        return new Model()
            .Take(Finishes.Brick, Panel(Width, 1.3f).Tinted(Color.Hex(0x46607a)).BoxMapped(3.6f))
            .Add(Finishes.Plain, 0xf0a01c, Panel(Width, 0.1f, y: 1.3f))
            .Take(Finishes.Brick, Panel(Width, 3.2f, y: 1.4f).Tinted(Color.Hex(0xa48c80)).BoxMapped(3.6f))
            .Take(
                Finishes.Corrugated,
                Panel(Width, Height - 4.6f, y: 4.6f).Tinted(Color.Hex(0x5c6c7e)).BoxMapped(4)
            )
            .Add(
                Finishes.Plain,
                0x39424e,
                Block(Width / 8, 0.25f, 0.3f, -Width * 7 / 16, 4.5f, -0.15f).Repeated(8, new(Width / 8, 0, 0))
            )
            .Add(
                Finishes.Plain,
                0xa83428,
                Pipe(0.06f, new(-Reach, 4.33f, -0.14f), new(-Reach + Width / 8, 4.33f, -0.14f))
                    .Repeated(8, new(Width / 8, 0, 0))
            )
            .Add(
                Finishes.Glow,
                0x35608e,
                Card(0.8f, 0.5f, -7.4f, 5, -0.03f)
                    .Repeated(3, new(0.86f, 0, 0))
                    .Repeated(2, new(0, 0.56f, 0))
                    .Repeated(4, new(4.3f, 0, 0))
            )
            .Add(Pillar(Height), 0, 0, 0)
            .Add(Pillar(Height), -Reach + 0.3f, 0, -0.3f, -45);
    }

    static Finish NeonSign(string text, Color color) =>
        new(
            text,
            0,
            () =>
            {
                // Both passes write into this same box, so the sharp, nearly white letters land
                // exactly on their own blurred and brightened glow. Writing them before the blur
                // would smear them too.
                var box = new Rect(0.08f, 0.2f, 0.84f, 0.6f);
                return new Painting(512, 128, Color.Hex(0x10141a))
                    .Write(text, Font.Heading, box, color)
                    .Blur(9)
                    .Shade((_, _) => 1.7f)
                    .Write(text, Font.Heading, box, Color.Lerp(color, Color.White, 0.7f));
            }
        )
        {
            Glows = true,
        };
}

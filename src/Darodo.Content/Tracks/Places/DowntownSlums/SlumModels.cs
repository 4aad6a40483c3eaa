/*
 * Builds the houses, towers, street crossings and lights of a night city as Model objects, and
 * paints the textures they wear. Tenement sets a street floor, stacks boxes with AddFlats, which
 * hands back the roof height on which the next box stands, and finishes with AddSigns. Trades is
 * shared by much of the code: PaintNeon lays its names out on one sheet by index, and Across and
 * AddSigns cut the same cells out again, so that layout has to change in all three together.
 * Variety comes from the Dice passed in, so the order of the draws is part of the result.
 */
using static Darodo.Content.Finishes;

namespace Darodo.Content;

/// <summary>The stacked housing and the neon of the city.</summary>
static class SlumModels
{
    /// <summary>
    /// These two colours also tell the sides of the road apart: NeonRail and Bollard both give
    /// magenta to a positive side and cyan to the other.
    /// </summary>
    const int Magenta = 0xff3cc8,
        Cyan = 0x38e4ff;
    /// <summary>
    /// A storey is as high as one window row of Flats, 32 / 8 = 4, so walls built in whole storeys
    /// end between windows.
    /// </summary>
    const float Storey = 4;

    static readonly int[] Plasters = [0xb0a0b8, 0x90a8c0, 0xc8a098, 0x9a9aa8, 0x88b0a8];

    /// <summary>
    /// The index of an entry picks its cells on the neon sheet, which has room for exactly eight:
    /// eight rows, and four columns by two. A ninth would fall outside the sheet. The painters read
    /// this table too, and static initialisers run in text order, so it stands above the finishes.
    /// </summary>
    static readonly (string Text, int Color)[] Trades =
    [
        ("HOTEL", Magenta),
        ("NOODLE", 0xffb030),
        ("PAWN", Cyan),
        ("CLUB", 0xb060ff),
        ("TYRES", 0x50ff9a),
        ("MOTEL", Cyan),
        ("DINER", 0xff4860),
        ("LOANS", Magenta),
    ];

    /// <summary>
    /// Clutter runs last because it reads the alpha that the window painting leaves to tell glass
    /// from wall, and its grid of 8 by 8 has to match the 8 used for the windows and joints here.
    /// </summary>
    static readonly Finish Flats = new(
        "Flats",
        32,
        () =>
            Windows(
                    Streaked(
                        Grey(512, 0.8f).Shade((_, v) => 1 - 0.35f * Joint(v, 8, 0.04f)),
                        Color.Hex(0x18141c, 0.55f)
                    ),
                    8,
                    new(0.56f, 0.46f),
                    2,
                    0x2c3450,
                    0.42f,
                    0xffc878,
                    0xffb060,
                    0x70d8f0,
                    0xf070c8,
                    0xffdca8
                )
                .Change(Clutter)
    );

    /// <summary>Glazed, with a dark skirting and a line of light along it.</summary>
    public static Finish Tiles { get; } =
        new(
            "Tiles",
            12,
            () =>
                Streaked(
                    new Painting(
                        256,
                        256,
                        (u, v) =>
                            v is > 0.42f and < 0.44f
                                ? Color.Hex(Cyan, 0)
                                : Color
                                    .Hex(v < 0.42f ? 0x58a8b8 : 0xc8ccd8)
                                    .Shaded(Courses(u, v, 12, 24, 0.08f, 0.2f))
                    ),
                    Color.Hex(0x18141c, 0.5f)
                )
        );

    /// <summary>
    /// The two messages take u from 0.02 to 0.57 and from 0.62 to 0.96, so neither is cut at the
    /// edge where the moving picture repeats.
    /// </summary>
    static readonly Finish News = new(
        "News",
        0,
        () =>
            new Painting(512, 32, Color.Hex(0x140c1c))
                .Write("DARODO LEAGUE TONIGHT", Font.Bold, new(0.02f, 0.2f, 0.55f, 0.6f), Color.Hex(0xffb030))
                .Write("STAY INDOORS", Font.Bold, new(0.62f, 0.2f, 0.34f, 0.6f), Color.Hex(Cyan))
    )
    {
        Glows = true,
        Flow = new(-0.12f, 0),
    };
    static readonly Finish Posters = new("Posters", 16, PaintPosters);

    /// <summary>The front of a house without a shop. It is as wide as the texture, which keeps the writing whole.</summary>
    static readonly Finish Scrawls = new("Scrawls", 16, PaintScrawls);
    /// <summary>
    /// Four fronts share this sheet, so a shape has to bring its own mapping to choose among them,
    /// as Tenement does.
    /// </summary>
    static readonly Finish Shops = new("Shops", 0, PaintShops);

    /// <summary>Each trade's name across (left half, in rows) and downwards (right half, in columns).</summary>
    static readonly Finish Neon = new("Neon", 0, PaintNeon) { Glows = true };

    /// <summary>A shop under boxes of flats that were added one on another, hung with signs.</summary>
    public static Model Tenement(Dice dice)
    {
        // Sixteen is listed twice to make the narrow house the likelier one. Both widths are
        // multiples of 8, the width of one shop, so no shop front is cut.
        float width = dice.Pick(16, 16, 24);
        int firstShop = dice.Whole(0, 3);
        int awning = dice.Pick(0xd04080, 0x30a0b0, 0xd09030);
        var house = new Model { Reach = Chunks.Middle }
            .Add(Posters, 0xb0b0c0, Kit.Block(width, 8, 16))
            .Lamp(0, 3.4f, -10.5f, new(0.8f, 0.55f, 0.35f), 13);
        // Only a house 16 wide can take the scrawled front, as the writing spans one whole 16-unit
        // tile. Otherwise a quarter of the shop sheet covers 8 units: width 16 with firstShop 1
        // maps u from 0.25 to 0.75, shops 1 and 2. Width 24 with firstShop 3 runs on to 1.5 and
        // relies on the sheet repeating, giving shops 3, 0 and 1. Both cards stand 0.05 in front
        // of the block's face at -8, so the two surfaces don't flicker.
        if (width == 16 && firstShop == 3)
            house.Add(Scrawls, 0xb0b0c0, Kit.Card(width, 8, z: -8.05f));
        else
            house
                .Take(
                    Shops,
                    Kit.Card(width, 4.6f, 0, 0.4f, -8.05f)
                        .Mapped(vertex => new((firstShop + vertex.Uv.X * width / 8) / 4, vertex.Uv.Y))
                )
                .Add(Corrugated, awning, Shapes.Box(width - 1, 0.15f, 2.4f).Turned(pitch: -16).Moved(0, 5, -9));
        // The street floor is 8 high. Two to four boxes of one to three storeys follow, so the
        // roof ends between 8 + 2 * 4 = 16 and 8 + 4 * 12 = 56.
        float height = 8;
        for (int boxes = dice.Whole(2, 4); boxes > 0; boxes--)
            height = AddFlats(house, dice, width, height);
        // The tank and the mast stand on the last roof, so they can only be placed once the loop
        // has settled the height.
        house.Add(
            Plates,
            0x6a6070,
            Kit.Turned(6, 1.8f, 0, 1.8f, 3.5f, 0, 4.6f).Moved(dice.Between(-4, 4), height, -3),
            Kit.Post(0.15f, 8, dice.Between(-6, 6), height, -5)
        );
        AddSigns(house, dice, width);
        return house;
    }

    /// <summary>
    /// A plain tall block, 24 to 40 wide and 44 to 72 high, with a roof slab, a smaller box on top
    /// and a neon name over the edge.
    /// </summary>
    public static Model Block(Dice dice)
    {
        // Multiples of 8 and of Storey keep the walls to whole windows, both across and upwards.
        var (width, height) = (8 * dice.Whole(3, 5), Storey * dice.Whole(11, 18));
        return new Model()
            .Add(Flats, dice.Pick(Plasters), Kit.Walls(width, 24, 0, 16, height))
            .Add(
                Concrete,
                0x6a6a78,
                Kit.Block(width + 1, 1.2f, 25, y: height),
                Kit.Block(9, 5, 9, 4, height + 1)
            )
            .Take(Neon, Across(dice.Whole(0, Trades.Length - 1), 20).Around(2).Moved(0, height + 2, -12));
    }

    /// <summary>A tower that is mostly lit hoardings.</summary>
    public static Model AdvertTower(Dice dice)
    {
        var tower = new Model()
            .Add(Flats, 0x8a8aa8, Kit.Walls(32, 24, 0, 12, 28, 64))
            .Add(Concrete, 0x5a5a68, Kit.Block(33, 1.5f, 25, y: 64));
        // Boards 7 high start at 11, 20 and 29, which leaves gaps of 2 between them. The query
        // runs only when Boards reads it.
        var boards = Enumerable.Range(0, 3).Select(i => Kit.Card(28, 7, 0, 11 + 9 * i, -12.3f));
        tower.Add(Adverts.Boards(lit: true, boards), 0, 0, 0);
        // The wall stands at -12 and the boards at -12.3; the ring at -12.6 and the name at -12.8
        // step further out, so that each layer shows in front of the last. The name's foot is at
        // 47 and the ring's centre at 49, which puts the writing across its middle.
        return tower
            .Add(Glow, Cyan, Kit.Post(0.5f, 62, 16.1f, 2, -12.1f).Mirrored())
            .Add(Glow, Magenta, Shapes.Torus(10, 0.5f, 20, 3).Turned(pitch: 90).Moved(0, 49, -12.6f))
            .Take(Neon, Across(dice.Whole(0, Trades.Length - 1), 17).Moved(0, 47, -12.8f))
            .Lamp(0, 12, -16, new(0.5f, 0.6f, 0.9f), 36, 7)
            .Lamp(0, 49, -15, Color.Hex(Magenta).Shaded(0.6f), 26, 18);
    }

    /// <summary>An elevated line across the street, with a train waiting on it.</summary>
    public static Model Railway() =>
        new Model()
            .Add(Lattice, 0x6a6088, Kit.Truss(new(-60, 11.5f, 0), new(60, 11.5f, 0), 4))
            .Add(Concrete, 0x8a8a98, Kit.Block(120, 0.6f, 5, y: 13.4f), Kit.Block(2.6f, 10, 5, 15).Mirrored())
            .Add(
                Signs.Lightboxes,
                0xffffff,
                Signs.Board(5, 12, -7, 10, -2.1f).Around(2),
                Signs.Board(2, 12, 7, 10, -2.1f).Around(2)
            )
            .Add(Glow, Cyan, Kit.Block(17, 0.2f, 3.5f, -24, 15).Repeated(3, new(17.8f, 0, 0)))
            .Lamp(0, 19, -9, new(0.5f, 0.7f, 0.9f), 30)
            .Lamp(0, 19, 9, new(0.5f, 0.7f, 0.9f), 30)
            .Add(Plates, 0xb8c0d0, Kit.Block(17, 3.8f, 3.4f, -24, 14.2f).Repeated(3, new(17.8f, 0, 0)))
            .Add(
                Glow,
                0xe0c890,
                Kit.Block(2.2f, 1.2f, 3.5f, -30.2f, 15.8f)
                    .Repeated(5, new(3.1f, 0, 0))
                    .Repeated(3, new(17.8f, 0, 0))
            )
            .Add(
                Glow,
                Magenta,
                Kit.Block(30, 0.25f, 4.3f, y: 9.3f).Where((_, normal) => normal.Y is > -0.5f and < 0.5f)
            )
            .Lamp(0, 9, 0, Color.Hex(Magenta), 22, 5);

    /// <summary>
    /// A housing bridge on two legs. The legs are 8 wide and centred 20 from the middle, so 32
    /// units stay open between them, and the slab's underside leaves 11.4 of headroom.
    /// </summary>
    public static Model Skybridge() =>
        new Model()
            .Add(Flats, 0xa098b8, Kit.Walls(56, 8, 12, 24), Kit.Walls(8, 8, 0, 12).Moved(20, 0, 0).Mirrored())
            .Add(Concrete, 0x6a6a78, Kit.Block(57, 0.8f, 9, y: 11.4f), Kit.Block(57, 0.8f, 9, y: 24))
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(Signs.Downtown, 22, 0, 12.6f, -4.6f).Around(2))
            .Lamp(0, 12, -7, Color.Hex(Magenta).Shaded(0.8f), 26, 7)
            .Lamp(0, 12, 7, Color.Hex(Magenta).Shaded(0.8f), 26, 7);

    /// <summary>Flats on the roof of the underpass.</summary>
    public static Model Overbuild() =>
        new Model()
            .Add(Flats, 0xa8a0b8, Kit.Walls(48, 24, 12, 24, 44))
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(5, 24, 0, 12.5f, -12.3f).Around(2))
            .Add(Fittings.Fan(3, Cyan), 17.5f, 17, -12.15f)
            .Add(Fittings.Fan(3, Magenta), -17.5f, 17, -12.15f)
            .Add(Fittings.Fan(3, Cyan), -17.5f, 17, 12.15f, 180)
            .Add(Fittings.Fan(3, Magenta), 17.5f, 17, 12.15f, 180);

    /// <summary>A gantry with running news, and signals under it.</summary>
    public static Model Ticker() =>
        new Model { Foot = 1, Reach = Chunks.Middle }
            .Add(Plain, 0x30304a, Kit.Post(0.7f, 20, 13.8f, -9).Mirrored(), Kit.Block(28.4f, 2.2f, 0.8f, y: 9))
            .Add(News, 0xffffff, Kit.Card(26, 1.7f, 0, 9.25f, -0.45f).Around(2))
            .Add(Glow, 0x50ff9a, Kit.Block(0.6f, 0.6f, 0.6f, -6.6f, 8.3f).Repeated(3, new(6.6f, 0, 0)))
            .Lamp(-6.6f, 8.4f, 0, new(0.1f, 0.7f, 0.35f), 13, 2)
            .Lamp(6.6f, 8.4f, 0, new(0.1f, 0.7f, 0.35f), 13, 2);

    /// <summary>
    /// A glowing arch over the road with one dim lamp hung below its top.
    /// </summary>
    public static Model NeonRib()
    {
        // The points run from foot to foot and aren't closed, so no tube crosses the road. The
        // opening is 27.4 wide and 8.7 high.
        var arch = Outline.Of(-13.7f, 0, -13.7f, 5.9f, -10.9f, 8.7f, 10.9f, 8.7f, 13.7f, 5.9f, 13.7f, 0);
        return new Model { Reach = Chunks.Middle }
            .Add(Glow, Magenta, Kit.Rib(arch, 0.35f))
            .Lamp(0, 7, 0, Color.Hex(Magenta).Shaded(0.5f), 18);
    }

    /// <summary>
    /// The strip is swept along the wall itself, so it follows whatever line the wall takes. Its
    /// colour test has to stay the same as in Bollard, whose tubes are meant to match the rail.
    /// </summary>
    public static Model NeonRail(WallRun wall) =>
        new Model().Add(
            Glow,
            wall.Side > 0 ? Magenta : Cyan,
            wall.Sweep(Outline.Of(0.15f, 1.22f, 0.15f, 1.4f, 0.4f, 1.4f), 6)
        );

    /// <summary>A tube of light on the flyover's rail, in the rail's colour.</summary>
    public static Model Bollard(int side)
    {
        // The tube gets grey added so that it looks whiter than its light, while the lamp keeps
        // the pure hue at 0.6 strength.
        var color = Color.Hex(side > 0 ? Magenta : Cyan);
        return new Model { Reach = Chunks.Short }
            .Add(Glow, color + Color.Grey.Shaded(0.6f), Kit.Post(0.2f, 3.4f, 0, 1.2f, -0.5f))
            .Lamp(0, 3, -0.8f, color.Shaded(0.6f), 10, 2.4f);
    }

    /// <summary>
    /// Two sagging wires between a pair of posts, with seven lanterns on the lower one.
    /// </summary>
    public static Model Lanterns()
    {
        // The ends differ in height and depth so that the line hangs askew. The posts take their x
        // and z from these points and would follow if they moved.
        var (from, to) = (new Vector3(-13.4f, 11.5f, -2), new Vector3(13.4f, 10.5f, 2));
        var line = new Model { Foot = 1, Reach = Chunks.Short }.Add(
            Plain,
            0x181820,
            Kit.Wire(from, to, 2),
            Kit.Wire(from, to with { Y = 12 }, 0.8f),
            Kit.Post(0.3f, 13, from.X, -1, from.Z),
            Kit.Post(0.3f, 13, to.X, -1, to.Z)
        );
        // The shade is brightest at the waist: 1.5 - 3.6 * 0.1 = 1.14 at the two wide rings, but
        // 0.42 at the ends, where y is 0.3 either way.
        var lantern = Kit.Turned(6, 0.1f, -0.3f, 0.28f, -0.1f, 0.28f, 0.1f, 0.1f, 0.3f)
            .Shaded(vertex => 1.5f - 3.6f * MathF.Abs(vertex.Position.Y));
        // Counting from 1 to 7 in eighths leaves out both ends, where the posts are.
        for (int i = 1; i < 8; i++)
        {
            // The sag of 2 has to equal that of the lower wire or the lanterns leave it. The drop
            // of 0.3 is half a lantern's height, so its top touches the wire.
            var place = Kit.Hanging(from, to, 2, i / 8f) + Direction.Down * 0.3f;
            var color = Color.Hex(i % 2 == 0 ? 0xff5a48 : 0xffb848);
            line.Add(Glow, color, lantern.Moved(place));
            // Lanterns 1, 4 and 7 get 12 as their lamp's third value and the others 0, though all
            // seven have a lamp and a glowing shape.
            line.Lamps.Add(new(place, color.Shaded(0.7f), i % 3 == 1 ? 12 : 0, 1.5f));
        }
        return line;
    }

    /// <summary>Returns the height of the new roof.</summary>
    static float AddFlats(Model house, Dice dice, float width, float floor)
    {
        // Whole storeys keep the top of the box on a line between windows.
        float top = floor + Storey * dice.Whole(1, 3);
        // Each box slides a little off the one below, which makes the stack look added to over
        // time. The height is left alone, so the returned top stays true.
        var shift = new Vector3(dice.Between(-0.9f, 0.9f), 0, dice.Between(-1.4f, 1.2f));
        // The offset is a whole number of eighths, one window each, so houses differ in which
        // windows are lit while none is cut at a corner.
        var bays = new Vector2(dice.Whole(0, 7), dice.Whole(0, 7)) / 8;
        // The mapping is laid before the box is shifted, so the windows keep their place on the
        // wall however far it slides.
        var walls = Kit.Walls(width, 16, floor, top).BoxMapped(Flats.Tile).Mapped(vertex => vertex.Uv + bays);
        house.Take(Flats, walls.Moved(shift).Painted(Color.Hex(dice.Pick(Plasters))));
        // The lower slab overhangs the walls by 0.4 at the sides and 0.8 front and back, and
        // straddles the floor line, covering the step between two shifted boxes.
        house.Add(
            Concrete,
            0x5a5a68,
            Kit.Block(width + 0.8f, 0.4f, 17.6f, y: floor - 0.2f).Moved(shift),
            Kit.Block(width + 0.4f, 0.5f, 16.4f).Moved(shift + Direction.Up * top)
        );
        // This band is 0.1 larger than the slab in both directions, so it stands 0.05 proud of it,
        // and it fills the middle half of the slab's height.
        if (dice.Chance(0.3f))
            house.Add(
                Glow,
                dice.Pick(Magenta, Cyan, 0xb060ff),
                Kit.Walls(width + 0.9f, 17.7f, floor - 0.1f, floor + 0.1f).Moved(shift)
            );
        // A balcony 6 wide, at most 4 from the middle, reaches 7 and so stays within the half
        // width of 8 of the narrowest house.
        var front = shift + new Vector3(dice.Between(-4, 4), floor, -8.8f);
        if (dice.Chance(0.5f))
            house.Add(
                Corrugated,
                dice.Pick(0xb06048, 0x4880a0, 0x909098),
                Kit.Block(6, 2.8f, 2, y: 0.4f).Moved(front)
            );
        else
            house.Add(Lattice, 0x50485a, Kit.Truss(front, front with { Y = top }, 1.8f));
        return top;
    }

    /// <summary>
    /// Hangs two independently drawn trades: one name above the shops and one tall blade sticking
    /// out over the street.
    /// </summary>
    static void AddSigns(Model house, Dice dice, float width)
    {
        int over = dice.Whole(0, Trades.Length - 1);
        int blade = dice.Whole(0, Trades.Length - 1);
        // The blade sits 1.5 in from either end, at 6.5 on a house 16 wide. The flat name goes to
        // the other side of the middle, at -x * 0.3, to keep clear of it.
        float x = dice.Pick(-1, 1) * (width / 2 - 1.5f);
        float foot = dice.Between(6, 11);
        // This picks the downward cell and must agree with column in PaintNeon. The division by 4
        // is whole on purpose: blade 6 gives u = 0.5 + 2 / 8 = 0.75 and v = 1 / 2 = 0.5.
        var board = Kit.Card(2.6f, 11, 0, 0, -0.2f)
            .MappedInto(new(0.5f + blade % 4 / 8f, blade / 4 / 2f), new(1 / 8f, 0.5f));
        // The blade is turned by 90 degrees so that it reads along the street from both
        // directions. Its faces lie 0.2 from the centre and the dark box only 0.18, so the faces
        // stay in front. Both lamps take the colour of their own trade.
        house
            .Take(Neon, Across(over, 9).Moved(-x * 0.3f, 5.6f, -9.6f))
            .Take(Neon, board.Around(2).Turned(yaw: 90).Moved(x, foot, -11))
            .Add(Plain, 0x24242c, Kit.Block(0.36f, 11.3f, 3.4f, x, foot - 0.15f, -10.7f))
            .Lamp(x, foot + 4, -12, Color.Hex(Trades[blade].Color).Shaded(0.8f), 21, 6)
            .Lamp(-x * 0.3f, 6.6f, -11, Color.Hex(Trades[over].Color).Shaded(0.6f), 15, 3.5f);
    }

    /// <summary>Hangs blinds in the windows of the flats, and coolers, railings and washing under them.</summary>
    static Color Clutter(float u, float v, Color wall)
    {
        // Splits the texture into eight bays by eight floors; x and y below are then places within
        // one window's cell, from 0 to 1.
        var (bay, floor) = ((int)(u * 8), (int)(v * 8));
        float x = u * 8 - bay;
        float y = v * 8 - floor;
        // One hash value decides everything for a cell, so a pane and the wall under it always get
        // the same choice.
        float kind = Noise.Hash(bay, floor, 7);
        // Glass is dealt with first and returns, so nothing meant for the wall is painted over a
        // pane. Below 0.4 a slatted blind hangs down to y = 0.4 + 0.6 * kind, which is 0.52 for
        // 0.2. Above that come curtains, open 0.3 * kind - 0.04 to either side, or 0.11 for 0.5.
        if (wall.A < 0.5f)
            return wall.Shaded(
                kind < 0.4f ? (y > 0.4f + kind * 0.6f && y * 22 % 1 < 0.5f ? 0.5f : 1)
                : MathF.Abs(x - 0.5f) > 0.3f * kind - 0.04f ? 0.55f
                : 1
            );
        // A white cooler, dark along its foot and in a round fan hole. It needs kind below 0.35
        // and the railing above 0.6, so a cell never has both.
        if (kind < 0.35f && x is > 0.5f and < 0.8f && y is > 0.03f and < 0.24f)
            return Color.White.Shaded(
                y < 0.07f || Vector2.Distance(new(x, y), new(0.6f, 0.155f)) < 0.06f ? 0.2f : 1
            );
        if (kind > 0.6f && x is > 0.08f and < 0.92f && y is > 0.04f and < 0.3f)
        {
            // Six strips to a bay, each with its own hash, which sets both the length of the cloth
            // and its colour. The index stays in range only while the hash is below 1.
            float cloth = Noise.Hash((int)(u * 48), floor);
            // Washing hangs over the railing, so it is tested before the bars. A strip with cloth
            // 0.5 reaches down to y = 0.14, and the last fifth of its width stays open as a gap.
            if (kind > 0.82f && y > 0.06f + 0.16f * cloth && u * 48 % 1 < 0.8f)
                return Color.Hex(Trades[(int)(cloth * Trades.Length)].Color);
            return wall.Shaded(y < 0.09f || y > 0.27f || x * 14 % 1 < 0.3f ? 0.25f : 0.7f);
        }
        // Bays 0, 3 and 6 get a dark line up their left edge.
        return wall.Shaded(bay % 3 == 0 && x < 0.05f ? 0.4f : 1);
    }

    /// <summary>
    /// Cuts a trade's row from the left half of the neon sheet; trade 3 starts at v = 0.375. The
    /// cell is 0.5 by 0.125 of a square sheet, so a height of a quarter of the width keeps the
    /// letters undistorted.
    /// </summary>
    static Shape Across(int trade, float width) =>
        Kit.Card(width, width / 4).MappedInto(new(0, trade / 8f), new(0.5f, 1 / 8f));

    static Painting PaintNeon()
    {
        var sheet = new Painting(512, 512, Color.Hex(0x0e0a18));
        foreach (var (index, (text, rgb)) in Trades.Index())
        {
            var tube = Color.Hex(rgb);
            var core = Color.Lerp(Color.Hex(rgb), Color.White, 0.45f);
            var row = new Rect(0, index / 8f, 0.5f, 1 / 8f);
            // The columns fill the right half in two tiers of four, so the whole-number division
            // by 4 chooses the tier.
            var column = new Rect(0.5f + index % 4 / 8f, index / 4 / 2f, 1 / 8f, 0.5f);
            // A bright rectangle with a darker one inside leaves a rim of 0.008, about four pixels
            // of 512. The outer inset of 0.005 keeps neighbouring cells apart.
            foreach (var cell in (Rect[])[row, column])
                sheet
                    .Rectangle(
                        cell.X + 0.005f,
                        cell.Y + 0.005f,
                        cell.Width - 0.01f,
                        cell.Height - 0.01f,
                        tube,
                        0.02f
                    )
                    .Rectangle(
                        cell.X + 0.013f,
                        cell.Y + 0.013f,
                        cell.Width - 0.026f,
                        cell.Height - 0.026f,
                        tube.Shaded(0.17f),
                        0.014f
                    );
            sheet.Write(text, Font.Heading, new(0.06f, row.Y + 0.03f, 0.38f, 0.065f), core);
            // Letters share a height of 0.44 whatever the name's length, so PAWN gets 0.11 for
            // each and NOODLE about 0.073.
            float pitch = 0.44f / text.Length;
            // v grows upwards, so each later letter is set one pitch lower. The last one ends at
            // 0.478 - 0.44 = 0.038 above the foot of the cell.
            foreach (var (place, letter) in text.Index())
            {
                float width = letter == 'I' ? 0.016f : 0.065f;
                sheet.Write(
                    $"{letter}",
                    Font.Bold,
                    new(
                        column.Centre.X - width / 2,
                        column.Y + 0.478f - (place + 1) * pitch,
                        width,
                        pitch * 0.8f
                    ),
                    core
                );
            }
        }
        return sheet;
    }

    /// <summary>A brick wall with bills as high as an arm reaches.</summary>
    static Painting PaintPosters()
    {
        // The fixed seed puts the bills in the same places each time the sheet is painted.
        var dice = new Dice(8);
        var wall = PaintBricks();
        for (int i = 0; i < 9; i++)
        {
            float u = dice.Between(0, 1);
            float v = dice.Between(0.1f, 0.22f);
            var paper = Color.Hex(dice.Pick(Trades).Color);
            wall.Rectangle(u, v, 0.075f, 0.11f, Color.Lerp(paper, Color.White, 0.3f))
                .Disc(u + 0.037f, v + 0.07f, 0.024f, paper.Shaded(0.3f))
                .Rectangle(u + 0.01f, v + 0.015f, 0.055f, 0.015f, Color.Black);
        }
        // Shining comes last because it works from the finished colours: grey keeps an alpha of 1,
        // while red 1, green 0.2 and blue 0.7 give 1 - 0.4 - 0.15 = 0.45.
        return Shining(wall);
    }

    /// <summary>
    /// The writing stays below v = 0.28, since a front 8 high shows only the lower half of a
    /// 16-unit tile.
    /// </summary>
    static Painting PaintScrawls() =>
        Shining(
            PaintBricks()
                .Write("NO BRAKES", Font.Heading, new(0.04f, 0.16f, 0.42f, 0.1f), Color.Hex(Cyan))
                .Write("RUN", Font.Heading, new(0.6f, 0.15f, 0.26f, 0.13f), Color.Hex(Magenta))
        );

    static Painting PaintBricks() =>
        Streaked(
            Grey(256, 0.7f).Shade((u, v) => Courses(u, v, 16, 40, 0.12f, 0.3f)),
            Color.Hex(0x18141c, 0.5f)
        );

    /// <summary>Lets what is coloured shine a little.</summary>
    static Painting Shining(Painting wall) =>
        wall.Change(
            (_, _, color) =>
                color with
                {
                    A = 1 - 0.5f * MathF.Abs(color.R - color.G) - 0.3f * MathF.Abs(color.G - color.B),
                }
        );

    /// <summary>Four shop fronts side by side: one shuttered, and three with lit shelves.</summary>
    static Painting PaintShops() =>
        new(
            512,
            128,
            (u, v) =>
            {
                // The whole part of u * 4 is the shop and the rest is the place across its front.
                var (shop, x) = ((int)(u * 4), u * 4 % 1);
                // Frames and glazing bars win over everything behind them. Shop 2 has no bars, as
                // its shutter covers the full width.
                if (x is < 0.06f or > 0.94f || v is < 0.1f or > 0.88f || (shop != 2 && x * 4 % 1 < 0.06f))
                    return Color.Hex(0x3a3844);
                if (shop == 2)
                    return Color
                        .Lerp(
                            Color.Hex(0x9a9aa8),
                            Color.Hex(0xc040a0),
                            Noise.Ramp(0.55f, 0.6f, Noise.Tiled(u, v, 30, 2, down: 5))
                        )
                        .Shaded(0.8f + 0.2f * float.SinPi(v * 36));
                // One hash per item, 30 across each shop on six shelf heights, sets the item's
                // height, brightness and colour.
                float goods = Noise.Hash((int)(u * 120), (int)(v * 6));
                var light = Color.Hex(
                    shop == 0 ? 0xffc070
                        : shop == 1 ? 0x70e0f0
                        : 0xff80c8,
                    0
                );
                // The customer is tested before the goods so that the figure stands in front of
                // the shelves. Multiplying u by 16 gives four panes to a shop.
                if (IsCustomer(u * 16, v))
                    return light.Shaded(0.12f);
                // An item with goods 0.5 fills the lower 0.4 of its shelf and takes trade 48 % 8 =
                // 0. Above v = 0.68 only the light shows, brighter towards the top.
                return v < 0.68f && v * 6 % 1 < goods * 0.8f
                    ? Color
                        .Lerp(light, Color.Hex(Trades[(int)(goods * 97) % Trades.Length].Color, 0), 0.5f)
                        .Shaded(0.3f + 0.35f * goods)
                    : light.Shaded(0.3f + 0.75f * v);
            }
        );

    /// <summary>A head and shoulders in some of the panes.</summary>
    static bool IsCustomer(float panes, float v)
    {
        // A single hash per pane decides whether someone is there, below 0.5, and also shifts the
        // figure sideways and upwards.
        float luck = Noise.Hash((int)panes, 4);
        // A pane is 2 wide and the front 4.6 high, so these factors turn texture shares into model
        // units and the head comes out round.
        var (x, y) = ((panes % 1 - 0.3f - luck * 0.8f) * 2, (v - 0.44f - luck * 0.1f) * 4.6f);
        // The head has a radius of about 0.19. The shoulders start at y = -0.2 with a half width
        // of 0.1 and widen to 0.34 at y = -0.35.
        return luck < 0.5f
            && (
                x * x + y * y < 0.035f
                || (y < -0.2f && MathF.Abs(x) < MathF.Min(0.34f, 0.1f - (y + 0.2f) * 1.6f))
            );
    }
}

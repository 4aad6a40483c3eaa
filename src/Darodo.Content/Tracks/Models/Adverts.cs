/*
 * Paints one sheet of sponsors' pictures and builds boards that step through it. Paint lays the
 * pictures out in a grid, and Picture composes each from a row of the table, whose emblem method
 * draws with the ink it is given. Printed and Screen wrap the same artwork in finishes with
 * different surfaces. Boards picks one of the two, gives each board a starting cell and adds the
 * motion that changes them. The grid constants tie all this together: the painted sheet, the
 * finishes' Pictures and the boards' offsets must agree.
 */
namespace Darodo.Content;

/// <summary>Boards that change their picture: the sponsors' advertisements, each with an emblem and a line of its own.</summary>
static class Adverts
{
    const int Across = 2;
    const int Up = 4;
    const int CellWidth = 512;
    /// <summary>
    /// This makes 128 texels. Picture relies on the ratio of four where it multiplies u by 4, so
    /// the two must change together.
    /// </summary>
    const int CellHeight = CellWidth / 4;
    const float Seconds = 7;

    /// <summary>
    /// Rows fill the sheet in order and the grid has 2 * 4 = 8 cells; a ninth row would land at a
    /// height of 4 / 4 = 1, beyond the sheet. Static initialisers run from top to bottom, so the
    /// table is filled before the finishes below are constructed.
    /// </summary>
    static readonly (
        string Name,
        string Line,
        int Ink,
        int Paper,
        int Shade,
        Action<Painting, Color> Emblem
    )[] Sponsors =
    [
        ("DARODO", "RACE OR RUST", 0xf5a41c, 0x14181f, 0x2c3440, League),
        ("VENDRALUX", "OWN THE NIGHT", 0xffffff, 0xc8201c, 0x8c1210, Sun),
        ("OKTAVOL 99", "BURNS TWICE", 0x14181f, 0xf2c21c, 0xe08c10, Drop),
        ("GRIPMOR", "HOLDS WHAT YOU THROW AT IT", 0xffffff, 0x1450b4, 0x0c3478, Tyre),
        ("FERROVOLT", "CHARGE!", 0xc8201c, 0xf0ece2, 0xd0c4b0, Bolt),
        ("NITRAXA", "ONE BREATH FASTER", 0x4fe0f0, 0x14181f, 0x0c3c50, Flame),
        ("RAM & RUN", "BUMPERS SINCE YESTERDAY", 0xffffff, 0xe0601a, 0xa83c0c, Arrows),
        ("KOLDSPARK", "ICE IN THE ENGINE", 0x0f3a34, 0x8fe0c0, 0x58b898, Snowflake),
    ];

    /// <summary>Printed, and long in the weather. It shines a little, to stay legible in the shade.</summary>
    public static Finish Printed { get; } =
        new(
            "Printed adverts",
            0,
            () =>
                Paint()
                    .Mottle(0.12f, 16)
                    .Stain(Color.Hex(0x8a6a50, 0.35f), 0.12f, 18)
                    .Change((_, _, color) => color with { A = 0.6f })
        )
        {
            Pictures = (Across, Up),
        };

    /// <summary>A wall of lamps.</summary>
    public static Finish Screen { get; } =
        new(
            "Advert screen",
            0,
            () =>
                Paint()
                    .Shade(
                        (u, v) =>
                            u * Across * CellWidth / 4 % 1 < 0.25f || v * Up * CellHeight / 4 % 1 < 0.25f
                                ? 0.8f
                                : 1.12f
                    )
        )
        {
            // The shading above draws the lamps: u spans 1024 texels, so u * 256 steps once in
            // four texels, and the first quarter of each step, across or up, is darkened to 0.8.
            // The rest is raised to 1.12, which keeps the average near 1.
            Glows = true,
            Pictures = (Across, Up),
        };

    /// <summary>Boards four times as wide as they are high. Those of a model change together, and each shows another sponsor.</summary>
    public static Model Boards(bool lit, params IEnumerable<Shape> boards)
    {
        var finish = lit ? Screen : Printed;
        // Offsets count whole cells, not shares of the sheet: board 1 starts at (1, 0), board 2 at
        // (0, 1). The first eight boards thus start on different sponsors.
        var faces = boards.Select(
            (board, i) => board.Mapped(vertex => vertex.Uv + new Vector2(i % Across, i / Across))
        );
        // The motion belongs to the inner model alone, so a caller can add a still frame to the
        // outer one.
        return new Model().Add(
            new Model().Add(finish, 0xffffff, faces),
            Motions.Pictures(finish, Seconds),
            0,
            0,
            0
        );
    }

    static Painting Paint()
    {
        var sheet = new Painting(Across * CellWidth, Up * CellHeight);
        // Index 5 goes to column 5 % 2 = 1 and row 5 / 2 = 2, which puts its corner at (0.5, 0.5).
        foreach (var (i, sponsor) in Sponsors.Index())
            sheet.Stamp(
                Picture(sponsor),
                (float)(i % Across) / Across,
                (float)(i / Across) / Up,
                1f / Across,
                1f / Up
            );
        return sheet;
    }

    static Painting Picture(
        (string Name, string Line, int Ink, int Paper, int Shade, Action<Painting, Color> Emblem) sponsor
    )
    {
        var ink = Color.Hex(sponsor.Ink);
        var shade = Color.Hex(sponsor.Shade);
        var emblem = new Painting(CellHeight, CellHeight);
        // Emblem methods return nothing: they change the painting in place, so this must run
        // before the stamp below.
        sponsor.Emblem(emblem, ink);
        // Multiplying u by 4 measures both directions in cell heights, so the dark border is
        // equally thick on all sides, 0.045 * 128 or about 6 texels. The emblem's 0.2 by 0.8 box
        // is square for the same reason. Text grows with its length up to 0.66, where it ends at
        // 0.29 + 0.66 = 0.95, inside the border: six letters of a name take 0.51, nine are held at
        // 0.66.
        return new Painting(
            CellWidth,
            CellHeight,
            (u, v) =>
                MathF.Min(MathF.Min(u, 1 - u) * 4, MathF.Min(v, 1 - v)) < 0.045f ? Color.Hex(0x101216)
                : (u * 4 + v * 0.6f) % 1.6f < 0.8f && v < 0.38f || u * 4 + v * 0.5f < 1.15f ? shade
                : Color.Hex(sponsor.Paper)
        ).Stamp(emblem, 0.025f, 0.1f, 0.2f, 0.8f).Write(sponsor.Name, Font.Heading, new(0.29f, 0.42f, MathF.Min(0.66f, sponsor.Name.Length * 0.085f), 0.42f), ink).Write(sponsor.Line, Font.Heading, new(0.29f, 0.15f, MathF.Min(0.66f, sponsor.Line.Length * 0.034f), 0.16f), ink);
    }

    static void League(Painting square, Color ink)
    {
        square.Ring(0.5f, 0.5f, 0.42f, 0.08f, ink);
        square
            .Line(new(0.28f, 0.28f), new(0.72f, 0.72f), 0.12f, ink)
            .Line(new(0.28f, 0.72f), new(0.72f, 0.28f), 0.12f, ink);
    }

    static void Sun(Painting square, Color ink)
    {
        square.Disc(0.5f, 0.5f, 0.2f, ink);
        Spokes(square, ink, 8, 0.28f, 0.46f, 0.07f);
    }

    /// <summary>
    /// At the triangle's base, 0.1 above the disc's centre, the disc is 0.25 wide to either side,
    /// just as the triangle is, so the outline has no step.
    /// </summary>
    static void Drop(Painting square, Color ink) =>
        square.Disc(0.5f, 0.35f, 0.27f, ink).Polygon(Outline.Of(0.25f, 0.45f, 0.75f, 0.45f, 0.5f, 0.95f), ink);

    static void Tyre(Painting square, Color ink)
    {
        square.Ring(0.5f, 0.5f, 0.33f, 0.16f, ink);
        Spokes(square, ink, 16, 0.4f, 0.46f, 0.07f);
        Spokes(square, ink, 5, 0, 0.26f, 0.06f);
    }

    static void Bolt(Painting square, Color ink) =>
        square.Polygon(
            Outline.Of(0.6f, 0.96f, 0.2f, 0.44f, 0.46f, 0.44f, 0.36f, 0.04f, 0.8f, 0.58f, 0.53f, 0.58f),
            ink
        );

    static void Flame(Painting square, Color ink) =>
        square.Polygon(
            Outline.Of(
                0.5f,
                0.04f,
                0.22f,
                0.2f,
                0.16f,
                0.5f,
                0.32f,
                0.72f,
                0.36f,
                0.56f,
                0.56f,
                0.97f,
                0.62f,
                0.66f,
                0.74f,
                0.76f,
                0.85f,
                0.46f,
                0.78f,
                0.2f
            ),
            ink
        );

    static void Arrows(Painting square, Color ink)
    {
        // Arrows are 0.28 apart and 0.14 thick, which leaves equal gaps; the last tip reaches 0.62
        // + 0.34 = 0.96.
        foreach (float x in (float[])[0.06f, 0.34f, 0.62f])
            square.Polygon(
                Outline.Of(
                    x,
                    0.12f,
                    x + 0.14f,
                    0.12f,
                    x + 0.34f,
                    0.5f,
                    x + 0.14f,
                    0.88f,
                    x,
                    0.88f,
                    x + 0.2f,
                    0.5f
                ),
                ink
            );
    }

    static void Snowflake(Painting square, Color ink)
    {
        Spokes(square, ink, 6, 0, 0.46f, 0.07f);
        // Strokes only 0.01 long but 0.2 wide make a blob on each arm.
        Spokes(square, ink, 6, 0.3f, 0.31f, 0.2f);
    }

    /// <summary>
    /// Distances are measured from the centre of the square, so a reach of 0.46 stops just short of
    /// its edge at 0.5.
    /// </summary>
    static void Spokes(Painting square, Color ink, int count, float from, float to, float width)
    {
        foreach (var way in Outline.Circle(1, count))
            square.Line(new Vector2(0.5f) + way * from, new Vector2(0.5f) + way * to, width, ink);
    }
}

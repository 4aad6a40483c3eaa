/*
 * Paints sixteen boards into one picture and cuts shapes that show a single board of it. Paint
 * fills each cell with its colours and then writes the text, and both finishes use that picture.
 * Board and Showing map a shape into the cell that CellOf gives for an index, so the painting and
 * the mapping must agree on the layout.
 */
namespace Darodo.Content;

/// <summary>The league's sponsors and the names of its places, as boards in one texture of two columns.</summary>
static class Signs
{
    /// <summary>The boards before this one are advertisements.</summary>
    public const int AdvertCount = 8;

    public const int League = 0;
    /// <summary>
    /// These are positions in Boards; moving an entry there means changing its number here.
    /// </summary>
    public const int Steelworks = 8,
        Fuel = 9,
        Harbour = 10,
        Circuit = 11,
        Shortcut = 12,
        Downtown = 13,
        Danger = 14,
        HullNumber = 15;

    /// <summary>
    /// Two columns of this many rows must match the length of Boards, since Paint looks up a board
    /// for every cell.
    /// </summary>
    const int Rows = 8;

    static readonly (string Text, int Ink, int Paper)[] Boards =
    [
        ("DARODO", 0xf5a41c, 0x14181f),
        ("VENDRALUX", 0xffffff, 0xc8201c),
        ("OKTAVOL 99", 0x14181f, 0xf2c21c),
        ("GRIPMOR", 0xffffff, 0x1450b4),
        ("FERROVOLT", 0xc8201c, 0xf0ece2),
        ("NITRAXA", 0x4fe0f0, 0x14181f),
        ("RAM & RUN", 0xffffff, 0xe0601a),
        ("KOLDSPARK", 0x0f3a34, 0x8fe0c0),
        ("NORTH STEEL", 0xffa53c, 0x1a2238),
        ("LAST FUEL", 0xfff4dc, 0x129a9a),
        ("PIER 3", 0xf7d070, 0x5a2418),
        ("R1 CIRCUIT", 0xffffff, 0xd21f26),
        ("SHORTCUT", 0x14181f, 0xf2b21c),
        ("DOWNTOWN", 0xff5ad2, 0x160f2c),
        ("HOT METAL", 0x14181f, 0xf2b21c),
        ("E-407", 0xe8e4da, 0x62666a),
    ];

    /// <summary>They shine a little, to stay legible in the shade.</summary>
    public static Finish Adverts { get; } =
        new("Adverts", 0, () => Paint().Mottle(0.12f, 16).Change((_, _, color) => color with { A = 0.6f }));

    /// <summary>The same boards, lit from within.</summary>
    public static Finish Lightboxes { get; } = new("Lightboxes", 0, Paint) { Glows = true };

    /// <summary>A board four times as wide as it is high, facing -z.</summary>
    public static Shape Board(int index, float width, float x = 0, float y = 0, float z = 0) =>
        Showing(Kit.Card(width, width / 4, x, y, z), index);

    public static Shape Showing(Shape shape, int index) =>
        shape.MappedInto(CellOf(index).Min, CellOf(index).Size);

    /// <summary>
    /// Whole division picks the column and the remainder the row: index 10 starts at (0.5, 0.25).
    /// </summary>
    static Rect CellOf(int index) => new(index / Rows * 0.5f, (float)(index % Rows) / Rows, 0.5f, 1f / Rows);

    static Painting Paint()
    {
        var sheet = new Painting(
            512,
            512,
            (u, v) =>
            {
                // The reverse of CellOf: (0.6, 0.3) gives 1 * 8 + 2, board 10. Both coordinates
                // must stay below 1.
                var (_, ink, paper) = Boards[(int)(u * 2) * Rows + (int)(v * Rows)];
                // Distance from the cell's middle line, 0 to 0.5. The thin ink lines at about 0.4
                // clear the text, which ends at 0.26.
                float fromMiddle = MathF.Abs(v * Rows % 1 - 0.5f);
                return Color.Hex(fromMiddle is > 0.38f and < 0.43f ? ink : paper);
            }
        );
        foreach (var (index, (text, ink, _)) in Boards.Index())
        {
            // Width grows with the text: six letters take 0.69 of the cell, and from eight on it
            // stays at 0.88.
            var size = CellOf(index).Size * new Vector2(MathF.Min(0.88f, text.Length * 0.115f), 0.52f);
            sheet.Write(
                text,
                Font.Heading,
                Rect.Between(CellOf(index).Centre - size / 2, CellOf(index).Centre + size / 2),
                Color.Hex(ink)
            );
        }
        return sheet;
    }
}

/*
 * Polls a delegate every frame and redraws the figures, cells and countdown when the reading
 * differs from the last one shown. Build must run before the first frame, because it fills the
 * arrays that the update loop indexes; Next may be left out, as the countdown is checked for null.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>A large row of cells that shows how full a tank is.</summary>
sealed class TankGauge(Func<(int Amount, int Capacity)> read) : Component
{
    const int MostCells = 12;
    const int Width = 1180;
    const int Gap = 14;

    readonly Node[] cells = new Node[MostCells];
    readonly Node[] lights = new Node[MostCells];
    Label? figures;
    Node? countdown;
    (int, int) shown;

    public Node Build(Color color) =>
        Column(
                Value("0 / 0", TextStyle.Banner).Into(out figures),
                Inset(Enumerable.Range(0, MostCells).Select(i => Cell(i, color)))
                    .Gap(Gap)
                    .Padded(24)
                    .Size(Width + 48, 170)
            )
            .Gap(8)
            .With(this);

    /// <summary>Shows the countdown to the next unit only while one is on its way.</summary>
    public Node Next(out Label timer) =>
        Inset(
                Icon("clock", 56).Tinted(Palette.Cyan),
                Caption("shop_next_in"),
                Value("0:00").Tinted(Palette.Cyan).Into(out timer)
            )
            .Into(out countdown);

    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        var (amount, capacity) = read();
        if (shown == (amount, capacity))
            return;
        shown = (amount, capacity);
        figures?.Text = $"{amount} / {capacity}";
        countdown?.Active = amount < capacity;
        // With 3 of 5, cells 0 to 4 appear and lights 0 to 2 are on. A capacity above 12 still
        // shows 12 cells, while the figures give the true numbers.
        for (int i = 0; i < MostCells; i++)
        {
            cells[i].Active = i < capacity;
            lights[i].Active = i < amount;
        }
    }

    /// <summary>
    /// Stores the cell and its light under the same index as a side effect of building.
    /// </summary>
    Node Cell(int i, Color color) =>
        cells[i] = Shape("slant", 60, 120)
            .Tinted(Color.Hex(0x1c2f46))
            .With(lights[i] = Shape("slant_sheen", 0, 0).Tinted(color).Cover().FadesIn(0.2f, 0.05f * i))
            .Grow();
}

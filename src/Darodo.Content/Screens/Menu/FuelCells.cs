/*
 * Builds a row of cells that share the given width, and one loose cell that falls and fades when a
 * unit is spent. The FuelView on the root holds the cells, both tweens and the sound, and drives
 * them.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>A row of fuel or ticket cells, with its <see cref="FuelView"/>.</summary>
static class FuelCells
{
    public static Node Build(Color color, int count, int width, int height)
    {
        var view = new FuelView
        {
            fuelCells = [.. Enumerable.Range(0, count).Select(_ => new FuelCell())],
            tp_falling_cell = new()
            {
                To = new(0, -140, 0),
                Duration = 0.7f,
                Enabled = false,
            },
            ta_falling_cell = new()
            {
                From = 1,
                To = 0,
                Duration = 0.7f,
                Enabled = false,
            },
            playSound = UiSounds.Clip("tick"),
        };
        // The gap is a whole-number division: a height of 48 gives 4, and one below 10 gives none.
        var cells = Row(view.fuelCells.Select(cell => Cell(cell, color, height)))
            .Gap(height / 10)
            .Size(width, height);
        // Clear at rest. Both tweens last 0.7 seconds, so it has faded out just as it reaches 140
        // below.
        var falling = Shape("solid", 28, height)
            .Tinted(color)
            .Faded(0)
            .With(view.tp_falling_cell, view.ta_falling_cell);
        return Group(cells, falling).With(view);
    }

    /// <summary>
    /// The width of 10 is only a start, as Grow shares out the row. The coloured shape covers the
    /// steel one, which shows when the coloured one is hidden.
    /// </summary>
    static Node Cell(FuelCell cell, Color color, int height) =>
        Box(
                10,
                height,
                Shape("solid", 0, 0).Tinted(Palette.Steel).Faded(0.45f).Cover().Into(out cell.s_diabled),
                Shape("solid", 0, 0)
                    .Tinted(Color.Lerp(color, Color.White, 0.45f), color)
                    .Cover()
                    .Into(out cell.s_enabled)
            )
            .Grow()
            .With(cell);
}

namespace Darodo.Developer;

// The pages' grid. Cells 0-9 are the left column, 20-29 the middle, 10-19 the right; 30-33 go on from its row 8, and 34 is 28.
public sealed partial class KCSettingsMenu
{
    const float WindowWidth = Screen.Width - 20;
    const float WindowHeight = Screen.Height - 52; // clear of the help box
    const float ColumnWidth = WindowWidth / 3;
    const float RowStep = (WindowHeight - 50) / 100 + 50;
    const float FirstRow = 54;
    const float GearRowHeight = 50;

    static readonly Rect GridRect = new(10, 22, WindowWidth - 20, 24);
    static readonly Rect ToggleRect = new(8, 0, 200, 20);
    static readonly Rect[] NameLabelRect = [.. Enumerable.Range(0, 35).Select(RectCalculation)];
    static readonly Rect ScrollViewRect = Rect.Between(
        NameLabelRect[13].Min,
        new(WindowWidth - 10, WindowHeight - 20)
    );

    static Rect RectCalculation(int cell)
    {
        var (x, row) = cell switch
        {
            < 10 => (10, cell),
            < 20 => (2 * ColumnWidth, cell - 10),
            < 30 => (ColumnWidth, cell - 20),
            < 34 => (2 * ColumnWidth, cell - 22),
            _ => (ColumnWidth, 8),
        };
        return new(x, RowStep * row + FirstRow, ColumnWidth - 30, 22);
    }

    /// <summary>The label's place for a forward gear, inside the scrolling list.</summary>
    static Rect ScrollRectCalculation(int gear) =>
        NameLabelRect[0] with
        {
            X = 0,
            Y = GearRowHeight * (gear - 1),
        };

    static Rect Below(Rect slot, float pixels = 20) => slot with { Y = slot.Y + pixels };

    /// <summary>A value as captions show it.</summary>
    static int Whole(float value) => Maths.Round(value);

    static void Tick(int cell, string caption, ref bool value) =>
        value = Gui.Toggle(NameLabelRect[cell] with { Width = 300 }, value, caption);

    static int Pick(int cell, string label, int chosen, string[] choices, int columns, float extraHeight = 0)
    {
        Gui.Label(NameLabelRect[cell], label);
        return Gui.Choice(
            Below(NameLabelRect[cell]) with
            {
                Height = 22 + extraHeight,
            },
            chosen,
            choices,
            columns
        );
    }

    static void Slide(int cell, string label, ref float value, float left, float right, int? decimals) =>
        Slide(NameLabelRect[cell], label, ref value, left, right, decimals);

    // Only a moved slider rounds: merely looking at a page must not change the car.
    static void Slide(
        Rect slot,
        string label,
        ref float value,
        float left,
        float right,
        int? decimals,
        bool enabled = true
    )
    {
        Gui.Label(slot, label);
        float moved = Gui.Slider(Below(slot), value, left, right, label, enabled);
        if (moved != value)
            value = decimals is { } places ? RoundTo(moved, places) : moved;
    }
}

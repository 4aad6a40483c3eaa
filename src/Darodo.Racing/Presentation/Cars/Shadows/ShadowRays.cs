namespace Darodo.Racing;

/// <summary>Where a car's shadow feels for the road: rows from front to back, each from left to right.</summary>
/// <param name="centralRayIndex">The ray that measures the car's height.</param>
public readonly record struct ShadowRays(int Columns, int Rows, int centralRayIndex)
{
    public int rayN => Columns * Rows;

    public static ShadowRays Of(CarShadowController.Preset preset) =>
        preset switch
        {
            CarShadowController.Preset.one => new(1, 1, 0),
            CarShadowController.Preset.three => new(1, 3, 1),
            CarShadowController.Preset.four => new(1, 4, 2),
            CarShadowController.Preset.nine => new(3, 3, 4),
            _ => new(4, 4, 10),
        };

    /// <summary>-0.5..0.5 across and along the shadow, with the front at +0.5.</summary>
    public Vector2 Start(int ray) => new(Spread(ray % Columns, Columns), -Spread(ray / Columns, Rows));

    /// <summary>Spreads the rays' results over the shadow's four rows of four vertices.</summary>
    public Matrix4x4 Grid(ReadOnlySpan<float> heights)
    {
        var grid = new Matrix4x4();
        for (int row = 0; row < 4; row++)
        for (int column = 0; column < 4; column++)
            grid[row, column] =
                Columns == 4 ? heights[row * 4 + column]
                : Columns == 3 ? FromNine(heights, row, column)
                : Rows == 3 ? FromThree(heights[row / 2 * 2], heights[1], row)
                : heights[row % Rows];
        return grid;
    }

    static float Spread(int index, int count) => count > 1 ? index / (count - 1f) - 0.5f : 0;

    static float FromThree(float end, float middle, int index) =>
        index is 0 or 3 ? end : (end + 2 * middle) / 3;

    static float FromNine(ReadOnlySpan<float> heights, int row, int column)
    {
        var (endRow, endColumn) = (row / 2 * 6, column / 2 * 2);
        float corner = heights[endRow + endColumn];
        float rowMiddle = heights[endRow + 1];
        float columnMiddle = heights[3 + endColumn];
        return row is 0 or 3 ? FromThree(corner, rowMiddle, column)
            : column is 0 or 3 ? FromThree(corner, columnMiddle, row)
            : heights[4] / 3 + corner / 6 + (rowMiddle + columnMiddle) / 4;
    }
}

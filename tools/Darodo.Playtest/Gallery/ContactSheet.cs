/*
 * Scales every PNG of a folder into an equal cell of a near-square grid, fills the grid row by
 * row, and saves it as one picture.
 */
using SkiaSharp;

namespace Darodo.Playtest;

/// <summary>Lays a folder's pictures side by side, small, in order of name.</summary>
static class ContactSheet
{
    const int CellWidth = 480;
    const int CellHeight = 270;
    const int Gap = 6;

    /// <summary>Gives the number of pictures.</summary>
    public static int Write(string folder, string path)
    {
        // Directory listings have no promised order, and ordinal comparison keeps the order the
        // same under every culture.
        string[] files = [.. Directory.GetFiles(folder, "*.png").Order(StringComparer.Ordinal)];
        // Without pictures there would be zero columns to divide by, so no sheet is written.
        if (files.Length == 0)
            return 0;
        int columns = Maths.Ceiling(MathF.Sqrt(files.Length));
        // Rounds up to keep a part-filled last row: 10 files give 4 columns and 3 rows.
        int rows = (files.Length + columns - 1) / columns;
        using var sheet = new SKBitmap(columns * (CellWidth + Gap), rows * (CellHeight + Gap));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x10, 0x14, 0x1c));
        foreach (var (index, file) in files.Index())
        {
            using var picture = SKImage.FromEncodedData(file);
            var cell = SKRect.Create(
                index % columns * (CellWidth + Gap),
                index / columns * (CellHeight + Gap),
                CellWidth,
                CellHeight
            );
            // AspectFit keeps a picture's proportions and centres it in the cell.
            canvas.DrawImage(
                picture,
                cell.AspectFit(picture.Info.Size),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            );
        }
        Texture.FromBitmap(sheet).SavePng(path);
        return files.Length;
    }
}

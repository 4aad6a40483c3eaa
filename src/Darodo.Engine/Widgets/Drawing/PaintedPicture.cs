using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture made by code: <c>paint</c> gets a size in pixels and returns premultiplied RGBA, top row first.</summary>
public sealed class PaintedPicture(int width, int height, Func<int, int, byte[]> paint) : Picture(width, height)
{
    /// <summary>Plain white, for rectangles of one colour.</summary>
    public static Picture Solid { get; } = new PaintedPicture(4, 4, (w, h) => Paint(w, h, canvas => canvas.Clear(SKColors.White)));

    protected override byte[] Rasterise(int pixelWidth, int pixelHeight) => paint(pixelWidth, pixelHeight);

    internal static byte[] Paint(int width, int height, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        return bitmap.Bytes;
    }
}

using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture made by code: <c>paint</c> gets a clear canvas and its size in pixels.</summary>
public sealed class PaintedPicture(int width, int height, Action<SKCanvas, int, int> paint)
    : Picture(width, height)
{
    /// <summary>Plain white, for rectangles of one colour.</summary>
    public static Picture Solid { get; } =
        new PaintedPicture(4, 4, (canvas, _, _) => canvas.Clear(SKColors.White));

    /// <summary>A picture of a texture that is made at the size asked for, such as a snapshot of a model.</summary>
    public static Picture FromTexture(int width, int height, Func<int, int, Texture> make) =>
        new PaintedPicture(
            width,
            height,
            (canvas, w, h) =>
            {
                using SKBitmap bitmap = make(w, h).ToBitmap();
                using SKImage image = SKImage.FromBitmap(bitmap);
                canvas.DrawImage(image, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear));
            }
        );

    protected override void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight) =>
        paint(canvas, pixelWidth, pixelHeight);
}

using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture made by code: <c>paint</c> gets a size in pixels and returns premultiplied RGBA, top row first.</summary>
public sealed class PaintedPicture(int width, int height, Func<int, int, byte[]> paint) : Picture(width, height)
{
    /// <summary>Plain white, for rectangles of one colour.</summary>
    public static Picture Solid { get; } =
        new PaintedPicture(4, 4, (w, h) => Paint(w, h, canvas => canvas.Clear(SKColors.White)));

    /// <summary>A picture of a texture that is made at the size asked for, such as a snapshot of a model.</summary>
    public static Picture FromTexture(int width, int height, Func<int, int, Texture> make) =>
        new PaintedPicture(
            width,
            height,
            (w, h) =>
            {
                using SKBitmap bitmap = make(w, h).ToBitmap();
                using SKImage image = SKImage.FromBitmap(bitmap);
                return Paint(
                    w,
                    h,
                    canvas =>
                        canvas.DrawImage(image, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear))
                );
            }
        );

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

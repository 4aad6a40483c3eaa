/*
 * Makes a picture from a texture that may take several steps: Prepare advances it until none are
 * left, then Paint finishes it and stretches it over the canvas. Both reach it through Coming,
 * since RegionAt paints with no Prepare before it.
 */
using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture of a texture that is made at the size asked for, such as a snapshot of a model.</summary>
public sealed class TexturePicture(int width, int height, Func<int, int, LateTexture> make)
    : Picture(width, height)
{
    (int, int) size;
    LateTexture? coming;

    public TexturePicture(int width, int height, Func<int, int, Texture> make)
        : this(width, height, (across, down) => new LateTexture(() => make(across, down))) { }

    protected override bool IsSlow => true;

    protected override bool Prepare(int pixelWidth, int pixelHeight) =>
        Coming(pixelWidth, pixelHeight).Advance();

    protected override void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        using var bitmap = Coming(pixelWidth, pixelHeight).Finish().ToBitmap();
        // Forgotten once used, so a later paint calls make again, even at the same size.
        coming = null;
        using SKImage image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(
            image,
            SKRect.Create(pixelWidth, pixelHeight),
            new SKSamplingOptions(SKFilterMode.Linear)
        );
    }

    LateTexture Coming(int pixelWidth, int pixelHeight)
    {
        // Asking for another size replaces the texture underway.
        if (coming == null || size != (pixelWidth, pixelHeight))
        {
            size = (pixelWidth, pixelHeight);
            coming = make(pixelWidth, pixelHeight);
        }
        return coming;
    }
}

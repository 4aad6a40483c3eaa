using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A large opaque picture that is kept compressed, at about a twentieth of its size.</summary>
public sealed class Photo(Texture texture)
{
    const int Quality = 92;

    readonly byte[] file = Bitmaps.Encode(texture, SKEncodedImageFormat.Jpeg, Quality);

    public int Width { get; } = texture.Width;

    /// <summary>Draws as much of its middle as fills the size asked for.</summary>
    public void Fill(SKCanvas canvas, int width, int height)
    {
        using SKBitmap bitmap = SKBitmap.Decode(file);
        bitmap.SetImmutable(); // spares the image a copy
        using SKImage image = SKImage.FromBitmap(bitmap);
        var middle = SKRect.Create(image.Width, image.Height).AspectFit(new(width, height));

        canvas.DrawImage(
            image,
            middle,
            SKRect.Create(width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest)
        );
    }
}

using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A piece of 2D art whose size is known up front and whose pixels are made when first drawn.</summary>
public abstract class Picture(int width, int height, Edges border = default)
{
    const float MostEnlargement = 4;

    readonly Dictionary<(int, int), SheetRegion> regions = [];

    /// <summary>The natural width, in root units.</summary>
    public int Width => width;
    public int Height => height;

    /// <summary>The rim that keeps its size when the picture is drawn sliced.</summary>
    public Edges Border => border;

    /// <summary>Does some of the work that painting would wait for. True once there is none left.</summary>
    protected virtual bool Prepare(int pixelWidth, int pixelHeight) => true;

    protected abstract void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight);

    /// <summary>The picture at its natural size, apart from the sheet. Its colours are premultiplied.</summary>
    public Texture ToTexture()
    {
        using SKBitmap topFirst = Rasterise(width, height);
        var texture = new Texture(width, height);
        for (int y = 0, stride = width * 4; y < height; y++)
            topFirst
                .GetPixelSpan()
                .Slice(y * stride, stride)
                .CopyTo(texture.Pixels.AsSpan((height - 1 - y) * stride));
        return texture;
    }

    /// <summary>Whether the picture can be had without a long wait. If not, asking has brought it nearer.</summary>
    public bool IsReadyAt(float scale)
    {
        var size = SizeAt(scale);
        return (regions.TryGetValue(size, out SheetRegion region) && region.Keep())
            || Prepare(size.Width, size.Height);
    }

    /// <summary>Where the picture lies on the sheet, at about <paramref name="scale"/> pixels per unit.</summary>
    public SheetRegion RegionAt(float scale)
    {
        var size = SizeAt(scale);
        if (!regions.TryGetValue(size, out SheetRegion region) || !region.Keep())
            regions[size] = region = PictureSheet.Add(Rasterise(size.Width, size.Height));
        return region;
    }

    (int Width, int Height) SizeAt(float scale)
    {
        scale = MathF.Min(
            MathF.Min(scale, MostEnlargement),
            PictureSheet.LargestSide / (float)Math.Max(width, height)
        );
        return (Math.Max(1, (int)(width * scale + 0.5f)), Math.Max(1, (int)(height * scale + 0.5f)));
    }

    SKBitmap Rasterise(int pixelWidth, int pixelHeight)
    {
        SKBitmap bitmap = Bitmaps.Blank(pixelWidth, pixelHeight);
        using var canvas = new SKCanvas(bitmap);
        Paint(canvas, pixelWidth, pixelHeight);
        return bitmap;
    }
}

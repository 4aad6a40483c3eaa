using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A piece of 2D art whose size is known up front and whose pixels are made when first drawn.</summary>
public abstract class Picture(int width, int height, Edges border = default)
{
    const float MostEnlargement = 4;

    readonly Dictionary<(int, int), SheetRegion> regions = [];
    SheetRegion? latest;
    (int Width, int Height)? underway;
    Task<SKBitmap>? painting;

    /// <summary>The natural width, in root units.</summary>
    public int Width => width;
    public int Height => height;

    /// <summary>The rim that keeps its size when the picture is drawn sliced.</summary>
    public Edges Border => border;

    /// <summary>Does some of the work that painting would wait for. True once there is none left.</summary>
    protected virtual bool Prepare(int pixelWidth, int pixelHeight) => true;

    /// <summary>Whether painting takes so long that a spare processor does it for a running game, once all is prepared.</summary>
    protected virtual bool IsSlow => false;

    protected abstract void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight);

    /// <summary>The picture at its natural size, apart from the sheet. Its colours are premultiplied.</summary>
    public Texture ToTexture()
    {
        using var topFirst = Rasterise(width, height);
        var texture = new Texture(width, height);
        for (int y = 0, stride = width * 4; y < height; y++)
            topFirst
                .GetPixelSpan()
                .Slice(y * stride, stride)
                .CopyTo(texture.Pixels.AsSpan((height - 1 - y) * stride));
        return texture;
    }

    /// <summary>
    /// As <see cref="RegionAt"/>, but without a long wait: until that size is done, the one shown last stands in for it.
    /// None if there is neither; asking has brought the picture nearer.
    /// </summary>
    public SheetRegion? RegionSoonAt(float scale)
    {
        var size = SizeAt(scale);
        if (Has(size))
            latest = regions[size];
        else if (Advance(underway ??= size) is { } bitmap)
        {
            latest = regions[underway.Value] = PictureSheet.Add(bitmap);
            underway = null;
        }
        return latest is { } region && region.Keep() ? region : null;
    }

    /// <summary>Where the picture lies on the sheet, at about <paramref name="scale"/> pixels per unit.</summary>
    public SheetRegion RegionAt(float scale)
    {
        var size = SizeAt(scale);
        if (!Has(size))
            regions[size] = PictureSheet.Add(Rasterise(size.Width, size.Height));
        return regions[size];
    }

    bool Has((int, int) size) => regions.TryGetValue(size, out var region) && region.Keep();

    /// <summary>Does a little towards a size, which is finished before another is begun.</summary>
    SKBitmap? Advance((int Width, int Height) size)
    {
        if (painting is null)
        {
            if (!Prepare(size.Width, size.Height))
                return null;
            if (!IsSlow)
                return Rasterise(size.Width, size.Height);
            painting = Task.Run(() => Rasterise(size.Width, size.Height));
        }
        if (!painting.IsCompleted)
            return null;
        var done = painting;
        painting = null;
        return done.GetAwaiter().GetResult();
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
        var bitmap = Bitmaps.Blank(pixelWidth, pixelHeight);
        using var canvas = new SKCanvas(bitmap);
        Paint(canvas, pixelWidth, pixelHeight);
        return bitmap;
    }
}

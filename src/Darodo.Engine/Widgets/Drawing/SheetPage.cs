using System.Runtime.InteropServices;
using SkiaSharp;

namespace Darodo.Engine;

/// <summary>One texture of the <see cref="PictureSheet"/>: shelves of small pictures, or a single large one.</summary>
sealed class SheetPage(int width, int height, bool isShared)
{
    const int ShelfStep = 8;

    readonly List<(int Y, int Height, int UsedWidth)> shelves = [];

    public Texture Texture { get; } =
        new(width, height)
        {
            Name = "Picture sheet",
            Filter = TextureFilter.Linear,
            Wrap = TextureWrap.Clamp,
        };
    public bool IsShared => isShared;
    public bool IsDropped { get; private set; }

    /// <summary>The <see cref="PictureSheet.Frame"/> in which a part of it was last asked for.</summary>
    public int ShownIn { get; set; } = PictureSheet.Frame;

    public SheetRegion Fill(SKBitmap bitmap)
    {
        Texture.Send(new(0, 0, bitmap));
        return RegionOf(0, 0, width, height);
    }

    /// <summary>None when the page has no room left for this size.</summary>
    public SheetRegion? Shelve(SKBitmap bitmap, int rim)
    {
        if (Reserve(bitmap.Width + 2 * rim, bitmap.Height + 2 * rim) is not var (x, y))
            return null;
        Texture.Send(new(x, y, WithRim(bitmap, rim)));
        return RegionOf(x + rim, y + rim, bitmap.Width, bitmap.Height);
    }

    public void Drop()
    {
        IsDropped = true;
        Texture.Discard();
    }

    // The rim repeats the outermost pixels, so that a stretched picture keeps crisp edges, and a squeezed one shows
    // nothing of its neighbours: smooth edges reach half a pixel of the window beyond it.
    static SKBitmap WithRim(SKBitmap bitmap, int rim)
    {
        var (across, down) = (bitmap.Width, bitmap.Height);
        int stride = across + 2 * rim;
        var rimmed = Bitmaps.Blank(stride, down + 2 * rim);
        var source = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var target = MemoryMarshal.Cast<byte, uint>(rimmed.GetPixelSpan());
        for (int row = -rim; row < down + rim; row++)
        {
            var from = source.Slice(Math.Clamp(row, 0, down - 1) * across, across);
            var to = target.Slice((row + rim) * stride, stride);
            to[..rim].Fill(from[0]);
            from.CopyTo(to[rim..]);
            to[^rim..].Fill(from[^1]);
        }
        return rimmed;
    }

    (int X, int Y)? Reserve(int across, int down)
    {
        down = (down + ShelfStep - 1) / ShelfStep * ShelfStep;
        for (int i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.Height < down || shelf.Height > down * 3 / 2 || shelf.UsedWidth + across > width)
                continue;
            shelves[i] = shelf with { UsedWidth = shelf.UsedWidth + across };
            return (shelf.UsedWidth, shelf.Y);
        }
        int usedHeight = shelves.Count > 0 ? shelves[^1].Y + shelves[^1].Height : 0;
        if (usedHeight + down > height)
            return null;
        shelves.Add((usedHeight, down, across));
        return (0, usedHeight);
    }

    SheetRegion RegionOf(int x, int y, int across, int down)
    {
        ShownIn = PictureSheet.Frame;
        var size = new Vector2(width, height);
        return new(Texture, Edges.Between(new Vector2(x, y + down) / size, new Vector2(x + across, y) / size))
        {
            Owner = this,
        };
    }
}

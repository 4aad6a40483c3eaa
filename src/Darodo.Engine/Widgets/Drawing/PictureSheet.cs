using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Packs glyphs and pictures onto a few large textures, so that a whole screen takes few draw calls.</summary>
static class PictureSheet
{
    public const int LargestSide = PageSide - 2 * Rim;

    const int PageSide = 2048;
    const int Rim = 1;
    const int SparePages = 2;
    const int ShelfStep = 8;
    const int LargeArea = 300 * 300;

    static readonly List<Page> pages = [];
    static int mostPages = 6;
    static bool justWiped;

    public static int Generation { get; private set; }

    /// <summary>Takes premultiplied RGBA, top row first.</summary>
    public static SheetRegion Add(byte[] pixels, int width, int height)
    {
        // Large pictures keep to pages of their own, or they would scatter the glyphs and plates over many.
        bool isLarge = width * height > LargeArea;
        for (int i = 0; ; i++)
        {
            if (i == pages.Count)
                pages.Add(new Page());
            if (pages[i].Reserve(width + 2 * Rim, height + 2 * Rim, isLarge) is var (x, y))
                return pages[i].Copy(pixels, x + Rim, y + Rim, width, height);
        }
    }

    /// <summary>Between frames: starts afresh once sizes and pictures that are no longer shown have piled up.</summary>
    public static void WipeIfCrowded()
    {
        int used = pages.FindLastIndex(static page => page.UsedHeight > 0) + 1;
        // On a very large display one screen can outgrow the limit, and would be rasterised anew in every frame.
        if (justWiped)
            mostPages = Math.Max(mostPages, used + SparePages);
        justWiped = used > mostPages;
        if (!justWiped)
            return;
        Generation++;
        pages.ForEach(static page => page.Wipe());
    }

    sealed class Page
    {
        readonly Texture texture = new(PageSide, PageSide)
        {
            Name = "Picture sheet",
            Filter = TextureFilter.Linear,
            Wrap = TextureWrap.Clamp,
        };
        readonly List<(int Y, int Height, int UsedWidth)> shelves = [];
        bool holdsLarge;

        public int UsedHeight => shelves.Count > 0 ? shelves[^1].Y + shelves[^1].Height : 0;

        public void Wipe() => shelves.Clear();

        public (int X, int Y)? Reserve(int width, int height, bool isLarge)
        {
            if (shelves.Count > 0 && holdsLarge != isLarge)
                return null;
            holdsLarge = isLarge;
            height = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
            for (int i = 0; i < shelves.Count; i++)
            {
                var shelf = shelves[i];
                if (
                    shelf.Height < height
                    || shelf.Height > height * 3 / 2
                    || shelf.UsedWidth + width > PageSide
                )
                    continue;
                shelves[i] = shelf with { UsedWidth = shelf.UsedWidth + width };
                return (shelf.UsedWidth, shelf.Y);
            }
            if (UsedHeight + height > PageSide)
                return null;
            shelves.Add((UsedHeight, height, width));
            return (0, shelves[^1].Y);
        }

        // The rim repeats the outermost pixels, so that a stretched picture keeps crisp edges.
        public SheetRegion Copy(byte[] pixels, int x, int y, int width, int height)
        {
            Span<uint> source = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
            Span<uint> page = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan());
            for (int row = -Rim; row < height + Rim; row++)
            {
                Span<uint> from = source.Slice(Math.Clamp(row, 0, height - 1) * width, width);
                int start = (y + row) * PageSide + x;
                from.CopyTo(page[start..]);
                (page[start - 1], page[start + width]) = (from[0], from[^1]);
            }
            texture.MarkChanged(y - Rim, height + 2 * Rim);
            return new(
                texture,
                Edges.Between(new Vector2(x, y + height) / PageSide, new Vector2(x + width, y) / PageSide),
                Generation
            );
        }
    }
}

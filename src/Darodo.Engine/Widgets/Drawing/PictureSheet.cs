using SkiaSharp;

namespace Darodo.Engine;

/// <summary>
/// Packs glyphs and small pictures onto a few textures, so that a whole screen takes few draw calls. A large picture gets
/// a page of its own size, which is given up again when it is no longer shown.
/// </summary>
static class PictureSheet
{
    /// <summary>For a picture that may be drawn at a fifth of its size.</summary>
    public const int WideRim = 3;

    public const int LargestSide = SharedWidth - 2 * WideRim;

    const int SharedWidth = 2048;
    const int SharedHeight = 1024;
    const int LargeArea = 256 * 256;

    /// <summary>Beyond so many pixels, the pages shown longest ago are dropped, but never one that is on the screen.</summary>
    const int MostPixels = 10 << 20;

    static readonly List<SheetPage> pages = [];

    // The pages' pixels are on the graphics card only, and go with its window.
    static PictureSheet() => SdlWindow.Closed += () => Drop(static _ => true);

    static int sceneBegins;

    public static int Frame { get; private set; }

    /// <summary>Takes over a bitmap of premultiplied RGBA.</summary>
    /// <param name="rim">The pixels that keep its neighbours away: 1 if it is drawn at its own size.</param>
    public static SheetRegion Add(SKBitmap bitmap, int rim = WideRim)
    {
        if (bitmap.Width * bitmap.Height > LargeArea || bitmap.Height > SharedHeight / 2)
            return Open(new(bitmap.Width, bitmap.Height, isShared: false)).Fill(bitmap);
        using (bitmap)
        {
            foreach (var page in pages)
                if (page.IsShared && page.Shelve(bitmap, rim) is { } region)
                    return region;
            return Open(new(SharedWidth, SharedHeight, isShared: true)).Shelve(bitmap, rim)!.Value;
        }
    }

    /// <summary>Between frames: makes room once pictures that are no longer shown have piled up.</summary>
    public static void NextFrame()
    {
        if (Frame == sceneBegins)
            Drop(static page => page.ShownIn < Frame);
        while (Pixels() > MostPixels && Stalest() is var page && page.ShownIn < Frame)
        {
            page.Drop();
            pages.Remove(page);
        }
        // A shared page nearly always has something on the screen, so these only ever go all together.
        if (Pixels(sharedOnly: true) > MostPixels * 2)
            Drop(static page => page.IsShared);
        Frame++;
    }

    /// <summary>Another scene has other pictures: what its first frame does not show will go.</summary>
    public static void LeaveScene() => sceneBegins = Frame + 1;

    static SheetPage Open(SheetPage page)
    {
        pages.Add(page);
        return page;
    }

    static SheetPage Stalest()
    {
        var stalest = pages[0];
        foreach (var page in pages)
            if (page.ShownIn < stalest.ShownIn)
                stalest = page;
        return stalest;
    }

    static int Pixels(bool sharedOnly = false)
    {
        int pixels = 0;
        foreach (var page in pages)
            if (page.IsShared || !sharedOnly)
                pixels += page.Texture.Width * page.Texture.Height;
        return pixels;
    }

    static void Drop(Predicate<SheetPage> which)
    {
        pages.FindAll(which).ForEach(static page => page.Drop());
        pages.RemoveAll(which);
    }
}

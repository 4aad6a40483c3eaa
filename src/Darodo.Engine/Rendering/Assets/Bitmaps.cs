/*
 * Converts between textures, Skia bitmaps and encoded image files, and prepares raw pixels for use
 * as textures. Decode ends in ToTexture and Encode starts from FromTexture, so both directions
 * share one layout, straight RGBA at four bytes a pixel, and one row flip. Bleed and
 * HalveAndStraighten work on bare byte arrays: the first changes its array in place, the second
 * fills a target that the caller provides.
 */
using SkiaSharp;

namespace Darodo.Engine;

/// <summary>Moves pixels between textures (bottom row first) and bitmaps and files (top row first).</summary>
static class Bitmaps
{
    const int BleedDistance = 4; // pixels; enough for two mipmap levels

    public static unsafe Texture ToTexture(SKBitmap bitmap)
    {
        byte[] pixels = new byte[bitmap.Width * bitmap.Height * 4];
        // Null if the bitmap has no pixels to show; the test below treats that like a failed read.
        // ReadPixels also converts, so a premultiplied bitmap comes out straight.
        using var source = bitmap.PeekPixels();
        fixed (byte* target = pixels)
            if (source?.ReadPixels(Layout(bitmap.Width, bitmap.Height), (nint)target, bitmap.Width * 4) != true)
                throw new ArgumentException("The bitmap's pixels cannot be read.", nameof(bitmap));
        FlipRows(pixels, bitmap.Width * 4);
        // Texture filtering mixes in the colour of clear neighbours, which would otherwise tint
        // the edges of shapes.
        Bleed(pixels, bitmap.Width, bitmap.Height);
        return new Texture(bitmap.Width, bitmap.Height, pixels);
    }

    /// <summary>A clear bitmap of premultiplied RGBA. Its pixels are no work for the garbage collector.</summary>
    public static SKBitmap Blank(int width, int height)
    {
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <summary>
    /// The caller owns the bitmap and must dispose of it.
    /// </summary>
    public static SKBitmap FromTexture(Texture texture)
    {
        var bitmap = new SKBitmap(Layout(texture.Width, texture.Height));
        texture.Pixels.CopyTo(bitmap.GetPixelSpan());
        FlipRows(bitmap.GetPixelSpan(), texture.Width * 4);
        return bitmap;
    }

    /// <summary>
    /// Gives null if no codec knows the data or the decoding fails.
    /// </summary>
    public static Texture? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        using var bitmap =
            codec == null ? null : SKBitmap.Decode(codec, Layout(codec.Info.Width, codec.Info.Height));
        return bitmap == null ? null : ToTexture(bitmap);
    }

    public static byte[] Encode(Texture texture, SKEncodedImageFormat format, int quality)
    {
        using var bitmap = FromTexture(texture);
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>Spreads colour, but not alpha, a few pixels outwards from whatever is visible.</summary>
    public static void Bleed(byte[] pixels, int width, int height)
    {
        // Steps to the nearest visible pixel found so far: 0 for a visible one, 255 for one not
        // yet reached.
        byte[] distance = new byte[width * height];
        for (int i = 0; i < distance.Length; i++)
            distance[i] = pixels[i * 4 + 3] == 0 ? byte.MaxValue : (byte)0;
        if (!distance.Contains(byte.MaxValue))
            return;

        // Two sweeps, one from each corner, reach every pixel from its nearest visible one.
        for (int y = 0; y < height; y++)
        for (int x = 0, i = y * width; x < width; x++, i++)
        {
            // At an edge the pixel stands in as its own neighbour, which Take turns down.
            Take(i, x > 0 ? i - 1 : i);
            Take(i, y > 0 ? i - width : i);
        }
        for (int y = height - 1; y >= 0; y--)
        for (int x = width - 1, i = y * width + x; x >= 0; x--, i--)
        {
            Take(i, x < width - 1 ? i + 1 : i);
            Take(i, y < height - 1 ? i + width : i);
        }

        void Take(int to, int from)
        {
            // Passes colour on only along a strictly shorter path, so visible pixels keep theirs.
            // From one visible pixel, a clear row becomes 1, 2, 3, 4 and then stays at 255.
            if (distance[from] >= BleedDistance || distance[from] + 1 >= distance[to])
                return;
            distance[to] = (byte)(distance[from] + 1);
            pixels.AsSpan(from * 4, 3).CopyTo(pixels.AsSpan(to * 4));
        }
    }

    /// <summary>Averages each 2x2 block of premultiplied pixels into one straight pixel.</summary>
    public static void HalveAndStraighten(byte[] source, byte[] target, int width, int height)
    {
        int row = width * 8;
        // Rows can run in parallel because each writes only its own stretch of the target.
        Parallel.For(0, height, HalveRow);

        void HalveRow(int y)
        {
            for (int x = 0; x < width; x++)
            {
                int from = y * 2 * row + x * 8,
                    to = (y * width + x) * 4;
                var (red, green, blue) = (Sum(from), Sum(from + 1), Sum(from + 2));
                // Added light carries no alpha of its own, yet must show.
                int alpha = Math.Max(Math.Max(Sum(from + 3), red), Math.Max(green, blue));
                // Keeps a wholly clear block from dividing by zero. Alpha is at least as large as
                // each colour sum, so no quotient passes 255. One pixel of red 128, alpha 128
                // among three clear ones gives red 255, alpha 32.
                int divisor = Math.Max(1, alpha);
                target[to] = (byte)(red * 255 / divisor);
                target[to + 1] = (byte)(green * 255 / divisor);
                target[to + 2] = (byte)(blue * 255 / divisor);
                target[to + 3] = (byte)(alpha / 4);
            }
        }

        // Adds one channel over a pixel, its right neighbour and the two in the next row.
        int Sum(int at) => source[at] + source[at + 4] + source[at + row] + source[at + row + 4];
    }

    static SKImageInfo Layout(int width, int height) =>
        new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    static void FlipRows(Span<byte> pixels, int rowBytes)
    {
        byte[] spare = new byte[rowBytes];
        // The ends meet in the middle, so with an odd number of rows the middle one stays put.
        for (int top = 0, bottom = pixels.Length - rowBytes; top < bottom; top += rowBytes, bottom -= rowBytes)
        {
            pixels.Slice(top, rowBytes).CopyTo(spare);
            pixels.Slice(bottom, rowBytes).CopyTo(pixels[top..]);
            spare.CopyTo(pixels[bottom..]);
        }
    }
}

/*
 * Holds a picture as rows of unpacked colours, bottom row first, and paints on it until ToTexture
 * packs it into bytes. Change recolours every pixel through a function, and Coat, Shade and the
 * noise effects build on it. The shapes give Stroke a box and a signed distance, negative inside,
 * which it turns into cover. Stroke, Coat, Stamp and Write blend through Over, and whatever
 * addresses a pixel by x and y goes through IndexOf, which wraps it round the edges. Calls take
 * effect at once, so later ones lie on top.
 */
using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>
/// A texture being painted. Places and sizes are in texture coordinates (0..1, v upwards), and strokes that run off one
/// edge come back at the other, so the result tiles. Every method paints on this picture and returns it.
/// </summary>
public sealed class Painting
{
    readonly Vector4[] pixels;

    public Painting(int width, int height, Color background = default)
    {
        (Width, Height) = (width, height);
        pixels = new Vector4[width * height];
        Array.Fill(pixels, background.ToVector());
    }

    public Painting(int width, int height, Func<float, float, Color> color)
        : this(width, height) => Change((u, v, _) => color(u, v));

    public int Width { get; }
    public int Height { get; }

    public Color this[int x, int y]
    {
        get => Color.FromVector(pixels[IndexOf(x, y)]);
        set => pixels[IndexOf(x, y)] = value.ToVector();
    }

    /// <summary>Replaces every pixel, given its place and colour. Rows are painted in parallel.</summary>
    public Painting Change(Func<float, float, Color, Color> change)
    {
        // The function runs on several threads at once, so it must not write to shared state, nor
        // read other pixels of this painting, which may be old or new by then. It is given pixel
        // centres: in a picture 64 wide, x = 0 has u = 0.5 / 64.
        Parallel.For(
            0,
            Height,
            y =>
            {
                for (int x = 0, i = y * Width; x < Width; x++, i++)
                    pixels[i] = change((x + 0.5f) / Width, (y + 0.5f) / Height, Color.FromVector(pixels[i]))
                        .ToVector();
            }
        );
        return this;
    }

    /// <summary>Lays a colour over the picture, as thickly as <paramref name="cover"/> says at each place.</summary>
    public Painting Coat(Color color, Func<float, float, float> cover) =>
        Change((u, v, under) => Color.FromVector(Over(under.ToVector(), color, Math.Clamp(cover(u, v), 0, 1))));

    public Painting Shade(Func<float, float, float> brightness) =>
        Change((u, v, color) => color.Shaded(brightness(u, v)));

    /// <summary>Lightens and darkens pixel by pixel.</summary>
    public Painting Grain(float amount, int seed = 0) =>
        Shade((u, v) => 1 + amount * (2 * Noise.Hash((int)(u * Width), (int)(v * Height), 0, seed) - 1));

    /// <summary>Lightens and darkens in clouds, so many across.</summary>
    public Painting Mottle(float amount, int across = 4, int seed = 0) =>
        Shade((u, v) => 1 + amount * (2 * Noise.Tiled(u, v, across, 4, seed) - 1));

    /// <summary>Patches of rust, oil, moss or snow over roughly <paramref name="share"/> of the picture.</summary>
    public Painting Stain(Color color, float share, int across = 4, int seed = 0)
    {
        // Layered noise gathers around 0.5 and seldom nears 0 or 1, so the threshold moves only
        // between 0.75 and 0.25. A share of 0.5 puts it at 0.5: noise below 0.43 leaves the
        // picture bare, above 0.57 it covers fully.
        float level = float.Lerp(0.75f, 0.25f, share);
        return Coat(
            color,
            (u, v) => Noise.Ramp(level - 0.07f, level + 0.07f, Noise.Tiled(u, v, across, 5, seed))
        );
    }

    public Painting Rectangle(
        float left,
        float bottom,
        float width,
        float height,
        Color color,
        float cornerRadius = 0
    )
    {
        var half = new Vector2(width, height) / 2;
        var centre = new Vector2(left, bottom) + half;
        return Stroke(
            centre - half,
            centre + half,
            color,
            0,
            p =>
            {
                // Measures from a core smaller by the corner radius, which is taken off again at
                // the end. With half sizes 0.2 and 0.1 and radius 0.05, the middle of a side gives
                // 0.05 - 0.05 = 0, on the edge, while the sharp corner gives 0.071 - 0.05 = 0.021,
                // outside, and so is rounded off.
                var beyond = Vector2.Abs(p - centre) - half + new Vector2(cornerRadius);
                return Vector2.Max(beyond, Vector2.Zero).Length()
                    + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0)
                    - cornerRadius;
            }
        );
    }

    /// <summary>A disc that fades out over the last <paramref name="softness"/> of its radius.</summary>
    public Painting Disc(float u, float v, float radius, Color color, float softness = 0) =>
        Line(new(u, v), new(u, v), radius * 2, color, softness);

    public Painting Ring(float u, float v, float radius, float width, Color color, float softness = 0)
    {
        var (centre, reach) = (new Vector2(u, v), new Vector2(radius + width));
        // The band lies half inside and half outside the radius. A softness of 1 fades it all the
        // way to its middle line.
        return Stroke(
            centre - reach,
            centre + reach,
            color,
            softness * width / 2,
            p => MathF.Abs(Vector2.Distance(p, centre) - radius) - width / 2
        );
    }

    public Painting Line(Vector2 from, Vector2 to, float width, Color color, float softness = 0)
    {
        var reach = new Vector2(width / 2);
        // The distance to a segment gives the line round ends, so one whose ends coincide is a
        // disc.
        return Stroke(
            Vector2.Min(from, to) - reach,
            Vector2.Max(from, to) + reach,
            color,
            softness * width / 2,
            p => DistanceToEdge(p, from, to) - width / 2
        );
    }

    public Painting Polygon(IReadOnlyList<Vector2> outline, Color color) =>
        Stroke(
            outline.Aggregate(Vector2.Min),
            outline.Aggregate(Vector2.Max),
            color,
            0,
            p =>
            {
                float nearest = float.MaxValue;
                bool inside = false;
                for (int i = 0; i < outline.Count; i++)
                {
                    var (a, b) = (outline[i], outline[(i + 1) % outline.Count]);
                    nearest = MathF.Min(nearest, DistanceToEdge(p, a, b));
                    // Each edge crossed on the way right from p flips the answer, so an odd count
                    // means inside. An edge counts only if its ends lie on different sides of p's
                    // height, which also keeps level edges, and a division by zero, out.
                    inside ^= a.Y > p.Y != b.Y > p.Y && p.X < a.X + (p.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X);
                }
                return inside ? -nearest : nearest;
            }
        );

    /// <summary>Lays another picture over a rectangle of this one: decals, and the cells of an atlas.</summary>
    public Painting Stamp(Painting picture, float left, float bottom, float width, float height)
    {
        var (firstX, firstY) = ((int)MathF.Round(left * Width), (int)MathF.Round(bottom * Height));
        var (columns, rows) = ((int)MathF.Round(width * Width), (int)MathF.Round(height * Height));
        for (int y = 0; y < rows; y++)
        for (int x = 0; x < columns; x++)
        {
            ref var pixel = ref pixels[IndexOf(firstX + x, firstY + y)];
            // Takes the nearest pixel, multiplying before the whole-number division: 64 pixels
            // laid over 16 columns are read at 0, 4, 8 and so on. The picture's own alpha decides
            // how much shows through.
            pixel = Over(pixel, picture[x * picture.Width / columns, y * picture.Height / rows], 1);
        }
        return this;
    }

    /// <summary>Letters stretched to fill a rectangle.</summary>
    public Painting Write(string text, Font font, Rect box, Color color)
    {
        var (firstX, firstY) = ((int)MathF.Round(box.X * Width), (int)MathF.Round(box.Y * Height));
        var (columns, rows) = ((int)MathF.Round(box.Width * Width), (int)MathF.Round(box.Height * Height));
        byte[] ink = font.Fill(text, columns, rows);
        for (int y = 0; y < rows; y++)
        for (int x = 0; x < columns; x++)
        {
            // The letters come with their top row first but the picture starts at the bottom, so
            // the rows are turned over. The last of each pixel's four bytes serves as cover.
            ref var pixel = ref pixels[IndexOf(firstX + x, firstY + rows - 1 - y)];
            pixel = Over(pixel, color, ink[(y * columns + x) * 4 + 3] / 255f);
        }
        return this;
    }

    /// <summary>
    /// A pass along the rows and one along the columns equal a square average at less cost: radius
    /// 3 reads 14 pixels for each one instead of 49.
    /// </summary>
    public Painting Blur(int radiusInPixels) => Smear(radiusInPixels, 1, 0).Smear(radiusInPixels, 0, 1);

    public Texture ToTexture(string name = "Painting")
    {
        byte[] bytes = new byte[pixels.Length * 4];
        // A view of the same memory, so packing into it fills the byte array. That array is new on
        // each call, and later painting does not reach it.
        var packed = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        for (int i = 0; i < packed.Length; i++)
            packed[i] = Color.FromVector(pixels[i]).Pack();
        return new(Width, Height, bytes) { Name = name };
    }

    /// <summary>Paints where <paramref name="distance"/> is negative, with an edge at least a pixel soft.</summary>
    Painting Stroke(Vector2 min, Vector2 max, Color color, float fade, Func<Vector2, float> distance)
    {
        float pixelSize = 1f / Math.Max(Width, Height);
        for (int y = (int)MathF.Floor(min.Y * Height); y < max.Y * Height; y++)
        for (int x = (int)MathF.Floor(min.X * Width); x < max.X * Width; x++)
        {
            // The ramp runs downwards, from 0 half a pixel outside the edge to 1 half a pixel plus
            // the fade inside it. Without a fade, a pixel centred right on the edge gets half
            // cover. The pixel's size also keeps the two limits apart, so the ramp never divides
            // by zero.
            float cover = Noise.Ramp(
                pixelSize / 2,
                -pixelSize / 2 - fade,
                distance(new((x + 0.5f) / Width, (y + 0.5f) / Height))
            );
            // Only the index wraps; the distance above is taken at the unwrapped place, so a shape
            // stays whole across the edge.
            ref var pixel = ref pixels[IndexOf(x, y)];
            pixel = Over(pixel, color, cover);
        }
        return this;
    }

    Painting Smear(int radius, int stepX, int stepY)
    {
        // Neighbours are read from a copy, since those already averaged would otherwise be
        // averaged again.
        Vector4[] source = [.. pixels];
        for (int i = 0; i < pixels.Length; i++)
        {
            var sum = Vector4.Zero;
            for (int offset = -radius; offset <= radius; offset++)
                sum += source[IndexOf(i % Width + offset * stepX, i / Width + offset * stepY)];
            pixels[i] = sum / (2 * radius + 1);
        }
        return this;
    }

    /// <summary>
    /// The remainder of a negative number is negative in C#, hence the second step: x = -1 in a
    /// width of 64 gives 63.
    /// </summary>
    int IndexOf(int x, int y) => (y % Height + Height) % Height * Width + (x % Width + Width) % Width;

    static Vector4 Over(Vector4 under, Color color, float cover)
    {
        float opacity = color.A * cover;
        float alpha = opacity + under.W * (1 - opacity);
        // Colours are not multiplied by their alpha, so the mix is weighted by the new colour's
        // part of the final alpha. Half cover of an opaque colour gives 0.5 / 0.5 = 1 over a clear
        // pixel, so nothing of the hidden colour bleeds in, and 0.5 / 1 over an opaque one. The
        // test for zero avoids 0 / 0.
        return Vector4.Lerp(under, color.ToVector(), alpha > 0 ? opacity / alpha : 1) with { W = alpha };
    }

    static float DistanceToEdge(Vector2 point, Vector2 from, Vector2 to)
    {
        // The floor under the squared length lets both ends coincide, as they do for a disc: the
        // share is then 0 and the distance is to that point.
        float share =
            Vector2.Dot(point - from, to - from) / MathF.Max(Vector2.DistanceSquared(from, to), 1e-12f);
        return Vector2.Distance(point, Vector2.Lerp(from, to, Math.Clamp(share, 0, 1)));
    }
}

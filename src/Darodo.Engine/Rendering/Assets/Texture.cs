using System.Buffers.Binary;
using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture for materials, or a target for a camera. It reaches the graphics card when first drawn.</summary>
public sealed class Texture
{
    byte[]? pixels;

    /// <summary>Makes a transparent texture, or one over the given <see cref="Pixels"/>.</summary>
    public Texture(int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        if (pixels != null && pixels.Length != width * height * 4)
            throw new ArgumentException($"A {width}x{height} texture needs {width * height * 4} bytes.");
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    public static Texture White { get; } = Solid(Color.White);
    public static Texture Black { get; } = Solid(Color.Black);
    public static Texture Transparent { get; } = Solid(Color.Clear);

    public string Name { get; set; } = "";
    public int Width { get; private set; }
    public int Height { get; private set; }
    public TextureFilter Filter { get; set; }
    public TextureWrap Wrap { get; set; }

    /// <summary>Lets the graphics card keep the only copy. From the first draw on, <see cref="Pixels"/> is for the drawing thread.</summary>
    public bool IsOnlyDrawn { get; set; }

    /// <summary>Red, green, blue and straight alpha, bottom row first. Call <see cref="MarkChanged()"/> after editing.</summary>
    /// <remarks>For a camera's target, reading this fetches what was last drawn.</remarks>
    public byte[] Pixels
    {
        get
        {
            if (Undeveloped != null || Gpu is { IsNewerThanPixels: true })
                Snapshot.Fetch(this);
            return Storage;
        }
    }

    /// <summary>The rows edited since the last upload; none when the first is not below the end.</summary>
    internal (int First, int End) ChangedRows { get; set; } = (int.MaxValue, 0);
    internal bool HasPixels => pixels != null;
    internal GpuTexture? Gpu { get; set; }

    /// <summary>What <see cref="Send"/> was given since the last upload.</summary>
    internal List<TexturePatch>? Patches { get; set; }

    /// <summary>The scene that this texture is to be a picture of, until it is first needed.</summary>
    internal DrawList? Undeveloped { get; set; }

    /// <summary>The pixels as they are in memory, without asking the graphics card.</summary>
    internal byte[] Storage => pixels ??= new byte[Width * Height * 4];

    public static Texture Solid(Color color) => Paint(1, 1, (_, _) => color);

    /// <summary>Makes a texture for <see cref="Camera.Target"/>.</summary>
    public static Texture RenderTarget(int width, int height) =>
        new(width, height) { Filter = TextureFilter.Linear, Wrap = TextureWrap.Clamp };

    /// <summary>Makes a texture from a function of u and v, both 0..1 at the pixels' centres.</summary>
    public static Texture Paint(int width, int height, Func<float, float, Color> colorAt)
    {
        var texture = new Texture(width, height);
        for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            texture.SetPixel(x, y, colorAt((x + 0.5f) / width, (y + 0.5f) / height));
        return texture;
    }

    /// <summary>Copies a bitmap, which stays upright: its top row lands at v = 1.</summary>
    public static Texture FromBitmap(SKBitmap bitmap) => Bitmaps.ToTexture(bitmap);

    /// <summary>Decodes a PNG or JPEG file's bytes; none when they are not a picture.</summary>
    public static Texture? Decode(byte[] file) => Bitmaps.Decode(file);

    public SKBitmap ToBitmap() => Bitmaps.FromTexture(this);

    public byte[] EncodePng() => Bitmaps.Encode(this, SKEncodedImageFormat.Png, 100);

    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, EncodePng());
    }

    public void MarkChanged() => MarkChanged(0, Height);

    /// <summary>Tells that only these rows were edited, which spares a large texture a whole upload.</summary>
    public void MarkChanged(int firstRow, int rowCount) =>
        ChangedRows = (
            Math.Clamp(firstRow, 0, ChangedRows.First),
            Math.Clamp(firstRow + rowCount, ChangedRows.End, Height)
        );

    /// <summary>The pixel at (x, y), counted from the bottom left and clamped to the edges.</summary>
    public Color GetPixel(int x, int y)
    {
        var p = Pixels.AsSpan((Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)) * 4, 4);
        return Color.FromBytes(p[0], p[1], p[2], p[3]);
    }

    /// <summary>Writes one pixel; a place outside the texture is ignored.</summary>
    public void SetPixel(int x, int y, Color color)
    {
        if ((uint)x >= Width || (uint)y >= Height)
            return;
        BinaryPrimitives.WriteUInt32LittleEndian(Pixels.AsSpan((y * Width + x) * 4), color.Pack());
        MarkChanged(y, 1);
    }

    /// <summary>The colour at (u, v), blended from the four nearest pixels.</summary>
    public Color Sample(float u, float v)
    {
        float x = u * Width - 0.5f,
            y = v * Height - 0.5f;
        int left = (int)MathF.Floor(x),
            bottom = (int)MathF.Floor(y);
        var lower = Color.Lerp(GetPixel(left, bottom), GetPixel(left + 1, bottom), x - left);
        var upper = Color.Lerp(GetPixel(left, bottom + 1), GetPixel(left + 1, bottom + 1), x - left);
        return Color.Lerp(lower, upper, y - bottom);
    }

    public Texture Resized(int width, int height) => Paint(width, height, Sample);

    /// <summary>As <see cref="Resized"/>, but in place, so that every material using this texture follows.</summary>
    public void Resize(int width, int height)
    {
        pixels = Resized(width, height).Pixels;
        Width = width;
        Height = height;
        Gpu = null;
        ChangedRows = (0, height);
    }

    /// <summary>Gives invisible pixels the colour of their visible neighbours, so that edges filter without dark fringes.</summary>
    public void BleedEdges()
    {
        Bitmaps.Bleed(Pixels, Width, Height);
        MarkChanged();
    }

    /// <summary>Writes to the graphics card alone, for a texture too large to keep twice: <see cref="Pixels"/> will not show it.</summary>
    internal void Send(TexturePatch patch) => (Patches ??= []).Add(patch);

    internal void GiveUpPixels() => pixels = null;

    /// <summary>Gives up all its memory without waiting for the garbage collector.</summary>
    internal void Discard()
    {
        Gpu?.Abandon();
        Patches?.ForEach(static patch => patch.Bitmap.Dispose());
        Gpu = null;
        Patches = null;
        pixels = null;
    }
}

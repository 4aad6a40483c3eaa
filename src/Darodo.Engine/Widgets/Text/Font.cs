using SkiaSharp;
using HarfBuzz = HarfBuzzSharp;

namespace Darodo.Engine;

/// <summary>A style of the game's typeface. Glyphs are drawn at the pixel size they are shown at, so text is always sharp.</summary>
public sealed class Font
{
    /// <summary>A glyph on the sheet, with its rectangle in pixels from the pen position on the baseline.</summary>
    public readonly record struct Glyph(SheetRegion Region, Edges Box);

    /// <summary>The distance between baselines, in font sizes.</summary>
    public const float LineSpacing = 1.2f;

    /// <summary>The height of capitals, in font sizes.</summary>
    public const float CapitalHeight = 0.727f;

    const float MeasuringSize = 1000;
    const float SpaceWidening = 3; // heavier letters need more air between words

    // A character has the same glyph wherever it stands.
    static readonly HarfBuzz.Feature NoAlternates = HarfBuzz.Feature.Parse("-calt");

    readonly Lazy<SKFont> face;
    readonly Lazy<HarfBuzz.Font> shaper;
    readonly float extraWeight; // stroke width added to every glyph, in font sizes
    readonly Dictionary<char, float> advances = [];
    readonly Dictionary<(char, char), float> pairs = [];
    readonly Dictionary<(char, int, int), Glyph> glyphs = [];

    Font(string fileName, float slant = 0, float narrowing = 1, float extraWeight = 0)
    {
        this.extraWeight = extraWeight;
        face = new(() =>
            new SKFont(
                SKTypeface.FromData(SKData.CreateCopy(FontPackage.Read(fileName))),
                MeasuringSize,
                narrowing,
                -slant
            )
            {
                Hinting = SKFontHinting.None,
                LinearMetrics = true,
                Subpixel = true,
            }
        );
        shaper = new(() =>
        {
            var file = face.Value.Typeface.OpenStream();
            var data = new HarfBuzz.Blob(
                file.GetMemoryBase(),
                file.Length,
                HarfBuzz.MemoryMode.ReadOnly,
                file.Dispose
            );
            return new(new HarfBuzz.Face(data, 0));
        });
    }

    public static Font Body { get; } = new("Inter-Medium.ttf");
    public static Font Bold { get; } = new("Inter-Bold.ttf", narrowing: 0.95f);

    /// <summary>Heavy and slanted, for headings and digits.</summary>
    public static Font Heading { get; } =
        new("Inter-Bold.ttf", slant: 0.2f, narrowing: 0.92f, extraWeight: 0.022f);

    /// <summary>How far the pen moves after a character, in font sizes.</summary>
    public float Advance(char character)
    {
        if (!advances.TryGetValue(character, out float advance))
            advances[character] = advance =
                face.Value.MeasureText([character]) / MeasuringSize
                + extraWeight * (character == ' ' ? SpaceWidening : 1);
        return advance;
    }

    /// <summary>What to add to the advance between two characters, in font sizes. Spaces and counting digits keep theirs.</summary>
    public float Kerning(char first, char second)
    {
        if (first == ' ' || second == ' ' || char.IsDigit(first) || char.IsDigit(second))
            return 0;
        if (!pairs.TryGetValue((first, second), out float change))
            pairs[(first, second)] = change =
                KerningUnits(first, second) * face.Value.ScaleX / face.Value.Typeface.UnitsPerEm;
        return change;
    }

    /// <summary>The glyph at a pixel size; with an outline, its silhouette widened by that many pixels.</summary>
    public Glyph GlyphAt(char character, int pixelSize, int outlinePixels = 0)
    {
        var key = (character, pixelSize, outlinePixels);
        if (!glyphs.TryGetValue(key, out var glyph) || !glyph.Region.Keep())
            glyphs[key] = glyph = Rasterise(character, pixelSize, outlinePixels);
        return glyph;
    }

    /// <summary>A line of text stretched to fill a picture, as white premultiplied pixels, top row first. Safe on any thread.</summary>
    internal byte[] Fill(string text, int width, int height)
    {
        using var own = new SKFont(face.Value.Typeface, MeasuringSize, face.Value.ScaleX, face.Value.SkewX);
        using var shape = own.GetTextPath(text, SKPoint.Empty);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var bounds = shape.TightBounds;
        using var bitmap = Bitmaps.Blank(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width / bounds.Width, height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPath(shape, ink);
        return bitmap.Bytes;
    }

    int KerningUnits(char first, char second)
    {
        using var pair = new HarfBuzz.Buffer();
        pair.AddUtf16([first, second]);
        pair.GuessSegmentProperties();
        shaper.Value.Shape(pair, NoAlternates);
        return pair.GlyphPositions[0].XAdvance
            - shaper.Value.GetHorizontalGlyphAdvance(pair.GlyphInfos[0].Codepoint);
    }

    Glyph Rasterise(char character, int pixelSize, int outlinePixels)
    {
        using var shape = face.Value.GetTextPath([character], SKPoint.Empty);
        float scale = pixelSize / MeasuringSize;
        float stroke = extraWeight * pixelSize + 2 * outlinePixels;
        var bounds = SKMatrix.CreateScale(scale, scale).MapRect(shape.Bounds);
        SKRectI box = SKRectI.Ceiling(SKRect.Inflate(bounds, stroke + 1, stroke + 1), outwards: true);
        using var ink = new SKPaint
        {
            Color = SKColors.White,
            IsAntialias = true,
            StrokeWidth = stroke / scale,
            StrokeJoin = outlinePixels > 0 ? SKStrokeJoin.Round : SKStrokeJoin.Miter,
            StrokeMiter = 2,
        };
        var bitmap = Bitmaps.Blank(box.Width, box.Height);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.Scale(scale);
            canvas.DrawPath(shape, ink);
            ink.IsStroke = true;
            if (stroke > 0)
                canvas.DrawPath(shape, ink);
        }
        return new Glyph(
            PictureSheet.Add(bitmap, rim: 1),
            new Edges(box.Left, -box.Bottom, box.Right, -box.Top)
        );
    }
}

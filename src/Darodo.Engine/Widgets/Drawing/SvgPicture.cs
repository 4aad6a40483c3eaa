using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Darodo.Engine;

/// <summary>Vector art. Its root element gives <c>width</c>, <c>height</c> and, for slicing, <c>data-border="left bottom right top"</c>.</summary>
public sealed class SvgPicture : Picture
{
    static readonly System.Threading.Lock Reader = new(); // the library that reads the files shares its tables

    readonly string source;
    SKPicture? strokes;

    SvgPicture(string source, int width, int height, Edges border)
        : base(width, height, border) => this.source = source;

    public static SvgPicture Parse(string source)
    {
        using var reader = XmlReader.Create(new StringReader(source));
        reader.MoveToContent();
        if (
            !int.TryParse(reader["width"], out int width)
            || !int.TryParse(reader["height"], out int height)
            || width <= 0
            || height <= 0
        )
            throw new InvalidDataException("An SVG picture needs a whole-number width and height.");
        float[] sides = Array.ConvertAll((reader["data-border"] ?? "0 0 0 0").Split(' '), float.Parse);
        return new SvgPicture(source, width, height, new Edges(sides[0], sides[1], sides[2], sides[3]));
    }

    // Filters take many times longer than strokes.
    protected override bool IsSlow => source.Contains("<filter");

    protected override void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        canvas.Scale(pixelWidth / (float)Width, pixelHeight / (float)Height);
        lock (Reader)
            strokes ??= Record();
        canvas.DrawPicture(strokes);
    }

    // The strokes are kept for other sizes and scenes; the document that they come from is many times larger.
    SKPicture Record()
    {
        using var svg = new SKSvg();
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(SKRect.Create(Width, Height)).DrawPicture(svg.FromSvg(source));
        return recorder.EndRecording();
    }
}

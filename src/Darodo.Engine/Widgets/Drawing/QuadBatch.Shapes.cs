namespace Darodo.Engine;

public sealed partial class QuadBatch
{
    /// <summary>Added to a glyph's u, which tells the shader to apply the font's weight and softness.</summary>
    const float GlyphMark = 2;

    /// <summary>Draws a picture in nine cells, of which only the middle ones stretch.</summary>
    public void AddSliced(Picture picture, Edges area, in Tint tint, bool flipsX = false, bool flipsY = false)
    {
        var region = picture.RegionAt(Density).Flipped(flipsX, flipsY);
        var (left, bottom, right, top) = picture.Border;
        var border = new Edges(
            flipsX ? right : left,
            flipsY ? top : bottom,
            flipsX ? left : right,
            flipsY ? bottom : top
        );
        Vector2 room = Vector2.Min(area.Size / Vector2.Max(border.Total, Vector2.One), Vector2.One);
        var inner = area.Inset(
            Edges.Between(border.Min * MathF.Min(room.X, room.Y), border.Max * MathF.Min(room.X, room.Y))
        );
        var natural = new Vector2(picture.Width, picture.Height);
        ReadOnlySpan<Vector2> points = [area.Min, inner.Min, inner.Max, area.Max];
        ReadOnlySpan<Vector2> shares =
        [
            Vector2.Zero,
            border.Min / natural,
            Vector2.One - border.Max / natural,
            Vector2.One,
        ];
        for (int x = 0; x < 3; x++)
        for (int y = 0; y < 3; y++)
            if (points[x + 1].X > points[x].X && points[y + 1].Y > points[y].Y)
                Add(region.Part(Edges.Cell(shares, x, y)), Edges.Cell(points, x, y), tint);
    }

    /// <summary>Draws a share of a full turn from the top: clockwise, or anticlockwise when negative.</summary>
    public void AddSector(SheetRegion region, Edges area, float turn, in Tint tint)
    {
        Span<Vertex> triangle = stackalloc Vertex[3];
        // An eighth of a turn never passes a corner of the rectangle, so each is one triangle.
        for (float from = 0; from < MathF.Abs(turn); from += 0.125f)
        {
            float to = MathF.Min(from + 0.125f, MathF.Abs(turn));
            ReadOnlySpan<Vector2> shares =
            [
                new(0.5f),
                RimPoint(MathF.CopySign(from, turn)),
                RimPoint(MathF.CopySign(to, turn)),
            ];
            for (int i = 0; i < 3; i++)
                triangle[i] = new(
                    new(area.At(shares[i]), 0),
                    region.Uvs.At(shares[i]),
                    tint.At(area.At(shares[i]))
                );
            AddPolygon(region.Page, triangle);
        }
    }

    /// <summary>Draws text aligned at a share of the area; with an outline width, only its widened silhouette.</summary>
    public void AddText(TextLayout text, Edges area, Vector2 alignment, in Tint tint, float outline = 0)
    {
        int pixelSize = Math.Max(1, Maths.Round(text.FontSize * Density));
        float unitsPerPixel = 1 / Density;
        int outlinePixels = Maths.Ceiling(outline * Density);
        var start = area.At(alignment);
        float baseline =
            start.Y
            + (1 - alignment.Y) * text.Size.Y
            - (text.LineHeight + text.FontSize * Font.CapitalHeight) / 2;
        foreach (var line in text.Lines)
        {
            foreach (var letter in text.Letters[line.Start..line.End])
            {
                if (char.IsWhiteSpace(letter.Character))
                    continue;
                var (region, box) = text.Font.GlyphAt(letter.Character, pixelSize, outlinePixels);
                var pen = Snap(new(start.X - alignment.X * line.Width + letter.X, baseline));
                Add(
                    region with
                    {
                        Uvs = region.Uvs.Moved(new(GlyphMark, 0)),
                    },
                    Edges.Between(pen + box.Min * unitsPerPixel, pen + box.Max * unitsPerPixel),
                    outline == 0 && letter.Color is { } marked ? marked : tint
                );
            }
            baseline -= text.LineHeight;
        }
    }

    /// <summary>Moves a point onto a pixel corner, unless what is drawn is turned or scaled.</summary>
    Vector2 Snap(Vector2 point)
    {
        if (MathF.Abs(transform.M11 - 1) + MathF.Abs(transform.M22 - 1) > 1e-4f)
            return point;
        var origin = transform.Translation.AsVector2();
        return Vector2.Round((point + origin) * PixelsPerUnit) / PixelsPerUnit - origin;
    }

    static Vector2 RimPoint(float turn)
    {
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) * 0.5f / MathF.Max(MathF.Abs(x), MathF.Abs(y));
    }
}

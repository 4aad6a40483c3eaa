/*
 * Turns a widget's area into quads, appended to lists of corners, texture coordinates and colours
 * that run in step. A derived class passes its outer and inner texture edges to the protected
 * Fill, which stores them and picks a simple, sliced or filled drawing by type. Those drawings
 * read the stored edges back through drawingUVs and Flipped, so the edges have to be stored first.
 * Radial fills treat each quarter of the area by itself and cut its points and texture coordinates
 * alike.
 */
namespace Darodo.Spare;

/// <summary>A base for sprite-like widgets with four corner colours, which it turns into quads: whole, sliced or partly filled.</summary>
public abstract class UIBasicStar : Widget
{
    public enum Type
    {
        Simple,
        Sliced,
        Filled,
    }

    public enum FillDirection
    {
        Horizontal,
        Vertical,
        Radial360,
    }

    public enum AdvancedType
    {
        Invisible,
        Sliced,
        Tiled,
    }

    public enum Flip
    {
        Nothing,
        Horizontally,
        Vertically,
        Both,
    }

    /// <summary>
    /// Shares below this draw nothing, and a quadrant this close to full can be left uncut.
    /// </summary>
    const float LeastFill = 0.001f;

    public AdvancedType centerType = AdvancedType.Sliced;

    Edges mInnerUV;
    Edges mOuterUV;

    public virtual Type type { get; set; }
    public Flip flip { get; set; }
    public FillDirection fillDirection { get; set; } = FillDirection.Radial360;
    /// <summary>
    /// Kept within 0 to 1, so FilledFill can take anything not below 1 as full.
    /// </summary>
    public float fillAmount
    {
        get;
        set => field = Maths.Saturate(value);
    } = 1;
    public bool invert { get; set; }
    public virtual Edges border => default;
    public virtual bool premultipliedAlpha => false;
    public virtual float pixelSize => 1;
    public bool hasBorder => border != default;

    /// <summary>
    /// A sliced widget may not become narrower than its two side borders together, or they would
    /// overlap.
    /// </summary>
    public override int MinWidth => Math.Max(SlicedMinimum(border.Total.X), base.MinWidth);
    public override int MinHeight => Math.Max(SlicedMinimum(border.Total.Y), base.MinHeight);

    public Edges drawingUVs => Flipped(mOuterUV);
    public Color drawingColor => ForDrawing(Color);
    public Color drawingColor2 => ForDrawing(TopRightColor);
    public Color drawingColor3 => ForDrawing(BottomLeftColor);
    public Color drawingColor4 => ForDrawing(BottomRightColor);

    /// <summary>
    /// The colours go in the corner order of Fill, bottom left first, with Color itself at the top
    /// left. Without a gradient, one colour serves all corners.
    /// </summary>
    Tint CornerTint =>
        Gradient ? new Tint(Area, drawingColor3, drawingColor, drawingColor2, drawingColor4) : drawingColor;

    /// <summary>Adds one quad, its corners in the order bottom left, top left, top right, bottom right.</summary>
    public static void Fill(
        List<Vector3> verts,
        List<Vector2> uvs,
        List<Color> cols,
        Edges area,
        Edges uvArea,
        in Tint tint
    )
    {
        for (int corner = 0; corner < 4; corner++)
        {
            verts.Add(new(area.Corner(corner), 0));
            uvs.Add(uvArea.Corner(corner));
            // The tint is sampled by position, so a gradient runs on across the cells of a sliced
            // widget instead of starting anew in each.
            cols.Add(ToBytes(tint.At(area.Corner(corner))));
        }
    }

    /// <summary>Cuts a quadrant down to a share of its quarter turn round <paramref name="corner"/>. False when nothing is left.</summary>
    public static bool RadialCut(Span<Vector2> points, Span<Vector2> uvs, float fill, bool invert, int corner)
    {
        if (fill < LeastFill)
            return false;
        // Angles are measured from the X axis, and odd corners are mirrored. Flipping the sense
        // for them keeps the sweep going the same way round through all four quadrants.
        bool reversed = invert != (corner % 2 == 1);
        if (!reversed && fill > 1 - LeastFill)
            return true;
        // A reversed cut keeps the part between the angle and the Y axis, so its angle is what is
        // left out: a fill of 0.25 cuts at 67.5 degrees.
        var (sin, cos) = MathF.SinCos((reversed ? 1 - fill : fill) * MathF.PI / 2);
        RadialCut(points, cos, sin, reversed, corner);
        RadialCut(uvs, cos, sin, reversed, corner);
        return true;
    }

    public static void RadialCut(Span<Vector2> points, float cos, float sin, bool invert, int corner)
    {
        // An odd corner is the mirror image of an even one: its two neighbours change places.
        int step = corner % 2 == 0 ? 1 : 3;
        var centre = points[corner];
        ref var alongY = ref points[(corner + step) % 4];
        ref var opposite = ref points[(corner + 2) % 4];
        ref var alongX = ref points[(corner + 4 - step) % 4];
        // The ray from the centre leaves through the far horizontal side above 45 degrees, and
        // through the far vertical side otherwise. Dividing by the larger of sine and cosine keeps
        // the ratio within 1 and never divides by zero. At 22.5 degrees the cut is about 0.41 of
        // the way up.
        var cut =
            sin > cos
                ? opposite with
                {
                    X = Maths.Lerp(centre.X, opposite.X, cos / sin),
                }
                : opposite with
                {
                    Y = Maths.Lerp(centre.Y, opposite.Y, sin / cos),
                };
        (invert ? ref alongX : ref alongY) = cut;
        // When the part kept does not reach the opposite corner, that corner joins the cut point
        // and the quad becomes a triangle.
        if (sin > cos == invert)
            opposite = cut;
    }

    protected void Fill(List<Vector3> verts, List<Vector2> uvs, List<Color> cols, Edges outer, Edges inner)
    {
        (mOuterUV, mInnerUV) = (outer, inner);
        if (type == Type.Simple)
            SimpleFill(verts, uvs, cols);
        else if (type == Type.Sliced)
            SlicedFill(verts, uvs, cols);
        else
            FilledFill(verts, uvs, cols);
    }

    void SimpleFill(List<Vector3> verts, List<Vector2> uvs, List<Color> cols) =>
        Fill(verts, uvs, cols, Area, drawingUVs, CornerTint);

    void SlicedFill(List<Vector3> verts, List<Vector2> uvs, List<Color> cols)
    {
        if (!hasBorder)
        {
            SimpleFill(verts, uvs, cols);
            return;
        }
        // Borders are flipped with the picture, so that each keeps its own thickness on the side
        // where it is now drawn.
        var inner = Area.Inset(Flipped(Edges.Between(border.Min * pixelSize, border.Max * pixelSize)));
        ReadOnlySpan<Vector2> lines = [Area.Min, inner.Min, inner.Max, Area.Max];
        ReadOnlySpan<Vector2> uvLines =
        [
            drawingUVs.Min,
            Flipped(mInnerUV).Min,
            Flipped(mInnerUV).Max,
            drawingUVs.Max,
        ];
        // Two inner lines each way give nine cells. Corners keep their border size while the rest
        // stretches; only the middle one can be left out.
        for (int x = 0; x < 3; x++)
        for (int y = 0; y < 3; y++)
            if ((x, y) != (1, 1) || centerType != AdvancedType.Invisible)
                Fill(verts, uvs, cols, Edges.Cell(lines, x, y), Edges.Cell(uvLines, x, y), CornerTint);
    }

    void FilledFill(List<Vector3> verts, List<Vector2> uvs, List<Color> cols)
    {
        if (fillAmount < LeastFill)
            return;
        if (fillDirection == FillDirection.Radial360 && fillAmount < 1)
        {
            for (int quadrant = 0; quadrant < 4; quadrant++)
                FillQuadrant(verts, uvs, cols, quadrant);
            return;
        }
        // With an amount of 0.3 the share runs from 0 to 0.3, or from 0.7 to 1 when inverted. A
        // full radial fill also comes here and gives one whole quad.
        var (start, end) = invert ? (1 - fillAmount, 1f) : (0f, fillAmount);
        Edges share = fillDirection == FillDirection.Vertical ? new(0, start, 1, end) : new(start, 0, end, 1);
        Fill(verts, uvs, cols, Area.Part(share), drawingUVs.Part(share), drawingColor);
    }

    void FillQuadrant(List<Vector3> verts, List<Vector2> uvs, List<Color> cols, int quadrant)
    {
        var start = new Edges(0, 0, 0.5f, 0.5f).Corner(quadrant);
        var share = Edges.Between(start, start + new Vector2(0.5f));
        Span<Vector2> points = stackalloc Vector2[4];
        Span<Vector2> uvPoints = stackalloc Vector2[4];
        for (int i = 0; i < 4; i++)
        {
            points[i] = Area.At(share.Corner(i));
            uvPoints[i] = drawingUVs.At(share.Corner(i));
        }
        // The quadrant's corner that lies at the widget's centre, round which the cut turns: for
        // the bottom left quadrant (0) it is the top right corner (2).
        int corner = (quadrant + 2) % 4;
        // The sweep starts at the top and goes by the top left quadrant, or by the top right one
        // when inverted. An amount of 0.6 makes 2.4 quadrants: top left and bottom left are whole,
        // bottom right gets 0.4, and top right gets nothing and is skipped.
        if (
            !RadialCut(
                points,
                uvPoints,
                Maths.Saturate(fillAmount * 4 - (invert ? corner : 3 - corner)),
                invert,
                corner
            )
        )
            return;
        for (int i = 0; i < 4; i++)
        {
            verts.Add(new(points[i], 0));
            uvs.Add(uvPoints[i]);
            cols.Add(drawingColor);
        }
    }

    int SlicedMinimum(float borders)
    {
        int size = type == Type.Sliced ? Maths.Round(borders * pixelSize) : 0;
        // Rounds up to an even size: 13 becomes 14.
        return size + size % 2;
    }

    Edges Flipped(Edges sides)
    {
        if (flip is Flip.Horizontally or Flip.Both)
            sides = sides with { Left = sides.Right, Right = sides.Left };
        return flip is Flip.Vertically or Flip.Both
            ? sides with
            {
                Bottom = sides.Top,
                Top = sides.Bottom,
            }
            : sides;
    }

    Color ForDrawing(Color color) => ToBytes(color.WithAlpha(FinalAlpha));

    /// <summary>
    /// Rounds each channel to a 255th, as a byte would hold it: 0.5 becomes 128 / 255.
    /// </summary>
    static Color ToBytes(Color color) => Color.FromVector(Vector4.Round(color.ToVector() * 255) / 255);
}

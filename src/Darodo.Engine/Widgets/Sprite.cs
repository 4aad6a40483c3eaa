/*
 * Draws one atlas picture in the widget's rectangle. Draw looks the picture up by name, settles
 * the area, tint and scale, and ends in one batch call: sliced, sector or plain quad. Sliced and
 * straight fills take the fill amount as a share of the unit square, radial ones as a signed
 * number.
 */
namespace Darodo.Engine;

/// <summary>Shows a picture of an atlas. An unknown name draws nothing.</summary>
public sealed class Sprite : Widget
{
    const float LeastFill = 0.001f;

    public Atlas? Atlas { get; set; }
    public string SpriteName { get; set; } = "";
    public SpriteMode Mode { get; set; }
    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Maths.Saturate(value);
    } = 1;

    /// <summary>Fills from the other side, or anticlockwise.</summary>
    public bool InvertsFill { get; set; }
    public bool FlipsX { get; set; }
    public bool FlipsY { get; set; }

    /// <summary>The picture with its natural size; none when the atlas lacks the name.</summary>
    public Picture? Picture => Atlas?.Find(SpriteName);

    /// <summary>Takes the picture's natural size, if there is a picture.</summary>
    public void FitToPicture()
    {
        if (Picture is { } picture)
            (Width, Height) = (picture.Width, picture.Height);
    }

    protected internal override void Draw(QuadBatch batch)
    {
        if (Picture is not { } picture || FillAmount < LeastFill || Width == 0 || Height == 0)
            return;
        var natural = new Vector2(picture.Width, picture.Height);
        var area = Mode == SpriteMode.Fitted ? Fit(natural) : Area;
        var tint = TintOver(area);
        if (Mode == SpriteMode.Sliced)
        {
            // Only the area is shortened; the picture is passed whole.
            batch.AddSliced(picture, area.Part(FilledShare(Axis.Horizontal)), tint, FlipsX, FlipsY);
            return;
        }
        var enlargement = area.Size / natural;
        // The more enlarged axis decides: a 100 by 100 picture shown at 300 by 100 counts as 3.
        float scale = QuadBatch.StepUp(MathF.Max(enlargement.X, enlargement.Y)) * batch.Density;
        var found = RenderWorld.Current.IsWatched ? picture.RegionSoonAt(scale) : picture.RegionAt(scale);
        if (found?.Flipped(FlipsX, FlipsY) is not { } region)
            return;
        // A full radial fill takes the plain quad below, with the whole picture as its share.
        if (Mode == SpriteMode.FillRadial && FillAmount < 1)
            batch.AddSector(region, area, InvertsFill ? -FillAmount : FillAmount, tint);
        else
            batch.Add(region.Part(ShownShare), area.Part(ShownShare), tint);
    }

    /// <summary>
    /// Cuts region and area alike, so a fill crops the picture instead of squeezing it.
    /// </summary>
    Edges ShownShare =>
        Mode switch
        {
            SpriteMode.FillHorizontal => FilledShare(Axis.Horizontal),
            SpriteMode.FillVertical => FilledShare(Axis.Vertical),
            _ => new Edges(0, 0, 1, 1),
        };

    Edges FilledShare(Axis axis)
    {
        // A fill of 0.3 covers 0 to 0.3, or 0.7 to 1 when inverted.
        var (start, end) = InvertsFill ? (1 - FillAmount, 1f) : (0f, FillAmount);
        return axis == Axis.Horizontal ? new(start, 0, end, 1) : new(0, start, 1, end);
    }

    Edges Fit(Vector2 natural)
    {
        // The smaller ratio makes both sides fit: 200 by 100 in a 100 by 100 widget gives half =
        // (50, 25).
        var half = natural * MathF.Min(Width / natural.X, Height / natural.Y) / 2;
        return Edges.Between(Area.Centre - half, Area.Centre + half);
    }
}

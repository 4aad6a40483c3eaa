using SkiaSharp;

namespace Darodo.Engine;

/// <summary>A picture made by code: <c>paint</c> gets a clear canvas and its size in pixels.</summary>
public sealed class PaintedPicture(int width, int height, Action<SKCanvas, int, int> paint)
    : Picture(width, height)
{
    /// <summary>Plain white, for rectangles of one colour.</summary>
    public static Picture Solid { get; } =
        new PaintedPicture(4, 4, (canvas, _, _) => canvas.Clear(SKColors.White));

    /// <summary>
    /// Does some of the work that <c>paint</c> would wait for, at a width in pixels. True once there is none left, and
    /// <c>paint</c> may run on a spare processor.
    /// </summary>
    public Func<int, bool>? Preparation { get; init; }

    protected override bool IsSlow => Preparation is not null;

    protected override bool Prepare(int pixelWidth, int pixelHeight) => Preparation?.Invoke(pixelWidth) ?? true;

    protected override void Paint(SKCanvas canvas, int pixelWidth, int pixelHeight) =>
        paint(canvas, pixelWidth, pixelHeight);
}

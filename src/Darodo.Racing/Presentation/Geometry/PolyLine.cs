/*
 * Resamples a line as n points of a cubic B-spline, or none without input.
 */
namespace Darodo.Racing;

/// <summary>Jagged lines and their smoothing.</summary>
public static partial class PolyLine
{
    public static List<Vector3> SmoothPolyLine(IReadOnlyList<Vector3>? polyLine, int n) =>
        polyLine is { Count: > 0 } ? BSpline.Spline(4, n, polyLine) : [];
}

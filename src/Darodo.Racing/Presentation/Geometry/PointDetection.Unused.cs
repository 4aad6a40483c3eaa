/*
 * Tests a flat point against a polygon, either by summed angles or by handing the corners
 * unchanged to Winds.
 */
namespace Darodo.Racing;

public static partial class PointDetection
{
    /// <summary>By the sum of the angles under which the edges are seen.</summary>
    public static bool pt_in_polygon(Vector2 point, IReadOnlyList<Vector2> polygon)
    {
        float sum = 0f;
        for (int i = 0; i < polygon.Count; i++)
        {
            var (a, b) = (polygon[(i + polygon.Count - 1) % polygon.Count] - point, polygon[i] - point);
            // The signed angle from a to b; the total is near 2π or -2π inside and near 0 outside.
            sum += MathF.Atan2(a.X * b.Y - a.Y * b.X, Vector2.Dot(a, b));
        }
        return polygon.Count >= 3 && MathF.Abs(sum) > 0.001f;
    }

    public static bool pt_in_polygon2(Vector2 point, IReadOnlyList<Vector2> polygon) =>
        Winds(point, polygon, static corner => corner);
}

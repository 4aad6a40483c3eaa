namespace Darodo.Racing;

/// <summary>Tells whether a point lies inside a polygon, whichever way round the polygon runs.</summary>
public static partial class PointDetection
{
    /// <summary>As seen from above.</summary>
    public static bool pt_in_polygon2(Vector3 point, IReadOnlyList<Vector3> polygon) =>
        Winds(point, polygon, static corner => new(corner.Z, corner.X));

    /// <summary>Counts how often the outline passes between the last quadrant and the first.</summary>
    static bool Winds<T>(T point, IReadOnlyList<T> polygon, Func<T, Vector2> flatten)
    {
        if (polygon.Count < 3)
            return false;
        int turns = 0;
        var from = flatten(polygon[^1]) - flatten(point);
        for (int i = 0; i < polygon.Count; i++)
        {
            var to = flatten(polygon[i]) - flatten(point);
            bool anticlockwise = from.X * to.Y >= from.Y * to.X;
            turns += (Quadrant(to) - Quadrant(from)) switch
            {
                -3 => 1,
                -2 when anticlockwise => 1,
                2 when !anticlockwise => -1,
                3 => -1,
                _ => 0,
            };
            from = to;
        }
        return turns != 0;
    }

    static int Quadrant(Vector2 offset) => offset.Y >= 0 ? (offset.X >= 0 ? 0 : 1) : (offset.X < 0 ? 2 : 3);
}

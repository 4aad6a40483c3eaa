namespace Darodo.Engine;

/// <summary>Flat figures to extrude, sweep, spin or loft. Closed ones do not repeat their first point.</summary>
public static class Outline
{
    /// <summary>Points from x, y, x, y...</summary>
    public static Vector2[] Of(params float[] pairs) =>
        [.. pairs.Chunk(2).Select(pair => new Vector2(pair[0], pair[1]))];

    public static Vector2[] Circle(float radius, int sides = 12) =>
        Arc(Vector2.Zero, radius, 0, 360, sides)[..^1];

    /// <summary>Both ends included; degrees run from +x towards +y.</summary>
    public static Vector2[] Arc(Vector2 centre, float radius, float fromDegrees, float toDegrees, int steps) =>
        [
            .. Enumerable
                .Range(0, steps + 1)
                .Select(i =>
                {
                    var (sin, cos) = float.SinCosPi(float.Lerp(fromDegrees, toDegrees, i / (float)steps) / 180);
                    return centre + new Vector2(cos, sin) * radius;
                }),
        ];

    public static Vector2[] Rectangle(float width, float height, float cornerRadius = 0, int cornerSteps = 3)
    {
        var (x, y) = (width / 2, height / 2);
        var corners = Of(-x, -y, x, -y, x, y, -x, y);
        return cornerRadius > 0 ? Rounded(corners, cornerRadius, cornerSteps) : corners;
    }

    /// <summary>Completes the right half of a figure with its left half.</summary>
    public static Vector2[] Mirrored(IReadOnlyList<Vector2> half) =>
        [.. half, .. half.Reverse().Where(p => p.X != 0).Select(p => p with { X = -p.X })];

    /// <summary>The outline as a ring in space, standing at depth <paramref name="z"/>.</summary>
    public static Vector3[] At(IReadOnlyList<Vector2> outline, float z) =>
        [.. outline.Select(p => new Vector3(p, z))];

    /// <summary>The outline as a ring in space, lying level at <paramref name="height"/>; its y becomes z.</summary>
    public static Vector3[] Level(IReadOnlyList<Vector2> outline, float height) =>
        [.. outline.Select(p => new Vector3(p.X, height, p.Y))];

    public static Vector2[] Rounded(
        IReadOnlyList<Vector2> outline,
        float radius,
        int steps = 3,
        bool closed = true
    ) => [.. Rounded(At(outline, 0), radius, steps, closed).Select(p => new Vector2(p.X, p.Y))];

    /// <summary>Replaces each corner by a curve that begins <paramref name="radius"/> before it.</summary>
    public static Vector3[] Rounded(
        IReadOnlyList<Vector3> line,
        float radius,
        int steps = 3,
        bool closed = false
    )
    {
        List<Vector3> result = [];
        for (int i = 0; i < line.Count; i++)
        {
            var corner = line[i];
            if (!closed && (i == 0 || i == line.Count - 1))
            {
                result.Add(corner);
                continue;
            }
            var start = Towards(corner, line[(i + line.Count - 1) % line.Count]);
            var end = Towards(corner, line[(i + 1) % line.Count]);
            for (int step = 0; step <= steps; step++)
            {
                float t = step / (float)steps;
                result.Add(Vector3.Lerp(Vector3.Lerp(start, corner, t), Vector3.Lerp(corner, end, t), t));
            }
        }
        return [.. result];

        Vector3 Towards(Vector3 from, Vector3 to) =>
            Vector3.Lerp(from, to, MathF.Min(0.49f, radius / Vector3.Distance(from, to)));
    }

    /// <summary>Moves every edge inwards, or outwards for a negative distance.</summary>
    public static Vector2[] Inset(IReadOnlyList<Vector2> outline, float distance)
    {
        float inwards = Area(outline) < 0 ? -distance : distance;
        return
        [
            .. outline.Select(
                (point, i) =>
                {
                    var before = LeftOf(point - outline[(i + outline.Count - 1) % outline.Count]);
                    var after = LeftOf(outline[(i + 1) % outline.Count] - point);
                    return point + (before + after) * inwards / MathF.Max(0.3f, 1 + Vector2.Dot(before, after));
                }
            ),
        ];

        static Vector2 LeftOf(Vector2 edge) => new Vector2(-edge.Y, edge.X) / MathF.Max(edge.Length(), 1e-9f);
    }

    /// <summary>Positive when the outline runs anticlockwise.</summary>
    public static float Area(IReadOnlyList<Vector2> outline) =>
        outline.Select((p, i) => Cross(p, outline[(i + 1) % outline.Count])).Sum() / 2;

    public static Vector2[] Anticlockwise(IReadOnlyList<Vector2> outline) =>
        Area(outline) < 0 ? [.. outline.Reverse()] : [.. outline];

    /// <summary>A convex outline as limits for <see cref="Shape.Split"/>; <paramref name="flatten"/> says where a vertex lies in its plane.</summary>
    public static Func<ShapeVertex, float>[] Limits(
        IReadOnlyList<Vector2> convex,
        Func<ShapeVertex, Vector2> flatten
    )
    {
        var corners = Anticlockwise(convex);
        return
        [
            .. corners.Select(
                (from, i) =>
                {
                    var edge = corners[(i + 1) % corners.Length] - from;
                    return new Func<ShapeVertex, float>(vertex => Cross(edge, flatten(vertex) - from));
                }
            ),
        ];
    }

    /// <summary>Cuts an anticlockwise outline into triangles by clipping its ears.</summary>
    internal static IEnumerable<(int, int, int)> Triangles(Vector2[] points)
    {
        var left = Enumerable.Range(0, points.Length).ToList();
        while (left.Count > 2)
        {
            // An outline that crosses itself has no ear; any corner will do to get to the end.
            int ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar);
            yield return Around(ear);
            left.RemoveAt(ear);
        }

        (int, int, int) Around(int i) =>
            (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

        bool IsEar(int i)
        {
            var (before, tip, after) = Around(i);
            var (a, b, c) = (points[before], points[tip], points[after]);
            return Cross(b - a, c - b) >= 0
                && !left.Select(other => points[other])
                    .Any(p =>
                        p != a
                        && p != b
                        && p != c
                        && Cross(b - a, p - a) > 0
                        && Cross(c - b, p - b) > 0
                        && Cross(a - c, p - c) >= 0
                    );
        }
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}

/*
 * Finds places on a curve by distance travelled. The constructor samples the spline and adds up
 * the chords in a table; PointAt searches that table to turn metres into a fractional step, and
 * AtStep works out the curve there. The table is filled once, and both it and the points stay as
 * they are afterwards.
 */
namespace Darodo.Engine;

/// <summary>A spline through given points, measured in metres from the first. Centripetal, so uneven spacing makes no loops.</summary>
public sealed class SmoothPath
{
    const int StepsPerSpan = 32;

    readonly Vector3[] points;
    readonly float[] distances;

    public SmoothPath(IEnumerable<Vector3> through, bool closed = false)
    {
        points = [.. through];
        if (points.Length < 2)
            throw new ArgumentException("A path needs two points or more.");
        // Set before the table is filled, since AtStep reads it by way of Point.
        Closed = closed;
        // Three points give 2 spans and 65 entries when open, 3 spans and 97 when closed.
        distances = new float[(closed ? points.Length : points.Length - 1) * StepsPerSpan + 1];
        for (int i = 1; i < distances.Length; i++)
            distances[i] = distances[i - 1] + Vector3.Distance(AtStep(i - 1), AtStep(i));
    }

    public bool Closed { get; }
    public float Length => distances[^1];

    /// <summary>A closed path wraps round; an open one stops at its ends.</summary>
    public Vector3 PointAt(float distance)
    {
        distance = Closed
            ? distance - MathF.Floor(distance / Length) * Length
            : Math.Clamp(distance, 0, Length);
        int found = Array.BinarySearch(distances, distance);
        // A failed search gives the complement of the next larger entry, so one less is the entry
        // below. The upper limit keeps step + 1 inside the table.
        int step = Math.Clamp(found >= 0 ? found : ~found - 1, 0, distances.Length - 2);
        return AtStep(
            step + (distance - distances[step]) / MathF.Max(distances[step + 1] - distances[step], 1e-9f)
        );
    }

    /// <summary>An upright frame: its right is level.</summary>
    public PathFrame FrameAt(float distance)
    {
        // At an open end PointAt clamps one of the two samples, so the direction comes from the
        // inner side alone.
        float reach = Length / distances.Length;
        return PathFrame.Facing(PointAt(distance), PointAt(distance + reach) - PointAt(distance - reach)) with
        {
            Distance = distance,
        };
    }

    /// <summary>Evenly spread frames, about <paramref name="spacing"/> apart, both ends included.</summary>
    public PathFrame[] Frames(float spacing, float from = 0, float? to = null)
    {
        float end = to ?? Length;
        // Length 10 at spacing 3 gives 3 steps and 4 frames. An end before the start runs
        // backwards.
        int steps = Math.Max(1, (int)MathF.Round(MathF.Abs(end - from) / spacing));
        return
        [
            .. Enumerable.Range(0, steps + 1).Select(i => FrameAt(float.Lerp(from, end, i / (float)steps))),
        ];
    }

    Vector3 AtStep(float step)
    {
        // With 65 entries, step 64 would open a span 2 that does not exist; the limit gives span 1
        // with t = 1.
        int span = Math.Min((int)step / StepsPerSpan, (distances.Length - 1) / StepsPerSpan - 1);
        float t = step / StepsPerSpan - span;
        var (a, b, c, d) = (Point(span - 1), Point(span), Point(span + 1), Point(span + 2));
        var (ab, bc, cd) = (Interval(a, b), Interval(b, c), Interval(c, d));
        // Tangents at b and c, multiplied by bc so that t runs 0..1 over the span.
        var leaving = c - b + ((b - a) / ab - (c - a) / (ab + bc)) * bc;
        var arriving = c - b + ((d - c) / cd - (d - b) / (bc + cd)) * bc;
        return b
            + t
                * (
                    leaving
                    + t * (3 * (c - b) - 2 * leaving - arriving + t * (2 * (b - c) + leaving + arriving))
                );
    }

    /// <summary>
    /// The root of the distance makes the spline centripetal; the floor keeps coincident points
    /// from dividing by zero.
    /// </summary>
    static float Interval(Vector3 from, Vector3 to) => MathF.Max(MathF.Sqrt(Vector3.Distance(from, to)), 1e-4f);

    /// <summary>
    /// The spline needs a neighbour beyond each end: a closed path wraps round, an open one mirrors
    /// its second point through the first, and likewise at the far end.
    /// </summary>
    Vector3 Point(int index) =>
        Closed ? points[(index + points.Length) % points.Length]
        : index < 0 ? 2 * points[0] - points[1]
        : index >= points.Length ? 2 * points[^1] - points[^2]
        : points[index];
}

/*
 * Gives a value for a time from keys that hold a value and the slopes on arrival and departure.
 * Lines and Smooth work out those slopes from bare points; At finds the two keys around the time
 * and Blend joins them. Keys must come in rising time, as they are searched in order and not
 * sorted.
 */
namespace Darodo.Engine;

/// <summary>A value over time: cubic pieces between keys, level beyond the first and the last.</summary>
public sealed class Curve(params Curve.Key[] keys)
{
    public readonly record struct Key(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

    public static Curve Linear { get; } = Lines((0, 0), (1, 1));
    public static Curve EaseInOut { get; } = new(new Key(0, 0), new Key(1, 1));
    /// <summary>
    /// Arriving with slope 2 makes this the square of the time: 0.5 gives 0.25.
    /// </summary>
    public static Curve EaseIn { get; } = new(new Key(0, 0), new Key(1, 1, 2));
    public static Curve EaseOut { get; } = new(new Key(0, 0, 0, 2), new Key(1, 1));

    /// <summary>In rising order of time.</summary>
    public IReadOnlyList<Key> Keys => keys;

    public static Curve Constant(float value) => new(new Key(0, value));

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Lines(params (float Time, float Value)[] points) =>
        new([
            .. points.Select(
                (point, i) => new Key(point.Time, point.Value, Slope(points, i - 1, i), Slope(points, i, i + 1))
            ),
        ]);

    /// <summary>A curve without corners through the points.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points) =>
        new([
            .. points.Select(
                (point, i) =>
                    new Key(point.Time, point.Value, Slope(points, i - 1, i + 1), Slope(points, i - 1, i + 1))
            ),
        ]);

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        // The strict comparison means the span given to Blend is above zero, even where two later
        // keys share a time to make a jump.
        for (int i = 1; i < keys.Length; i++)
            if (time < keys[i].Time)
                return Blend(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    static float Blend(Key from, Key to, float time)
    {
        float span = to.Time - from.Time;
        float t = (time - from.Time) / span;
        // The second term bends the eased step to the slopes and is zero at both keys, so their
        // values hold. For Linear at 0.25 it adds 0.09375 to 0.15625, giving 0.25.
        return Maths.Ease(from.Value, to.Value, t)
            + span * t * (1 - t) * (from.SlopeOut * (1 - t) - to.SlopeIn * t);
    }

    static float Slope((float Time, float Value)[] points, int from, int to)
    {
        // Past either end the index stays on the end point, so Smooth uses its one neighbour
        // there.
        var (a, b) = (points[Math.Max(from, 0)], points[Math.Min(to, points.Length - 1)]);
        return b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : 0;
    }
}

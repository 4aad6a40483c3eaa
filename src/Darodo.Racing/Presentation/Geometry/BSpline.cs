/*
 * Turns a few control points into evenly spaced samples of a smooth curve. Spline builds the knots
 * once with Knot, then has Basis weigh the control points anew for each sample into one reused
 * buffer. Slot 0 of knots and basis is padding, so polyLine[i] pairs with basis[i + 1].
 */
namespace Darodo.Racing;

/// <summary>An open uniform B-spline. Knots and basis values are numbered from 1.</summary>
public static class BSpline
{
    /// <summary>Samples the spline of order <paramref name="k"/> at <paramref name="p1"/> points, both ends included.</summary>
    public static List<Vector3> Spline(int k, int p1, IReadOnlyList<Vector3> polyLine)
    {
        int npts = polyLine.Count;
        var knots = new int[npts + k + 1];
        var basis = new float[npts + 1];
        Knot(npts, k, knots);
        List<Vector3> points = new(Math.Max(0, p1));
        for (int i = 0; i < p1; i++)
        {
            // Max keeps a single sample from dividing 0 by 0.
            Basis(k, knots[^1] * (i / MathF.Max(1, p1 - 1)), npts, knots, basis);
            var point = Vector3.Zero;
            for (int control = 0; control < npts; control++)
                point += polyLine[control] * basis[control + 1];
            points.Add(point);
        }
        return points;
    }

    public static void Knot(int npts, int k, Span<int> x)
    {
        // With npts of at least k, the first k knots are 0 and the last k are equal, which pins
        // the curve to its end points: npts 5 and k 4 give 0 0 0 0 1 2 2 2 2.
        x[1] = 0;
        for (int i = 2; i <= npts + k; i++)
            x[i] = x[i - 1] + (i > k && i < npts + 2 ? 1 : 0);
    }

    /// <summary>The Cox-de Boor recursion.</summary>
    public static void Basis(int k, float t, int npts, ReadOnlySpan<int> x, Span<float> n)
    {
        var weights = npts + k <= 256 ? stackalloc float[npts + k] : new float[npts + k];
        for (int i = 0; i < npts + k; i++)
            weights[i] = x[i] <= t && t < x[i + 1] ? 1 : 0;
        for (int order = 2; order <= k; order++)
        for (int i = 1; i <= npts + k - order; i++)
        {
            // A zero weight is skipped because repeated knots would make the divisor 0.
            float rising = weights[i] != 0 ? (t - x[i]) * weights[i] / (x[i + order - 1] - x[i]) : 0;
            float falling =
                weights[i + 1] != 0 ? (x[i + order] - t) * weights[i + 1] / (x[i + order] - x[i + 1]) : 0;
            // Overwriting in ascending order is sound: weights[i + 1] still holds the previous
            // order's value.
            weights[i] = rising + falling;
        }
        // The intervals are half open, so at the last knot no weight was set; the last control
        // point takes it all.
        if (t == x[npts + k])
            weights[npts] = 1;
        weights.Slice(1, npts).CopyTo(n[1..]);
    }
}

using System.Runtime.CompilerServices;

namespace Darodo.Engine;

/// <summary>Repeatable irregularity, 0..1. It draws nothing from the game's random source, so modelling never changes a race.</summary>
/// <remarks>The hot methods skip the runtime's quick first compilation: a texture is painted before it would get round to the second.</remarks>
public static class Noise
{
    /// <summary>An unrelated value for every set of whole numbers.</summary>
    public static float Hash(int x, int y = 0, int z = 0, int seed = 0)
    {
        uint bits =
            (uint)x * 0x8da6b343
            + (uint)y * 0xd8163841
            + (uint)z * 0xcb1ab31f
            + (uint)seed * 0x9e3779b9
            + 0x68e31da4;
        bits = (bits ^ bits >> 16) * 0x7feb352d;
        bits = (bits ^ bits >> 15) * 0x846ca68b;
        return ((bits ^ bits >> 16) >> 8) / 16777216f;
    }

    /// <summary>Rolling hills about one unit wide, each further octave adding detail half the size.</summary>
    public static float At(Vector3 point, int octaves = 1, int seed = 0)
    {
        float sum = 0,
            total = 0,
            weight = 1;
        for (int octave = 0; octave < octaves; octave++, weight /= 2, point *= 2)
        {
            int z = (int)MathF.Floor(point.Z);
            var (near, far) = (
                Layer(point.X, point.Y, z, 0, 0, seed + octave),
                Layer(point.X, point.Y, z + 1, 0, 0, seed + octave)
            );
            sum += weight * float.Lerp(near, far, Ease(point.Z - z));
            total += weight;
        }
        return sum / total;
    }

    public static float At(float x, float y, int octaves = 1, int seed = 0) =>
        At(new Vector3(x, y, 0), octaves, seed);

    /// <summary>A smoothly changing push, -1..1 on each axis.</summary>
    public static Vector3 Offset(Vector3 point, int seed = 0) =>
        new Vector3(At(point, 2, seed), At(point, 2, seed + 101), At(point, 2, seed + 202)) * 2 - Vector3.One;

    /// <summary>Noise that tiles over u and v in 0..1, with so many hills across; unequal counts make streaks.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Tiled(float u, float v, int across, int octaves = 1, int seed = 0, int? down = null)
    {
        float sum = 0,
            total = 0,
            weight = 1;
        for (
            int octave = 0, rows = down ?? across;
            octave < octaves;
            octave++, weight /= 2, across *= 2, rows *= 2
        )
        {
            sum += weight * Layer(u * across, v * rows, 0, across, rows, seed + octave);
            total += weight;
        }
        return sum / total;
    }

    /// <summary>Tiling cells, for cracks, stones and scales: the distances to the cell's centre and to its edge, and its own shade.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static (float Centre, float Edge, float Shade) Cells(float u, float v, int across, int seed = 0)
    {
        var point = new Vector2(u, v) * across;
        var (left, bottom) = ((int)MathF.Floor(point.X) - 1, (int)MathF.Floor(point.Y) - 1);
        float nearest = 9,
            second = 9,
            shade = 0;
        for (int y = bottom; y < bottom + 3; y++)
        for (int x = left; x < left + 3; x++)
        {
            var (column, row) = (Wrap(x, across), Wrap(y, across));
            float distance = Vector2.Distance(
                point,
                new(x + Hash(column, row, 0, seed), y + Hash(column, row, 1, seed))
            );
            second = MathF.Min(second, MathF.Max(distance, nearest));
            if (distance < nearest)
                (nearest, shade) = (distance, Hash(column, row, 2, seed));
        }
        return (nearest, (second - nearest) / 2, shade);
    }

    /// <summary>0 below <paramref name="from"/>, 1 beyond <paramref name="to"/> and eased between: turns noise into patches.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Ramp(float from, float to, float value) =>
        Ease(Math.Clamp((value - from) / (to - from), 0, 1));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float Layer(float x, float y, int z, int columns, int rows, int seed)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (left, right, bottom, top) = (
            Wrap(column, columns),
            Wrap(column + 1, columns),
            Wrap(row, rows),
            Wrap(row + 1, rows)
        );
        float across = Ease(x - column);
        return float.Lerp(
            float.Lerp(Hash(left, bottom, z, seed), Hash(right, bottom, z, seed), across),
            float.Lerp(Hash(left, top, z, seed), Hash(right, top, z, seed), across),
            Ease(y - row)
        );
    }

    static int Wrap(int index, int period) => period > 0 ? (index % period + period) % period : index;

    static float Ease(float t) => t * t * (3 - 2 * t);
}

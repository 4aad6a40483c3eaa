using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Darodo.Engine;

/// <summary>Triangles sorted into nested boxes, for the many rays that wheels, baking shade and fitting parts need.</summary>
public sealed class TriangleTree
{
    const int LeafSize = 4;

    readonly Triangle[] triangles;
    readonly Branch[] branches;

    public TriangleTree(Shape shape)
        : this([
            .. Enumerable
                .Range(0, shape.TriangleCount)
                .Select(i => Triangle.Between(shape.Corner(i, 0), shape.Corner(i, 1), shape.Corner(i, 2))),
        ]) { }

    /// <summary>Keeps the array, and sorts it.</summary>
    internal TriangleTree(Triangle[] triangles)
    {
        this.triangles = triangles;
        List<Branch> grown = [];
        if (triangles.Length > 0)
            Divide(0, triangles.Length, new float[triangles.Length], grown);
        branches = [.. grown];
    }

    internal ReadOnlySpan<Triangle> Triangles => triangles;

    public bool Blocks(Vector3 origin, Vector3 direction, float reach) =>
        Trace(origin, direction, ref reach, anyWillDo: true) >= 0;

    /// <summary>The nearest point that a ray meets, from either side, with the normal of that triangle.</summary>
    public (Vector3 Point, Vector3 Normal)? Cast(
        Vector3 origin,
        Vector3 direction,
        float reach = float.MaxValue
    )
    {
        int hit = Trace(origin, direction, ref reach, anyWillDo: false);
        return hit < 0 ? null : (origin + direction * reach, triangles[hit].Normal);
    }

    /// <summary>Finds the nearest triangle whose front a ray meets, and shortens the reach to it; -1 if there is none.</summary>
    internal int CastAtFronts(Vector3 origin, Vector3 direction, ref float reach) =>
        Trace(origin, direction, ref reach, anyWillDo: false, frontsOnly: true);

    /// <summary>Replaces the content of <paramref name="found"/> with the triangles that may reach into a box.</summary>
    internal void FindNear(Bounds box, List<int> found)
    {
        found.Clear();
        var (low, high) = (new Vector4(box.Min, 0), new Vector4(box.Max, 0));
        for (int index = 0; index < branches.Length; )
        {
            ref readonly var branch = ref branches[index];
            bool isNear =
                Vector4.LessThanOrEqualAll(branch.Min, high) && Vector4.LessThanOrEqualAll(low, branch.Max);
            index = isNear ? index + 1 : branch.Next;
            for (int i = branch.First; isNear && i < branch.First + branch.Count; i++)
                found.Add(i);
        }
    }

    /// <summary>The share of the view from a surface that is free for <paramref name="reach"/> metres.</summary>
    public float Openness(Vector3 point, Vector3 normal, float reach, int rays = 16)
    {
        const float GoldenAngle = 2.399963f;
        var frame = PathFrame.Facing(point + normal * reach * 0.015f, normal);
        int free = 0;
        for (int i = 0; i < rays; i++)
        {
            float spread = (i + 0.5f) / rays;
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            var direction =
                (frame.Right * cos + frame.Up * sin) * MathF.Sqrt(spread)
                + frame.Forward * MathF.Sqrt(1 - spread);
            if (!Blocks(frame.Position, direction, reach))
                free++;
        }
        return free / (float)rays;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Trace(Vector3 origin, Vector3 direction, ref float reach, bool anyWillDo, bool frontsOnly = false)
    {
        var start = new Vector4(origin, 0).AsVector128();
        var inverse = new Vector4(Vector3.One / (direction + new Vector3(1e-20f)), 1).AsVector128();
        int hit = -1;
        for (int index = 0; index < branches.Length; )
        {
            ref readonly var branch = ref branches[index];
            var toMin = (branch.Min.AsVector128() - start) * inverse;
            var toMax = (branch.Max.AsVector128() - start) * inverse;

            // Where the ray has entered all three slabs, in every lane. The fourth lane keeps it from being behind the start.
            var enter = Vector128.MinNative(toMin, toMax);
            enter = Vector128.MaxNative(enter, Vector128.Shuffle(enter, Vector128.Create(2, 3, 0, 1)));
            enter = Vector128.MaxNative(enter, Vector128.Shuffle(enter, Vector128.Create(1, 0, 3, 2)));
            bool isMet =
                Vector128.LessThanOrEqualAll(enter, Vector128.MaxNative(toMin, toMax))
                && enter.ToScalar() <= reach;
            index = isMet ? index + 1 : branch.Next;
            for (int i = branch.First; isMet && i < branch.First + branch.Count; i++)
            {
                float distance = triangles[i].Distance(origin, direction, frontsOnly);
                if (distance <= 0 || distance >= reach)
                    continue;
                (hit, reach) = (i, distance);
                if (anyWillDo)
                    return hit;
            }
        }
        return hit;
    }

    void Divide(int first, int count, float[] keys, List<Branch> branches)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (a, toB, toC) in triangles.AsSpan(first, count))
        {
            min = Vector3.MinNative(min, a + Vector3.MinNative(Vector3.Zero, Vector3.MinNative(toB, toC)));
            max = Vector3.MaxNative(max, a + Vector3.MaxNative(Vector3.Zero, Vector3.MaxNative(toB, toC)));
        }
        int index = branches.Count;
        branches.Add(default);
        if (count > LeafSize)
        {
            var size = max - min;
            int axis =
                size.X >= size.Y && size.X >= size.Z ? 0
                : size.Y >= size.Z ? 1
                : 2;
            for (int i = first; i < first + count; i++)
                keys[i] = (triangles[i].A * 3 + triangles[i].ToB + triangles[i].ToC)[axis];
            Array.Sort(keys, triangles, first, count);
            Divide(first, count / 2, keys, branches);
            Divide(first + count / 2, count - count / 2, keys, branches);
        }
        var margin = new Vector3(1e-4f);
        branches[index] = new(
            new(min - margin, 0),
            new(max + margin, float.PositiveInfinity),
            first,
            count > LeafSize ? 0 : count,
            branches.Count
        );
    }

    /// <summary>Stored depth first; <paramref name="Next"/> is where to go on when a ray misses the box.</summary>
    readonly record struct Branch(Vector4 Min, Vector4 Max, int First, int Count, int Next);
}

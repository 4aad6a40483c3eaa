/*
 * Answers ray queries against a fixed set of triangles. The constructor copies them out of the
 * shape, and Divide sorts them in place while it lays out a flat list of boxes, each parent before
 * its children. Blocks, Cast and Openness all end in Trace, which walks that list forwards without
 * a stack. Distances count in lengths of the direction given, so they are metres only for a unit
 * direction.
 */
using System.Runtime.CompilerServices;

namespace Darodo.Engine;

/// <summary>A shape's triangles sorted into nested boxes, for the many rays that baking shade and fitting parts need.</summary>
public sealed class TriangleTree
{
    const int LeafSize = 4;

    /// <summary>
    /// Divide reorders these, so an index here is not the shape's triangle number.
    /// </summary>
    readonly Triangle[] triangles;
    readonly List<Branch> branches = [];

    public TriangleTree(Shape shape)
    {
        triangles = new Triangle[shape.TriangleCount];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = new(
                shape.Corner(i, 0),
                shape.Corner(i, 1) - shape.Corner(i, 0),
                shape.Corner(i, 2) - shape.Corner(i, 0)
            );
        // An empty shape gets no boxes, and each ray then misses. The keys are scratch space that
        // the whole recursion shares, each call using its own range.
        if (triangles.Length > 0)
            Divide(0, triangles.Length, new float[triangles.Length]);
    }

    public bool Blocks(Vector3 origin, Vector3 direction, float reach) =>
        Trace(origin, direction, ref reach, anyWillDo: true) >= 0;

    /// <summary>The nearest point that a ray meets, from either side, with the normal of that triangle.</summary>
    public (Vector3 Point, Vector3 Normal)? Cast(
        Vector3 origin,
        Vector3 direction,
        float reach = float.MaxValue
    )
    {
        // Trace shortens reach to the distance of the hit, which gives the point below. The normal
        // follows the winding of the corners and is not turned towards the ray.
        var hit = Trace(origin, direction, ref reach, anyWillDo: false);
        return hit < 0
            ? null
            : (origin + direction * reach, Shape.Unit(Vector3.Cross(triangles[hit].ToB, triangles[hit].ToC)));
    }

    /// <summary>The share of the view from a surface that is free for <paramref name="reach"/> metres.</summary>
    public float Openness(Vector3 point, Vector3 normal, float reach, int rays = 16)
    {
        const float GoldenAngle = 2.399963f;
        // Starts a little off the surface, by 1.5% of the reach, so that the surface does not
        // block its own rays.
        var frame = PathFrame.Facing(point + normal * reach * 0.015f, normal);
        var free = 0;
        for (var i = 0; i < rays; i++)
        {
            // Even steps in the squared sine of the tilt favour rays near the normal, as diffuse
            // light does. With 16 rays the tilt goes from about 10 to 80 degrees. The two roots
            // square to a sum of 1, so directions have unit length.
            var spread = (i + 0.5f) / rays;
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
    int Trace(Vector3 origin, Vector3 direction, ref float reach, bool anyWillDo)
    {
        // The tiny offset keeps a zero component from dividing by zero.
        var inverse = Vector3.One / (direction + new Vector3(1e-20f));
        var hit = -1;
        for (var index = 0; index < branches.Count; )
        {
            var branch = branches[index];
            var (toMin, toMax) = ((branch.Min - origin) * inverse, (branch.Max - origin) * inverse);
            var (near, far) = (Vector3.MinNative(toMin, toMax), Vector3.MaxNative(toMin, toMax));
            // The ray is inside the box between the last near side it crosses and the first far
            // side. Starting at 0 drops boxes behind the origin; ending at reach drops those
            // beyond the best hit so far.
            var enter = float.MaxNative(float.MaxNative(near.X, near.Y), float.MaxNative(near.Z, 0));
            var leave = float.MinNative(float.MinNative(far.X, far.Y), float.MinNative(far.Z, reach));
            // A miss jumps over all that is nested in the box; otherwise the next entry is its
            // first child or, after a leaf, whatever follows. Inner boxes have a count of 0, so
            // the loop below runs only for leaves.
            index = enter > leave ? branch.Next : index + 1;
            for (var i = branch.First; enter <= leave && i < branch.First + branch.Count; i++)
            {
                var distance = triangles[i].Distance(origin, direction);
                if (distance <= 0 || distance >= reach)
                    continue;
                (hit, reach) = (i, distance);
                if (anyWillDo)
                    return hit;
            }
        }
        return hit;
    }

    void Divide(int first, int count, float[] keys)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (a, toB, toC) in triangles.AsSpan(first, count))
        {
            // Zero stands for corner A, from which the two edges are measured.
            min = Vector3.MinNative(min, a + Vector3.MinNative(Vector3.Zero, Vector3.MinNative(toB, toC)));
            max = Vector3.MaxNative(max, a + Vector3.MaxNative(Vector3.Zero, Vector3.MaxNative(toB, toC)));
        }
        var index = branches.Count;
        // Takes the parent's place before the children add theirs. It is filled in last, when the
        // list's length tells where the subtree ends: 9 triangles make a root, a leaf of 4 and a
        // box of 5 split into 2 and 3, with Next at 5, 2, 5, 4 and 5.
        branches.Add(default);
        if (count > LeafSize)
        {
            var size = max - min;
            var axis =
                size.X >= size.Y && size.X >= size.Z ? 0
                : size.Y >= size.Z ? 1
                : 2;
            for (var i = first; i < first + count; i++)
                keys[i] = (triangles[i].A * 3 + triangles[i].ToB + triangles[i].ToC)[axis];
            Array.Sort(keys, triangles, first, count);
            Divide(first, count / 2, keys);
            Divide(first + count / 2, count - count / 2, keys);
        }
        // Gives flat boxes some thickness, so that rounding does not lose a ray that meets them.
        var margin = new Vector3(1e-4f);
        branches[index] = new(min - margin, max + margin, first, count > LeafSize ? 0 : count, branches.Count);
    }

    /// <summary>Stored depth first; <paramref name="Next"/> is where to go on when a ray misses the box.</summary>
    readonly record struct Branch(Vector3 Min, Vector3 Max, int First, int Count, int Next);

    /// <summary>
    /// One corner and the edges from it to the other two, the form that Distance works with.
    /// </summary>
    readonly record struct Triangle(Vector3 A, Vector3 ToB, Vector3 ToC)
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public float Distance(Vector3 origin, Vector3 direction)
        {
            const float Slack = 1e-4f; // so that no ray slips between two neighbours
            var across = Vector3.Cross(direction, ToC);
            // The sign tells which side the ray meets, and dividing by it lets both sides count.
            // The limit below grows with the edges but not with the direction, which should
            // therefore be about one unit long.
            var facing = Vector3.Dot(ToB, across);
            // For a triangle seen edge on, the rest would divide one rounding error by another.
            if (facing * facing <= 1e-10f * ToB.LengthSquared() * ToC.LengthSquared())
                return -1;
            var scale = 1 / facing;
            var along = Vector3.Cross(origin - A, ToB);
            // The hit's shares along the two edges: inside when neither is negative and they sum
            // to 1 at most.
            var (u, v) = (Vector3.Dot(origin - A, across) * scale, Vector3.Dot(direction, along) * scale);
            return u >= -Slack && v >= -Slack && u + v <= 1 + Slack ? Vector3.Dot(ToC, along) * scale : -1;
        }
    }
}

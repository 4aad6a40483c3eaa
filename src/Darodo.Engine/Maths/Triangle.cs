using System.Runtime.CompilerServices;

namespace Darodo.Engine;

/// <summary>A corner, and the ways from it to the other two. Its front is where the cross product of the ways points.</summary>
readonly record struct Triangle(Vector3 A, Vector3 ToB, Vector3 ToC)
{
    public Vector3 Normal => Vector3.Normalize(Vector3.Cross(ToB, ToC));

    public bool IsDegenerate => Vector3.Cross(ToB, ToC).LengthSquared() < 1e-12f;

    public static Triangle Between(Vector3 a, Vector3 b, Vector3 c) => new(a, b - a, c - a);

    /// <summary>How far along a ray it lies; not positive when the ray misses it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Distance(Vector3 origin, Vector3 direction, bool frontOnly)
    {
        const float Slack = 1e-4f; // so that no ray slips between two neighbours
        var across = Vector3.Cross(direction, ToC);
        float facing = Vector3.Dot(ToB, across);
        // For a triangle seen edge on, the rest would divide one rounding error by another.
        if ((frontOnly && facing <= 0) || facing * facing <= 1e-10f * ToB.LengthSquared() * ToC.LengthSquared())
            return -1;
        float scale = 1 / facing;
        var along = Vector3.Cross(origin - A, ToB);
        var (u, v) = (Vector3.Dot(origin - A, across) * scale, Vector3.Dot(direction, along) * scale);
        return u >= -Slack && v >= -Slack && u + v <= 1 + Slack ? Vector3.Dot(ToC, along) * scale : -1;
    }
}

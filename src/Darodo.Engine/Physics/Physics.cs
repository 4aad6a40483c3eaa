namespace Darodo.Engine;

/// <summary>Questions to the physical world, and its rules.</summary>
public static class Physics
{
    /// <summary>Every layer but the one that rays skip.</summary>
    public const int DefaultMask = ~(1 << Layers.SkippedByRays);

    static PhysicsSystem System => PhysicsSystem.Current;

    public static Vector3 Gravity
    {
        get => System.Gravity;
        set => System.Gravity = value;
    }

    /// <summary>The nearest hit. Colliders that the ray starts in, and backs of triangles, do not count.</summary>
    public static bool CastRay(
        Vector3 origin,
        Vector3 direction,
        out RayHit hit,
        float distance = float.PositiveInfinity,
        int mask = DefaultMask,
        bool triggers = false
    ) => System.Queries.CastRay(origin, direction, distance, mask, triggers, out hit);

    public static bool CastRay(
        Vector3 origin,
        Vector3 direction,
        float distance = float.PositiveInfinity,
        int mask = DefaultMask,
        bool triggers = false
    ) => CastRay(origin, direction, out _, distance, mask, triggers);

    public static bool CastLine(
        Vector3 from,
        Vector3 to,
        out RayHit hit,
        int mask = DefaultMask,
        bool triggers = false
    ) => CastRay(from, to - from, out hit, Vector3.Distance(from, to), mask, triggers);

    /// <summary>Replaces the content of <paramref name="found"/> with the colliders that reach into a sphere.</summary>
    public static void FindInSphere(
        Vector3 centre,
        float radius,
        List<Collider> found,
        int mask = DefaultMask,
        bool triggers = false
    ) => System.Queries.FindInSphere(centre, radius, mask, triggers, found);
}

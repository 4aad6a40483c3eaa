/*
 * Answers ray casts and sphere overlaps from three sources in turn: fixed meshes, the library's
 * tree of convex pieces and, on request, triggers. Both queries first let the system catch up, so
 * that changes made since the last step count, and set the layer mask that IsWanted reads. A ray
 * shortens its distance at each hit, so a later source has to beat the earlier ones. The mask, the
 * nearest hit and the lists are shared between calls, so two queries on one instance cannot run at
 * the same time.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Rays and overlaps. See <see cref="Physics"/> for what each promises.</summary>
sealed class PhysicsQueries
{
    /// <summary>
    /// Caps an infinite distance too, so the tree gets a finite ray.
    /// </summary>
    const float LongestCast = 1e5f;
    const float SmallestSphere = 1e-3f; // the library refuses a point

    readonly PhysicsSystem system;
    readonly List<ConvexPiece> near = [];
    readonly List<int> nearFaces = [];

    // The library's filters take no state, and a closure for each ray would be garbage.
    readonly DynamicTree.RayCastFilterPre rayFilter;
    readonly DynamicTree.RayCastFilterPost rayHitFilter;
    int mask;
    DynamicTree.RayCastResult nearest;

    public PhysicsQueries(PhysicsSystem system)
    {
        this.system = system;
        rayFilter = IsWanted;
        rayHitFilter = KeepIfNearest;
    }

    public bool CastRay(
        Vector3 origin,
        Vector3 direction,
        float distance,
        int layers,
        bool triggers,
        out RayHit hit
    )
    {
        hit = default;
        if (!PrepareCast(origin, ref direction, ref distance, layers))
            return false;
        foreach (var mesh in system.Meshes)
            if (IsWanted(mesh.Collider))
                CastRay(origin, direction, ref distance, mesh, ref hit);
        // A finite hit ranks before this infinite start. Without the reset, a hit from the
        // previous ray could win.
        nearest = new() { Lambda = float.PositiveInfinity };
        // The outputs are dropped because the filter rejects each hit; the answer is left in
        // nearest.
        system.Tree.RayCast(origin, direction, distance, rayFilter, rayHitFilter, out _, out _, out _);
        if (nearest is { Entity: ConvexPiece piece, Lambda: var reach })
            hit = new RayHit(piece.Collider, origin + direction * reach, nearest.Normal, distance = reach);
        if (triggers)
            foreach (var trigger in system.Triggers.All)
                if (IsWanted(trigger) && trigger.CastRay(origin, direction, out var nearer, distance))
                    (hit, distance) = (nearer, nearer.Distance);
        return hit.Collider != null;
    }

    public void FindInSphere(Vector3 centre, float radius, int layers, bool triggers, List<Collider> found)
    {
        system.CatchUp();
        mask = layers;
        found.Clear();
        radius = MathF.Max(radius, SmallestSphere);
        var sphere = SupportPrimitives.CreateSphere(radius);
        var pose = new Pose(centre, Quaternion.Identity);
        var box = Bounds.Around(centre, new Vector3(2 * radius));
        system.Tree.FindNear(box, near);
        foreach (var piece in near)
        {
            if (IsWanted(piece.Collider) && PieceGeometry.Overlaps(sphere, pose, piece, piece.WorldPose()))
                found.Add(piece.Collider);
        }
        foreach (var mesh in system.Meshes)
        {
            if (!IsWanted(mesh.Collider))
                continue;
            mesh.Triangles.FindNear(box, nearFaces);
            foreach (int index in nearFaces)
                if (PieceGeometry.Overlaps(sphere, pose, mesh.Face(index), Pose.Origin))
                {
                    found.Add(mesh.Collider);
                    // One touching triangle is enough; going on would list the mesh once per
                    // triangle.
                    break;
                }
        }
        if (triggers)
            foreach (var trigger in system.Triggers.All)
                if (IsWanted(trigger) && PieceGeometry.Overlaps(sphere, pose, trigger.Form, trigger.WorldPose))
                    found.Add(trigger);
        // The tree's order can differ between runs; sorting by ordinal makes the result
        // repeatable.
        found.Sort(static (a, b) => a.Ordinal - b.Ordinal);
    }

    /// <summary>
    /// Fails, so that the cast misses, when the distance is zero, negative or NaN, when the
    /// normalised direction has no length, or when the origin is not finite. Direction and distance
    /// change for the caller: at unit length, a ray parameter of 7 is also a distance of 7.
    /// </summary>
    bool PrepareCast(Vector3 origin, ref Vector3 direction, ref float distance, int layers)
    {
        system.CatchUp();
        mask = layers;
        direction = direction.Unit();
        distance = MathF.Min(distance, LongestCast);
        return distance > 0 && direction.LengthSquared() > 0 && float.IsFinite(origin.LengthSquared());
    }

    static void CastRay(Vector3 origin, Vector3 direction, ref float distance, FixedMesh mesh, ref RayHit hit)
    {
        int index = mesh.Triangles.CastAtFronts(origin, direction, ref distance);
        if (index >= 0)
            hit = new RayHit(mesh.Collider, origin + direction * distance, mesh.Planes[index].Normal, distance);
    }

    bool IsWanted(IDynamicTreeProxy piece) => IsWanted(((ConvexPiece)piece).Collider);

    bool IsWanted(Collider collider) => Layers.Holds(mask, collider.Layer);

    /// <summary>
    /// Left to itself the library settles a tie by the order of its tree, which
    /// differs from run to run. So it is told that no hit counts, and shows them all.
    /// </summary>
    bool KeepIfNearest(DynamicTree.RayCastResult hit)
    {
        static (float, float, float, float) Rank(DynamicTree.RayCastResult hit) =>
            (hit.Lambda, hit.Normal.X, hit.Normal.Y, hit.Normal.Z);

        // Tuples compare item by item: at equal Lambda, the normal (0, 1, 0) ranks before (1, 0,
        // 0), whichever the tree shows first.
        if (Rank(hit).CompareTo(Rank(nearest)) < 0)
            nearest = hit;
        return false;
    }
}

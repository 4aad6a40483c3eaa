/*
 * Keeps lists of the triggers and of the moving colliders that could meet them, filled by Watch
 * and emptied by Forget. Collect, run after a step, takes a snapshot of each mover with the way it
 * came, compares boxes, and tests the exact forms of the pairs that remain. Each touch goes to the
 * ledger, which Announce then has report them. Snapshots and boxes lie in paired lists, where the
 * same index must mean the same collider.
 */
using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Darodo.Engine;

/// <summary>Finds what is inside each trigger after a step, or went right through it. Two fixed things never meet.</summary>
sealed class TriggerTracker(DynamicTree tree, List<FixedMesh> meshes, CollisionRules rules)
{
    const float ShortestSweep = 0.05f; // metres
    const float LongestSweep = 8; // a longer move in one step is a teleport, which passes through nothing

    readonly TouchLedger ledger = new(
        TouchEvent.TriggerBegan,
        TouchEvent.TriggerHeld,
        TouchEvent.TriggerEnded,
        patience: 2 // what has just left may have turned so that, swept back, it would touch again
    );
    readonly List<Collider> triggers = [];
    /// <summary>
    /// The order matters: in Collect a moving trigger looks only at the movers after it, so a solid
    /// placed before a trigger would never be tested against it.
    /// </summary>
    readonly List<Collider> movers = []; // triggers first

    // A fixed trigger is looked at once. The boxes lie apart because most pairs never get beyond comparing them.
    readonly List<Snapshot> fixedTriggers = [];
    readonly List<Bounds> fixedBoxes = [];
    readonly List<Snapshot> moving = [];
    readonly List<Bounds> movingBoxes = [];
    readonly List<ConvexPiece> near = [];
    readonly List<int> nearFaces = [];

    public List<Collider> All => triggers;

    /// <summary>Call it again whenever the collider has changed.</summary>
    public void Watch(Collider collider)
    {
        // Forgetting first keeps a collider from being listed twice, and drops the old snapshot of
        // a fixed trigger that has changed.
        Forget(collider);
        if (collider.IsTrigger)
            triggers.Add(collider);
        if (collider.IsTrigger && !collider.IsMobile)
            TakeSnapshot(collider, fixedTriggers, fixedBoxes);
        else if (collider.IsTrigger)
            movers.Insert(0, collider);
        else if (IsMovingSolid(collider))
            movers.Add(collider);
    }

    public void Forget(Collider collider)
    {
        triggers.Remove(collider);
        movers.Remove(collider);
        // Both lists lose the same index, or later boxes would belong to the wrong triggers.
        int index = fixedTriggers.FindIndex(trigger => trigger.Collider == collider);
        if (index < 0)
            return;
        fixedTriggers.RemoveAt(index);
        fixedBoxes.RemoveAt(index);
    }

    public void Collect()
    {
        moving.Clear();
        movingBoxes.Clear();
        if (triggers.Count == 0)
            return;
        foreach (var collider in movers)
            TakeSnapshot(collider, moving, movingBoxes);
        for (int i = 0; i < moving.Count; i++)
        {
            ref var mover = ref CollectionsMarshal.AsSpan(moving)[i];
            // Solids and triggers alike are tested against the fixed triggers; the rest is for
            // moving triggers alone.
            Test(mover, movingBoxes[i], fixedTriggers, fixedBoxes, from: 0);
            if (!mover.Collider.IsTrigger)
                continue;
            // Starting at i + 1 tests each pair of movers once and no trigger against itself.
            Test(mover, movingBoxes[i], moving, movingBoxes, from: i + 1);
            TestScenery(mover, movingBoxes[i]);
        }
    }

    public void Announce() => ledger.Announce();

    static bool IsMovingSolid(Collider collider) => collider is { IsMobile: true, Piece: not null };

    static void TakeSnapshot(Collider collider, List<Snapshot> into, List<Bounds> boxes)
    {
        var pose = collider.WorldPose;
        var form = collider.Form;
        // A collider without a last position has not moved yet, so its path is zero.
        var path = pose.Position - (collider.LastPosition ?? pose.Position);
        if (!collider.IsMobile || path.Length() > LongestSweep)
            path = Vector3.Zero;
        collider.LastPosition = pose.Position;
        form.CalculateBoundingBox(pose.Rotation, pose.Position, out var box);
        into.Add(new Snapshot(collider, form, pose, path));
        // The box is stretched back over the path, so that whatever was crossed on the way is a
        // candidate too. After a move from x = 0 to x = 3 it covers both ends and all between;
        // after a move of 9 metres it covers the end alone.
        boxes.Add(box.ToBounds().Swept(-path));
    }

    void Test(in Snapshot mover, Bounds box, List<Snapshot> others, List<Bounds> boxes, int from)
    {
        var candidates = CollectionsMarshal.AsSpan(boxes);
        for (int i = from; i < candidates.Length; i++)
        {
            if (!candidates[i].Overlaps(box))
                continue;
            ref var other = ref CollectionsMarshal.AsSpan(others)[i];
            // If both are triggers, the mover plays the trigger. The second branch serves a moving
            // solid that meets a fixed trigger.
            if (mover.Collider.IsTrigger)
                Test(mover, other.Collider, other.Form, other.Pose, other.Path);
            else if (other.Collider.IsTrigger)
                Test(other, mover.Collider, mover.Form, mover.Pose, mover.Path);
        }
    }

    void TestScenery(in Snapshot trigger, Bounds box)
    {
        tree.FindNear(box, near);
        foreach (var piece in near)
            if (!IsMovingSolid(piece.Collider))
                Test(trigger, piece.Collider, piece, piece.WorldPose(), Vector3.Zero);
        foreach (var mesh in meshes)
        {
            if (!rules.Meet(trigger.Collider, mesh.Collider))
                continue;
            mesh.Triangles.FindNear(box, nearFaces);
            // The faces are tested unmoved, at the origin, as their vertices are taken to be in
            // world space like the box. Several faces may touch the ledger for the same pair.
            foreach (int index in nearFaces)
                Test(trigger, mesh.Collider, mesh.Face(index), Pose.Origin, Vector3.Zero);
        }
    }

    void Test<T>(in Snapshot trigger, Collider other, in T form, Pose pose, Vector3 path)
        where T : ISupportMappable
    {
        if (!rules.Meet(trigger.Collider, other))
            return;
        // The trigger's motion as seen from the other, run backwards. If the trigger rests at x =
        // 1 while the other goes from 0 to 3, this is +3, and the trigger swept from 1 to 4 meets
        // the other at 3. Two that move together give zero.
        var wayBack = path - trigger.Path;
        // Only a pair new to the ledger is swept: one that has just parted would be met again on
        // the way back, and would seem never to leave.
        bool couldHaveCrossed = wayBack.Length() > ShortestSweep && !ledger.Knows(trigger.Collider, other);
        if (
            PieceGeometry.Overlaps(trigger.Form, trigger.Pose, form, pose)
            || (
                couldHaveCrossed
                && PieceGeometry.ShareBeforeMeeting(trigger.Form, trigger.Pose, wayBack, form, pose, out _)
                    is not null
            )
        )
            ledger.Touch(trigger.Collider, other);
    }

    readonly record struct Snapshot(Collider Collider, RigidBodyShape Form, Pose Pose, Vector3 Path);
}

using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Finds what is inside each trigger after a step, or went right through it. Two fixed things never meet.</summary>
sealed class TriggerTracker(DynamicTree tree, CollisionRules rules)
{
    const float ShortestSweep = 0.05f; // metres
    const float LongestSweep = 8; // a longer move in one step is a teleport, which passes through nothing

    readonly TouchLedger ledger = new(
        TouchEvent.TriggerBegan,
        TouchEvent.TriggerHeld,
        TouchEvent.TriggerEnded,
        patience: 1
    );
    readonly List<Collider> triggers = [];
    readonly List<Collider> movingSolids = [];
    readonly List<Snapshot> snapshots = [];
    readonly List<RigidBodyShape> near = [];

    public List<Collider> All => triggers;

    public void Watch(Collider collider)
    {
        var list =
            collider.IsTrigger ? triggers
            : IsMovingSolid(collider) ? movingSolids
            : null;
        if (list != null && !list.Contains(collider))
            list.Add(collider);
    }

    public void Forget(Collider collider)
    {
        if (!triggers.Remove(collider))
            movingSolids.Remove(collider);
    }

    public void Collect()
    {
        snapshots.Clear();
        if (triggers.Count == 0)
            return;
        foreach (var collider in triggers)
            snapshots.Add(TakeSnapshot(collider));
        foreach (var collider in movingSolids)
            snapshots.Add(TakeSnapshot(collider));

        var all = CollectionsMarshal.AsSpan(snapshots);
        for (var i = 0; i < triggers.Count; i++)
        {
            ref var trigger = ref all[i];
            foreach (ref var other in all[(i + 1)..])
                if ((trigger.IsMobile || other.IsMobile) && !JBoundingBox.Disjoint(trigger.Box, other.Box))
                    Test(trigger, other.Collider, other.Form, other.Pose, other.Path);
            if (trigger.IsMobile)
                TestScenery(trigger);
        }
    }

    public void Announce() => ledger.Announce();

    static bool IsMovingSolid(Collider collider) => collider is { IsMobile: true, Pieces: [ConvexPiece] };

    static Snapshot TakeSnapshot(Collider collider)
    {
        var (pose, form) = (collider.WorldPose, collider.Form);
        var path = pose.Position - (collider.LastPosition ?? pose.Position);
        if (path.Length() > LongestSweep)
            path = Vector3.Zero;
        collider.LastPosition = pose.Position;
        form.CalculateBoundingBox(pose.Rotation, pose.Position, out var box);
        return new Snapshot(collider, form, pose, path, collider.IsMobile) { Box = box.Swept(-path) };
    }

    void TestScenery(in Snapshot trigger)
    {
        tree.FindNear(trigger.Box, near);
        foreach (var piece in near)
            if (((IPiece)piece).Collider is var other && !IsMovingSolid(other))
                Test(trigger, other, piece, piece.WorldPose(), Vector3.Zero);
    }

    void Test(in Snapshot trigger, Collider other, RigidBodyShape form, Pose pose, Vector3 path)
    {
        if (!rules.Meet(trigger.Collider, other))
            return;
        var wayBack = path - trigger.Path;
        var couldHaveCrossed = wayBack.Length() > ShortestSweep && !ledger.Knows(trigger.Collider, other);
        if (
            PieceGeometry.Overlaps(trigger.Form, trigger.Pose, form, pose)
            || (
                couldHaveCrossed
                && PieceGeometry.ShareBeforeMeeting(trigger.Form, trigger.Pose, wayBack, form, pose) is not null
            )
        )
            ledger.Touch(trigger.Collider, other);
    }

    record struct Snapshot(Collider Collider, RigidBodyShape Form, Pose Pose, Vector3 Path, bool IsMobile)
    {
        public JBoundingBox Box;
    }
}

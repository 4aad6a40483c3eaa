using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Small geometric questions about the library's shapes.</summary>
static class PieceGeometry
{
    public static Pose WorldPose(this RigidBodyShape piece) =>
        new(piece.RigidBody.Position, piece.RigidBody.Orientation);

    public static Vector3 WorldCentre(this RigidBodyShape piece)
    {
        piece.GetCenter(out var centre);
        return piece.WorldPose().ToWorld(centre);
    }

    public static bool Overlaps<T>(in T a, Pose poseA, RigidBodyShape b, Pose poseB)
        where T : ISupportMappable =>
        NarrowPhase.Overlap(a, b, poseA.Rotation, poseB.Rotation, poseA.Position, poseB.Position);

    /// <summary>The test by which the library makes its contacts.</summary>
    public static bool Penetrates(this RigidBodyShape a, RigidBodyShape b)
    {
        var (poseA, poseB) = (a.WorldPose(), b.WorldPose());
        return NarrowPhase.MprEpa(
                a,
                b,
                poseA.Rotation,
                poseB.Rotation,
                poseA.Position,
                poseB.Position,
                out _,
                out _,
                out _,
                out var depth
            )
            && depth > 0;
    }

    /// <summary>How much of <paramref name="path"/> <paramref name="a"/> travels until it meets <paramref name="b"/>; none if it never does.</summary>
    public static float? ShareBeforeMeeting(
        RigidBodyShape a,
        Pose poseA,
        Vector3 path,
        RigidBodyShape b,
        Pose poseB
    ) =>
        NarrowPhase.Sweep(
            a,
            b,
            poseA.Rotation,
            poseB.Rotation,
            poseA.Position,
            poseB.Position,
            path,
            JVector.Zero,
            out _,
            out _,
            out _,
            out var share
        )
        && share <= 1
            ? share
            : null;

    public static JBoundingBox Swept(this JBoundingBox box, Vector3 path) =>
        new(
            box.Min + (JVector)Vector3.Min(path, Vector3.Zero),
            box.Max + (JVector)Vector3.Max(path, Vector3.Zero)
        );

    /// <summary>Replaces the content of <paramref name="found"/> with the shapes whose boxes meet this one.</summary>
    public static void FindNear(this DynamicTree tree, JBoundingBox box, List<RigidBodyShape> found)
    {
        found.Clear();
        var sink = new Sink(found);
        tree.Query(ref sink, box);
    }

    readonly struct Sink(List<RigidBodyShape> found) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item) => found.Add((RigidBodyShape)item);
    }
}

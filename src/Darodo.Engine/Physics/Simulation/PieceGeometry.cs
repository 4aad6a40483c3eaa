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

    /// <summary>The point of the piece that lies farthest in a direction.</summary>
    public static Vector3 FarthestPoint(this RigidBodyShape piece, Vector3 direction)
    {
        var pose = piece.WorldPose();
        piece.SupportMap(Vector3.Transform(direction, Quaternion.Conjugate(pose.Rotation)), out var point);
        return pose.ToWorld(point);
    }

    /// <summary>The box around the piece where it is now, in the middle of a step too.</summary>
    public static Bounds PresentBox(this RigidBodyShape piece)
    {
        var pose = piece.WorldPose();
        piece.CalculateBoundingBox(pose.Rotation, pose.Position, out var box);
        return box.ToBounds();
    }

    public static bool Overlaps<TA, TB>(in TA a, Pose poseA, in TB b, Pose poseB)
        where TA : ISupportMappable
        where TB : ISupportMappable =>
        NarrowPhase.Overlap(a, b, poseA.Rotation, poseB.Rotation, poseA.Position, poseB.Position);

    /// <summary>The test by which the library makes its contacts.</summary>
    /// <param name="point">Of <paramref name="a"/>, where it is deepest.</param>
    public static bool Penetrates<TA, TB>(in TA a, Pose poseA, in TB b, Pose poseB, out Vector3 point)
        where TA : ISupportMappable
        where TB : ISupportMappable
    {
        bool found = NarrowPhase.MprEpa(
            a,
            b,
            poseA.Rotation,
            poseB.Rotation,
            poseA.Position,
            poseB.Position,
            out var deepest,
            out _,
            out _,
            out float depth
        );
        point = deepest;
        return found && depth > 0;
    }

    /// <summary>How much of <paramref name="path"/> <paramref name="a"/> travels until it meets <paramref name="b"/>; none if it never does.</summary>
    /// <param name="point">Where <paramref name="a"/> will be hit, as it lies before the move.</param>
    public static float? ShareBeforeMeeting<TA, TB>(
        in TA a,
        Pose poseA,
        Vector3 path,
        in TB b,
        Pose poseB,
        out Vector3 point
    )
        where TA : ISupportMappable
        where TB : ISupportMappable
    {
        bool found = NarrowPhase.Sweep(
            a,
            b,
            poseA.Rotation,
            poseB.Rotation,
            poseA.Position,
            poseB.Position,
            path,
            JVector.Zero,
            out var first,
            out _,
            out _,
            out float share
        );
        point = first;
        return found && share <= 1 ? share : null;
    }

    public static Bounds ToBounds(this JBoundingBox box) => new(box.Min, box.Max);

    /// <summary>Replaces the content of <paramref name="found"/> with the shapes whose boxes meet this one.</summary>
    public static void FindNear(this DynamicTree tree, Bounds box, List<ConvexPiece> found)
    {
        found.Clear();
        var sink = new Sink(found);
        tree.Query(ref sink, new JBoundingBox(box.Min, box.Max));
    }

    readonly struct Sink(List<ConvexPiece> found) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item) => found.Add((ConvexPiece)item);
    }
}

using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Continuous collision detection is dear and kills bounce: this gives it only to a body that is about to crash.</summary>
sealed class TunnelGuard(DynamicTree tree, CollisionRules rules)
{
    const float HarmlessDepth = 0.2f; // metres
    const float SetBack = 0.005f; // metres

    readonly List<ConvexPiece> near = [];

    enum Danger
    {
        None,
        Crash,

        /// <summary>
        /// Within a tenth of a millimetre of the obstacle. The library finds neither a gap to sweep nor an overlap to
        /// resolve, and would let the body through.
        /// </summary>
        UnseenCrash,
    }

    public void Prepare(RigidBody body, float step)
    {
        var danger = WorstDanger(body, step);
        body.Core.EnableCcd = danger != Danger.None;
        if (danger == Danger.UnseenCrash)
            body.Core.Data.Position -= (JVector)(body.Velocity.Unit() * SetBack);
    }

    Danger WorstDanger(RigidBody body, float step)
    {
        var worst = Danger.None;
        var path = body.Velocity * step;
        if (path.Length() < HarmlessDepth)
            return worst;
        foreach (var collider in body.Solids)
        {
            var piece = collider.Piece!;
            tree.FindNear(piece.PresentBox().Swept(path), near);
            foreach (var other in near)
            {
                if (!rules.Filter(piece, other))
                    continue;
                var danger = DangerOf(piece, path - (Vector3)other.RigidBody.Velocity * step, other);
                if (danger > worst)
                    worst = danger;
            }
        }
        return worst;
    }

    static Danger DangerOf(ConvexPiece piece, Vector3 path, ConvexPiece other)
    {
        if (path.Length() <= HarmlessDepth)
            return Danger.None;
        var (pose, otherPose) = (piece.WorldPose(), other.WorldPose());
        return PieceGeometry.ShareBeforeMeeting(piece, pose, path, other, otherPose, out _) switch
        {
            null => Danger.None,
            0 when !PieceGeometry.Penetrates(piece, pose, other, otherPose, out _) => Danger.UnseenCrash,
            _ => Danger.Crash,
        };
    }
}

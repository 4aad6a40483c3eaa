using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Continuous collision detection is dear and kills bounce: this gives it only to a body that is about to crash.</summary>
sealed class TunnelGuard(DynamicTree tree, CollisionRules rules)
{
    const float HarmlessDepth = 0.2f; // metres
    const float SetBack = 0.005f; // metres

    readonly List<RigidBodyShape> near = [];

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
            var piece = collider.Pieces[0];
            tree.FindNear(piece.WorldBoundingBox.Swept(path), near);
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

    static Danger DangerOf(RigidBodyShape piece, Vector3 path, RigidBodyShape other)
    {
        var closing = other is TrianglePiece face ? -Vector3.Dot(path, face.WorldPlane.Normal) : path.Length();
        if (closing <= HarmlessDepth)
            return Danger.None;
        return PieceGeometry.ShareBeforeMeeting(piece, piece.WorldPose(), path, other, other.WorldPose()) switch
        {
            null => Danger.None,
            0 when !piece.Penetrates(other) => Danger.UnseenCrash,
            _ => Danger.Crash,
        };
    }
}

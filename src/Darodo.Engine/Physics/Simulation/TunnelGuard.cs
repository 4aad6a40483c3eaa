using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Darodo.Engine;

/// <summary>Continuous collision detection is dear and kills bounce: this says which body needs it now.</summary>
sealed class TunnelGuard(DynamicTree tree, CollisionRules rules)
{
    const float HarmlessDepth = 0.2f; // metres

    readonly List<RigidBodyShape> near = [];

    public bool IsAboutToCrash(RigidBody body, float step)
    {
        var path = body.Velocity * step;
        if (path.Length() < HarmlessDepth)
            return false;
        foreach (var collider in body.Solids)
        {
            var piece = collider.Pieces[0];
            tree.FindNear(piece.WorldBoundingBox.Swept(path), near);
            foreach (var other in near)
                if (
                    rules.Filter(piece, other)
                    && SinksInto(piece, path - (Vector3)other.RigidBody.Velocity * step, other)
                )
                    return true;
        }
        return false;
    }

    static bool SinksInto(RigidBodyShape piece, Vector3 path, RigidBodyShape other)
    {
        var closing = other is TrianglePiece face ? -Vector3.Dot(path, face.WorldPlane.Normal) : path.Length();
        return closing > HarmlessDepth
            && PieceGeometry.MeetsAlong(piece, piece.WorldPose(), path, other, other.WorldPose());
    }
}

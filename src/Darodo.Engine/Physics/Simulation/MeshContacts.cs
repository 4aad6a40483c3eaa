using System.Runtime.CompilerServices;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>Tells the library where bodies touch fixed meshes, or will within the step.</summary>
sealed class MeshContacts(Jitter2.World world, CollisionRules rules, List<FixedMesh> meshes)
{
    const float HarmlessDepth = 0.2f; // metres that a body may sink in before it is noticed

    readonly List<int> near = [];

    public void Find(RigidBody body, float step)
    {
        if (!body.IsMoving)
            return;
        var path = body.Velocity * step;
        foreach (var collider in body.Solids)
        {
            var piece = collider.Piece!;
            var box = piece.PresentBox();
            var centre = piece.WorldCentre();
            var swept = path.Length() > HarmlessDepth ? box.Swept(path) : box;
            foreach (var mesh in meshes)
            {
                if (!rules.Meet(collider, mesh.Collider))
                    continue;
                mesh.Triangles.FindNear(swept, near);
                foreach (int index in near)
                    if (CanReach(box, centre, path, mesh.Planes[index]))
                        Test(piece, path, mesh, index);
            }
        }
    }

    /// <summary>A cheap first look, which dismisses the road under a car.</summary>
    static bool CanReach(Bounds box, Vector3 centre, Vector3 path, in Plane plane)
    {
        float lowest =
            Plane.DotCoordinate(plane, box.Centre) - Vector3.Dot(Vector3.Abs(plane.Normal), box.HalfSize);
        return lowest <= Reach(path, plane) && Plane.DotCoordinate(plane, centre) >= 0;
    }

    /// <summary>How far above a face a body may be and still be stopped by it in this step.</summary>
    static float Reach(Vector3 path, in Plane plane) =>
        -Vector3.Dot(path, plane.Normal) is > HarmlessDepth and var approach ? approach : 0;

    // Only a triangle's face pushes. Its edges would snag a car that scrapes along a wall.
    void Test(ConvexPiece piece, Vector3 path, FixedMesh mesh, int index)
    {
        ref readonly var plane = ref mesh.Planes[index];
        float reach = Reach(path, plane);
        var lowest = piece.FarthestPoint(-plane.Normal);
        if (Plane.DotCoordinate(plane, lowest) > reach)
            return;

        var pose = piece.WorldPose();
        var face = mesh.Face(index);
        if (PieceGeometry.Penetrates(piece, pose, face, Pose.Origin, out var point))
            Touch(piece, mesh, index, point);
        else if (
            reach > 0
            && PieceGeometry.ShareBeforeMeeting(piece, pose, path, face, Pose.Origin, out point) is { } share
        )
            // Closer than a tenth of a millimetre, the library finds neither an overlap nor a gap to cross.
            Foresee(piece, mesh, index, share > 0 ? point : lowest);
    }

    void Touch(ConvexPiece piece, FixedMesh mesh, int index, Vector3 point)
    {
        ref readonly var plane = ref mesh.Planes[index];
        var pose = piece.WorldPose();
        Unsafe.SkipInit(out CollisionManifold manifold);
        manifold.BuildManifold(
            piece,
            mesh.Face(index),
            pose.Rotation,
            JQuaternion.Identity,
            pose.Position,
            JVector.Zero,
            point,
            Below(point, plane),
            -plane.Normal
        );
        var contact = ContactOf(piece, mesh, index);
        SurfaceRules.Apply(piece.Collider, mesh.Collider, contact);
        for (int i = 0; i < manifold.Count; i++)
            world.RegisterContact(contact, manifold.ManifoldA[i], manifold.ManifoldB[i], -plane.Normal);
    }

    /// <summary>Lets the body close its gap to the face and no more, nor swing its other corners through.</summary>
    void Foresee(ConvexPiece piece, FixedMesh mesh, int index, Vector3 point)
    {
        const float Tilt = 2;
        ref readonly var plane = ref mesh.Planes[index];
        var ahead = -plane.Normal;
        var right = Vector3.Normalize(mesh.Triangles.Triangles[index].ToB) * Tilt;
        var up = Vector3.Cross(ahead, right);
        var contact = ContactOf(piece, mesh, index);
        ReadOnlySpan<Vector3> points =
        [
            point,
            piece.FarthestPoint(ahead + up),
            piece.FarthestPoint(ahead + right - up / 2),
            piece.FarthestPoint(ahead - right - up / 2),
        ];
        foreach (var each in points)
            world.RegisterContact(contact, each, Below(each, plane), ahead);
    }

    static Vector3 Below(Vector3 point, in Plane plane) =>
        point - plane.Normal * Plane.DotCoordinate(plane, point);

    Arbiter ContactOf(ConvexPiece piece, FixedMesh mesh, int index)
    {
        world.GetOrCreateArbiter(
            piece.ShapeId,
            mesh.FirstId + (ulong)index,
            piece.RigidBody,
            mesh.Core,
            out var contact
        );
        return contact;
    }
}

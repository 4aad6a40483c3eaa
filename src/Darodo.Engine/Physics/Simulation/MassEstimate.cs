/*
 * Merges collider boxes in the frame of the body's node, then uses the solid box formula for a
 * centre and a diagonal inertia per unit of mass.
 */
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>How a body's mass is spread when nobody says: evenly through the box around its solid colliders.</summary>
readonly record struct MassEstimate(Vector3 Centre, Vector3 InertiaPerKilogram)
{
    public static MassEstimate Of(RigidBody body)
    {
        var frame = Pose.Of(body.Node);
        var box = JBoundingBox.SmallBox;
        foreach (var collider in body.Node.GetAllBelow<Collider>())
            if (collider is { Enabled: true, IsTrigger: false } && collider.Node.GetAbove<RigidBody>() == body)
                box = JBoundingBox.CreateMerged(box, collider.BoxIn(frame));
        // SmallBox starts inside out, so Min above Max means that no collider was merged.
        if (box.Min.X > box.Max.X)
            return new MassEstimate(Vector3.Zero, Vector3.One);

        // Without a least thickness, a thin rod would have almost no inertia about its length.
        var size = Vector3.Max(box.Max - box.Min, new Vector3(0.05f));
        var squared = size * size;
        return new MassEstimate(
            box.Center,
            new Vector3(squared.Y + squared.Z, squared.X + squared.Z, squared.X + squared.Y) / 12
        );
    }
}

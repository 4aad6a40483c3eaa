using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>A convex collider, placed relative to its body's centre of mass.</summary>
sealed class ConvexPiece(Collider collider, Vector3 offset, Quaternion rotation)
    : TransformedShape(collider.Form, offset, JMatrix.CreateFromQuaternion(rotation))
{
    public Collider Collider { get; } = collider;

    // The inherited test is iterative; boxes and spheres have exact ones, and suspensions feel the difference.
    public override bool LocalRayCast(
        in JVector origin,
        in JVector direction,
        out JVector normal,
        out float lambda
    )
    {
        bool found = OriginalShape.LocalRayCast(
            JVector.TransposedTransform(origin - Translation, Transformation),
            JVector.TransposedTransform(direction, Transformation),
            out normal,
            out lambda
        );
        normal = JVector.Transform(normal, Transformation);
        return found && lambda > 0; // 0 is a start inside
    }
}

using Jitter2.Collision.Shapes;

namespace Darodo.Engine;

/// <summary>A collider in the shape of a cylinder with round ends, along its object's y axis.</summary>
public sealed class CollisionCapsule : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>From tip to tip.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 2;

    private protected override RigidBodyShape MakeForm(Vector3 scale)
    {
        scale = Vector3.Abs(scale);
        float radius = Thick(Radius * MathF.Max(scale.X, scale.Z));
        return new CapsuleShape(radius, MathF.Max(0, Height * scale.Y - 2 * radius));
    }
}

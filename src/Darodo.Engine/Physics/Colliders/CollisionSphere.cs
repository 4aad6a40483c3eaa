using Jitter2.Collision.Shapes;

namespace Darodo.Engine;

/// <summary>A collider in the shape of a ball. It grows with the largest scale of its node.</summary>
public sealed class CollisionSphere : Collider
{
    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    private protected override RigidBodyShape MakeForm(Vector3 scale)
    {
        scale = Vector3.Abs(scale);
        return new SphereShape(Thick(Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z))));
    }
}

using Jitter2.Collision.Shapes;

namespace Darodo.Engine;

/// <summary>A collider in the shape of a box.</summary>
public sealed class CollisionBox : Collider
{
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    private protected override RigidBodyShape MakeForm(Vector3 scale) =>
        new BoxShape(Thick(Size.X * scale.X), Thick(Size.Y * scale.Y), Thick(Size.Z * scale.Z));
}

namespace Darodo.Spare;

/// <summary>Gives the node's collider a friction of its own.</summary>
public sealed class ColliderFriction : Component
{
    public float frictionValue;

    protected override void OnStart()
    {
        var collider = Node.Require<Collider>();
        var surface = collider.Surface ?? SurfaceMaterial.Plain;
        collider.Surface = new SurfaceMaterial(surface.Name, frictionValue, surface.Bounce);
    }
}

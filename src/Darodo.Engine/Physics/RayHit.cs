namespace Darodo.Engine;

/// <summary>Where a ray or a swept sphere met a collider. The normal points out of the surface.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public Node Node => Collider.Node;
    public RigidBody? Body => Collider.Body;
    public SurfaceMaterial? Surface => Collider.Surface;
}

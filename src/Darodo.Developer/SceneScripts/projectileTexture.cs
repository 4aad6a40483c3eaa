namespace Darodo.Developer;

/// <summary>Lays a flat mark, which faces along its z axis, on the road below it.</summary>
public sealed class projectileTexture : Component
{
    public float maxRoadDistToDrop = 20;
    public float groundOffset = 0.02f;
    public Vector3 groundDirection; // zero for gravity's

    public void FireProjectile()
    {
        var down = groundDirection == Vector3.Zero ? Physics.Gravity.Unit() : groundDirection;
        if (Physics.CastRay(Node.Position, down, out var road, maxRoadDistToDrop, Hits.RoadMask))
            Node.SetPose(
                road.Point + road.Normal * groundOffset,
                Rotations.Between(Direction.Up, road.Normal) * Rotations.About(Direction.Right, 90)
            );
    }

    protected override void OnStart() => FireProjectile();
}

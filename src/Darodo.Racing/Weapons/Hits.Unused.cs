namespace Darodo.Racing;

public static partial class Hits
{
    /// <summary>Pushes every body near the point, once for each of its colliders there.</summary>
    public static void PushAround(Vector3 point, float force, float radius)
    {
        List<Collider> found = [];
        Physics.FindInSphere(point, radius, found);
        foreach (var root in found.Select(collider => collider.Node.Root))
            if (root.Get<CarInfo>() is { } car)
                car.ApplyForce(force, point, radius);
            else
                root.Get<RigidBody>()?.Blast(force, point, radius);
    }
}

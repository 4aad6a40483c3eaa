namespace Darodo.Racing;

// Turns a collision into damage, by the zone that was hit and the speed. Each car works out its own.
public sealed partial class CarHandler
{
    const float HarmlessSpeed = 10; // m/s
    const float SpeedThatCanKill = 15;
    const float HarmlessMass = 15; // kg
    const float EndZone = 0.2f; // share of the car's length

    static readonly int IgnoredLayers = Layers.Mask(Layers.Road, Layers.SkippedByRays, Layers.SmallProps);

    public enum CarZone
    {
        None,
        Front,
        Back,
        Side,
    }

    /// <summary>Its local y runs along the car, with the front at -y.</summary>
    public CollisionBox carCollider = null!;

    /// <summary>The share of its full health that the car loses head-on against a wall at 100 km/h.</summary>
    public float wallDamagePercent = 0.2f;
    public float bodyDamagePercent = 0.35f;
    public float shieldDamagePercent = 0.65f;

    SpacePlane frontPlane;
    SpacePlane backPlane;
    SurfaceMaterial? initialMaterial;

    /// <summary>The other car, and the zone of this one that met it.</summary>
    public event Action<CarInfo, CarZone>? HitOccured;

    /// <summary>The damage that this car deals to another that it meets at 100 km/h.</summary>
    public float RAM { get; set; }

    float Length => carCollider.Size.Y;

    public static float GetZoneDamageCoefficient(CarZone zone) =>
        zone switch
        {
            CarZone.Side => 1.5f,
            CarZone.Back => 1.2f,
            _ => 1,
        };

    protected override void OnContactBegan(Contact contact)
    {
        var other = contact.OtherNode;
        if (Layers.Holds(IgnoredLayers, other.Layer))
            return;
        var zone = ZoneAt(contact.Point);
        var otherCar = other.Get<CarInfo>();
        float speed = contact.RelativeVelocity.Length();

        // A nudge never finishes off a car that is all but wrecked.
        if (speed > (carInfo.health > 0.1f * carInfo.maxHealth ? HarmlessSpeed : SpeedThatCanKill))
            TakeCollisionDamage(
                contact,
                otherCar,
                GetZoneDamageCoefficient(zone) * MathF.Pow(0.036f * speed, 1.2f)
            );
        if (otherCar != null)
            HitOccured?.Invoke(otherCar, zone);
        if (CollSparksOn && other.Layer != Layers.DamageableProps)
            StrikeSparks(contact.Point, zone, speed);
    }

    void BuildZones()
    {
        frontPlane = new SpacePlane(Direction.Down * Length / 2, Direction.Up);
        backPlane = new SpacePlane(Direction.Up * Length / 2, Direction.Down);
    }

    CarZone ZoneAt(Vector3 point)
    {
        var local = carCollider.Node.PointToLocal(point) - carCollider.Centre;
        if (MathF.Abs(frontPlane.SignedDisance(local)) < EndZone * Length)
            return CarZone.Front;
        return MathF.Abs(backPlane.SignedDisance(local)) < EndZone * Length ? CarZone.Back : CarZone.Side;
    }

    void TakeCollisionDamage(in Contact contact, CarInfo? otherCar, float severity)
    {
        var (damage, culprit) = otherCar is { IsImmortal: false }
            ? (otherCar.carHandler.RAM, otherCar.carInfoIndex)
            : (
                carInfo.maxHealth
                    * ObstacleShare(contact)
                    * MathF.Abs(Vector3.Dot(contact.Normal, Node.Forward)),
                carInfo.carInfoIndex
            );
        carInfo.TakeDamage(
            damage * severity,
            bodyDamagePercent,
            shieldDamagePercent,
            culprit,
            contact.Point,
            WeaponType.Hit
        );
    }

    float ObstacleShare(in Contact contact)
    {
        if (contact.OtherNode.Layer != Layers.DamageableProps || contact.OtherBody is not { } prop)
            return wallDamagePercent;
        return prop.Mass < HarmlessMass ? 0 : prop.Mass / Body.Mass;
    }
}

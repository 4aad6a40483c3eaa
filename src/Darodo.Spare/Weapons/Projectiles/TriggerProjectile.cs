namespace Darodo.Spare;

/// <summary>A projectile with its own numbers, which goes off when its trigger touches anything but its owner.</summary>
public abstract class TriggerProjectile : ExplodingProjectile
{
    public float mySpeed;
    public float damage;
    public float damageBodyPercent;
    public float damageShieldPercent;
    public float damageRadius;
    public float damageForce;
    public int ownerCar = -1;

    protected override void OnFrame() => Node.Move(Direction.Forward * mySpeed * Clock.Delta);

    protected override void OnTriggerBegan(Collider other)
    {
        if (exploaded || other.Node.Root.Get<CarInfo>()?.carInfoIndex == ownerCar)
            return;
        Explode();
        Strike(other.Node);
    }

    protected abstract void Strike(Node touched);

    /// <summary>Hurts the car or the destructible prop that the node belongs to. Answers whether it was a car.</summary>
    protected bool Hurt(Node touched, WeaponType type)
    {
        if (touched.Root.Get<CarInfo>() is { } car)
        {
            car.TakeDamage(damage, damageBodyPercent, damageShieldPercent, ownerCar, Vector3.Zero, type);
            return true;
        }
        (Destructible(touched.Root) ?? Destructible(touched.Parent) ?? Destructible(touched))?.TakeDamage(
            damage
        );
        return false;
    }

    static DestructibleInfo? Destructible(Node? node) =>
        node?.Tag == "Destructible" ? node.Get<DestructibleInfo>() : null;
}

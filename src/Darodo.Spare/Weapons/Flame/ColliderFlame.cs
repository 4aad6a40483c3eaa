namespace Darodo.Spare;

/// <summary>A flame thrower's burning volume, on a child of the weapon. It grows to the size that the flame reports.</summary>
public sealed class ColliderFlame : Component
{
    /// <summary>A car that was in the race when the volume started. No other can burn.</summary>
    public sealed record BurningCar(CarInfo carInfo)
    {
        public bool isBurning;

        public Node carObject => carInfo.Node;
    }

    const float GrowthRate = 10;

    public Node cldrBody = null!;
    public Vector3 cldrBodySize;
    public int ownerCar = -1;

    FlameThrower thrower = null!;

    public BurningCar[] burningCarPool { get; private set; } = [];

    public bool gunIsFiring { get; private set; }

    public void Fire(bool b)
    {
        gunIsFiring = b;
        if (!b)
            cldrBody.LocalScale = Vector3.Zero;
    }

    public void HasHitSomething(Node something, bool entered)
    {
        foreach (var car in burningCarPool)
        {
            if (car.carObject != something)
                continue;
            car.carInfo.TakeDamage(
                thrower.damage * Clock.Delta,
                thrower.damageBodyPercent,
                thrower.damageShieldPercent,
                ownerCar,
                Vector3.Zero,
                WeaponType.Flame
            );
            car.isBurning = entered;
        }
    }

    protected override void OnStart()
    {
        thrower = Node.Parent!.Require<FlameThrower>();
        burningCarPool = [.. Hits.RaceCars.OrderBy(car => car.IsPlayer).Select(car => new BurningCar(car))];
    }

    protected override void OnPhysicsStep()
    {
        if (!gunIsFiring)
            return;
        cldrBody.LocalScale = Maths.Lerp(cldrBody.LocalScale, cldrBodySize, GrowthRate * Clock.Delta);
        cldrBody.Position = Node.Position + Node.Forward * cldrBodySize.Z / 2;
    }
}

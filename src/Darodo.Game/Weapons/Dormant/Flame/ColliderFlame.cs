/*
 * Switches a flame's burning volume on and off and turns reports of what is inside it into damage.
 * Fire sets gunIsFiring, which lets OnPhysicsStep grow the volume and ColliderFlameHit send its
 * reports to HasHitSomething.
 */
namespace Darodo.Game;

/// <summary>A flame thrower's burning volume, on a child of the weapon. It grows to the size that the flame reports.</summary>
public sealed class ColliderFlame : Component
{
    const float GrowthRate = 10;

    public Node cldrBody = null!;
    public Vector3 cldrBodySize;
    public int ownerCar = -1;

    List<CarInfo> burningCarPool = [];

    public bool gunIsFiring { get; private set; }

    public void Fire(bool b)
    {
        gunIsFiring = b;
        if (!b)
            cldrBody.LocalScale = Vector3.Zero;
    }

    /// <summary>
    /// Only cars gathered into the pool at the start are hurt, and Clock.Delta spreads the damage
    /// over time.
    /// </summary>
    public void HasHitSomething(Node something)
    {
        if (something.Get<CarInfo>() is { } car && burningCarPool.Contains(car))
            Hits.Hurt(
                car,
                Node.Parent!.Require<GunInfo>(),
                ownerCar,
                Vector3.Zero,
                WeaponType.Flame,
                Clock.Delta
            );
    }

    protected override void OnStart() => burningCarPool = [.. Hits.RaceCars];

    protected override void OnPhysicsStep()
    {
        if (!gunIsFiring)
            return;
        // Each step closes a share of the remaining gap: a Delta of 0.02 gives 10 * 0.02 = 0.2 of
        // it, so growth slows near full size.
        cldrBody.LocalScale = Maths.Lerp(cldrBody.LocalScale, cldrBodySize, GrowthRate * Clock.Delta);
        cldrBody.Position = Node.Position + Node.Forward * cldrBodySize.Z / 2;
    }
}

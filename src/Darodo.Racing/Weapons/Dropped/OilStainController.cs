/*
 * Runs a slick from arming to removal. OwnerCar, OwnerGunInfo and actionTime must be set before
 * Init, which grows the stain, starts its clocks and may warn the drivers. A car that enters while
 * mineActive is true loses grip, is spun and gets a record in infectedCars, which OnFrame damages
 * tick by tick. After timeTillDie the stain shrinks and catches no more cars, but its node stays
 * until a tick finds no record with damage left to deal.
 */
namespace Darodo.Racing;

/// <summary>A slick that spins the cars that drive into it, loosens their grip and eats at them for a while.</summary>
public sealed class OilStainController : RoadHazard
{
    const float ArmingSeconds = 0.05f;
    const float ShrinkSeconds = 1;
    const float FullScale = 3;
    const float Grip = 0.9f;
    const float FullSpin = 3; // radians a second
    /// <summary>
    /// 100 km/h in metres a second, about 27.8; a car at half that speed is given half of FullSpin,
    /// 1.5 radians a second.
    /// </summary>
    const float FullSpinSpeed = 100 / Maths.KmhPerMps;

    public float actionTime;
    public List<Mesh> meshCollection = [];

    readonly List<CarInfected> infectedCars = [];
    ScaleTween? scaler;
    bool isActive;
    bool isDrying;
    bool excludeOwner;
    bool mineActive;
    float timeTillDie;
    Interval damageInterval;

    public void Init(bool asDetector, float timeToLive)
    {
        if (meshCollection.Count > 0)
            Node.Get<DrawnMesh>()?.Mesh = Rng.Pick(meshCollection);
        if ((scaler = Node.Get<ScaleTween>()) is not null)
        {
            (scaler.From, scaler.To) = (Vector3.Zero, new(FullScale));
            scaler.Restart();
        }
        isActive = excludeOwner = true;
        StartRoutine(DelayedActivation());
        timeTillDie = Clock.Now + timeToLive;
        damageInterval.Restart(Hits.TickSeconds);
        if (asDetector)
            WarnDrivers();
    }

    public void InfectCar(CarInfo car)
    {
        if (infectedCars.Find(record => record.Compare(car)) is { } known)
            known.Activate(actionTime);
        else
            infectedCars.Add(new(car, OwnerGunInfo, WeaponType.Oil, OwnerCar, actionTime));
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        // The damage is dealt inside this condition, so TakeDamageFromAll must stand before the
        // tests of isDrying and the time, or cars would go unhurt until the stain dries.
        if (
            damageInterval.HasPassed(Hits.TickSeconds)
            && !TakeDamageFromAll()
            && isDrying
            && Clock.Now >= timeTillDie
        )
            DestroyStain();
        if (!isDrying && Clock.Now >= timeTillDie)
            DisableStain();
    }

    protected override void OnTriggerBegan(Collider other) => SmartCheck(other);

    /// <summary>
    /// An exit while the stain is armed ends the owner's exemption, so that the owner is caught on
    /// coming back; an exit before arming leaves it in place.
    /// </summary>
    protected override void OnTriggerEnded(Collider other) => excludeOwner &= !mineActive;

    void SmartCheck(Collider other)
    {
        if (!mineActive || other.IsTrigger || Hits.MortalCarOf(other.Node) is not { } car)
            return;
        if (excludeOwner && car.carInfoIndex == OwnerCar)
            return;
        car.Node.Get<KCAxles>()?.TemporaryFrictionChange(Grip, actionTime);
        if (car.Node.Get<RigidBody>() is { } body)
            body.AngularVelocity =
                Direction.Up
                * Maths.Sign(body.AngularVelocity.Y)
                * FullSpin
                * Maths.Saturate(body.Velocity.Length() / FullSpinSpeed);
        InfectCar(car);
    }

    bool TakeDamageFromAll()
    {
        bool anyLeft = false;
        // The |= operator does not short-circuit, so each record gets its tick even after one has
        // returned true.
        foreach (var record in infectedCars)
            anyLeft |= record.TakeDeltaDamage(Hits.TickSeconds);
        return anyLeft;
    }

    void DisableStain()
    {
        isDrying = true;
        mineActive = false;
        scaler?.Duration = ShrinkSeconds;
        scaler?.PlayBack();
        // The same field now marks the end of the shrinking, before which OnFrame must not destroy
        // the node.
        timeTillDie = Clock.Now + ShrinkSeconds;
    }

    IEnumerable<Wait> DelayedActivation()
    {
        yield return Wait.Seconds(ArmingSeconds);
        // A stain whose life ran out during the arming delay is already drying and must stay
        // harmless.
        mineActive = !isDrying;
    }

    void DestroyStain()
    {
        isActive = false;
        Node.Destroy();
    }
}

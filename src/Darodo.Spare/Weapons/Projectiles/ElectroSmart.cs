/*
 * Flies a ball straight to where its target stood at launch, strikes the target and slows its car
 * for a moment. The launcher sets OwnerGunInfo, OwnerCar and Target before it calls Init, because
 * OnFrame does nothing until isActive is set. OnFrame passes both the end of the flight and
 * whatever lies on the way to CheckCollision. DelayedExplode then clears isActive, so one ball
 * ends only once.
 */
namespace Darodo.Spare;

/// <summary>An electric ball that cannot miss its target, and slows the car it strikes.</summary>
public sealed class ElectroSmart : Component
{
    const string Tint = "_TintColor";

    public int layerForCollision = Hits.ShotMask;
    public float timeToStayOn = 0.2f;

    ParticleEmitter? lightningBall;
    Trail? trail;
    Color colorInitial;
    bool isActive;
    float myDist;
    float liveDistance;

    public Node? Target { get; set; }

    /// <summary>Its <see cref="GunInfo.slowEffect"/> is a share here, not a percentage.</summary>
    public GunInfo OwnerGunInfo { get; set; } = null!;
    public int OwnerCar { get; set; }

    public void Init()
    {
        isActive = true;
        myDist = 0;
        liveDistance = OwnerGunInfo.projectileRange;
        if (!Target.IsAlive())
            return;
        Node.Face(Target.Position + Direction.Up * 0.7f);
        // The distance measured at launch replaces the gun's range, which counts only when there
        // is no live target.
        liveDistance = Vector3.Distance(Node.Position, Target.Position);
    }

    public void CheckCollision(Node? victim, Vector3 hitPos)
    {
        if (!isActive || !victim.IsAlive())
            return;
        if (victim.Root.Get<CarInfo>() is { } car)
        {
            // The owner's car and immortal cars do not use up the ball: it stays active and flies
            // on.
            if (car.carInfoIndex == OwnerCar || car.IsImmortal)
                return;
            SlowDownCar(car.carHandler);
            // The release comes 0.1 s before the ball is destroyed, by default after 0.1 s of the
            // 0.2 s.
            StartRoutine(ReleaseAfterDelay(timeToStayOn - 0.1f, car.carHandler));
            Hits.Strike(car, OwnerGunInfo, OwnerCar, hitPos, WeaponType.Electrogun);
        }
        DelayedExplode(timeToStayOn);
    }

    public void SlowDownCar(CarHandler carHandler)
    {
        // A slowEffect of 0.25 keeps 0.75, so a speed of 20 drops to 15; an effect of 1 or more
        // stops the car.
        float kept = Maths.Saturate(1 - OwnerGunInfo.slowEffect);
        carHandler.Node.Require<RigidBody>().Velocity *= kept;
        carHandler.KeepMotorInputFixed(kept * carHandler.MotorInput);
    }

    public static void ReleaseCarSpeed(CarHandler carHandler) => carHandler.IfAlive()?.UnfixMotorInput();

    public void DelayedExplode(float waitTime)
    {
        if (isActive)
            StartRoutine(DestroyAfterDelay(waitTime));
        isActive = false;
    }

    /// <summary>Fades the trail: 0 leaves it as it was made, 1 hides it.</summary>
    public void SetColor(float lerpStep) =>
        trail?.Material.Set(Tint, colorInitial.WithAlpha(Maths.Lerp(colorInitial.A, 0, lerpStep)));

    protected override void OnCreated()
    {
        lightningBall = Node.GetBelow<ParticleEmitter>();
        trail = Node.GetBelow<Trail>();
        colorInitial = trail?.SharedMaterial?.GetColor(Tint) ?? Color.White;
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        var from = Node.Position;
        float step = OwnerGunInfo.projectileSpeed * Clock.Delta;
        if (myDist > 0)
            Node.Move(Direction.Forward * step);
        myDist += step;
        // The target is struck wherever it is by now, so dodging does not help it.
        if (myDist > liveDistance)
            CheckCollision(Target, Node.Position);
        if (from != Node.Position && Physics.CastLine(from, Node.Position, out var hit, layerForCollision))
            CheckCollision(hit.Node, hit.Point);
    }

    IEnumerable<Wait> DestroyAfterDelay(float waitTime)
    {
        lightningBall?.Stop();
        yield return Wait.Seconds(waitTime);
        Node.Destroy();
    }

    static IEnumerable<Wait> ReleaseAfterDelay(float waitTime, CarHandler carHandler)
    {
        yield return Wait.Seconds(waitTime);
        ReleaseCarSpeed(carHandler);
    }
}

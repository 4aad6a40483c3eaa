/*
 * Searches for a target every aimChangeRate seconds: the nearest visible rival on this drone's
 * side, or else one borrowed from the partner drone. DroneController switches it on and off with
 * Activate and, in free flight, reports the aim and the remaining angle through
 * FireAngleCorrection. While there is a target and that angle is below FiringAngle, OnFrame calls
 * Fire, which only keeps the rhythm of the shots and deals no damage.
 */
namespace Darodo.Racing;

/// <summary>Picks a drone's target in its half of the surroundings, and works its guns. Their shots are blanks.</summary>
public sealed class DroneAttackBehavior : Component
{
    const float FiringAngle = 15;

    /// <summary>
    /// A rival must be farther from the car than this, and no farther than aimEndDistance.
    /// </summary>
    public float aimStartDistance;
    public float aimEndDistance = 150;
    public int roadAndWallsLayer = Hits.SightMask;
    public float rateOfFire; // shots a second, of each gun
    public bool backDrone;
    public float aimChangeRate = 2;
    public DroneAttackBehavior? otherDRAttackBehavior;

    List<DroneGunController> droneGunController = [];
    Node carRoot = null!;
    bool isActive;
    bool rightGunFires = true;
    float fireAngle;
    float timer;
    float nextShotTime;

    public Node? Target
    {
        get => field.IfAlive();
        set;
    }

    /// <summary>It has no target of its own.</summary>
    public bool ForeignTarget { get; set; }

    public void Activate(bool active)
    {
        isActive = active;
        // The first search comes a full aimChangeRate after this; until then a target from an
        // earlier flight is kept.
        timer = Clock.Now;
        nextShotTime = 0;
        foreach (var gun in droneGunController)
            gun.IsActive = active;
    }

    public Node? GetNearestEnemy(Node? exception)
    {
        (Node? Car, float Distance) best = (null, float.PositiveInfinity);
        foreach (var rival in Hits.RaceCars)
        {
            var car = rival.Node;
            float distance = Vector3.Distance(carRoot.Position, car.Position);
            // The side is judged from the drone's position along the car's heading, while
            // distances are taken from the car. A rival exactly level counts as behind.
            bool isAhead = Vector3.Dot((car.Position - Node.Position).Flat(), carRoot.Forward) > 0;
            // A back drone takes only rivals that are not ahead, the other only those ahead. The
            // line cast comes last, so it is spent only on a rival that passes every other test
            // and is nearer than the best so far.
            if (
                car != carRoot
                && car != exception
                && !rival.IsImmortal
                && isAhead != backDrone
                && distance > aimStartDistance
                && distance <= aimEndDistance
                && distance < best.Distance
                && CheckIfVisible(car.Position + car.Up)
            )
                best = (car, distance);
        }
        return best.Car;
    }

    /// <summary>What this drone can spare for its partner: its second choice, or else its own target.</summary>
    public Node? GetParallelEnemy() => Target is null ? null : GetNearestEnemy(Target) ?? Target;

    public bool CheckIfVisible(Vector3 targetPosition) =>
        !Physics.CastLine(carRoot.Position + carRoot.Up, targetPosition, out _, roadAndWallsLayer);

    public void FireAngleCorrection(Vector3 direction, float angle)
    {
        fireAngle = MathF.Abs(angle);
        foreach (var gun in droneGunController)
            gun.CorrectAngle(direction);
    }

    public void Fire()
    {
        if (Clock.Now < nextShotTime)
            return;
        rightGunFires = !rightGunFires;
        PauseBetweenShoot();
    }

    /// <summary>
    /// The two guns take turns, so the pause is half of one gun's: a rate of 25 gives 1 / 50 = 0.02
    /// seconds. A rate of 0 gives an endless pause, which lasts until Activate clears it.
    /// </summary>
    public void PauseBetweenShoot() => ShootAfter(1 / (rateOfFire * 2));

    public void ShootAfter(float waitTime) => nextShotTime = Clock.Now + waitTime;

    protected override void OnStart()
    {
        Enabled = otherDRAttackBehavior is not null;
        carRoot = Node.Root;
        droneGunController = Node.GetAllBelow<DroneGunController>();
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        if (Clock.Now > timer + aimChangeRate)
            Search();
        if (Target is not null && fireAngle < FiringAngle)
            Fire();
    }

    void Search()
    {
        timer = Clock.Now;
        Target = GetNearestEnemy(null);
        // Stays set when nothing is found and nothing can be borrowed, which keeps the partner
        // from asking here in turn.
        ForeignTarget = Target is null;
        // Borrows only from a partner that is not itself marked as borrowing, so a target is not
        // handed back and forth.
        if (!ForeignTarget || otherDRAttackBehavior is not { ForeignTarget: false } partner)
            return;
        Target = partner.GetParallelEnemy();
        ForeignTarget = Target is not null;
    }
}

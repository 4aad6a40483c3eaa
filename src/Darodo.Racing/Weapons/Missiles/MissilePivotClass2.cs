/*
 * Flies one homing missile from launch to blast. Init turns the car's speed into a launch speed
 * and an acceleration curve, so Target, CarInitialSpeed and CarMaxSpeed must be set before it. Fly
 * then lifts the missile off the road, steers, speeds up, moves and looks for a hit, in that
 * order. A hit or a near miss goes through CheckCollision to Explode, which ends the flight; a
 * flight that runs out explodes without hurting.
 */
namespace Darodo.Racing;

/// <summary>A missile that keeps off the road and homes until it first loses sight of its target.</summary>
public sealed class MissilePivotClass2 : Projectile
{
    const float SlowestLaunch = 15; // m/s
    const float LaunchBoost = 10;
    const float SnapSqrDistance = 100;
    const float TurnRate = 5;

    public Template? myExplosion;
    public float groundHeight = 1;
    public float aimingStopSqrDistance = 4;

    AudioController? flySound;
    BaseInfo? targetInfo; // none once it has stopped steering
    float mySpeed;
    float acceleration;
    /// <summary>
    /// Not seconds: it grows by 0.1 in each frame that gains speed.
    /// </summary>
    float localTime;

    public Node? Target { get; set; }
    public float CarMaxSpeed { get; set; }
    public float CarInitialSpeed { get; set; }

    protected override float RestSeconds => 0.5f;

    public void Init()
    {
        CarInitialSpeed = Maths.Clamp(CarInitialSpeed, SlowestLaunch, CarMaxSpeed);
        mySpeed = CarInitialSpeed + LaunchBoost;
        // Used as an exponent. With a top speed of 60, a standing car gives 60 / 15 = 4 and a car
        // at full speed gives 1, so the slower launch gains speed more gently at first.
        acceleration = CarMaxSpeed / CarInitialSpeed;
        localTime = 0;
        targetInfo = Target?.Get<BaseInfo>();
        BeginFlight();
        (flySound ??= AudioFactory.Attach("RL_ACT", Node))?.Play();
    }

    protected override void Fly()
    {
        // The ray is as long as the wanted height, so this lifts the missile but does not pull it
        // down over a drop.
        if (Physics.CastRay(Node.Position, Direction.Down, out var road, groundHeight, Hits.RoadMask))
            Node.Position = Node.Position with { Y = road.Point.Y + groundHeight };
        Steer();
        // Steer may already have exploded the missile beside its target; going on would move it
        // and could explode it twice.
        if (!IsFlying)
            return;

        Accelerate();
        if (!Advance(Node.Forward, mySpeed))
            Explode(Node.Position, follow: null);
        else if (Sweep(out var hit))
            CheckCollision(Hits.VictimOf(hit.Node), hit.Point);
    }

    void Steer()
    {
        if (
            !targetInfo.IsAlive()
            || targetInfo.IsImmortal
            || Hits.IsSightBlocked(Node.Position, AimPoint(targetInfo))
        )
        {
            // Dropping the target is final: later frames take this branch again, and the missile
            // flies straight on.
            targetInfo = null;
            return;
        }

        var way = AimPoint(targetInfo) - Node.Position;
        // Squared metres: the default 4 means within 2 m, and beyond 10 m the turn is eased
        // instead of immediate.
        if (way.LengthSquared() <= aimingStopSqrDistance)
            CheckCollision(targetInfo, Node.Position);
        else if (way.LengthSquared() > SnapSqrDistance)
            Node.Rotation = Rotations.Lerp(Node.Rotation, Rotations.Facing(way), Clock.Delta * TurnRate);
        else
            Node.Rotation = Rotations.Facing(way);
    }

    void Accelerate()
    {
        // It gains speed by the frame, and so would go on doing so through a pause.
        if (mySpeed >= OwnerGunInfo.projectileSpeed || Clock.Delta == 0)
            return;
        localTime += 0.1f;
        // The step is localTime to the power of acceleration. With an exponent of 4 the first
        // frame adds 0.0001 and the tenth adds 1.
        mySpeed = Maths.Clamp(
            mySpeed + MathF.Pow(localTime, acceleration),
            CarInitialSpeed,
            OwnerGunInfo.projectileSpeed
        );
    }

    void CheckCollision(BaseInfo? victim, Vector3 point)
    {
        bool hurt = Hits.Strike(victim, OwnerGunInfo, OwnerCar, point, WeaponType.RocketLauncher);
        // Left where it happened, the blast on the player's car would be behind the camera at once.
        Explode(point, follow: hurt && victim!.IsPlayer ? victim.Node : null);
    }

    void Explode(Vector3 point, Node? follow)
    {
        flySound?.Stop();
        CombatSound.PlayAt("RL_DMG", point);
        CameraSight.Show(myExplosion, point)?.Get<ObjectFollower>()?.Follow(follow);
        EndFlight();
    }

    /// <summary>
    /// The road blocks sight too, so a line to the target's position on the road could be cut off
    /// by it.
    /// </summary>
    static Vector3 AimPoint(BaseInfo target) => target.Node.Position + Direction.Up;
}

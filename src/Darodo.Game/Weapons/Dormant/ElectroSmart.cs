/*
 * Flies a ball along a line fixed at launch and settles its hit either by distance covered or by a
 * line cast. Target and OwnerGunInfo must be set before Init, which aims and measures only once.
 * OnFrame then moves the ball and passes both kinds of hit to CheckCollision, which slows and
 * strikes a car, disarms the ball and schedules its removal.
 */
namespace Darodo.Game;

/// <summary>An electric ball that cannot miss its target, and slows the car it strikes.</summary>
public sealed class ElectroSmart : Component
{
    public int layerForCollision = Hits.ShotMask;
    public float timeToStayOn = 0.2f;

    bool isActive;
    float myDist;
    float liveDistance;

    public Node? Target { get; set; }

    /// <summary>Its <see cref="GunInfo.slowEffect"/> is a share here, not a percentage.</summary>
    public GunInfo OwnerGunInfo { get; set; } = null!;
    public int OwnerCar { get; set; }

    /// <summary>
    /// Without a living target the ball keeps its present heading, and projectileRange stands in
    /// for the measured distance.
    /// </summary>
    public void Init()
    {
        (isActive, myDist, liveDistance) = (true, 0, OwnerGunInfo.projectileRange);
        if (!Target.IsAlive())
            return;
        Node.Face(Target.Position + Direction.Up * 0.7f);
        liveDistance = Vector3.Distance(Node.Position, Target.Position);
    }

    public void CheckCollision(Node? victim, Vector3 hitPos)
    {
        if (!isActive || !victim.IsAlive())
            return;
        if (victim.Root.Get<CarInfo>() is { } car)
        {
            // The owner's car and immortal cars leave the ball armed, so it flies on.
            if (car.carInfoIndex == OwnerCar || car.IsImmortal)
                return;
            SlowDownCar(car.carHandler);
            // The input must be released before DelayedExplode's removal of this node: with 0.2
            // seconds, release comes at 0.1 and removal at 0.2.
            CallAfter(timeToStayOn - 0.1f, car.carHandler.UnfixMotorInput);
            Hits.Strike(car, OwnerGunInfo, OwnerCar, hitPos, WeaponType.Electrogun);
        }
        DelayedExplode(timeToStayOn);
    }

    public void SlowDownCar(CarHandler carHandler)
    {
        // A slowEffect of 0.4 keeps 0.6 of both the velocity and the motor input.
        float kept = Maths.Saturate(1 - OwnerGunInfo.slowEffect);
        carHandler.Node.Require<RigidBody>().Velocity *= kept;
        carHandler.KeepMotorInputFixed(kept * carHandler.MotorInput);
    }

    public void DelayedExplode(float waitTime)
    {
        isActive = false;
        Node.GetBelow<ParticleEmitter>()?.Stop();
        Node.Destroy(waitTime);
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        var (from, step) = (Node.Position, OwnerGunInfo.projectileSpeed * Clock.Delta);
        if (myDist > 0)
            Node.Move(Direction.Forward * step);
        myDist += step;
        if (myDist > liveDistance)
            CheckCollision(Target, Node.Position);
        // Casting over the whole stretch flown this frame catches obstacles that a fast ball would
        // otherwise skip between two positions.
        if (from != Node.Position && Physics.CastLine(from, Node.Position, out var hit, layerForCollision))
            CheckCollision(hit.Node, hit.Point);
    }
}

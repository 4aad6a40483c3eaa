/*
 * Flies a missile forwards, turning it towards an enemy or away from obstacles until it touches
 * something or has covered myRange. OnStart picks the first target, and OnFrame moves first, then
 * steers or searches again once straightLaunchTime is over. Steer weighs the target against the
 * pushes that GetDirectionAfterRaycast collects from its rays.
 */
namespace Darodo.Spare;

/// <summary>A missile that seeks the nearest computer car ahead, and feels its way round obstacles. It deals no damage.</summary>
public sealed class Projectile_Missile : ExplodingProjectile
{
    /// <summary>
    /// About 27 degrees either side of the nose; ClearWayCosine is about 11.
    /// </summary>
    const float SearchCosine = 0.89f;
    const float ClearWayCosine = 0.98f;

    public Node? myTarget;
    public float myRange = 10;
    public float mySpeed = 10;
    public float aimRange = 1000;
    public float straightLaunchTime = 0.25f;
    public float turnSpeed = 1;
    public float maxTurnAllowance = 0.89f; // the cosine within which it follows its target
    public float raycastDistance = 20;
    public float repelForce = 20;
    public float horizonttalRayOffset = 2;
    public float verticalRayOffset = 2;

    float myDist;
    float steerStartTime;
    bool haveEnemiesInSight;

    public void GetNextNearestEnemy()
    {
        var enemies = Find.AllTagged(Tags.Enemy);
        if (enemies.Count == 0)
            return;
        var nearest = enemies
            .Where(enemy => CosineTo(enemy) > SearchCosine && DistanceTo(enemy) <= aimRange)
            .MinBy(DistanceTo);
        // A search that finds nobody keeps the old target but clears this flag, so OnFrame
        // searches no more. The missile can still follow the old target if it comes back within
        // the cone.
        haveEnemiesInSight = nearest is not null;
        myTarget = nearest ?? myTarget;
    }

    public Vector3 GetDirectionAfterRaycast(Vector3 goingDirectionIn, bool horizontal, bool vertical)
    {
        var result = goingDirectionIn + Repulsion(Vector3.Zero);
        if (horizontal)
            result +=
                Repulsion(Direction.Left * horizonttalRayOffset)
                + Repulsion(Direction.Right * horizonttalRayOffset);
        if (vertical)
            result +=
                Repulsion(Direction.Up * verticalRayOffset) + Repulsion(Direction.Down * verticalRayOffset);
        return result;
    }

    protected override void OnStart()
    {
        steerStartTime = Clock.Now + straightLaunchTime;
        GetNextNearestEnemy();
    }

    protected override void OnFrame()
    {
        Node.Move(Direction.Forward * mySpeed * Clock.Delta);
        if ((myDist += mySpeed * Clock.Delta) >= myRange)
            Explode();
        if (exploaded || Clock.Now < steerStartTime)
            return;
        if (myTarget.IsAlive() && CosineTo(myTarget) > maxTurnAllowance)
            Steer(myTarget);
        else if (haveEnemiesInSight)
            GetNextNearestEnemy();
    }

    protected override void OnTriggerBegan(Collider other)
    {
        if (
            other.Node
            is not (
                { Tag: "EffectsZones" or "Weapon" }
                or { Name: "MainBody" or "Top" }
                or { Layer: Layers.EffectZones }
            )
        )
            Explode();
    }

    void Steer(Node target)
    {
        var avoid = GetDirectionAfterRaycast(Node.Forward, horizontal: true, vertical: true);
        // One hit is enough to call the way blocked: with a repelForce of 20, a wall exactly to
        // the side turns the unit heading into (20, 0, 1), whose cosine is about 0.05. The missile
        // then turns away at rate 1 instead of turnSpeed.
        var (way, rate) =
            Vector3.Dot(Node.Forward, avoid.Unit()) >= ClearWayCosine
                ? (target.Position - Node.Position, turnSpeed)
                : (avoid, 1);
        Node.Rotation = Rotations.Slerp(Node.Rotation, Rotations.Facing(way), Clock.Delta * rate);
    }

    /// <summary>
    /// The missile itself and everything under the target's root push nothing, or it would shy away
    /// from the car it seeks.
    /// </summary>
    Vector3 Repulsion(Vector3 offset) =>
        Physics.CastRay(Node.Position + offset, Node.Forward, out var hit, raycastDistance)
        && hit.Node != Node
        && hit.Node.Root != myTarget?.Root
            ? hit.Normal * repelForce
            : Vector3.Zero;

    float CosineTo(Node other) => Vector3.Dot((other.Position - Node.Position).Unit(), Node.Forward);

    float DistanceTo(Node other) => Vector3.Distance(other.Position, Node.Position);
}

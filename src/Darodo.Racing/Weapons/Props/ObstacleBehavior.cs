/*
 * Explode is reached by knocks, by the ExplosionOccured event or through a neighbour's blast. It
 * hurts nearby cars, schedules the neighbours found in the static list, and starts the change to a
 * burned shell. Burst clears isActive, so a barrel goes off once until Init, run on each enabling,
 * arms it again.
 */
namespace Darodo.Racing;

/// <summary>An explosive barrel. It hurts the cars near it and sets off its neighbours, the nearest first.</summary>
public sealed class ObstacleBehavior : ExplosiveBarrel
{
    public enum ObstacleType
    {
        /// <summary>Stays on the track as a burned shell.</summary>
        FuelBarrel,
        ToxicBarrel,
    }

    const float ChainSeconds = 0.5f; // to the edge of the radius
    const float ChainForce = 20000;

    /// <summary>What every barrel of the race deals to a car.</summary>
    public static float Damage;

    /// <summary>
    /// Barrels stay listed while disabled, so whoever walks the list must check ActiveInTree.
    /// </summary>
    static readonly List<ObstacleBehavior> allObstacles = [];

    public float damageRadius;
    public float bodyPercent = 0.2f;
    public float shieldPercent = 0.8f;
    public float explForce = 100000;
    public float speedSlowCoeff = 0.9f;

    public ParticleEmitter? fire;
    public Renderer? burnedBarel;

    public ObstacleType type;

    BaseInfo? baseInfo;
    RigidBody? body;

    /// <summary>Whether a neighbour may still set it off.</summary>
    public bool Interactive { get; set; } = true;

    public void Init()
    {
        isActive = Interactive = true;
        hitCounter = 0;
        ShowBurned(false);
        baseInfo?.IsImmortal = false;
        body?.Velocity = Vector3.Zero;
        body?.AngularVelocity = Vector3.Zero;
    }

    public override void Explode()
    {
        // A delayed call from a neighbour may come after a knock has already set this barrel off.
        if (!isActive || !Node.ActiveInTree)
            return;
        // Cleared before SetOffNeighbours, which also meets this barrel in the list, at distance
        // 0.
        Interactive = false;
        baseInfo?.IsImmortal = true;
        Burst(fire is null ? "TBRL_DMG" : "FBRL_DMG");
        fire?.Play();
        HurtCars();
        SetOffNeighbours();
        StartRoutine(DelayedDestroy());
    }

    public void ApplyForce(float force, Vector3 position, float radius) => body?.Blast(force, position, radius);

    public void DeactivateObject() => Node.Active = false;

    protected override void OnCreated()
    {
        baseInfo = Node.Get<BaseInfo>();
        body = Node.Get<RigidBody>();
        allObstacles.Add(this);
    }

    protected override void OnEnabled()
    {
        baseInfo?.ExplosionOccured += Explode;
        Init();
    }

    protected override void OnDisabled()
    {
        baseInfo?.ExplosionOccured -= Explode;
        // Also cancels the blasts this barrel still has pending for its neighbours.
        StopRoutines();
    }

    protected override void OnDestroyed() => allObstacles.Remove(this);

    void HurtCars()
    {
        foreach (var car in Hits.RaceCars)
        {
            if (car.IsImmortal || Vector3.Distance(car.Node.Position, Node.Position) >= damageRadius)
                continue;
            car.TakeDamage(Damage, bodyPercent, shieldPercent, -1, Node.Position, WeaponType.RocketLauncher);
            car.ApplyForce(explForce, Node.Position, damageRadius);
            car.Node.Get<RigidBody>()?.Velocity *= speedSlowCoeff;
        }
    }

    void SetOffNeighbours()
    {
        foreach (var other in allObstacles)
        {
            float distance = Vector3.Distance(other.Node.Position, Node.Position);
            if (!other.Interactive || !other.Node.ActiveInTree || distance >= damageRadius)
                continue;
            // Claimed now rather than at the blast, so that a second barrel exploding meanwhile
            // does not schedule it again.
            other.Interactive = false;
            // With a radius of 10, a barrel 5 away goes off after 5 / 10.01 * 0.5, about 0.25
            // seconds.
            StartRoutine(DelayedObjExpload(other, distance / (damageRadius + 0.01f) * ChainSeconds));
        }
    }

    IEnumerable<Wait> DelayedObjExpload(ObstacleBehavior other, float seconds)
    {
        yield return Wait.Seconds(seconds);
        other.IfAlive()?.Explode();
        other.IfAlive()?.ApplyForce(ChainForce, Node.Position, damageRadius);
    }

    /// <summary>
    /// The shell appears after 0.5 seconds and the particles stop after 1.5. Deactivating a toxic
    /// barrel stops its routines, but each chain delay is below 0.5 seconds and has run out by
    /// then.
    /// </summary>
    IEnumerable<Wait> DelayedDestroy()
    {
        yield return Wait.Seconds(0.5f);
        ShowBurned(true);
        yield return Wait.Seconds(1);
        explosion?.Stop();
        fire?.Stop();
        if (type == ObstacleType.ToxicBarrel)
            DeactivateObject();
    }

    void ShowBurned(bool burned)
    {
        burnedBarel?.Enabled = burned;
        Node.Get<Renderer>()?.Enabled = !burned;
    }
}

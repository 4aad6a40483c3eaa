/*
 * Carries a signature weapon's projectile from launch to blast. Load copies in the gun's numbers,
 * then a subclass calls BeginFlight, and from there each frame runs its Fly until EndFlight
 * destroys the node. Fly moves the shot with Advance, may ask Sweep what was met on the way, and
 * deals the result through TakeDamage, ShowBlast or Explode.
 */
namespace Darodo.Racing;

/// <summary>A signature weapon's projectile. It is made for one shot, and takes the weapon's numbers along.</summary>
public abstract partial class SignatureShot : Component
{
    /// <summary>A car's origin is on the ground, and a line to it would pass under the body.</summary>
    const float AimHeight = 0.7f;

    public Node? myTarget;
    public Template? myExplosion;
    public string? hitSoundName;
    public float damage;
    public float damageBodyPercent;
    public float damageShieldPercent;
    public float damageRadius;
    public float damageForce;
    public int ownerCar = -1;
    public float myRange;
    public float mySpeed;
    public int layerMaskForCollision = Hits.ShotMask;

    /// <summary>
    /// Distance flown since BeginFlight. Each subclass compares it with myRange itself, as nothing
    /// here ends a shot at its range.
    /// </summary>
    protected float myDist;

    readonly ShotPath path;

    protected SignatureShot() => path = new(Stops);

    protected bool isActive { get; private set; }

    public void Load(GunInfo gun, CarInfo owner, Node? target)
    {
        myTarget = target;
        ownerCar = owner.carInfoIndex;
        myRange = gun.projectileRange;
        mySpeed = gun.projectileSpeed;
        damage = gun.damage;
        damageBodyPercent = gun.damageBodyPercent;
        damageShieldPercent = gun.damageShieldPercent;
        damageRadius = gun.damageArea;
        damageForce = gun.hitForce;
    }

    /// <summary>
    /// Sealed, so that a subclass cannot get round the isActive check.
    /// </summary>
    protected sealed override void OnFrame()
    {
        if (isActive)
            Fly();
    }

    protected abstract void Fly();

    protected static Vector3 AimPoint(Node car) => car.Position + Direction.Up * AimHeight;

    /// <summary>
    /// The node must already be in place: the path starts from where it stands now.
    /// </summary>
    protected void BeginFlight()
    {
        isActive = true;
        myDist = 0;
        path.Begin(Node.Position);
    }

    protected void EndFlight()
    {
        isActive = false;
        Node.Destroy();
    }

    /// <summary>
    /// Expects a unit direction, or myDist would differ from the way really covered. At speed 80
    /// and a frame of 0.02 s both grow by 1.6.
    /// </summary>
    protected void Advance(Vector3 direction)
    {
        Node.Position += direction * mySpeed * Clock.Delta;
        myDist += mySpeed * Clock.Delta;
    }

    /// <summary>Whether the way since the last sweep ran into the track, or into a rival that can be hurt.</summary>
    protected bool Sweep(out Vector3 point, out CarInfo? victim)
    {
        bool found = path.Sweep(Node.Position, layerMaskForCollision, triggers: false, out var hit);
        (point, victim) = found ? (hit.Point, RivalAt(hit.Node)) : default;
        // Without a hit the point is zero and the victim null; a hit on the track gives a point
        // but still no victim.
        return found;
    }

    bool Stops(Node met) => met.Tag == Hits.TrackTag || RivalAt(met) is not null;

    CarInfo? RivalAt(Node met) => Hits.MortalCarOf(met) is { } car && car.carInfoIndex != ownerCar ? car : null;

    protected void TakeDamage(CarInfo car) =>
        car.TakeDamage(
            damage,
            damageBodyPercent,
            damageShieldPercent,
            ownerCar,
            Vector3.Zero,
            WeaponType.Special
        );

    protected void ShowBlast(Vector3 point)
    {
        CameraSight.Show(myExplosion, point);
        if (hitSoundName is not null)
            CombatSound.PlayAt(hitSoundName, point);
    }

    protected void Explode(Vector3 point)
    {
        ShowBlast(point);
        EndFlight();
    }
}

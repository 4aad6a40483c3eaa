/*
 * Turns a dropped barrel into a single blast: Init arms it, and the first Explode disarms it,
 * throws its body upward, strikes the race cars in range and starts the removal. OwnerGunInfo must
 * be set before Explode, which reads the radius and the slowing from it. Further calls to Explode
 * return at once until Init runs again.
 */
namespace Darodo.Game;

/// <summary>A dropped barrel. Hard knocks set it off, and it hurts and slows every car near it.</summary>
public sealed class DroneBarrel : ExplosiveBarrel
{
    public ParticleEmitter? explosion;
    public float upImpulse = 10;
    public float angularImpulse = 3;

    public GunInfo OwnerGunInfo { get; set; } = null!;

    public void Init() => (hitCounter, isActive) = (0, true);

    public override void Explode()
    {
        if (!isActive)
            return;
        isActive = false;
        CombatSound.PlayAt("DRN_BRL_DMG", Node.Position);
        explosion?.Play();
        var body = Node.Require<RigidBody>();
        body.Push(Direction.Up * upImpulse, PushKind.VelocityChange);
        body.AngularVelocity = new Vector3(Rng.Float(-1, 1), 0, Rng.Float(-1, 1)) * angularImpulse;
        // Strike runs only for cars inside damageArea, and only a car for which it returns true is
        // slowed. A slowEffect of 30 leaves 1 - 30 / 100 = 0.7 of the velocity, and 100 or more
        // leaves none.
        foreach (var car in Hits.RaceCars)
            if (
                Vector3.Distance(car.Node.Position, Node.Position) < OwnerGunInfo.damageArea
                && Hits.Strike(car, OwnerGunInfo, shooter: -1, Node.Position, WeaponType.Funnybombs)
            )
                car.Node.Require<RigidBody>().Velocity *= Maths.Saturate(1 - OwnerGunInfo.slowEffect / 100);
        StartRoutine(DelayedDestroy());
    }

    /// <summary>
    /// The meshes vanish 0.3 seconds after the blast and the node goes a second later.
    /// </summary>
    IEnumerable<Wait> DelayedDestroy()
    {
        yield return Wait.Seconds(0.3f);
        foreach (var renderer in Node.GetAll<DrawnMesh>())
            renderer.Enabled = false;
        Node.Destroy(1);
    }
}

/*
 * Draws one shot of a beam from this node and applies its hit. TurnOnBeam resets the shot and
 * calls Shine at once; OnFrame repeats Shine until rayDuration is over, so the ray is cast anew as
 * things move. explodeEnd holds the shot's one hit until something takes it, and DeactivateBeam
 * hides the beam. OwnerGunInfo must be set before TurnOnBeam, because Shine reads its range.
 */
namespace Darodo.Racing;

/// <summary>The impulse gun's beam. It swells while it lasts, and hits at most once.</summary>
public sealed partial class ImpulseRayBehavior : Component
{
    const float AimHeight = 0.7f;
    const float BonnetClearance = 3;

    public Template? explosion;
    public float rayDuration = 0.3f;
    public float beamStartWidth = 0.01f;
    public float beamWidth = 0.2f;
    public int layerForCollisions = Hits.ShotMask;
    public Node trail = null!;

    LineStrip aimLineRendr = null!;
    ParticleEmitter? explosionSystem;
    AudioController? actSound;
    Node? myTarget;
    Vector3 beamEnd;
    bool isBeamOn;
    bool explodeEnd;
    float timeAlphaFStart;

    public GunInfo OwnerGunInfo { get; set; } = null!;
    public int OwnerCarIndex { get; set; }

    public void TurnOnBeam(Node? target)
    {
        // Made at the first shot and reused by later ones. It is not a child of this node, which
        // is why OnDestroyed has to remove it.
        explosionSystem ??= explosion?.Instantiate(Node.Position, Quaternion.Identity).Get<ParticleEmitter>();
        (actSound ??= AudioFactory.Attach("IG_ACT", Node))?.Play();
        myTarget = target;
        explodeEnd = true;
        timeAlphaFStart = Clock.Now;
        trail.LocalPosition = Vector3.Zero;
        Show(true);
        Shine();
    }

    protected override void OnCreated()
    {
        aimLineRendr = Node.Require<LineStrip>();
        // Show writes to aimLineRendr, so the line must be fetched first.
        Show(false);
    }

    protected override void OnFrame()
    {
        if (!isBeamOn)
            return;
        if (Clock.Now - timeAlphaFStart < rayDuration)
            Shine();
        else
            DeactivateBeam();
    }

    protected override void OnDisabled()
    {
        // Switched off in mid-shot, the beam must not carry on when the node comes back; the end
        // sound is left out.
        if (isBeamOn)
            DeactivateBeam(silently: true);
    }

    protected override void OnDestroyed() => explosionSystem.IfAlive()?.Node.Destroy();

    void Shine()
    {
        var way = myTarget.IsAlive()
            ? (myTarget.Position + Direction.Up * AimHeight - Node.Position).Unit()
            : Node.Forward;
        float range = OwnerGunInfo.projectileRange;
        beamEnd = Node.Position + Node.Forward * range;
        // The cast starts 3 units along the way and so does not meet what lies nearer; with a
        // range of 20 it reaches 23 units from the node.
        if (
            Physics.CastRay(
                Node.Position + way * BonnetClearance,
                way,
                out var hit,
                range,
                layerForCollisions,
                triggers: true
            )
        )
        {
            beamEnd = hit.Point;
            explosionSystem?.Node.Position = beamEnd;
            if (explodeEnd)
                SlowAndTakeDamage(hit.Node, beamEnd);
        }
        aimLineRendr.Points[0] = Node.DrawPosition;
        aimLineRendr.Points[1] = beamEnd;
        // With the default widths and duration, the beam is 0.105 wide after 0.15 s.
        aimLineRendr.StartWidth = aimLineRendr.EndWidth = Maths.Lerp(
            beamStartWidth,
            beamWidth,
            Maths.Unlerp(0, rayDuration, Clock.Now - timeAlphaFStart)
        );
    }

    void SlowAndTakeDamage(Node struck, Vector3 point)
    {
        if (Hits.VictimOf(struck) is { } victim)
        {
            // Returning here leaves explodeEnd set, so an immortal car or the owner does not use
            // up the hit and a later frame may still land it. Anything that is not a car does use
            // it up.
            if (victim.IsImmortal || victim.carInfoIndex == OwnerCarIndex)
                return;
            Hits.Hurt(victim, OwnerGunInfo, OwnerCarIndex, point, WeaponType.Electrogun);
            // A slowEffect of 30 leaves 70 percent of the speed; 100 or more stops the car.
            victim.Node.Get<RigidBody>()?.Velocity *= Maths.Saturate(1 - OwnerGunInfo.slowEffect / 100);
        }
        if (CameraSight.IsInCameraView(point))
            explosionSystem?.Play();
        explodeEnd = false;
    }

    void DeactivateBeam(bool silently = false)
    {
        Show(false);
        actSound?.Stop();
        explosionSystem.IfAlive()?.Stop();
        if (!silently)
            CombatSound.PlayAt("IG_DMG", beamEnd);
    }

    void Show(bool shown) => isBeamOn = aimLineRendr.Enabled = trail.Active = shown;
}

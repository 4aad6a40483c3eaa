/*
 * Fires a link that drains the current target, and holds the lock on that target while the link
 * lasts. FireProjectile creates a LightningManager at the muzzle, fills in its fields and calls
 * Generate; the link's OnFinishEvent then leads to RayEnd, which frees the target and stops the
 * effects. Only a player's gun gets the sounds.
 */
namespace Darodo.Racing;

/// <summary>The drain gun: locks on its target and wears it down through a bundle of lightning.</summary>
public sealed class PlasmaGun : TrackWeapon
{
    const int RayCount = 5;
    const float EffectSetback = 0.15f;

    public Template? lightningPrefab;
    public Node muzzle = null!;
    public Template? effect;
    public float rayLifeTime = 4;

    ParticleEmitter? effectSystem;
    AudioController? endSound;
    AudioController? collectorSound;

    protected override string? ShootSoundName => Owner is { IsPlayer: true } ? "DG_SH" : null;

    /// <summary>What it aims at lies one metre above the target's position, which is on the road.</summary>
    protected override Vector3 AimOrigin => muzzle.Position + Direction.Down;

    public override void Init()
    {
        base.Init();
        // A link may not outlast the pause between shots: 4 s with shots 3 s apart becomes 3.
        rayLifeTime = MathF.Min(rayLifeTime, Gun.timeBetweenShots);
        effectSystem ??= effect
            ?.Instantiate(muzzle.Position - muzzle.Forward * EffectSetback, muzzle.Rotation, muzzle)
            .Get<ParticleEmitter>();
        if (Owner is not { IsPlayer: true })
            return;
        endSound ??= AudioFactory.Attach("DG_ACT", muzzle);
        collectorSound ??= AudioFactory.Attach("DG_DMG", muzzle);
    }

    public override bool FireProjectile()
    {
        if (Target is null)
            return false;
        if (
            lightningPrefab?.Instantiate(muzzle.Position, muzzle.Rotation, muzzle).Get<LightningManager>()
            is not { } link
        )
            return true;

        PlayShootSound();
        FixTarget(true);
        collectorSound?.Play();
        effectSystem?.Play();
        // Subscribed before Generate, because a link that cannot be made raises the event within
        // that call, and the lock taken above must be released then too.
        link.OnFinishEvent += RayEnd;
        link.target = Target;
        link.OwnerGunInfo = Gun;
        link.ownerCarInfo = Owner;
        link.totalLights = RayCount;
        link.Generate(rayLifeTime);
        return true;
    }

    void RayEnd()
    {
        FixTarget(false);
        effectSystem?.Stop();
        collectorSound?.Stop();
        endSound?.Play();
    }
}

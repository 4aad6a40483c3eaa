namespace Darodo.Racing;

/// <summary>A weapon that fires single shots: each takes a unit of ammunition and is followed by a pause.</summary>
public abstract class TrackWeapon : WeaponClass
{
    float nextFireTime;
    bool isActive;
    AudioController? shootSound;

    protected Node CarRoot { get; private set; } = null!;
    protected BaseInfo? Owner { get; private set; }
    protected GunInfo Gun { get; private set; } = null!;
    protected int OwnerCar => Owner?.carInfoIndex ?? -1;

    protected virtual Vector3 AimOrigin => CarRoot.Position;
    protected virtual Vector3 AimDirection => CarRoot.Forward;

    /// <summary>None for a silent weapon.</summary>
    protected abstract string? ShootSoundName { get; }

    public override void Init()
    {
        CarRoot = Node.Root;
        Owner = CarRoot.Get<BaseInfo>();
        WeaponGunInfo = Gun = Node.Require<GunInfo>();
        nextFireTime = Clock.Now;
        base.Init();
    }

    public override void SetActiveWeapon(bool b) => isActive = b;

    public override bool IsReady() => WeaponGunInfo is { ammoQuantity: > 0 } && Clock.Now >= nextFireTime;

    public override bool SmartTargetCheck(Node? target, out float compareValue) =>
        IsInAimCone(CarRoot.Position, AimOrigin, AimDirection, target, out compareValue);

    public override bool Fire(bool b)
    {
        // The slot of a pair without this weapon still wraps it, put away as it is.
        if (!b || !isActive || !Node.ActiveInTree || !IsReady() || !FireProjectile())
            return false;
        Gun.ammoQuantity--;
        bulletFired();
        nextFireTime = Clock.Now + Gun.timeBetweenShots;
        return true;
    }

    /// <summary>Makes the shot. Answers false when it failed and costs nothing.</summary>
    public abstract bool FireProjectile();

    protected void PlayShootSound()
    {
        if (ShootSoundName is { } name)
            (shootSound ??= AudioFactory.Attach(name, Node))?.Play();
    }
}

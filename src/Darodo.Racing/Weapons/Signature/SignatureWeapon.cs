namespace Darodo.Racing;

/// <summary>A car model's own weapon. It spends no ammunition, and recharges after each use.</summary>
public abstract class SignatureWeapon : WeaponClass
{
    public string? useSoundName;
    public ParticleEmitter? useEffect;

    protected float timeBtwnShots;
    protected float nextFireTime;

    AudioController? useSound;

    public bool isActive { get; private set; }

    public CarInfo carInfo => field ??= Node.Root.Require<CarInfo>();

    /// <summary>Its <see cref="GunInfo.timeBetweenShots"/> is a rate here: uses a second.</summary>
    public GunInfo gunInfo => field ??= Node.Require<GunInfo>();

    /// <summary>From 0, just used or switched off, to 1.</summary>
    public float Readiness =>
        !isActive ? 0
        : Clock.Now >= nextFireTime ? 1
        : float.IsFinite(timeBtwnShots) ? 1 - (nextFireTime - Clock.Now) / timeBtwnShots
        : 0;

    protected virtual bool HasAmmo => gunInfo.ammoQuantity > 0;

    public override void SetActiveWeapon(bool b)
    {
        if (b == isActive)
            return;
        isActive = b;
        OnSwitched(b);
    }

    public override bool Fire(bool b)
    {
        if (!b || !isActive || Clock.Now < nextFireTime || !HasAmmo)
            return false;
        FireProjectile();
        useEffect?.Play();
        if (useSoundName is not null)
            (useSound ??= AudioFactory.Attach(useSoundName, Node))?.Play();
        return true;
    }

    /// <summary>One use, whether the weapon is ready or not. The recharge starts over.</summary>
    public void FireProjectile()
    {
        nextFireTime = Clock.Now + timeBtwnShots;
        Act();
    }

    /// <summary>Multiplies all the damage that the weapon deals.</summary>
    public virtual void ScaleDamage(float factor) => gunInfo.damage *= factor;

    protected override void OnStart()
    {
        nextFireTime = Clock.Now;
        timeBtwnShots = gunInfo.timeBetweenShots > 0 ? 1 / gunInfo.timeBetweenShots : float.PositiveInfinity;
    }

    protected abstract void Act();

    /// <summary>Called only when the state changes.</summary>
    protected virtual void OnSwitched(bool on) { }

    protected bool IsRivalWithin(CarInfo car, float distance) =>
        car != carInfo && Vector3.Distance(car.Node.Position, carInfo.Node.Position) < distance;

    protected void Hurt(CarInfo car, float damage) =>
        car.TakeDamage(
            damage,
            gunInfo.damageBodyPercent,
            gunInfo.damageShieldPercent,
            carInfo.carInfoIndex,
            Vector3.Zero,
            WeaponType.Special
        );

    /// <summary>A new projectile at the muzzle, loaded with the weapon's numbers but not yet flying.</summary>
    protected T? Load<T>(Template projectile, Node muzzle, Node? target)
        where T : SignatureShot
    {
        var shot = projectile.Instantiate(muzzle.Position, muzzle.Rotation).Get<T>();
        shot?.Load(gunInfo, carInfo, target);
        return shot;
    }
}

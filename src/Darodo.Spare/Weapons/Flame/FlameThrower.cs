namespace Darodo.Spare;

/// <summary>Sprays fire for as long as the trigger is held. Its damage is per second.</summary>
public sealed class FlameThrower : WeaponClass
{
    public Template? flamePrefab;
    public ColliderFlame cldrFlameScript = null!;

    FlameScript? flameClone;
    bool gunIsFiring;

    public float damage { get; private set; }
    public float damageBodyPercent { get; private set; }
    public float damageShieldPercent { get; private set; }

    public override bool Fire(bool b)
    {
        bool ignites = b && !gunIsFiring && flamePrefab is not null;
        if (ignites)
            FireProjectile();
        flameClone.IfAlive()?.gunIsFiring = b;
        gunIsFiring = b;
        cldrFlameScript.Fire(b);
        return ignites;
    }

    /// <summary>Lights a new flame. The last one dies out by itself.</summary>
    public void FireProjectile()
    {
        flameClone = flamePrefab?.Instantiate(Node.Position, Node.Rotation, Node).Require<FlameScript>();
        flameClone?.colliderFlame = cldrFlameScript;
        flameClone?.setIsPrefab(false);
    }

    protected override void OnStart()
    {
        if (cldrFlameScript is not null && Node.Get<GunInfo>() is { } gun)
        {
            damage = gun.damage;
            damageBodyPercent = gun.damageBodyPercent;
            damageShieldPercent = gun.damageShieldPercent;
        }
        else
            Destroy();
    }
}

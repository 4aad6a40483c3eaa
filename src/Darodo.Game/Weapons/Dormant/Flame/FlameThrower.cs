namespace Darodo.Game;

/// <summary>Sprays fire for as long as the trigger is held. Its damage is per second.</summary>
public sealed class FlameThrower : WeaponClass
{
    public Template? flamePrefab;
    public ColliderFlame cldrFlameScript = null!;

    FlameScript? flameClone;
    bool gunIsFiring;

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
    }

    protected override void OnStart()
    {
        if (cldrFlameScript is null || Node.Get<GunInfo>() is null)
            Destroy();
    }
}

/*
 * Flies a missile forwards until it touches something, has covered myRange or, once Fire has been
 * called, its fuse runs out; only a touch hurts and pushes.
 */
namespace Darodo.Spare;

/// <summary>A missile that flies straight.</summary>
public sealed class Missile_simple : TriggerProjectile
{
    const float FuseSeconds = 5;

    public float myRange;
    public float damageRadiusMissCoef = 1;
    public float damageForceMissCoef = 1;

    float myDist;
    bool enemyHit;

    public void Fire()
    {
        enemyHit = false;
        myDist = 0;
        CallAfter(FuseSeconds, Explode);
    }

    public void ApplyPushingForce() =>
        Hits.PushAround(
            Node.Position,
            damageForce * (enemyHit ? 1 : damageForceMissCoef),
            damageRadius * (enemyHit ? 1 : damageRadiusMissCoef)
        );

    protected override void OnFrame()
    {
        base.OnFrame();
        if ((myDist += mySpeed * Clock.Delta) >= myRange)
            Explode();
    }

    protected override void Strike(Node touched)
    {
        // Hurt must come first, since enemyHit decides the push: a destructible prop counts as a
        // miss and gets the reduced force.
        enemyHit = Hurt(touched, WeaponType.None);
        ApplyPushingForce();
    }
}

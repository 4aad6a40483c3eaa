namespace Darodo.Racing;

/// <summary>A signature weapon that launches one projectile at its follower's target.</summary>
public abstract class AimedSignatureWeapon : SignatureWeapon
{
    public Template myProjectile = null!;
    public Node muzzlePositions = null!;

    protected EnemyFollower enemyFollower => field ??= Node.Require<EnemyFollower>();

    protected override void OnSwitched(bool on) => enemyFollower.IsActive = on;

    protected T? Load<T>()
        where T : SignatureShot => Load<T>(myProjectile, muzzlePositions, enemyFollower.Target);
}

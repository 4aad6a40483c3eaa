namespace Darodo.Racing;

/// <summary>What all bullets share: a straight flight, one random scatter, and sparks where they strike.</summary>
public abstract class Bullet : Projectile
{
    public Template? sparkles;
    public float sparklesAppearSqrDistance = 1000;
    public WeaponType weaponType = WeaponType.Machinegun;
    public float DeviationAngle; // degrees

    bool initialDeviation;

    protected void Launch(Vector3? muzzle = null)
    {
        initialDeviation = true;
        BeginFlight(muzzle);
    }

    protected void ScatterOnce()
    {
        if (initialDeviation)
            Node.Euler += new Vector3(Rng.Float(-1, 1), Rng.Float(-1, 1), 0) * DeviationAngle;
        initialDeviation = false;
    }

    protected void FlyStraight()
    {
        bool inRange = Advance(Node.Forward, OwnerGunInfo.projectileSpeed);
        if (Sweep(out var hit) && CheckCollision(hit))
        {
            if (CameraSight.IsInCameraView(hit.Point, MathF.Sqrt(sparklesAppearSqrDistance)))
                sparkles?.Instantiate(hit.Point, Rotations.Facing(hit.Normal - Node.Forward));
            DestroyMe(struck: true);
        }
        else if (!inRange)
            DestroyMe(struck: false);
    }

    /// <summary>Deals the hit. Answers false when the bullet flies on.</summary>
    protected abstract bool CheckCollision(in RayHit hit);

    protected virtual void DestroyMe(bool struck) => EndFlight();
}
